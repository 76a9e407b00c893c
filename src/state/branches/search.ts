/*
 * Turns the actions of a search into two branches of state: the lots found, with the recent
 * searches and suggestions, and the filter groups offered for them. The handlers take the branch,
 * the response and the whole action, and return the fields to change. The paging steps come from
 * one shared cycle, whose handler for the start of a search is extended here. A failed search
 * reaches both branches through the same action, and a restored one carries `results` and
 * `filters` in one response, from which each branch takes its own part.
 */
import { i18n } from '../../i18n/i18n'
import type { FacetGroup, FacetItem } from '../../services/facetGroupConverter'
import type { LotListItem } from '../../services/lotListRecords'
import type { SiteDefinition } from '../../site/siteDefinition'
import { ACTION_TYPES as T } from '../actionTypes'
import type { AppState, SearchResultsState, ServiceRecord } from '../appState'
import { branchReducer, setField } from './branchReducer'
import { pagedSearch } from './lotRows'

const RECENT_SEARCHES = 7

const searchCycle = pagedSearch<SearchResultsState>({
  start: T.SOLR_CALL_START,
  loaded: T.SOLR_CALL_SUCCESS,
  nextStart: T.UPDATE_SEARCH_START,
  nextLoaded: T.UPDATE_SEARCHRESULTS_SUCCESS,
  nextPage: T.SEARCH_PAGE_INCREMENT,
  bidsRefreshed: T.UPDATE_BID_INFO,
})

export const searchResults = branchReducer('searchResults', {
  ...searchCycle,
  // Has to stand after the spread, whose handler of the same key it replaces. The cycle's own
  // start is still called and its fields go along, but `searchContext` and `request` come last and
  // win over whatever it returns for them.
  [T.SOLR_CALL_START]: (branch, response, action) => ({
    ...searchCycle[T.SOLR_CALL_START]?.(branch, response, action),
    searchContext: {},
    request: response as object | undefined,
  }),
  [T.SOLR_CALL_ERROR]: (_, failure?: string) => ({ isLoading: false, failure }),
  // Recent searches and suggestions belong to nobody's list.
  [T.RESTORE_SEARCH]: ({ lastSearch, recentSearches, autoSuggestions }, { results }: { results: SearchResultsState }) => ({
    ...results, lastSearch, recentSearches, autoSuggestions, isLoading: false,
  }),
  [T.ZIP_EMPTY_RESULTS]: () => ({ isLoading: false, data: [], resultCount: 0, searchContext: {}, request: undefined }),
  [T.SORT_SEARCH_RESUTLS]: (_, data: LotListItem[]) => ({ data, isBidInfoUpdated: false }),
  // Without data the answer is undefined rather than `{ data: undefined }`, which would put
  // undefined in place of the rows.
  [T.UPDATE_SEARCH_RESULTS_BIDINFO]: (_, data?: LotListItem[]) => data && { data },
  [T.SAVE_LAST_SEARCH]: (_, lastSearch: ServiceRecord = {}) => ({ lastSearch }),
  // The text is taken from the action's `data`, not from its response. A Set keeps the first of
  // equal strings, so a repeated search moves to the front: with a, b, c stored, c gives c, a, b.
  // Cutting comes after the duplicates are gone, so an eighth different search drops the oldest
  // and a repeated one drops none.
  [T.SAVE_RECENTSEARCHES]: ({ recentSearches }, _, { data }) => ({
    recentSearches: [...new Set([data as string, ...recentSearches])].slice(0, RECENT_SEARCHES),
  }),
  [T.SET_AUTO_SUGGESTIONS]: setField('autoSuggestions'),
  [T.CLEAR_AUTO_SUGGESTIONS]: () => ({ autoSuggestions: [] }),
})

/** The service does not count the lots of this filter, so it does not offer it. */
const excludeUpcomingLots = (): FacetGroup => {
  const item: FacetItem & { localFilter: true } = {
    filter_code: 'excludeUnAssignedLots',
    filter_name: i18n.translate('exclude.upcoming.lots'),
    filter_count: 0,
    localFilter: true,
  }
  return {
    name: 'Item Types',
    groupCode: 'ITEMTYPES',
    queryStringKey: '',
    sortIncludeTag: '',
    facetSortOrder: 'SEQNUM',
    facetItems: [item],
  }
}

export const searchFilters = branchReducer('searchFilters', {
  // The groups of the last search stay: they know the names of the filters that are on.
  [T.SHOW_FILTERS_LOADING]: (_, response, { failure }) => ({ isLoading: response !== false, failure: failure as string | undefined }),
  // They come with the answer to a search, which is not to come any more.
  [T.SOLR_CALL_ERROR]: ({ isLoading }, failure?: string) => (isLoading ? { isLoading: false, failure } : undefined),
  [T.FILTERS_CALL_SUCCESS]: (_, groups: FacetGroup[], action) => {
    const site = action.siteConfig as SiteDefinition | undefined
    // The local group goes in front just when the action brings a site that is not of the global
    // stack. Without a site the groups stay as they came.
    return { data: site && !site.isGlobalStack ? [excludeUpcomingLots(), ...groups] : groups, isLoading: false, failure: undefined }
  },
  [T.RESTORE_SEARCH]: (_, { filters }: { filters: AppState['searchFilters'] }) => filters,
})
