import { lazy, type ComponentType, type LazyExoticComponent } from 'react'
import type { Navigator } from './Navigator'

/** What every screen component receives, beside the properties its route passes. */
export interface ScreenComponentProps {
  testID: string
  navigator: Navigator
}

export type LoadScreen = () => Promise<ComponentType<any>>

const screens = new Map<string, LazyExoticComponent<ComponentType<any>>>()

/** Registers a screen id; its code is loaded when the screen first opens. A later registration wins. */
export function registerScreen(screenId: string, load: LoadScreen): void {
  screens.set(
    screenId,
    lazy(async () => ({ default: await load() })),
  )
}

export function getScreen(screenId: string): LazyExoticComponent<ComponentType<any>> {
  const screen = screens.get(screenId)
  if (!screen) throw new Error(`No screen is registered as ${screenId}`)
  return screen
}
