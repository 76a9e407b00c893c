import type { LotListItem } from '../../services/lotListRecords'
import type { SiteDefinition } from '../../site/siteDefinition'

/** What a won lot says about its delivery; one that is paid can only be cancelled by telephone. */
export type DeliveryState = 'open' | 'ordered' | 'paid' | 'delivered' | 'leftYard'

type WonLot = Pick<LotListItem, 'locationCountry' | 'kivoAppUser' | 'vehicleType' | 'deliveryOrdered' | 'lotLeftYard' | 'totalAmountDue'>

/** None where carriers do not go, or do not take the vehicle. Only the British site has a list of those. */
export function deliveryState(lot: WonLot, { hideDelOptForVehicleTypes: refusedTypes }: SiteDefinition): DeliveryState | undefined {
  if (!refusedTypes || lot.locationCountry !== 'GBR' || lot.kivoAppUser || refusedTypes.includes(lot.vehicleType ?? '')) return undefined
  if (!lot.deliveryOrdered) return lot.lotLeftYard ? 'leftYard' : 'open'
  if (lot.lotLeftYard) return 'delivered'
  return lot.totalAmountDue ? 'ordered' : 'paid'
}
