import { addressStore, setAddressRules } from '../state/addressStore'
import { appSettingsStore } from '../state/appSettingsStore'
import { authStore } from '../state/authStore'
import { countryStore } from '../state/countryStore'
import { layoutStore } from '../state/layoutStore'
import { snackbarStore } from '../state/snackbarStore'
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
}

export type RootStore = typeof rootStore
