import { memo, type ComponentType } from 'react'
import type { Navigator } from './Navigator'

/** What every screen component receives, beside the properties its route passes. */
export interface ScreenComponentProps {
  testID: string
  navigator: Navigator
}

type LoadScreen = () => Promise<ComponentType<any>>

export interface ScreenCode {
  /** Nothing until the code is there. */
  read: () => ComponentType<any> | undefined
  load: LoadScreen
}

interface RegisteredScreen {
  code: ScreenCode
  /** Draws the screen, with what surrounds it, around its `ScreenContent`. */
  Frame: ComponentType<any>
}

const screens = new Map<string, RegisteredScreen>()

/**
 * Registers a screen id; its code is loaded when the screen first opens, its frame is there at once. A later
 * registration wins.
 */
export function registerScreen(screenId: string, loadComponent: LoadScreen, Frame: ComponentType<any>): void {
  let loaded: ComponentType<any> | undefined
  let loading: Promise<ComponentType<any>> | undefined
  async function load() {
    try {
      return (loaded = await loadComponent())
    } catch (error) {
      loading = undefined
      throw error
    }
  }
  // One load for all who ask meanwhile: a second component would begin the open screen anew.
  const code = { read: () => loaded, load: () => (loading ??= load()) }
  // What opens or closes above a screen is no reason to draw it again.
  screens.set(screenId, { code, Frame: memo(Frame) })
}

export function getScreen(screenId: string): RegisteredScreen {
  const screen = screens.get(screenId)
  if (!screen) throw new Error(`No screen is registered as ${screenId}`)
  return screen
}

/** Loads the code of the screen that a reader will most likely open next. */
export const prepareScreen = (screenId: string) => void screens.get(screenId)?.code.load().catch(() => {})
