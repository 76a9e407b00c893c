import { navigation, type NavigatorEvent } from './navigation'
import type { NavButton, RouteEntry } from './routes'

type EventHandler = (event: NavigatorEvent) => void

const DEBOUNCE_MS = 500

/** A screen's way to other screens, and to its own title bar. */
export class Navigator {
  private navigatorEventHandler: EventHandler | null = null
  private navigatorEventHandlers: EventHandler[] = []
  private navigatorEventSubscription: (() => void) | null = null

  private readonly debouncedPush = this.debounced((route: RouteEntry) => navigation.push(this.navigatorID, route))
  private readonly debouncedPop = this.debounced(() => navigation.pop(this.navigatorID))
  private readonly debouncedShowModal = this.debounced((route: RouteEntry) => navigation.showModal(route))
  private readonly debouncedDismissModal = this.debounced(() => navigation.dismissModal())

  constructor(
    readonly navigatorID: string,
    readonly navigatorEventID: string,
    readonly screenInstanceID: string,
  ) {}

  push(route: RouteEntry, immediate = false): void {
    if (immediate) navigation.push(this.navigatorID, route)
    else this.debouncedPush(route)
  }

  pop(immediate = false): void {
    if (immediate) navigation.pop(this.navigatorID)
    else this.debouncedPop(undefined)
  }

  popToRoot(): void {
    navigation.popToRoot(this.navigatorID)
  }

  resetTo(route: RouteEntry): void {
    navigation.resetTo(this.navigatorID, route)
  }

  showModal(route: RouteEntry, immediate = false): void {
    if (immediate) navigation.showModal(route)
    else this.debouncedShowModal(route)
  }

  dismissModal(immediate = false): void {
    if (immediate) navigation.dismissModal()
    else this.debouncedDismissModal(undefined)
  }

  dismissAllModals(): void {
    navigation.dismissAllModals()
  }

  setTitle({ title }: { title: string }): void {
    navigation.setTitle(this.screenInstanceID, title)
  }

  setButtons(buttons: { leftButtons?: readonly NavButton[] | null; rightButtons?: readonly NavButton[] | null }): void {
    navigation.setButtons(this.screenInstanceID, buttons)
  }

  /** Opens or closes the side drawer; without `to`, whichever it is not. */
  toggleDrawer({ to }: { side?: 'left'; to?: 'open' | 'closed' } = {}): void {
    navigation.setDrawerOpen(to ? to === 'open' : !navigation.read().drawerOpen)
  }

  setOnNavigatorEvent(handler: EventHandler): void {
    if (this.navigatorEventHandlers.length > 0) {
      throw new Error('setOnNavigatorEvent can not be used after addOnNavigatorEvent has been called')
    }
    this.navigatorEventHandler = handler
    this.registerNavigatorEvent()
  }

  addOnNavigatorEvent(handler: EventHandler): () => void {
    if (this.navigatorEventHandler) {
      throw new Error('addOnNavigatorEvent can not be used after setOnNavigatorEvent has been called')
    }
    if (!this.navigatorEventHandlers.includes(handler)) this.navigatorEventHandlers.push(handler)
    this.registerNavigatorEvent()
    return () => {
      this.navigatorEventHandlers = this.navigatorEventHandlers.filter((other) => other !== handler)
    }
  }

  onNavigatorEvent(event: NavigatorEvent): void {
    this.navigatorEventHandler?.(event)
    for (const handler of this.navigatorEventHandlers) handler(event)
  }

  /** Tells every open screen: the way in which the drawer, outside of the main stack, opens a screen there. */
  handleDeepLink({ link, payload }: { link?: string; payload?: unknown }): void {
    if (!link) return
    navigation.broadcast({ type: 'DeepLink', link, ...(payload !== undefined && { payload }) })
  }

  screenIsCurrentlyVisible(): Promise<boolean> {
    return Promise.resolve(navigation.isVisible(this.screenInstanceID))
  }

  cleanup(): void {
    this.navigatorEventSubscription?.()
    this.navigatorEventSubscription = null
    this.navigatorEventHandlers = []
  }

  /** A double press opens one screen: what follows within the window is dropped, unless this screen is on top again. */
  private debounced<Argument>(run: (argument: Argument) => void): (argument: Argument) => void {
    let closedUntil = 0
    return (argument) => {
      const now = Date.now()
      if (now < closedUntil && !navigation.isVisible(this.screenInstanceID)) return
      closedUntil = now + DEBOUNCE_MS
      run(argument)
    }
  }

  private registerNavigatorEvent(): void {
    this.navigatorEventSubscription ??= navigation.listen(this.navigatorEventID, (event) => this.onNavigatorEvent(event))
  }
}
