import { watchedValue } from '../../../platform/watchedValue'
import type { LiveLotRecord } from '../../../services/liveLotConverter'
import type { Navigator } from '../../../shell/Navigator'
import type { LotList } from '../../../state/lots/lotList'
import type { LiveAuctionStore } from '../LiveAuctionStore'
import { lotsToCome } from '../sale/saleState'

/** Opens the page of a lot that is still to be called; it steps through those that follow. */
export function openUpcomingLot(store: LiveAuctionStore, { lotNumber }: LiveLotRecord, navigator: Navigator): void {
  const lots = (store.sale ? lotsToCome(store.sale) : []).map((lot) => ({
    lotNumber: lot.lotNumber, lotDescription: lot.description, lotImageSmall: lot.pictures[0]?.thumbnail,
  }))
  navigator.push('LOTDETAILS', { id: lotNumber, list: watchedValue<LotList>({ lots, count: lots.length }), fromLiveAuctions: true })
}
