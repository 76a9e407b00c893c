import { lazy, memo, useState, type ComponentType } from 'react'
import type { Navigator } from './Navigator'

/** What every screen component receives, beside the properties its route passes. */
export interface ScreenComponentProps {
  testID: string
  navigator: Navigator
}

export type LoadScreen = () => Promise<ComponentType<any>>

interface RegisteredComponent {
  Component: ComponentType<any>
  load: () => Promise<unknown>
  forgetFailure: () => void
}

const screens = new Map<string, RegisteredComponent>()

/** Registers a screen id; its code is loaded when the screen first opens. A later registration wins. */
export function registerScreen(screenId: string, loadComponent: LoadScreen): void {
  let loaded: ComponentType<any> | undefined
  const load = async () => (loaded ??= await loadComponent())
  const waitForCode = () => lazy(async () => ({ default: await load() }))
  let Lazy = waitForCode()
  // Once React shows the loading sign, it keeps it for a while: code that is there already goes without.
  // What opens or closes above a screen is no reason to draw it again.
  const Component = memo((props: object) => {
    const [Content] = useState(() => loaded ?? Lazy)
    return <Content {...props} />
  })
  screens.set(screenId, { Component, load, forgetFailure: () => void (Lazy = waitForCode()) })
}

/** Loads the code of the screen that a reader will most likely open next. */
export const prepareScreen = (screenId: string) => void screens.get(screenId)?.load().catch(() => {})

/** React keeps a failed loading for good; after this the screen's next opening loads anew. */
export const forgetFailure = (screenId: string) => screens.get(screenId)?.forgetFailure()

export function getScreen(screenId: string): ComponentType<any> {
  const screen = screens.get(screenId)
  if (!screen) throw new Error(`No screen is registered as ${screenId}`)
  return screen.Component
}
