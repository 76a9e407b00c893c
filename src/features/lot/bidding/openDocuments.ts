import { licensesRoute } from '../../../shell/licensesRoute'
import type { Navigator } from '../../../shell/Navigator'
import { appSettingsStore } from '../../../state/site/appSettingsStore'

/** Where a member adds licences and papers. */
export const openDocuments = (navigator: Navigator) =>
  navigator.push(licensesRoute(appSettingsStore.getSiteConfig()))
