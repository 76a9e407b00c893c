/*
 * Supplies what paged lot searches have in common: a table of changes for the first page, further
 * pages and refreshed bids, and two helpers for single rows. A search passes its own action types
 * to `pagedSearch` and gets a table that `branchReducer` can run. Bid refreshes go through
 * `refreshBids`, which replaces rows without changing their order or number.
 */
import type { LotListItem, LotListResult } from '../../services/lotListRecords'
import type { BidUpdate } from '../../services/backEnds/backEnd'
import type { PagedRows } from '../appState'
import type { BranchTable } from './branchReducer'

/** Fresh bid data of some rows of a list. */
export interface BidRefresh {
  lotNumbers?: readonly number[]
  updatedBids?: readonly BidUpdate[]
}

export function refreshBids(rows: readonly LotListItem[] = [], { lotNumbers, updatedBids }: BidRefresh): readonly LotListItem[] {
  if (!lotNumbers || !updatedBids) return rows
  const asked = new Set(lotNumbers)
  // A map keeps the last entry for a key, so the reversal lets the first bid of a lot win: of 100
  // and then 90 for lot 7, 100 stays. The copy is needed because `reverse` works in place.
  const bids = new Map([...updatedBids].reverse().map((bid) => [bid.lotNumber, bid]))
  // Rows not asked for keep their identity; one asked for without a bid is copied unchanged.
  return rows.map((row) => (asked.has(row.lotNumber) ? { ...row, ...bids.get(row.lotNumber) } : row))
}

/** What a row says to everybody, whoever had it loaded. */
export const publicRow = ({
  userMaxBid: _maximum,
  isBuyerHighBiddder: _highest,
  isUserOutBid: _outbid,
  isBuyerOutBid: _refreshedOutbid,
  isWatched: _watched,
  lotBidStatus: _status,
  bidStatus: _flags,
  ...row
}: LotListItem): LotListItem => row

/** Each paged search runs the same cycle under action types of its own. */
export const pagedSearch = <Branch extends PagedRows>(types: {
  start: string
  loaded: string
  nextStart: string
  nextLoaded: string
  nextPage: string
  bidsRefreshed: string
}) => {
  const table: BranchTable<PagedRows> = {
    [types.start]: () => ({
      data: [], resultCount: null, pageNumber: 1, isLoading: true, isBidInfoUpdated: false, failure: undefined,
    }),
    [types.loaded]: (_, { results = [], resultCount }: LotListResult) => ({
      data: results, resultCount, pageNumber: 1, isLoading: false, isBidInfoUpdated: false,
    }),
    // With `response` false this ends a further page that failed; the rows already loaded stay.
    [types.nextStart]: (_, response) => ({ isLoading: response !== false, isBidInfoUpdated: false, failure: undefined }),
    [types.nextLoaded]: ({ data }, { results = [], resultCount }: LotListResult) => ({
      data: [...data, ...results], resultCount, isLoading: false, isBidInfoUpdated: false,
    }),
    // Loading a further page does not move the page number; this action does.
    [types.nextPage]: ({ pageNumber }) => ({ pageNumber: pageNumber + 1 }),
    [types.bidsRefreshed]: ({ data }, refresh: BidRefresh) => ({ data: refreshBids(data, refresh), isBidInfoUpdated: true }),
  }
  return table as unknown as BranchTable<Branch>
}

