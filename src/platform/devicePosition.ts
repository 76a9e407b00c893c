/** Asks for the permission where it is still open; rejects when the device cannot tell where it is, or may not. */
export async function readDevicePosition(): Promise<{ latitude: number; longitude: number }> {
  const { getCurrentPositionAsync, requestForegroundPermissionsAsync } = await import('expo-location')
  const { granted } = await requestForegroundPermissionsAsync()
  if (!granted) throw new Error('The position may not be read')
  const { latitude, longitude } = (await getCurrentPositionAsync()).coords
  return { latitude, longitude }
}
