import type { ReactNode } from 'react'
import { watchedValue } from '../platform/watchedValue'
import { layers } from '../ui/layers'
import type { BarRefreshButton } from '../ui/barRefresh'
import type { TabsProps } from '../ui/Tabs'
import type { NavButton, RouteEntry } from './routes'
import {
  backStep,
  changeScreen,
  closeAllModals,
  closeModal,
  openModal,
  pop,
  popTo,
  popToRoot,
  push,
  remove,
  resetTo,
  topScreen,
  topStack,
  type OpenScreen,
  type ScreenStacks,
} from './screenStacks'

export interface NavigatorEvent {
  type: 'NavBarButtonPress' | 'ScreenChangedEvent' | 'DeepLink'
  id?: string
  link?: string
  payload?: unknown
}

export interface FirstScreen {
  screen: RouteEntry
  /** Screens that are open over it from the start. */
  above?: readonly RouteEntry[]
  drawer?: { left: { screen: string } }
}

interface Shown {
  stacks: ScreenStacks
  /** Screen id of the side drawer, where there is one. */
  drawer: string | null
  drawerOpen: boolean
}

/** Stands for the key of a screen: the drawer is none, but is drawn like one. */
export const DRAWER = 'drawer'

const shown = watchedValue<Shown>({ stacks: [], drawer: null, drawerOpen: false })
/** Also the screens that have been closed: they are drawn until their transition ends. */
const screens = new Map<string, OpenScreen>()
const channels = new Map<string, (event: NavigatorEvent) => void>()
let lastKey = 0

const nextKey = (kind: string) => `${kind}${(lastKey += 1)}`

function show(next: Partial<Shown>) {
  for (const screen of next.stacks?.flatMap((stack) => stack.screens) ?? []) screens.set(screen.key, screen)
  shown.replace({ ...shown.read(), ...next })
}

const changeStacks = (change: (stacks: ScreenStacks) => ScreenStacks) => show({ stacks: change(shown.read().stacks) })

function openScreen(route: RouteEntry): OpenScreen {
  const { leftButtons, rightButtons } = route.navigatorButtons ?? {}
  return { key: nextKey('screen'), route, leftButtons: leftButtons ?? [], rightButtons: rightButtons ?? [] }
}

/**
 * The one place that knows which screens are open. `NavigationHost` draws it;
 * screens change it through their `Navigator`.
 */
export const navigation = {
  read: shown.read,
  subscribe: shown.subscribe,

  /** Replaces everything on the screen, drawer and modals included. */
  startSingleScreenApp({ screen, above = [], drawer }: FirstScreen) {
    screens.clear()
    const stacks = [{ id: nextKey('stack'), screens: [screen, ...above].map(openScreen) }]
    show({ stacks, drawer: drawer?.left.screen ?? null, drawerOpen: false })
  },

  push: (stackId: string, route: RouteEntry) => changeStacks((stacks) => push(stacks, stackId, openScreen(route))),
  pop: (stackId: string) => changeStacks((stacks) => pop(stacks, stackId)),
  popToRoot: (stackId: string) => changeStacks((stacks) => popToRoot(stacks, stackId)),
  popTo: (stackId: string, { screen }: RouteEntry) => changeStacks((stacks) => popTo(stacks, stackId, screen)),
  resetTo: (stackId: string, route: RouteEntry) => changeStacks((stacks) => resetTo(stacks, stackId, openScreen(route))),
  showModal: (route: RouteEntry) =>
    changeStacks((stacks) => openModal(stacks, { id: nextKey('modal'), screens: [openScreen(route)] })),
  dismissModal: () => changeStacks(closeModal),
  dismissAllModals: () => changeStacks(closeAllModals),

  setTitle: (screenKey: string, title: string, count?: string) =>
    changeStacks((stacks) => changeScreen(stacks, screenKey, (screen) => ({ ...screen, route: { ...screen.route, title, count } }))),
  hideBar: (screenKey: string) =>
    changeStacks((stacks) =>
      changeScreen(stacks, screenKey, ({ route, ...screen }) => ({
        ...screen, route: { ...route, navigatorStyle: { ...route.navigatorStyle, navBarHidden: true } },
      })),
    ),
  setButtons: (screenKey: string, buttons: { leftButtons?: readonly NavButton[] | null; rightButtons?: readonly NavButton[] | null }) =>
    changeStacks((stacks) =>
      changeScreen(stacks, screenKey, (screen) => ({
        ...screen,
        leftButtons: buttons.leftButtons === undefined ? screen.leftButtons : (buttons.leftButtons ?? []),
        rightButtons: buttons.rightButtons === undefined ? screen.rightButtons : (buttons.rightButtons ?? []),
      })),
    ),

  setBarContent: (screenKey: string, barContent: ReactNode) =>
    changeStacks((stacks) => changeScreen(stacks, screenKey, (screen) => ({ ...screen, barContent }))),

  setTabs: (screenKey: string, tabs: TabsProps | undefined) =>
    changeStacks((stacks) => changeScreen(stacks, screenKey, (screen) => ({ ...screen, tabs }))),

  setHeight: (screenKey: string, height: number | undefined) =>
    changeStacks((stacks) => changeScreen(stacks, screenKey, (screen) => ({ ...screen, height }))),

  setRefresh: (screenKey: string, refresh: BarRefreshButton | undefined) =>
    changeStacks((stacks) => changeScreen(stacks, screenKey, (screen) => ({ ...screen, refresh }))),

  changeHeads: (screenKey: string, by: number) =>
    changeStacks((stacks) => changeScreen(stacks, screenKey, (screen) => ({ ...screen, heads: (screen.heads ?? 0) + by }))),

  remember: (screenKey: string, reopening: object) =>
    changeStacks((stacks) => changeScreen(stacks, screenKey, (screen) => ({ ...screen, reopening }))),

  setDrawerOpen: (drawerOpen: boolean) => show({ drawerOpen: drawerOpen && shown.read().drawer !== null }),

  /** A person swiped screens away, or pressed the bar's back button: the library has removed them already. */
  screensClosed(keys: readonly string[]) {
    changeStacks((stacks) => remove(stacks, keys))
    for (const key of keys) screens.delete(key)
  },

  /** The back key of the device and of the browser. */
  goBack() {
    if (layers.goBack()) return
    const { stacks, drawerOpen } = shown.read()
    if (drawerOpen) return navigation.setDrawerOpen(false)
    const stack = topStack(stacks)
    const screen = topScreen(stacks)
    if (!stack || !screen) return
    switch (backStep(stacks)) {
      case 'tellScreen':
        return navigation.sendEvent(screen.key, { type: 'NavBarButtonPress', id: 'backPress' })
      case 'pop':
        return navigation.pop(stack.id)
      case 'closeModal':
        return navigation.dismissModal()
      case 'leave':
    }
  },
  canGoBack: () => layers.canGoBack() || shown.read().drawerOpen || backStep(shown.read().stacks) !== 'leave',

  /** What a screen's bar and content are made of. */
  getScreen: (screenKey: string) => screens.get(screenKey),
  /** It is drawn no more. One that is still open will be: Android may end what is drawn, and keep the rest. */
  releaseScreen(screenKey: string) {
    if (!navigation.isOpen(screenKey)) screens.delete(screenKey)
  },

  isOpen: (screenKey: string) =>
    screenKey === DRAWER || shown.read().stacks.some((stack) => stack.screens.some(({ key }) => key === screenKey)),
  isVisible: (screenKey: string) =>
    screenKey === DRAWER ? shown.read().drawerOpen : topScreen(shown.read().stacks)?.key === screenKey,

  /** Events reach a screen on the channel named after its key. */
  listen(channel: string, receiver: (event: NavigatorEvent) => void) {
    channels.set(channel, receiver)
    return () => void channels.delete(channel)
  },
  sendEvent: (channel: string, event: NavigatorEvent) => channels.get(channel)?.(event),
  broadcast(event: NavigatorEvent) {
    for (const receiver of Array.from(channels.values())) receiver(event)
  },
}
