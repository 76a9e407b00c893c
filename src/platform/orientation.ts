import * as ScreenOrientation from 'expo-screen-orientation'
import { device } from './device'

const locks = {
  portrait: ScreenOrientation.OrientationLock.PORTRAIT_UP,
  landscape: ScreenOrientation.OrientationLock.LANDSCAPE,
  // Phones without a home button refuse to stand on their head, and with that every lock that includes it.
  any: ScreenOrientation.OrientationLock.DEFAULT,
}

/** Holds the screen upright or on its side; a browser window keeps the shape that its user gave it. */
export async function lockOrientation(orientation: keyof typeof locks): Promise<void> {
  if (!device.isWeb) await ScreenOrientation.lockAsync(locks[orientation])
}
