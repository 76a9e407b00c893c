import { watchedValue } from '../../../platform/watchedValue'
import type { PopularLot } from '../../../services/lotListRecords'
import type { FollowedLotList, LotList } from '../../../state/lots/lotList'

/** The popular lots as the page of a lot steps through them. */
export function popularLotList(lots: readonly PopularLot[]): FollowedLotList {
  const rows = lots.map(({ lotNumber, title, illustration, currentBid, currencyCode }) => ({
    lotNumber, lotDescription: title, lotImageSmall: illustration?.uri, displayBidAmount: currentBid, currencyCode,
  }))
  return watchedValue<LotList>({ lots: rows, count: rows.length })
}
