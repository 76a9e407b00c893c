import type { ReactNode } from 'react'
import type { BarRefreshButton } from '../ui/barRefresh'
import type { TabsProps } from '../ui/Tabs'
import type { NavButton, RouteEntry } from './routes'

/** A screen that is open: its route entry as it was pushed, and what the screen has changed in its bar since. */
export interface OpenScreen {
  key: string
  route: RouteEntry
  leftButtons: readonly NavButton[]
  rightButtons: readonly NavButton[]
  /** Stands between title and buttons, where the screen is wide enough for it. */
  barContent?: ReactNode
  /** The lists of the screen, behind its title. */
  tabs?: TabsProps
  /** How many heads with a line of their own stand right under the bar. */
  heads?: number
  /** Of what it shows, where that leaves most of a tablet's sheet empty. */
  height?: number
  /** Loads the screen anew, from its bar. */
  refresh?: BarRefreshButton
  /** Properties that the screen wants to have when it opens again after a reload. */
  reopening?: object
}

interface ScreenStack {
  id: string
  screens: readonly OpenScreen[]
}

/** What is open: the main stack first, then one stack for each open modal, the topmost last. */
export type ScreenStacks = readonly ScreenStack[]

export const topStack = (stacks: ScreenStacks): ScreenStack | undefined => stacks.at(-1)
export const topScreen = (stacks: ScreenStacks): OpenScreen | undefined => topStack(stacks)?.screens.at(-1)

const changeStack = (stacks: ScreenStacks, id: string, change: (screens: readonly OpenScreen[]) => readonly OpenScreen[]) =>
  stacks.map((stack) => (stack.id === id ? { ...stack, screens: change(stack.screens) } : stack))

export const push = (stacks: ScreenStacks, id: string, screen: OpenScreen) => changeStack(stacks, id, (open) => [...open, screen])

/** The first screen of a stack stays: a modal is closed, not emptied. */
export const pop = (stacks: ScreenStacks, id: string) => changeStack(stacks, id, (open) => (open.length > 1 ? open.slice(0, -1) : open))

export const popToRoot = (stacks: ScreenStacks, id: string) => changeStack(stacks, id, (open) => open.slice(0, 1))

/** Back to the last screen of that name; without one nothing happens. */
export const popTo = (stacks: ScreenStacks, id: string, name: string) => changeStack(stacks, id, (open) => {
  const position = open.findLastIndex(({ route }) => route.screen === name)
  return position < 0 ? open : open.slice(0, position + 1)
})

export const resetTo = (stacks: ScreenStacks, id: string, screen: OpenScreen) => changeStack(stacks, id, () => [screen])

export const openModal = (stacks: ScreenStacks, modal: ScreenStack): ScreenStacks => [...stacks, modal]

export const closeModal = (stacks: ScreenStacks): ScreenStacks => (stacks.length > 1 ? stacks.slice(0, -1) : stacks)

export const closeAllModals = (stacks: ScreenStacks): ScreenStacks => stacks.slice(0, 1)

export const changeScreen = (stacks: ScreenStacks, key: string, change: (screen: OpenScreen) => OpenScreen): ScreenStacks =>
  stacks.map((stack) =>
    stack.screens.some((screen) => screen.key === key)
      ? { ...stack, screens: stack.screens.map((screen) => (screen.key === key ? change(screen) : screen)) }
      : stack,
  )

/** What is left when screens are gone: a stack without screens goes with them. */
export function remove(stacks: ScreenStacks, keys: readonly string[]): ScreenStacks {
  const left = stacks
    .map((stack) => ({ ...stack, screens: stack.screens.filter((screen) => !keys.includes(screen.key)) }))
    .filter((stack) => stack.screens.length > 0)
  return left.length > 0 ? left : stacks
}

type BackStep = 'tellScreen' | 'pop' | 'closeModal' | 'leave'

/** What the back key does. A screen that overrides it decides for itself. */
export function backStep(stacks: ScreenStacks): BackStep {
  if (topScreen(stacks)?.route.overrideBackPress) return 'tellScreen'
  if ((topStack(stacks)?.screens.length ?? 0) > 1) return 'pop'
  return stacks.length > 1 ? 'closeModal' : 'leave'
}
