import { watchedValue } from '../../../platform/watchedValue'
import type { FollowedLotList, LotList } from '../../../state/lots/lotList'
import type { LiveAuctionStore } from '../LiveAuctionStore'
import { lotsToCome } from '../sale/saleState'

/** The lots that are still to be called, as the page of a lot reads them. */
export function upcomingLots(store: LiveAuctionStore): FollowedLotList {
  const lots = (store.sale ? lotsToCome(store.sale) : []).map((lot) => ({
    lotNumber: lot.lotNumber, lotDescription: lot.description, lotImageSmall: lot.pictures[0]?.thumbnail,
  }))
  return watchedValue<LotList>({ lots, count: lots.length })
}
