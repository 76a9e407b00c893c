import { memo, useEffect, useState, type ComponentType, type ReactNode } from 'react'
import type { Navigator } from './Navigator'

/** What every screen component receives, beside the properties its route passes. */
export interface ScreenComponentProps {
  testID: string
  navigator: Navigator
}

export type LoadScreen = () => Promise<ComponentType<any>>

interface ScreenCode {
  /** Nothing until the code is there. */
  read: () => ComponentType<any> | undefined
  load: LoadScreen
}

const screens = new Map<string, ScreenCode>()

/** Registers a screen id; its code is loaded when the screen first opens. A later registration wins. */
export function registerScreen(screenId: string, loadComponent: LoadScreen): void {
  let loaded: ComponentType<any> | undefined
  let loading: Promise<ComponentType<any>> | undefined
  async function load() {
    try {
      // What opens or closes above a screen is no reason to draw it again.
      return (loaded = memo(await loadComponent()))
    } catch (error) {
      loading = undefined
      throw error
    }
  }
  // One load for all who ask meanwhile: a second component would begin the open screen anew.
  screens.set(screenId, { read: () => loaded, load: () => (loading ??= load()) })
}

/** Loads the code of the screen that a reader will most likely open next. */
export const prepareScreen = (screenId: string) => void screens.get(screenId)?.load().catch(() => {})

interface WithScreenCodeProps {
  screenId: string
  loading: ReactNode
  children: (Component: ComponentType<any>) => ReactNode
}

/**
 * Draws with a screen's component as soon as its code is there; a failure to load it is thrown. React's own way to wait
 * would keep up the loading sign for a third of a second, however soon that is.
 */
export function WithScreenCode({ screenId, loading, children }: WithScreenCodeProps) {
  const code = screens.get(screenId)
  if (!code) throw new Error(`No screen is registered as ${screenId}`)
  const [ended, setEnded] = useState<{ code: ScreenCode; failure?: unknown }>()

  useEffect(() => {
    if (code.read()) return
    let isCurrent = true
    const end = (failure?: unknown) => isCurrent && setEnded({ code, failure })
    code.load().then(() => end(), end)
    return () => void (isCurrent = false)
  }, [code])

  if (ended?.code === code && ended.failure) throw ended.failure
  const Component = code.read()
  return Component ? children(Component) : loading
}
