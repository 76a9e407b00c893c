import { getCurrentPositionAsync, requestForegroundPermissionsAsync } from 'expo-location'

/** Asks for the permission where it is still open; rejects when the device cannot tell where it is, or may not. */
export async function readDevicePosition(): Promise<{ latitude: number; longitude: number }> {
  const { granted } = await requestForegroundPermissionsAsync()
  if (!granted) throw new Error('The position may not be read')
  const { latitude, longitude } = (await getCurrentPositionAsync()).coords
  return { latitude, longitude }
}
