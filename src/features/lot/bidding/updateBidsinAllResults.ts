import { isSold } from '../../../lots/isSold'
import type { LotRecord } from '../../../lots/lotRecord'
import type { LotListItem } from '../../../services/lotListRecords'
import { statusMapper } from '../../../services/statusMapper'
import { ACTION_TYPES } from '../../../state/actionTypes'
import type { DeferredAction } from '../../../state/appState'

/** How the lot stands, in the words of its rows. */
const bidsOf = (lot: LotRecord): Partial<LotListItem> => ({
  isBuyerOutBid: lot.isBuyerOutBid,
  isBuyerHighBiddder: lot.isBuyerHighBiddder,
  displayBidAmount: lot.displayBidAmount,
  userMaxBid: Number(lot.myBid) || undefined,
  bidStatus: statusMapper.getCADBidStatus(lot.bidStatus),
  isClosed: isSold(lot),
  isBuyTodayLot: lot.isBuyTodayLot,
  // Whoever has bought it at once waits for no sale.
  ...(lot.isLotOwner && { auctionTimeLeft: '' }),
})

/** Copies a lot's new bid state into its rows in the search results, the watch list and the member's bids. */
export const updateBidsinAllResults =
  (lot: LotRecord): DeferredAction =>
  (dispatch, getState) => {
    const { lotNumber } = lot
    const bids = bidsOf(lot)
    const names = Object.keys(bids) as (keyof LotListItem)[]
    const refresh = (type: string, rows: readonly LotListItem[] = []) => {
      const row = rows.find((candidate) => candidate.lotNumber === lotNumber)
      if (!row || names.every((name) => row[name] === bids[name])) return
      dispatch({ type, response: rows.map((row) => (row.lotNumber === lotNumber ? { ...row, ...bids } : row)) })
    }
    const { searchResults, watchlist, lotlist } = getState()
    refresh(ACTION_TYPES.UPDATE_SEARCH_RESULTS_BIDINFO, searchResults.data)
    refresh(ACTION_TYPES.UPDATE_WATCHLIST_BIDINFO, watchlist.data)
    refresh(ACTION_TYPES.UPDATE_MY_BIDS_BIDINFO, lotlist.mybids?.results)
  }
