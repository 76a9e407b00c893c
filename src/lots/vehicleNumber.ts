import { commonUtils } from '../i18n/commonUtils'
import { decryptVehicleNumber } from '../services/decryptVehicleNumber'
import type { AuthUser } from '../services/memberRecords'
import type { SiteDefinition } from '../site/siteDefinition'
import { isGuest } from '../state/member/memberRoles'

interface NumberReader {
  site: Pick<SiteDefinition, 'membersSeeWholeVin' | 'isGlobalStack'>
  member: AuthUser | null | undefined
}

/** They say what was built where; the rest is the one vehicle's own. */
const FOR_EVERYBODY = 11
/** Maker and model: a build sheet describes a kind of vehicle. */
const ON_BUILD_SHEET = 7

/**
 * Whoever knows the whole number can pass a vehicle off as his own: here alone is decided who reads it. An invoice belongs
 * to the one who has bought the vehicle, and shows the number as it was sent.
 */
export function readsWholeNumber({ site, member }: NumberReader, isForSale = true): boolean {
  if (!member?.isAuthenticated) return false
  if (site.isGlobalStack) return Boolean(site.membersSeeWholeVin)
  return isForSale && !isGuest(member)
}

/** The number of a vehicle as its reader may see it, made of what a service sends plain and what it sends under a key. */
export function vehicleNumber(plain: string | null | undefined, encrypted: string | null | undefined, reader: NumberReader, isForSale?: boolean): string {
  // Offers come with the number under a key alone.
  const known = plain || decryptVehicleNumber(encrypted, '')
  return readsWholeNumber(reader, isForSale) ? decryptVehicleNumber(encrypted, known) : commonUtils.maskValue(known, FOR_EVERYBODY)
}

export const numberOnBuildSheet = (number: string): string => commonUtils.maskValue(number, ON_BUILD_SHEET)
