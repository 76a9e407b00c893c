/** Asks for the permission where it is still open, unless told to be silent; rejects when the device cannot tell where it is, or may not. */
export async function readDevicePosition({ silently = false } = {}): Promise<{ latitude: number; longitude: number }> {
  const { getCurrentPositionAsync, getForegroundPermissionsAsync, requestForegroundPermissionsAsync } = await import('expo-location')
  const { granted } = await (silently ? getForegroundPermissionsAsync() : requestForegroundPermissionsAsync())
  if (!granted) throw new Error('The position may not be read')
  const { latitude, longitude } = (await getCurrentPositionAsync()).coords
  return { latitude, longitude }
}
