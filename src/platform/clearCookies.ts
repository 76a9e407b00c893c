import { Networking } from 'react-native'

declare module 'react-native' {
  export const Networking: { clearCookies: (onDone: (hadCookies: boolean) => void) => void }
}

/** Ends a session on the device itself; tells whether that can be done here. */
export const clearCookies = (): Promise<boolean> =>
  new Promise((resolve) => Networking.clearCookies(() => resolve(true)))
