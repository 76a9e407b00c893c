import { biddingStore } from '../features/lot/bidding/biddingStore'
import { lotDetailsStore } from '../features/lot/lotDetailsStore'
import { addressStore, setAddressRules } from '../features/membership/addressStore'
import { addressUpdateValidations } from '../features/membership/addressUpdateValidations'
import { layoutStore } from '../state/layoutStore'
import { lotListStore } from '../state/lots/lotListStore'
import { watchlistStore } from '../state/lots/watchlistStore'
import { authStore } from '../state/member/authStore'
import { snackbarStore } from '../state/messages/snackbarStore'
import { appSettingsStore } from '../state/site/appSettingsStore'
import { countryStore } from '../state/site/countryStore'

setAddressRules(addressUpdateValidations)

/**
 * The observable stores, as the screens that read them get them in their property `store`. A screen names the few that
 * it needs in an interface of its own.
 */
export const rootStore = {
  addressStore,
  appSettingsStore,
  authStore,
  countryStore,
  layoutStore,
  snackbarStore,
  lotListStore,
  watchlistStore,
  lotDetailsStore,
  biddingStore,
}

export type RootStore = typeof rootStore
