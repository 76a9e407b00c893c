/*
 * Keeps the watch list and the member's other lists, such as bids, lots won and payments. The
 * watch list has a branch of its own, with the numbers of the watched lots held apart from the
 * loaded rows. The others share the `lotlist` branch, one field per list, and get their rows from
 * `memberList`, which builds a table from the action types it is given. Loading the lots won also
 * stores which lots are to be delivered, and loading the payment history reads that to mark its
 * own rows.
 */
import type { LotListItem, LotListResult, PaymentListItem, PaymentListResult } from '../../services/lotListRecords'
import { ACTION_TYPES as T } from '../actionTypes'
import type { AnyMemberList, AppStateAction, LotlistState, MemberListName, PaymentList, WatchlistRequest } from '../appState'
import { branchReducer, type BranchTable, setField } from './branchReducer'
import { type BidRefresh, refreshBids } from './lotRows'

/**
 * Missing and negative counts become 0, so a badge or total never drops below it.
 */
const counted = (count?: number | null) => Math.max(count ?? 0, 0)
const without = <Item>(list: readonly Item[], item: Item) => list.filter((entry) => entry !== item)

/**
 * Joins pages that may overlap, as when a list shifts between two requests. The first row of a lot
 * wins and keeps its place: lots 1, 2 and then 2, 3 give 1, 2, 3, with the earlier row for 2.
 */
function appendNewLots<Row extends { lotNumber: number }>(rows: readonly Row[], more: readonly Row[]): Row[] {
  const known = new Map<number, Row>()
  for (const row of [...rows, ...more]) if (!known.has(row.lotNumber)) known.set(row.lotNumber, row)
  return [...known.values()]
}

export const watchlist = branchReducer('watchlist', {
  [T.INITIALIZE_WATCH_LIST]: () => ({
    data: [], isLoading: true, pageNumber: 1, isBidInfoUpdated: false, resultCount: 0, failure: undefined,
  }),
  // With `keepsRows` the old rows stay visible during the reload. The first page then replaces
  // them, because `LOAD_WATCHLIST` starts from an empty list when `isFirstPage` is set.
  [T.CLEAR_WATCHLIST_DATA]: ({ data }, request: WatchlistRequest | undefined, { keepsRows }) => ({
    data: keepsRows ? data : [], isLoading: true, pageNumber: 1, failure: undefined, request,
  }),
  [T.SET_LOADER_WATCHLIST]: (_, isLoading: boolean, { failure }) => ({ isLoading, failure: failure as string | undefined }),
  // Without an answer the wait still ends and the count becomes 0; rows already loaded stay unless
  // this was the first page.
  [T.LOAD_WATCHLIST]: ({ data = [] }, response: LotListResult | undefined, { isFirstPage }) => ({
    data: appendNewLots(isFirstPage ? [] : data, response?.results ?? []),
    resultCount: response?.resultCount ?? 0,
    isLoading: false,
    isBidInfoUpdated: false,
  }),
  [T.WATCHLIST_PAGE_INCREMENT]: ({ pageNumber = 0 }) => ({ pageNumber: pageNumber + 1 }),
  [T.LOAD_WATCHLIST_LOTS]: setField('lotNumbers'),
  // A lot that is already listed changes nothing, so a repeated action is not counted twice. The
  // decrement keeps the same rule for a lot that is not listed.
  [T.INCREMENT_WATCHLIST_COUNT]: ({ lotNumbers = [], resultCount }, lotNumber: number) =>
    lotNumbers.includes(lotNumber) ? undefined : { lotNumbers: [...lotNumbers, lotNumber], resultCount: counted(resultCount) + 1 },
  // The row stays among the data: it is back in its place when the lot is watched again.
  [T.DECREMENT_WATCHLIST_COUNT]: ({ lotNumbers = [], resultCount }, lotNumber: number) =>
    lotNumbers.includes(lotNumber)
      ? { lotNumbers: without(lotNumbers, lotNumber), resultCount: counted(counted(resultCount) - 1) }
      : undefined,
  [T.WATCHLIST_UPDATEBID_INFO]: ({ data }, refresh: BidRefresh) => ({ data: refreshBids(data, refresh), isBidInfoUpdated: true }),
  [T.SORT_WATCHLIST_RESUTLS]: (_, data: LotListItem[]) => ({ data, isBidInfoUpdated: false }),
  // An empty list replaces the rows; only a missing payload leaves them.
  [T.UPDATE_WATCHLIST_BIDINFO]: (_, data?: LotListItem[]) => data && { data },
})

/** Written as a method, so that each change can name the rows and the payload that it expects. */
interface ListRow {
  change(list: AnyMemberList, response: unknown, action: AppStateAction): object | undefined
}

/**
 * Lets a change deal with one list while the reducer sees the whole branch. `branchReducer` merges
 * one level deep only, so the old list has to be spread here, or its other fields would be lost. A
 * change that returns undefined leaves the branch untouched.
 */
const setInList = (name: MemberListName, changes: ListRow['change']) =>
  (lists: LotlistState, response: unknown, action: AppStateAction) => {
    const list = lists[name] ?? {}
    const change = changes(list, response, action)
    return change && { [name]: { ...list, ...change } }
  }

/**
 * Spread into each loaded page, so that a success also removes the failure of an earlier attempt.
 */
const SETTLED = { loading: false, failure: undefined }

/** The member's lists differ in their names only: a first page, further pages, an order, a badge. */
function memberList(name: MemberListName, types: { load: string; more?: string; sort?: string; badge?: string }): BranchTable<LotlistState> {
  // An action type that is not given adds no row, since spreading undefined adds nothing. Page
  // numbers start at 0 here, and each further page adds one: after two of them the number is 2.
  return {
    [types.load]: setInList(name, (_, response: PaymentListResult | undefined, { listState }) => ({
      ...SETTLED,
      results: response?.results ?? [],
      resultCount: counted(response?.resultCount),
      currency: response?.currency,
      totalBalanceDue: response?.totalBalanceDue,
      pageNumber: 0,
      listState,
    })),
    ...(types.more && {
      [types.more]: setInList(name, ({ results = [], pageNumber = 0 }, more: LotListResult) => ({
        ...SETTLED,
        results: appendNewLots(results, more.results ?? []),
        resultCount: counted(more.resultCount),
        pageNumber: pageNumber + 1,
      })),
    }),
    ...(types.sort && { [types.sort]: setInList(name, (_, results, { listState }) => ({ results, listState })) }),
    ...(types.badge && { [types.badge]: setInList(name, (_, badgeCount) => ({ badgeCount })) }),
  }
}

/**
 * Kept in a constant because `lotlist` wraps its load row and has to call the original.
 */
const wonLots = memberList('lotswon', {
  load: T.LOAD_LOTSWON,
  more: T.UPDATE_MASTERRESULTS_SUCCESSWON,
  sort: T.SORT_LOTSWON,
  badge: T.SET_LOTSWON_BADGE_COUNT,
})
/**
 * Its load row is wrapped too. The wrapper marks rows by the `deliveryOrderedLots` stored at that
 * moment, so lots won that are loaded later do not mark a history already shown.
 */
const paymentHistory = memberList('paymenthistory', {
  load: T.LOAD_PAYMENTHISTORY,
  sort: T.SORT_PAYMENTHISTORY,
  badge: T.SET_PAYMENTHISTORY_BADGE_COUNT,
})

/**
 * Of two rows with the same key the later one counts, so the wrapped load rows must stay below the
 * spread tables they replace.
 */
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
  // The lot numbers are stored beside the lists, not inside `lotswon`, and an answer without
  // results resets them to undefined.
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

  // Here the payload is the name of the list, so one action type serves them all. The rows stay
  // during the wait.
  [T.SET_LOADER_LOTLIST]: (lists, name: MemberListName, { loading }) => ({ [name]: { ...lists[name], loading, failure: undefined } }),
  [T.UNSET_LOADER_LOTLIST]: (lists, name: MemberListName, { failure }) => ({ [name]: { ...lists[name], loading: false, failure } }),
  [T.UPDATE_MASTERRESULTS_PAYMENTHISTORY_GATE_PASS]: setInList(
    'paymenthistory',
    ({ results }: PaymentList, pass: { lot_number: PaymentListItem['billId']; gate_pin_cd: string }) => ({
      results: results?.map((row) => (row.billId === pass.lot_number ? { ...row, gate_pass_pin: pass.gate_pin_cd } : row)),
    }),
  ),

  [T.INCREMENT_MYBIDS_COUNT]: setInList('mybids', ({ resultCount }) => ({ resultCount: counted(resultCount) + 1 })),
  [T.UPDATE_MY_BIDS_BIDINFO]: setInList('mybids', (_, results: LotListItem[] | undefined) => results && { results }),
})
