import { Linking } from 'react-native'
import { device } from './device'

export type GuardedPart = 'camera' | 'microphone'

/** Asks where the question is still open. What has been answered may have changed in the system's settings since. */
export async function mayUseCamera(): Promise<boolean> {
  const { Camera } = await import('expo-camera')
  return (await Camera.requestCameraPermissionsAsync()).granted
}

/** Only reads the answer: on Android each request puts the application aside for a moment. */
export async function isCameraAllowed(): Promise<boolean> {
  const { Camera } = await import('expo-camera')
  return (await Camera.getCameraPermissionsAsync()).granted
}

/** Shows the application's page of the system's settings; a browser has none. */
export const openSystemSettings = device.isWeb ? undefined : () => Linking.openSettings()
