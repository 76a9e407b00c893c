/** The browser asks for the permission by itself. */
export async function readDevicePosition({ silently = false } = {}): Promise<{ latitude: number; longitude: number }> {
  if (silently && (await navigator.permissions.query({ name: 'geolocation' })).state !== 'granted') throw new Error('The position may not be read')
  const { coords } = await new Promise<GeolocationPosition>((found, fail) => navigator.geolocation.getCurrentPosition(found, fail))
  return { latitude: coords.latitude, longitude: coords.longitude }
}
