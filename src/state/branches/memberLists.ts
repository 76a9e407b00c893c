import type { LotListItem, LotListResult, PaymentListItem, PaymentListResult, PopularLot } from '../../services/lotListConverter'
import { ACTION_TYPES as T } from '../actionTypes'
import type { LotlistState, MemberList, WatchlistRequest, WatchlistState } from '../appState'
import { branchReducer, type BranchTable, setBusy, setField } from './branchReducer'
import { type BidRefresh, refreshBids } from './lotRows'

const counted = (count?: number | null) => Math.max(count ?? 0, 0)
const without = <Item>(list: readonly Item[], item: Item) => list.filter((entry) => entry !== item)

function appendNewLots(rows: readonly LotListItem[], more: readonly LotListItem[]): LotListItem[] {
  const known = new Map<number, LotListItem>()
  for (const row of [...rows, ...more]) if (!known.has(row.lotNumber)) known.set(row.lotNumber, row)
  return [...known.values()]
}

export const watchlist = branchReducer('watchlist', {
  [T.INITIALIZE_WATCH_LIST]: () => ({
    data: [], isLoading: true, pageNumber: 1, isBidInfoUpdated: false, resultCount: 0, failure: undefined,
  }),
  [T.CLEAR_WATCHLIST_DATA]: (_, request?: WatchlistRequest) => ({
    data: [], isLoading: true, pageNumber: 1, failure: undefined, request,
  }),
  [T.SET_LOADER_WATCHLIST]: (_, isLoading: boolean, { failure }) => ({ isLoading, failure: failure as string | undefined }),
  [T.LOAD_WATCHLIST]: ({ data = [] }, response?: LotListResult) => ({
    data: appendNewLots(data, response?.results ?? []),
    resultCount: response?.resultCount ?? 0,
    isLoading: false,
    isBidInfoUpdated: false,
  }),
  [T.WATCHLIST_PAGE_INCREMENT]: ({ pageNumber = 0 }) => ({ pageNumber: pageNumber + 1 }),
  [T.LOAD_WATCHLIST_LOTS]: setField('lotNumbers'),
  [T.INCREMENT_WATCHLIST_COUNT]: ({ lotNumbers = [], resultCount }, lotNumber: number) => ({
    lotNumbers: [...new Set([...lotNumbers, lotNumber])],
    resultCount: counted(resultCount) + 1,
  }),
  [T.DECREMENT_WATCHLIST_COUNT]: ({ lotNumbers, resultCount, data }, lotNumber: number): Partial<WatchlistState> => ({
    lotNumbers: lotNumbers && without(lotNumbers, lotNumber),
    resultCount: counted(counted(resultCount) - 1),
    data: data?.filter((row) => row.lotNumber !== lotNumber),
  }),
  [T.WATCHLIST_UPDATEBID_INFO]: ({ data }, refresh: BidRefresh) => ({ data: refreshBids(data, refresh), isBidInfoUpdated: true }),
  [T.SORT_WATCHLIST_RESUTLS]: (_, data: LotListItem[]) => ({ data, isBidInfoUpdated: false }),
  [T.UPDATE_WATCHLIST_BIDINFO]: (_, data?: LotListItem[]) => data && { data },
})

type ListName = 'mybids' | 'myOffers' | 'lotswon' | 'lotslost' | 'paymenthistory' | 'paymentsdue'

const setInList = (name: ListName, changes: (list: MemberList<any>, response: any) => object) =>
  (lists: LotlistState, response: unknown) => ({ [name]: { ...lists[name], ...changes(lists[name] ?? {}, response) } })

/** The member's lists differ in their names only: a first page, further pages, an order, a badge. */
function memberList(name: ListName, types: { load: string; more?: string; sort?: string; badge?: string }): BranchTable<LotlistState> {
  const setFirstPage = setInList(name, (_, response?: LotListResult) => ({
    ...response,
    results: response?.results ?? [],
    resultCount: counted(response?.resultCount),
  }))
  const addPage = setInList(name, ({ results = [] }, response: LotListResult) => ({
    results: [...results, ...(response.results ?? [])],
  }))
  return {
    [types.load]: (lists, response) => ({ ...setFirstPage(lists, response), isLoading: false, pageNumber: 0 }),
    ...(types.more && { [types.more]: (lists, response) => ({ ...addPage(lists, response), isLoading: false }) }),
    ...(types.sort && { [types.sort]: setInList(name, (_, results = []) => ({ results })) }),
    ...(types.badge && { [types.badge]: setInList(name, (_, badgeCount) => ({ badgeCount })) }),
  }
}

const wonLots = memberList('lotswon', {
  load: T.LOAD_LOTSWON,
  more: T.UPDATE_MASTERRESULTS_SUCCESSWON,
  sort: T.SORT_LOTSWON,
  badge: T.SET_LOTSWON_BADGE_COUNT,
})
const paymentHistory = memberList('paymenthistory', {
  load: T.LOAD_PAYMENTHISTORY,
  more: T.UPDATE_MASTERRESULTS_SUCCESSPAYMENTHISTORY,
  sort: T.SORT_PAYMENTHISTORY,
  badge: T.SET_PAYMENTHISTORY_BADGE_COUNT,
})

export const lotlist = branchReducer('lotlist', {
  ...memberList('mybids', { load: T.LOAD_MYBIDS, more: T.UPDATE_MASTERRESULTS_SUCCESS, sort: T.SORT_MYBIDS }),
  ...memberList('myOffers', { load: T.LOAD_MYOFFERS }),
  ...memberList('lotslost', {
    load: T.LOAD_LOTSLOST,
    more: T.UPDATE_MASTERRESULTS_SUCCESSLOST,
    sort: T.SORT_LOTSLOST,
    badge: T.SET_LOTSLOST_BADGE_COUNT,
  }),
  ...memberList('paymentsdue', { load: T.LOAD_PAYMENTS_DUE, sort: T.SORT_PAYMENTS_DUE, badge: T.SET_PAYMENTSDUE_BADGE_COUNT }),
  ...wonLots,
  [T.LOAD_LOTSWON]: (lists, response: LotListResult | undefined, action) => ({
    ...wonLots[T.LOAD_LOTSWON]?.(lists, response, action),
    deliveryOrderedLots: response?.results?.filter((row) => row.deliveryOrdered).map((row) => row.lotNumber),
  }),
  ...paymentHistory,
  // The payment history does not know which lots are to be delivered; the lots won do.
  [T.LOAD_PAYMENTHISTORY]: (lists, response: PaymentListResult, action) =>
    paymentHistory[T.LOAD_PAYMENTHISTORY]?.(
      lists,
      {
        ...response,
        results: response.results?.map((row) =>
          lists.deliveryOrderedLots?.includes(row.lotNumber) ? { ...row, deliveryOrdered: true } : row,
        ),
      },
      action,
    ),
  [T.UPDATE_MASTERRESULTS_PAYMENTHISTORY_GATE_PASS]: (
    { paymenthistory },
    pass: { lot_number: PaymentListItem['billId']; gate_pin_cd: string },
  ) => ({
    paymenthistory: paymenthistory && {
      ...paymenthistory,
      results: paymenthistory.results?.map((row) =>
        row.billId === pass.lot_number ? { ...row, gate_pass_pin: pass.gate_pin_cd } : row,
      ),
    },
    isLoading: false,
  }),

  [T.INCREMENT_MYBIDS_COUNT]: setInList('mybids', ({ resultCount }) => ({ resultCount: counted(resultCount) + 1 })),
  [T.UPDATE_MY_BIDS_BIDINFO]: setInList('mybids', (list, results = list.results) => ({ results })),
  [T.MASTER_PAGE_INCREMENT]: ({ pageNumber = 0 }) => ({ pageNumber: pageNumber + 1 }),
  [T.SET_LOADER_LOTLIST]: setBusy,
  [T.UNSET_LOADER_LOTLIST]: () => ({ isLoading: false }),
  [T.LOAD_POPULAR_LOTS]: (_, results: PopularLot[] = [], { lotIds = [] }) => ({
    popularLots: { results, lotIds: lotIds as number[] },
    isLoadingPopularLots: false,
  }),
})
