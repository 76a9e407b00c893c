import type { LotListItem } from '../../../services/lotListRecords'
import { ACTION_TYPES } from '../../../state/actionTypes'
import type { DeferredAction } from '../../../state/appState'

interface LotBids extends Pick<LotListItem, 'isBuyerOutBid' | 'isBuyerHighBiddder' | 'displayBidAmount'> {
  myBid?: number | string
}

const NAMES = ['isBuyerOutBid', 'isBuyerHighBiddder', 'displayBidAmount', 'userMaxBid'] as const

/** Copies a lot's new bid state into its rows in the search results, the watch list and the member's bids. */
export const updateBidsinAllResults =
  (lotNumber: number, { isBuyerOutBid, isBuyerHighBiddder, displayBidAmount, myBid }: LotBids): DeferredAction =>
  (dispatch, getState) => {
    const bids = { isBuyerOutBid, isBuyerHighBiddder, displayBidAmount, userMaxBid: Number(myBid) || undefined }
    const refresh = (type: string, rows: readonly LotListItem[] = []) => {
      const row = rows.find((candidate) => candidate.lotNumber === lotNumber)
      if (!row || NAMES.every((name) => row[name] === bids[name])) return
      dispatch({ type, response: rows.map((row) => (row.lotNumber === lotNumber ? { ...row, ...bids } : row)) })
    }
    const { searchResults, watchlist, lotlist } = getState()
    refresh(ACTION_TYPES.UPDATE_SEARCH_RESULTS_BIDINFO, searchResults.data)
    refresh(ACTION_TYPES.UPDATE_WATCHLIST_BIDINFO, watchlist.data)
    refresh(ACTION_TYPES.UPDATE_MY_BIDS_BIDINFO, lotlist.mybids?.results)
  }
