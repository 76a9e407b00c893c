import { i18n } from '../../i18n/i18n'
import { logFailure } from '../../platform/logFailure'
import { memberActivityLog } from '../../services/memberActivityLog'
import type { WatchedLot } from '../../services/backEnds/backEnd'
import { memberApi } from '../../services/memberApi'
import { searchApi } from '../../services/searchApi'
import { searchContextUtils } from '../../services/searchContext'
import { ACTION_TYPES } from '../actionTypes'
import type { AppState, DeferredAction, WatchlistOrder, WatchlistRequest } from '../appState'
import { onMemberLeft, watchSession } from '../member/memberSession'
import { describeFailure, errorActions } from '../messages/errorActions'
import { snackbarActions } from '../messages/snackbarActions'
import { createRequestTickets } from '../requestTickets'
import { refreshBidInfo } from './refreshBidInfo'
import { watchlistStore } from './watchlistStore'

const pageLoads = createRequestTickets()
onMemberLeft(pageLoads.invalidate)

/** Grows with every lot put on the list or taken off it. */
let changes = 0

/** In which order the list was asked for last. The numbers of its lots may have been asked for before that. */
let newestOrder: WatchlistOrder | undefined

const changesUnderWay = new Map<number, Promise<unknown>>()

/** The changes of one lot reach the service one after the other, so that the last press counts, however fast they come. */
function sendInTurn<T>(lotNumber: number, send: () => Promise<T>) {
  const answer = Promise.resolve(changesUnderWay.get(lotNumber)).then(send)
  const end = answer.catch(() => {})
  changesUnderWay.set(lotNumber, end)
  return { answer, isLatest: () => changesUnderWay.get(lotNumber) === end }
}

const memberNumber = ({ auth }: AppState) => auth.user?.memberId ?? 0

async function readWatchedLots(state: AppState): Promise<number[]> {
  const { siteConfig, settings } = state
  const { data: lots } = await memberApi.getWatchlistLots(memberNumber(state))
  const isOfSite = (lot: WatchedLot) =>
    lot.yardNumber === undefined || searchContextUtils.filterResultsByYard(siteConfig, settings, lot, 'yardNumber')
  return [...new Set(lots.filter(isOfSite).map(({ lotNumber }) => lotNumber))]
}

/**
 * Loads a page. Its number counts over the lots that were watched when the first page was asked for: a lot that the
 * member takes off the list meanwhile must not shift the pages behind it.
 */
const loadPage =
  (request: WatchlistRequest, pageNumber: number): DeferredAction<Promise<void>> =>
  async (dispatch, getState) => {
    const isNewest = pageLoads.take()
    const { lotNumbers, sort, sortReverse } = request
    try {
      const { data: page } = await searchApi.getSolrWatchlist(lotNumbers, { pageNumber, sort, sortReverse })
      if (!isNewest()) return
      const watched = new Set(getState().watchlist.lotNumbers)
      const gone = lotNumbers.filter((lotNumber) => !watched.has(lotNumber)).length
      const response = { ...page, resultCount: (page.resultCount ?? 0) - gone }
      dispatch({ type: ACTION_TYPES.LOAD_WATCHLIST, response, isFirstPage: pageNumber === 1 })
      if (pageNumber > 1) dispatch({ type: ACTION_TYPES.WATCHLIST_PAGE_INCREMENT })
      void dispatch(refreshBidInfo(page.searchContext?.lotIds, ACTION_TYPES.WATCHLIST_UPDATEBID_INFO))
    } catch (error) {
      logFailure('The watch list could not be read', error)
      if (isNewest()) dispatch(endLoading(error))
    }
  }

const endLoading = (error: unknown) => ({
  type: ACTION_TYPES.SET_LOADER_WATCHLIST,
  response: false,
  failure: describeFailure(error),
})

/** Changes the list at once and takes it back if the service refuses. */
const change =
  (add: boolean, lotNumber: number, silent: boolean): DeferredAction<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { siteConfig, auth } = getState()
    const memberId = memberNumber(getState())
    const isSameMember = watchSession()

    function show(isWatched: boolean) {
      changes += 1
      const { INCREMENT_WATCHLIST_COUNT, DECREMENT_WATCHLIST_COUNT } = ACTION_TYPES
      dispatch({ type: isWatched ? INCREMENT_WATCHLIST_COUNT : DECREMENT_WATCHLIST_COUNT, response: lotNumber })
    }
    const { answer, isLatest } = sendInTurn(lotNumber, async () => {
      if (!isSameMember()) throw {}
      return (add ? memberApi.addToWatchlist : memberApi.removeFromWatchlist)(lotNumber, memberId)
    })
    function settle(isDone: boolean) {
      if (!isSameMember()) return isDone
      if (isLatest()) show(isDone === add)
      if (!silent && isDone) dispatch({ type: add ? ACTION_TYPES.ADD_TO_WATCH_SUCCESS : ACTION_TYPES.REMOVE_FROM_WATCH_SUCCESS })
      return isDone
    }

    show(add)
    if (add && !siteConfig.isGlobalStack) {
      memberActivityLog.log_addToWatchlist(siteConfig.brandedEmailSiteCode, auth.user?.memberId, lotNumber)
    }
    if (!silent) watchlistStore.setIsLoading(true)
    try {
      const { data } = await answer
      if (data.hasHighBid) {
        dispatch(snackbarActions.showError(i18n.translate('lotdetails.WB94806')))
        return settle(false)
      }
      return settle(true)
    } catch (error) {
      if (isSameMember()) dispatch(errorActions.handleError(error))
      return settle(false)
    } finally {
      if (!silent) watchlistStore.setIsLoading(false)
    }
  }

/** A lot that is starred or taken off while they are read may be wrong in the answer: then they are read again. */
const readNumbers = (): DeferredAction<Promise<void>> => async (dispatch, getState) => {
  const isSameMember = watchSession()
  let knownChanges: number
  let response: number[]
  do {
    knownChanges = changes
    response = await readWatchedLots(getState())
    if (!isSameMember()) return
  } while (changes !== knownChanges)
  dispatch({ type: ACTION_TYPES.LOAD_WATCHLIST_LOTS, response })
}

/** The reader has gone on to a further page, which would go with a new first one. */
const isReadOn = ({ watchlist: { data, isLoading, pageNumber = 1 } }: AppState) => pageNumber > 1 || (isLoading && !!data?.length)

/** The lots that the member watches. */
export const watchlistActions = {
  /**
   * Reads their numbers, which the stars of all lists follow. With an order the first page of the watch list comes after
   * them, in the order that was chosen last. `keepsRows`: the list shows what it has until that page is there, and who has
   * read on meanwhile keeps it. Only who waits for the page hears that it has failed.
   */
  getWatchlist:
    (order?: WatchlistOrder, keepsRows = false): DeferredAction<Promise<void>> =>
    async (dispatch, getState) => {
      const isSameMember = watchSession()
      const awaitsPage = () => !!order && isSameMember() && !(keepsRows && isReadOn(getState()))
      if (order) newestOrder = order
      if (order && !keepsRows) dispatch({ type: ACTION_TYPES.INITIALIZE_WATCH_LIST })
      try {
        await dispatch(readNumbers())
        if (awaitsPage()) await dispatch(watchlistActions.getWatchlistSolrDetails(newestOrder!, keepsRows))
      } catch (error) {
        if (awaitsPage()) dispatch(endLoading(error))
        else logFailure('The watch list could not be read', error)
      }
    },

  /** Loads the first page of the lots already known, in an order. */
  getWatchlistSolrDetails:
    (order: WatchlistOrder, keepsRows = false): DeferredAction<Promise<void>> =>
    async (dispatch, getState) => {
      newestOrder = order
      const { lotNumbers = [] } = getState().watchlist
      const request = { lotNumbers, ...order }
      dispatch({ type: ACTION_TYPES.CLEAR_WATCHLIST_DATA, response: request, keepsRows })
      if (lotNumbers.length) await dispatch(loadPage(request, 1))
      else dispatch({ type: ACTION_TYPES.LOAD_WATCHLIST, isFirstPage: true })
    },

  loadNextWatchlistPage: (): DeferredAction<Promise<void>> => async (dispatch, getState) => {
    const { request, pageNumber = 1 } = getState().watchlist
    if (!request) return
    dispatch({ type: ACTION_TYPES.SET_LOADER_WATCHLIST, response: true })
    await dispatch(loadPage(request, pageNumber + 1))
  },

  /** Whether it worked; the member has been told if not. `silent`: the lot is not the one that the lot page shows. */
  addToWatchlist: (lotNumber: number, silent = false) => change(true, lotNumber, silent),
  removeFromWatchlist: (lotNumber: number, silent = false) => change(false, lotNumber, silent),
}
