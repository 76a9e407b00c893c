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
