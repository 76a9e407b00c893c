import { i18n } from '../../i18n/i18n'
import { STANDING_LOOKS, standingOfRow } from '../../lots/standing'
import { logFailure } from '../../platform/logFailure'
import type { LotListResult, MemberListRow } from '../../services/lotListRecords'
import type { MemberListRequest } from '../../services/backEnds/backEnd'
import { comesInPages } from '../../services/backEnds/servingBackEnd'
import { memberApi } from '../../services/memberApi'
import { searchContextUtils } from '../../services/searchContext'
import { ACTION_TYPES } from '../../state/actionTypes'
import type { AnyMemberList, AppState, DeferredAction, ListState, MemberListName } from '../../state/appState'
import { datesOf } from '../../state/lots/datesOf'
import { onMemberLeft } from '../../state/member/memberSession'
import { describeFailure, errorActions } from '../../state/messages/errorActions'
import { snackbarActions } from '../../state/messages/snackbarActions'
import { createRequestTickets } from '../../state/requestTickets'
import { sortUtils } from './sortUtils'
import { WON_LOST_FILTER_OPTIONS } from './wonLostFilterOptions'

type Result = LotListResult<MemberListRow>

interface ListKind {
  list: MemberListName
  request: (request: MemberListRequest, state: AppState) => Promise<{ data?: Result }>
  /** Types of the actions that bring rows, the next page, a new order and the badge. */
  load: string
  more?: string
  sort?: string
  badge?: string
  /** The service gives the whole list in an order of its own, on every site. */
  sortedHere?: boolean
}

const {
  LOAD_MYBIDS, LOAD_MYOFFERS, LOAD_LOTSWON, LOAD_LOTSLOST, LOAD_PAYMENTHISTORY, LOAD_PAYMENTS_DUE,
  UPDATE_MASTERRESULTS_SUCCESS, UPDATE_MASTERRESULTS_SUCCESSWON, UPDATE_MASTERRESULTS_SUCCESSLOST,
  SORT_MYBIDS, SORT_LOTSWON, SORT_LOTSLOST, SORT_PAYMENTHISTORY, SORT_PAYMENTS_DUE,
  SET_LOTSWON_BADGE_COUNT, SET_LOTSLOST_BADGE_COUNT, SET_PAYMENTHISTORY_BADGE_COUNT, SET_PAYMENTSDUE_BADGE_COUNT,
} = ACTION_TYPES

const paymentHistory = {
  list: 'paymenthistory',
  load: LOAD_PAYMENTHISTORY,
  sort: SORT_PAYMENTHISTORY,
  badge: SET_PAYMENTHISTORY_BADGE_COUNT,
  sortedHere: true,
} as const

/** The services tell it of some of these lots alone. */
const ofEndedSales = (load: typeof memberApi.getLotsWon) => async (request: MemberListRequest) => {
  const { data } = await load(request)
  return { data: data && { ...data, results: data.results?.map((row) => ({ ...row, isClosed: true })) } }
}

const MASTER_LIST_KINDS = {
  MyBids: {
    list: 'mybids', request: requestBids, load: LOAD_MYBIDS, more: UPDATE_MASTERRESULTS_SUCCESS, sort: SORT_MYBIDS,
  },
  MyOffers: {
    list: 'myOffers', request: ({ memberId = 0 }) => memberApi.getMyOffers(memberId), load: LOAD_MYOFFERS, sortedHere: true,
  },
  LotsWon: {
    list: 'lotswon', request: ofEndedSales(memberApi.getLotsWon), load: LOAD_LOTSWON, more: UPDATE_MASTERRESULTS_SUCCESSWON,
    sort: SORT_LOTSWON, badge: SET_LOTSWON_BADGE_COUNT,
  },
  LotsLost: {
    list: 'lotslost', request: ofEndedSales(memberApi.getLotsLost), load: LOAD_LOTSLOST, more: UPDATE_MASTERRESULTS_SUCCESSLOST,
    sort: SORT_LOTSLOST, badge: SET_LOTSLOST_BADGE_COUNT,
  },
  PaymentHistory: { ...paymentHistory, request: requestPaidInvoices },
  gsPaymentHistory: { ...paymentHistory, request: memberApi.getGSPaymentsHistory },
  gsPaymentsDue: {
    list: 'paymentsdue', request: memberApi.getGSPaymentsDue, load: LOAD_PAYMENTS_DUE, sort: SORT_PAYMENTS_DUE,
    badge: SET_PAYMENTSDUE_BADGE_COUNT, sortedHere: true,
  },
} satisfies Record<string, ListKind>

/** All of them, whatever their date. */
async function requestBids(request: MemberListRequest, { siteConfig, settings }: AppState): Promise<{ data?: Result }> {
  const { data } = await memberApi.getMyBids({ ...request, filter: undefined })
  if (comesInPages(siteConfig, 'mybids')) return { data }
  const results = (data?.results ?? [])
    .filter((row) => searchContextUtils.filterResultsByYard(siteConfig, settings, row, 'yardNumber'))
    // By which the list can be sorted.
    .map((row) => {
      const standing = standingOfRow(row)
      return { ...row, bidStatusDesc: standing && i18n.translate(STANDING_LOOKS[standing].key) }
    })
  return { data: { ...data, results, resultCount: results.length } }
}

/** The service knows only how far back to go. Its own day, by which it dates invoices, may be ahead of the member's. */
async function requestPaidInvoices(request: MemberListRequest): Promise<{ data: Result }> {
  const { data } = await memberApi.getPaymentsHistory(request)
  const end = request.filter?.to
  const reachesToday = end === datesOf(USUAL.filterParams).to
  const results = data.results?.filter(({ invoiceDay = 0 }) => reachesToday || invoiceDay <= Number(end)) ?? []
  return { data: { ...data, results, resultCount: results.length } }
}

const sortsHere = (kind: ListKind, { siteConfig }: AppState) => !!kind.sortedHere || !comesInPages(siteConfig, kind.list)

const sorted = (result: Result, { sortBy, sortReverse }: ListState): Result => ({
  ...result,
  results: result.results && [...sortUtils.sortData(result.results, sortBy, sortReverse === '0')],
})

/** Members of the application store have this number until they have one of their own. */
const NO_NUMBER_YET = 1

async function request(kind: ListKind, state: AppState, listState: ListState, pageNumber: number, justCount = false): Promise<Result> {
  const memberId = state.auth.user?.memberId
  if (memberId === NO_NUMBER_YET) return {}
  const { filterParams, sortBy: sort, sortReverse } = listState
  const filter = datesOf(filterParams)
  const { data } = await kind.request({ memberId, filter, justCount, pageNumber, sort, sortReverse }, state)
  return data ?? {}
}

const ticketsPerList = () => {
  const names: MemberListName[] = ['mybids', 'myOffers', 'lotswon', 'lotslost', 'paymenthistory', 'paymentsdue']
  const tickets = Object.fromEntries(names.map((name) => [name, createRequestTickets()]))
  onMemberLeft(() => Object.values(tickets).forEach(({ invalidate }) => invalidate()))
  return tickets
}
const loads = ticketsPerList()
const counts = ticketsPerList()

const USUAL: ListState = { filterParams: WON_LOST_FILTER_OPTIONS[0].value }

const listOf = ({ lotlist }: AppState, { list }: ListKind): AnyMemberList => lotlist[list] ?? {}

/** What each list is asked for until the answer is there; what the member chooses meanwhile adds to it. */
const asked = new Map<MemberListName, ListState>()
onMemberLeft(() => asked.clear())

const chosenFor = (state: AppState, kind: ListKind) => asked.get(kind.list) ?? listOf(state, kind).listState ?? USUAL

const loadPage =
  (kind: ListKind, listState: ListState, pageNumber: number): DeferredAction<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isNewest = loads[kind.list].take()
    const isFirstPage = pageNumber === 0
    asked.set(kind.list, listState)
    dispatch({ type: ACTION_TYPES.SET_LOADER_LOTLIST, response: kind.list, loading: isFirstPage ? 'first' : 'more' })
    try {
      const data = await request(kind, getState(), listState, pageNumber)
      if (!isNewest()) return false
      const chosen = chosenFor(getState(), kind)
      asked.delete(kind.list)
      const result = sortsHere(kind, getState()) ? sorted(data, chosen) : data
      dispatch({ type: isFirstPage ? kind.load : kind.more!, response: result, listState: chosen })
      if (kind.badge && listState.filterParams.isDefault) {
        counts[kind.list].invalidate()
        dispatch({ type: kind.badge, response: result.resultCount ?? 0 })
      }
      if (result.isIncomplete) dispatch(snackbarActions.showWarning(i18n.translate('myBids.incomplete')))
      return true
    } catch (error) {
      if (!isNewest()) return false
      const { results } = listOf(getState(), kind)
      // Rows that are there stay, and what they were asked for; where there are none, the next try is for the same.
      if (results) asked.delete(kind.list)
      // The list says itself why it has no rows, or no further ones.
      const saysItself = !isFirstPage || !results
      const failure = saysItself ? describeFailure(error) : undefined
      dispatch({ type: ACTION_TYPES.UNSET_LOADER_LOTLIST, response: kind.list, failure })
      if (saysItself) logFailure(`The list ${kind.list} could not be read`, error)
      else dispatch(errorActions.handleError(error))
      return false
    }
  }

/** Sets the list's badge alone, whatever its screen shows; nobody waits for it, so a failure is not told. */
const count =
  (kind: ListKind): DeferredAction<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isNewest = counts[kind.list].take()
    try {
      const { resultCount = 0 } = await request(kind, getState(), USUAL, 0, true)
      if (kind.badge && isNewest()) dispatch({ type: kind.badge, response: resultCount })
      return true
    } catch {
      return false
    }
  }

/** Loads a list anew, as it was asked for last or otherwise; tells whether it came. */
const load =
  (kind: ListKind) =>
  (changes: Partial<ListState> = {}, { countOnly = false } = {}): DeferredAction<Promise<boolean>> =>
  (dispatch, getState) =>
    dispatch(countOnly ? count(kind) : loadPage(kind, { ...chosenFor(getState(), kind), ...changes }, 0))

/** Where the service sorts, the list begins anew. */
const sort =
  (kind: ListKind) =>
  (order: Pick<ListState, 'sortBy' | 'sortReverse'>): DeferredAction<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { results, resultCount, listState = USUAL } = listOf(getState(), kind)
    const chosen = { ...chosenFor(getState(), kind), ...order }
    if (!results || !sortsHere(kind, getState())) return dispatch(loadPage(kind, chosen, 0))
    if (asked.has(kind.list)) asked.set(kind.list, chosen)
    const ordered = { ...listState, ...order }
    const result = sorted({ results: [...results], resultCount }, ordered)
    dispatch({ type: kind.sort!, response: result.results, listState: ordered })
    return true
  }

const { MyBids, MyOffers, LotsWon, LotsLost, PaymentHistory, gsPaymentHistory, gsPaymentsDue } = MASTER_LIST_KINDS

/** The lists of what the signed-in member has bid on, bought and paid. */
export const masterListActions = {
  getMyBids: load(MyBids),
  getMyOffers: load(MyOffers),
  getLotsWon: load(LotsWon),
  getLotsLost: load(LotsLost),
  getPaymentHistory: load(PaymentHistory),
  getGSPaymentHistory: load(gsPaymentHistory),
  getGSPaymentsDue: load(gsPaymentsDue),

  sortMyBids: sort(MyBids),
  sortLotsWon: sort(LotsWon),
  sortLotsLost: sort(LotsLost),
  sortPaymentHistory: sort(PaymentHistory),
  sortGSPaymentHistory: sort(gsPaymentHistory),
  sortGSPaymentsDue: sort(gsPaymentsDue),

  /** Appends the next page of a list whose service gives it in pages. */
  nextPage:
    (list: MemberListName): DeferredAction<Promise<boolean>> =>
    async (dispatch, getState) => {
      const kind: ListKind | undefined = Object.values(MASTER_LIST_KINDS).find((candidate) => candidate.list === list)
      if (!kind?.more) return false
      const { listState = USUAL, pageNumber = 0 } = listOf(getState(), kind)
      return dispatch(loadPage(kind, listState, pageNumber + 1))
    },
}
