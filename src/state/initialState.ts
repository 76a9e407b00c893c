/*
 * Gives a starting value for each branch of the state; many begin as empty objects, so readers
 * must expect their fields to be undefined until an action sets them.
 */
import type { AppState } from './appState'

export const initialstate: AppState = {
  searchResults: { data: [], isLoading: false, pageNumber: 1, lastSearch: {}, recentSearches: [] },
  userLocation: {},
  searchFilters: {},
  auctions: {},
  buyerpickup: { savedTransporters: [] },
  appData: {},
  watchlist: {},
  lotlist: { paymentsdue: { totalBalanceDue: 0 }, myOffers: {} },
  auth: {},
  registration: {},
  siteConfig: {},
  settings: { useLocalTime: true },
  notifications: {},
  snackBar: {},
  nativeRoutes: {},
  network: {},
}
