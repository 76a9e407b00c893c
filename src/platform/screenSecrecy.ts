import {
  allowScreenCaptureAsync, disableAppSwitcherProtectionAsync, enableAppSwitcherProtectionAsync, preventScreenCaptureAsync,
} from 'expo-screen-capture'
import { AppState } from 'react-native'
import { device } from './device'
import { logFailure } from './logFailure'

/** `hidden` does not show among the open applications; `secret` cannot be photographed from the screen either, where the system knows that. */
export type Secrecy = 'hidden' | 'secret'

const shown: Secrecy[] = []
let isLeaving = false

function apply(): void {
  const done =
    device.platformName === 'ios' ? (shown.length ? enableAppSwitcherProtectionAsync(1) : disableAppSwitcherProtectionAsync())
    // One switch for both: what may be photographed is closed only while the application leaves the screen.
    : shown.includes('secret') || (shown.length && isLeaving) ? preventScreenCaptureAsync()
    : allowScreenCaptureAsync()
  done.catch((error) => logFailure('The screen could not be hidden', error))
}

const follow = (leaves: boolean) => () => {
  isLeaving = leaves
  if (shown.length) apply()
}
if (device.platformName === 'android') {
  AppState.addEventListener('blur', follow(true))
  AppState.addEventListener('focus', follow(false))
}

/** Gives the way to end it. */
export function hideScreen(secrecy: Secrecy): () => void {
  shown.push(secrecy)
  apply()
  return () => {
    shown.splice(shown.indexOf(secrecy), 1)
    apply()
  }
}
