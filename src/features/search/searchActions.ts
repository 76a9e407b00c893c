import { dateTimeUtils } from '../../i18n/dateTimeUtils'
import { logFailure } from '../../platform/logFailure'
import type { FacetCounts } from '../../services/facetGroupConverter'
import { loadFacetGroups } from '../../services/loadFacetGroups'
import { mcs } from '../../services/mcs'
import { searchApi } from '../../services/searchApi'
import { ACTION_TYPES } from '../../state/actionTypes'
import { trackingActions } from '../../state/analytics/trackingActions'
import type { AppState, DeferredAction, LastSearch } from '../../state/appState'
import { refreshBidInfo } from '../../state/lots/refreshBidInfo'
import { watchlistActions } from '../../state/lots/watchlistActions'
import { describeFailure, errorActions } from '../../state/messages/errorActions'
import { createRequestTickets } from '../../state/requestTickets'
import { indexRequest } from './indexRequest'
import { lastSearchOffer } from './lastSearchOffer'
import { limitCount } from './rewriteFreeText'
import { searchQuery, type SearchQuery } from './searchQuery'
import { solrQueryBuilder, type SearchSelection } from './solrQueryBuilder'
import { usualSort } from './sortOptions'

/** A list of search results and its filters, as a search screen keeps them while another one is on top of it. */
export type KeptSearch = { results: AppState['searchResults']; filters: AppState['searchFilters'] }

const PAGE_SIZE = 20

export const hasNextPage = ({ resultCount, pageNumber }: AppState['searchResults']): boolean =>
  (resultCount ?? 0) > pageNumber * PAGE_SIZE

const searches = createRequestTickets()
const filterLoads = createRequestTickets()
const suggestionLoads = createRequestTickets()

const loadSearchFilters =
  (counts: FacetCounts | undefined): DeferredAction<Promise<void>> =>
  async (dispatch, getState) => {
    const isNewest = filterLoads.take()
    const { siteConfig } = getState()
    try {
      const response = await loadFacetGroups(counts, siteConfig, 'SRCH')
      if (isNewest()) dispatch({ type: ACTION_TYPES.FILTERS_CALL_SUCCESS, response, siteConfig })
    } catch (error) {
      if (!isNewest()) return
      dispatch({ type: ACTION_TYPES.SHOW_FILTERS_LOADING, response: false, failure: describeFailure(error) })
      dispatch(errorActions.handleError(error))
    }
  }

type FoundLots = Awaited<ReturnType<typeof searchApi.getSolrResults>>['data']

/** Asks for one page of a search; an answer that comes after another search has begun is dropped. */
const loadPage =
  (query: SearchQuery, pageNumber: number, show: (page: FoundLots) => void): DeferredAction<Promise<void>> =>
  async (dispatch, getState) => {
    const isNewest = searches.take()
    const request = indexRequest(query, getState())
    try {
      const { data: page } = await searchApi.getSolrResults({ ...request, ...(pageNumber > 1 && { pageNumber }) })
      if (!isNewest()) return
      show({ ...page, resultCount: limitCount(page.resultCount, request) })
      void dispatch(refreshBidInfo(page.searchContext?.lotIds, ACTION_TYPES.UPDATE_BID_INFO))
    } catch (error) {
      logFailure('The search failed', error)
      if (isNewest()) dispatch({ type: ACTION_TYPES.SOLR_CALL_ERROR, response: describeFailure(error) })
    }
  }

export const searchActions = {
  /** Loads the first page of a search, then the filters that its lots have. */
  search:
    (query: SearchQuery): DeferredAction<Promise<void>> =>
    (dispatch, getState) => {
      filterLoads.invalidate()
      dispatch({ type: ACTION_TYPES.SOLR_CALL_START, response: query })
      dispatch({ type: ACTION_TYPES.SHOW_FILTERS_LOADING })
      return dispatch(loadPage(query, 1, ({ facetCounts, ...response }) => {
        dispatch({ type: ACTION_TYPES.SOLR_CALL_SUCCESS, response })
        dispatch(trackingActions.searchInventoryForTracking(response))
        if (getState().auth.user?.isAuthenticated) void dispatch(watchlistActions.getWatchlist())
        void dispatch(loadSearchFilters(facetCounts))
      }))
    },

  /**
   * Loads the page after those that the list shows; their number grows with what has arrived, so a page that failed is
   * asked for again. Does nothing while a page is on its way, nor for a list that another search has replaced: the lot
   * page asks as well, when it steps past the last lot.
   */
  searchNextPage:
    (query: SearchQuery): DeferredAction<Promise<void>> =>
    async (dispatch, getState) => {
      const { searchResults } = getState()
      if (searchResults.isLoading || searchResults.request !== query || !hasNextPage(searchResults)) return
      dispatch({ type: ACTION_TYPES.UPDATE_SEARCH_START })
      await dispatch(loadPage(query, searchResults.pageNumber + 1, ({ facetCounts, ...response }) => {
        dispatch({ type: ACTION_TYPES.UPDATE_SEARCHRESULTS_SUCCESS, response })
        dispatch({ type: ACTION_TYPES.SEARCH_PAGE_INCREMENT })
      }))
    },

  /** Puts the list of a search screen back that another one had covered; answers for that one come too late now. */
  restoreSearch:
    (kept: KeptSearch): DeferredAction =>
    (dispatch) => {
      searches.invalidate()
      filterLoads.invalidate()
      dispatch({ type: ACTION_TYPES.RESTORE_SEARCH, response: kept })
    },

  /** Begins the search of the search screen that opens next: the answer is on its way before the screen is drawn. */
  setSearchQuery:
    (text: string): DeferredAction =>
    (dispatch, getState) => {
      const query = searchQuery.parse(text)
      void dispatch(searchActions.search({ ...query, sort: query.sort ?? usualSort(getState().siteConfig) }))
    },

  /** The same for what a form has chosen. Nothing is found around a place that nobody knows. */
  constructAndSetSearchQuery:
    (selection: SearchSelection, lastSearch?: LastSearch['searchText']): DeferredAction =>
    (dispatch, getState) => {
      const query = solrQueryBuilder.constructSolrQuery(selection, getState().siteConfig)
      if (selection.nearBySearch === false || selection.zipLatLng !== 0) dispatch(searchActions.setSearchQuery(query))
      else {
        searches.invalidate()
        dispatch({ type: ACTION_TYPES.ZIP_EMPTY_RESULTS, response: query })
      }
      if (lastSearch) dispatch(searchActions.saveLastSearch(lastSearch, query))
    },

  /** The home screen offers it again, also to who has closed that row before. */
  saveLastSearch:
    (searchText: LastSearch['searchText'], queryParams: string): DeferredAction =>
    (dispatch) => {
      dispatch({ type: ACTION_TYPES.SAVE_LAST_SEARCH, response: { searchText, queryParams } satisfies LastSearch })
      lastSearchOffer.change(true)
    },
  saveRecentSearches: (text: string) => ({ type: ACTION_TYPES.SAVE_RECENTSEARCHES, data: text }),

  getAutoSearchSuggestions:
    (text: string): DeferredAction<Promise<void>> =>
    async (dispatch) => {
      const isNewest = suggestionLoads.take()
      try {
        const { data: response } = await searchApi.getAutoSearchSuggestions(text, { userStartUtcDatetime: dateTimeUtils.getSolrUserCurrentDayinUTC() })
        if (isNewest()) dispatch({ type: ACTION_TYPES.SET_AUTO_SUGGESTIONS, response })
      } catch (error) {
        logFailure('No suggestions', error)
      }
    },
  clearAutoSuggestions: (): DeferredAction => (dispatch) => {
    suggestionLoads.invalidate()
    dispatch({ type: ACTION_TYPES.CLEAR_AUTO_SUGGESTIONS })
  },

  /** Loads what typed words stand for; without it only lot numbers and VINs are understood. */
  cacheSearchKeywords: (): DeferredAction<Promise<void>> => async (dispatch) => {
    const response = await mcs.getSearchKeywords().then(({ data }) => data, () => undefined)
    dispatch({ type: ACTION_TYPES.CACHE_SEARCH_KEYWORDS, response: response || {} })
  },
}
