import { biddingStore } from '../lot/biddingStore'
import { lotDetailsStore } from '../lot/lotDetailsStore'
import { addressStore, setAddressRules } from '../state/addressStore'
import { appSettingsStore } from '../state/appSettingsStore'
import { authStore } from '../state/authStore'
import { countryStore } from '../state/countryStore'
import { layoutStore } from '../state/layoutStore'
import { lotListStore } from '../state/lotListStore'
import { snackbarStore } from '../state/snackbarStore'
import { watchlistStore } from '../state/watchlistStore'
import { addressUpdateValidations } from '../ui/validation/addressUpdateValidations'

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
