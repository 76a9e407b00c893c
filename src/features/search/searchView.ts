import type { AppState } from '../../state/appState'
import type { KeptSearch } from './searchActions'

const NOTHING: KeptSearch = { results: { data: [], isLoading: true, pageNumber: 1, lastSearch: {}, recentSearches: [] }, filters: {} }

/**
 * What a search screen sees of the application state, which holds one list of results for all of them: the list that
 * answers its own query, as it was last when another search has taken its place.
 */
export function createSearchView() {
  let kept = NOTHING
  return (state: AppState, query: object | undefined): KeptSearch => {
    const { searchResults: results, searchFilters: filters } = state
    const isOwn = results.request === query
    if (isOwn && (results !== kept.results || filters !== kept.filters)) kept = { results, filters }
    return kept
  }
}
