import { AppState } from 'react-native'

/** Calls back whenever the application leaves the screen: put aside, closed, or its page hidden, left or closed. */
export function onLeavingScreen(callback: () => void): () => void {
  const subscription = AppState.addEventListener('change', (activity) => {
    if (activity !== 'active') callback()
  })
  return () => subscription?.remove()
}

/** Calls back whenever the application, put aside before, is on the screen again. */
export function onReturningToScreen(callback: () => void): () => void {
  const subscription = AppState.addEventListener('change', (activity) => {
    if (activity === 'active') callback()
  })
  return () => subscription?.remove()
}

/** Tells each change between the background and the screen. A page is in the background while its tab is hidden. */
export function watchBackground(onChange: (isInBackground: boolean) => void): () => void {
  // What lies over the application for a moment, such as the phone's own notices, does not put it aside.
  const subscription = AppState.addEventListener('change', (activity) => {
    if (activity !== 'inactive') onChange(activity === 'background')
  })
  return () => subscription?.remove()
}
