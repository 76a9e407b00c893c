import * as ScreenOrientation from 'expo-screen-orientation'

const locks = {
  portrait: ScreenOrientation.OrientationLock.PORTRAIT_UP,
  landscape: ScreenOrientation.OrientationLock.LANDSCAPE,
  // Phones without a home button refuse to stand on their head, and with that every lock that includes it.
  any: ScreenOrientation.OrientationLock.DEFAULT,
}

/** Holds the screen upright or on its side. */
export async function lockOrientation(orientation: keyof typeof locks): Promise<void> {
  await ScreenOrientation.lockAsync(locks[orientation])
}
