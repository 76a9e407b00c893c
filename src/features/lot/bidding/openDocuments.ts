import { licensesRoute } from '../../../shell/licensesRoute'
import type { Navigator } from '../../../shell/Navigator'
import { appStateStore } from '../../../state/appStateStore'

/** Where a member adds licences and papers. */
export const openDocuments = (navigator: Navigator) =>
  navigator.push(licensesRoute(appStateStore.getState().siteConfig))
