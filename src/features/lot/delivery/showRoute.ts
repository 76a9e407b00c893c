import type { LotRecord } from '../../../lots/lotRecord'
import { device } from '../../../platform/device'
import { openLink } from '../../../platform/openLink'

/** The way from a lot to a ZIP code or postcode, in the maps of the device. */
export function showRoute(code: string, { latitude, longitude }: LotRecord) {
  const base = device.platformName === 'ios' ? 'https://maps.apple.com/' : 'https://maps.google.com/maps'
  void openLink(`${base}?saddr=${latitude},${longitude}&daddr=${encodeURIComponent(code)}`)
}
