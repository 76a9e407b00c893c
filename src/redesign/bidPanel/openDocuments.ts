import type { Navigator } from '../../shell/Navigator'
import { appSettingsStore } from '../../state/appSettingsStore'
import { routeFromLot } from '../routeFromLot'

/** Where a member adds licences and papers; sites with the newer registration have a newer screen for them. */
export const openDocuments = (navigator: Navigator) =>
  navigator.push(routeFromLot(appSettingsStore.getSiteConfig()?.enableNewRegistration ? 'LICENSES_NEW' : 'LICENSES'))
