/*
 * Joins the branch reducers into one tree and puts rootReducer in front of them for the actions
 * that concern several branches at once. A reset and a restored state give the new tree without
 * asking the branches. A sign-out first strips the member's data and then still passes through the
 * branches; other actions go straight to them.
 */
import { combineReducers, type Reducer } from 'redux'
import { ACTION_TYPES } from './actionTypes'
import type { AppState, AppStateAction } from './appState'
import { publicRow } from './branches/lotRows'
import { auth, notifications, registration } from './branches/member'
import { lotlist, watchlist } from './branches/memberLists'
import { appData, auctions, buyerpickup, userLocation } from './branches/places'
import { searchFilters, searchResults } from './branches/search'
import { nativeRoutes, network, settings, siteConfig, snackBar } from './branches/settings'
import { initialstate } from './initialState'
import { mergeStoredState } from './storedState'

const reduce = combineReducers({
  searchResults,
  userLocation,
  searchFilters,
  auctions,
  buyerpickup,
  appData,
  watchlist,
  lotlist,
  auth,
  registration,
  siteConfig,
  settings,
  notifications,
  snackBar,
  nativeRoutes,
  network,
}) as unknown as Reducer<AppState, AppStateAction>

/** The tree of another site: nothing but the chosen site and language. */
function startAnew(site: AppState['siteConfig']): AppState {
  return { ...initialstate, siteConfig: site, settings: { useLocalTime: true, userLanguageCode: site.languageCode } }
}

/** Takes everything out of the tree that belongs to the member and that a service gives again. */
function withoutMember(state: AppState): AppState {
  const { watchlist, lotlist, registration, userLocation, notifications } = initialstate
  // A search around a place tells where the member was.
  const isAroundPlace = (state.searchResults.request as { latlng?: string } | undefined)?.latlng
  // The rows go along with the request, since they were found around that place.
  const searchResults = isAroundPlace ? initialstate.searchResults : state.searchResults
  // The branches auth and buyerpickup are left as they are here; their own reducers get the
  // sign-out action next.
  return {
    ...state,
    userLocation,
    notifications,
    settings: { ...state.settings, userLocation: undefined },
    watchlist,
    lotlist,
    registration,
    snackBar: initialstate.snackBar,
    searchResults: { ...searchResults, data: searchResults.data.map(publicRow), lastSearch: {}, recentSearches: [], autoSuggestions: [] },
  }
}

export function rootReducer(state: AppState | undefined, action: AppStateAction): AppState {
  if (action.type === ACTION_TYPES.RESET_STATE) return startAnew(action.response as AppState['siteConfig'])
  // While there is no state yet, there is nothing to merge into or to strip, so such an action
  // goes to the branches, which start from their defaults.
  if (state && action.type === ACTION_TYPES.LOAD_STORED_STATE) return mergeStoredState(state, action.response)
  if (state && action.type === ACTION_TYPES.DELETE_USER_AUTH_INFO) return reduce(withoutMember(state), action)
  return reduce(state, action)
}
