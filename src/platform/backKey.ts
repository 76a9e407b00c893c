import { BackHandler } from 'react-native'

let canGoBack = false

/** Tells whether the application has somewhere to go back to; otherwise the key leaves it. */
export function setCanGoBack(possible: boolean): void {
  canGoBack = possible
}

/** Only a browser has this key. */
export const catchEscapeKey = (_goBack: () => boolean) => () => {}

/** Hands every press of the back key to `goBack`. */
export function catchBackKey(goBack: () => void): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    if (!canGoBack) return false
    goBack()
    return true
  })
  return () => subscription.remove()
}
