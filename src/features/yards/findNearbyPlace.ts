import { fillText } from '../../i18n/fillText'
import { i18n } from '../../i18n/i18n'
import { readDevicePosition } from '../../platform/devicePosition'
import { searchInTime } from '../../platform/searchInTime'
import { commonApi } from '../../services/commonApi'
import type { SiteDefinition } from '../../site/siteDefinition'

interface NearbyPlace {
  latitude: number
  longitude: number
  /** Where this is, for somebody who expects the own position. */
  notice?: string
}

async function placeOfZip(zip: string) {
  const place = (await commonApi.getGeoData(zip)).data?.[0]
  return place?.latitude && place.longitude ? { latitude: place.latitude, longitude: place.longitude } : undefined
}

/** The place around which vehicles are near: that of the device, else of the member's ZIP code, else of the site's. */
export async function findNearbyPlace(site: SiteDefinition, ownZip?: string): Promise<NearbyPlace> {
  const position = await searchInTime(readDevicePosition()).catch(() => undefined)
  if (position) return position

  const notices = [i18n.translate('nearby.noPosition')]
  // A code that could not be looked up is not a wrong one.
  const place = ownZip ? await placeOfZip(ownZip).catch(() => null) : null
  if (ownZip && place) return { ...place, notice: [...notices, fillText('settings.userDefaultZipCodeUsed', { zipcode: ownZip })].join(' ') }

  if (place === undefined) notices.push(i18n.translate('settings.invalidUserDefaultZipCode'))
  notices.push(fillText('settings.defaultZipCodeUsed', { zipcode: site.defaultLocationZipCode ?? '' }))
  return { latitude: site.defaultLocationLatitude ?? 0, longitude: site.defaultLocationLongitude ?? 0, notice: notices.join(' ') }
}
