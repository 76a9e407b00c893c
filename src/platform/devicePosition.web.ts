/*
 * Turns the browser's callbacks into a promise that rejects with its error when no position comes.
 */
import type { MayAsk } from './devicePosition'

/** The browser asks for the permission by itself. */
export async function readDevicePosition(mayAsk: MayAsk = 'everything'): Promise<{ latitude: number; longitude: number }> {
  // An open question counts as a refusal here; the other two values act alike.
  if (mayAsk === 'nothing' && (await navigator.permissions.query({ name: 'geolocation' })).state !== 'granted') throw new Error('The position may not be read')
  const { coords } = await new Promise<GeolocationPosition>((found, fail) => navigator.geolocation.getCurrentPosition(found, fail))
  return { latitude: coords.latitude, longitude: coords.longitude }
}
