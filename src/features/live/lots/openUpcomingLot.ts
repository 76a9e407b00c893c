import type { LiveLotRecord } from '../../../services/liveLotConverter'
import type { Navigator } from '../../../shell/Navigator'
import type { LiveAuctionStore } from '../LiveAuctionStore'
import { upcomingLots } from './upcomingLots'

/** Opens the page of a lot that is still to be called; it steps through those that follow. */
export const openUpcomingLot = (store: LiveAuctionStore, { lotNumber }: LiveLotRecord, navigator: Navigator): void =>
  navigator.push('LOTDETAILS', { id: lotNumber, list: upcomingLots(store), fromLiveAuctions: true })
