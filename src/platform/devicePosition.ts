/** Whether the system may ask for the permission where that is still open, and Android also to turn a location on that is off. */
export type MayAsk = 'nothing' | 'permission' | 'everything'

/** Rejects when the device cannot tell where it is, or may not. */
export async function readDevicePosition(mayAsk: MayAsk = 'everything'): Promise<{ latitude: number; longitude: number }> {
  const { getCurrentPositionAsync, getForegroundPermissionsAsync, requestForegroundPermissionsAsync } = await import('expo-location')
  const { granted } = await (mayAsk === 'nothing' ? getForegroundPermissionsAsync() : requestForegroundPermissionsAsync())
  if (!granted) throw new Error('The position may not be read')
  const { latitude, longitude } = (await getCurrentPositionAsync({ mayShowUserSettingsDialog: mayAsk === 'everything' })).coords
  return { latitude, longitude }
}
