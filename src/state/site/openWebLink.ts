import { openLink } from '../../platform/openLink'
import { fillLink, type ExternalLinkKey } from '../../site/externalLinks'
import { appStateStore } from '../appStateStore'

/** Opens a page of the site's web site; a site without that page opens nothing. */
export function openWebLink(key: ExternalLinkKey, values: Record<string, string | undefined> = {}): void {
  const address = appStateStore.getState().settings.externalLinks?.[key]
  if (address) void openLink(fillLink(address, values))
}
