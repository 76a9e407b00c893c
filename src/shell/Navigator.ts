import type { ReactNode } from 'react'
import { SECOND_TAP_MS } from '../ui/SecondTapGuard'
import type { TabsProps } from '../ui/Tabs'
import { navigation, type NavigatorEvent } from './navigation'
import { getRoutes, type NavButton, type RouteEntry, type RouteKey } from './routes'
import type { Opening } from './screenProperties'

type EventHandler = (event: NavigatorEvent) => void
/** Tells whether the layout had an answer. */
export type LayoutHandler = (event: NavigatorEvent) => boolean

/** A screen's way to other screens, and to its own title bar. */
export class Navigator {
  private navigatorEventHandler: EventHandler | null = null
  private navigatorEventHandlers: EventHandler[] = []
  private navigatorEventSubscription: (() => void) | null = null
  private layoutHandler: LayoutHandler = () => false
  /** The last press that neither the layout nor the screen could answer: the screen's code was still to come. */
  private earlyPress?: NavigatorEvent

  private readonly debouncedPush = this.debounced((route: RouteEntry) => navigation.push(this.navigatorID, route))
  private readonly debouncedPop = this.debounced(() => navigation.pop(this.navigatorID))
  private readonly debouncedShowModal = this.debounced((route: RouteEntry) => navigation.showModal(route))
  private readonly debouncedDismissModal = this.debounced(() => navigation.dismissModal())

  constructor(
    readonly navigatorID: string,
    readonly navigatorEventID: string,
    readonly screenInstanceID: string,
  ) {}

  /** A late answer must not close what somebody has gone to since. */
  private get isOpen(): boolean {
    return navigation.isOpen(this.screenInstanceID)
  }

  /** Opens a screen over this one, with the properties that it declares. */
  push<Key extends RouteKey>(key: Key, ...opening: Opening<Key>): void {
    const route = this.routeWith(key, opening)
    if (opening[1]?.immediate) navigation.push(this.navigatorID, route)
    else this.debouncedPush(route)
  }

  pop(immediate = false): void {
    if (!this.isOpen) return
    if (immediate) navigation.pop(this.navigatorID)
    else this.debouncedPop(undefined)
  }

  popToRoot(): void {
    if (this.isOpen) navigation.popToRoot(this.navigatorID)
  }

  /** Back to a screen further down, past all between. */
  popTo(key: RouteKey): void {
    navigation.popTo(this.navigatorID, getRoutes()[key])
  }

  resetTo<Key extends RouteKey>(key: Key, ...opening: Opening<Key>): void {
    navigation.resetTo(this.navigatorID, this.routeWith(key, opening))
  }

  showModal<Key extends RouteKey>(key: Key, ...opening: Opening<Key>): void {
    const route = this.routeWith(key, opening)
    if (opening[1]?.immediate) navigation.showModal(route)
    else this.debouncedShowModal(route)
  }

  dismissModal(immediate = false): void {
    if (!this.isOpen) return
    if (immediate) navigation.dismissModal()
    else this.debouncedDismissModal(undefined)
  }

  dismissAllModals(): void {
    navigation.dismissAllModals()
  }

  /** The count stands behind the title, in grey. */
  setTitle({ title, count }: { title: string; count?: string }): void {
    navigation.setTitle(this.screenInstanceID, title, count)
  }

  /** For the last page of a task, which has one way on. */
  hideBar(): void {
    navigation.hideBar(this.screenInstanceID)
  }

  setButtons(buttons: { leftButtons?: readonly NavButton[] | null; rightButtons?: readonly NavButton[] | null }): void {
    navigation.setButtons(this.screenInstanceID, buttons)
  }

  /** Puts something between the title and the buttons of a bar in the brand's colour; `null` takes it away. */
  setBarContent(content: ReactNode): void {
    navigation.setBarContent(this.screenInstanceID, content)
  }

  /** Puts the tabs of the screen behind its title, where that is wide enough; without any they go. */
  setTabs(tabs?: TabsProps): void {
    navigation.setTabs(this.screenInstanceID, tabs)
  }

  /** A tablet's sheet around the screen is no higher than this and its bar. */
  setHeight(height: number | undefined): void {
    navigation.setHeight(this.screenInstanceID, height)
  }

  /** After a reload of the browser's page the screen opens with these properties. */
  remember(reopening: object): void {
    navigation.remember(this.screenInstanceID, reopening)
  }

  /** Opens or closes the side drawer; without `to`, whichever it is not. */
  toggleDrawer({ to }: { side?: 'left'; to?: 'open' | 'closed' } = {}): void {
    navigation.setDrawerOpen(to ? to === 'open' : !navigation.read().drawerOpen)
  }

  /** The layout answers what comes to a screen without a handler, and what a handler leaves to it. */
  setLayoutHandler(handler: LayoutHandler): void {
    this.layoutHandler = handler
  }

  leaveToLayout(event: NavigatorEvent): void {
    this.layoutHandler(event)
  }

  setOnNavigatorEvent(handler: EventHandler): void {
    if (this.navigatorEventHandlers.length > 0) {
      throw new Error('setOnNavigatorEvent can not be used after addOnNavigatorEvent has been called')
    }
    this.navigatorEventHandler = handler
    this.listen()
  }

  addOnNavigatorEvent(handler: EventHandler): () => void {
    if (this.navigatorEventHandler) {
      throw new Error('addOnNavigatorEvent can not be used after setOnNavigatorEvent has been called')
    }
    if (!this.navigatorEventHandlers.includes(handler)) this.navigatorEventHandlers.push(handler)
    this.listen()
    return () => {
      this.navigatorEventHandlers = this.navigatorEventHandlers.filter((other) => other !== handler)
    }
  }

  listen(): void {
    this.navigatorEventSubscription ??= navigation.listen(this.navigatorEventID, (event) => this.onNavigatorEvent(event))
    const press = this.earlyPress
    if (!press || !(this.navigatorEventHandler || this.navigatorEventHandlers.length)) return
    this.earlyPress = undefined
    // Later, when the screen that opens is there as a whole.
    setTimeout(() => this.onNavigatorEvent(press))
  }

  onNavigatorEvent(event: NavigatorEvent): void {
    if (!this.navigatorEventHandler && this.navigatorEventHandlers.length === 0) {
      if (!this.layoutHandler(event) && event.type === 'NavBarButtonPress') this.earlyPress = event
      return
    }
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

  /** What lies over this screen, in modals too, from below to above; nothing once it is closed. */
  screensAbove(): (RouteKey | undefined)[] {
    const open = navigation.read().stacks.flatMap(({ screens }) => screens)
    const position = open.findIndex(({ key }) => key === this.screenInstanceID)
    return position < 0 ? [] : open.slice(position + 1).map(({ route }) => route.key)
  }

  private routeWith<Key extends RouteKey>(key: Key, [properties, options]: Opening<Key>): RouteEntry {
    const entry = getRoutes()[key]
    const backScreen = navigation.getScreen(this.screenInstanceID)?.route.key
    const { immediate: _, ...bar } = options ?? {}
    return { ...entry, ...bar, passProps: { backScreen, ...entry.passProps, ...properties } }
  }

  /** A double press opens one screen: what follows within the window is dropped, unless this screen is on top again. */
  private debounced<Argument>(run: (argument: Argument) => void): (argument: Argument) => void {
    let closedUntil = 0
    return (argument) => {
      const now = Date.now()
      if (now < closedUntil && !navigation.isVisible(this.screenInstanceID)) return
      closedUntil = now + SECOND_TAP_MS
      run(argument)
    }
  }
}
