import { lazy, type ComponentType, type LazyExoticComponent } from 'react'
import type { Navigator } from './Navigator'

/** What every screen component receives, beside the properties its route passes. */
export interface ScreenComponentProps {
  testID: string
  navigator: Navigator
}

export type LoadScreen = () => Promise<ComponentType<any>>

type ScreenModule = { default: ComponentType<any> }

interface RegisteredComponent {
  Component: LazyExoticComponent<ComponentType<any>>
  load: () => Promise<unknown>
}

const screens = new Map<string, RegisteredComponent>()

/** Registers a screen id; its code is loaded when the screen first opens. A later registration wins. */
export function registerScreen(screenId: string, loadComponent: LoadScreen): void {
  let loaded: ScreenModule | undefined
  const load = async () => (loaded ??= { default: await loadComponent() })
  // A real promise would make React show the loading sign, and leave it there for a while, though the code is there.
  const loadOrUse = () => (loaded ? ({ then: (use) => use!(loaded!) } as Promise<ScreenModule>) : load())
  screens.set(screenId, { Component: lazy(loadOrUse), load })
}

/** Loads the code of the screen that a reader will most likely open next. */
export const prepareScreen = (screenId: string) => void screens.get(screenId)?.load().catch(() => {})

export function getScreen(screenId: string): LazyExoticComponent<ComponentType<any>> {
  const screen = screens.get(screenId)
  if (!screen) throw new Error(`No screen is registered as ${screenId}`)
  return screen.Component
}
