import { licensesRoute } from '../../../shell/licensesRoute'
import type { Navigator } from '../../../shell/Navigator'
import { appSettingsStore } from '../../../state/site/appSettingsStore'
import { routeFromLot } from '../routeFromLot'

/** Where a member adds licences and papers. */
export const openDocuments = (navigator: Navigator) =>
  navigator.push(routeFromLot(licensesRoute(appSettingsStore.getSiteConfig())))
