import { commonUtils } from '../i18n/commonUtils'
import { decryptVehicleNumber } from '../services/decryptVehicleNumber'
import type { AuthUser } from '../services/memberRecords'
import type { SiteDefinition } from '../site/siteDefinition'

export interface NumberReader {
  site: Pick<SiteDefinition, 'membersSeeWholeVin' | 'isGlobalStack'>
  member: AuthUser | null | undefined
}

/** They say what was built where; the rest is the one vehicle's own. */
const FOR_EVERYBODY = 11

const isGuest = ({ isRoleGuest, details }: AuthUser) => isRoleGuest || details?.roles?.includes('ROLE_GUEST')

/** Whoever knows the whole number can pass a vehicle off as his own: here alone is decided who reads it. */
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
