import { device } from '../platform/device'
import { openLink } from '../platform/openLink'
import { appStateStore } from '../state/appStateStore'
import type { Navigator } from './Navigator'
import type { PropertiesOf } from './screenProperties'

/** Newcomers register in the application, or on the web site: which of the two is the site's own. */
export function openRegistration(navigator: Navigator, properties?: PropertiesOf<'REGISTRATION_NEW'>): void {
  const { siteConfig, settings } = appStateStore.getState()
  if (siteConfig.enableNewRegistration) return navigator.push('REGISTRATION_NEW', properties)
  const address = settings.externalLinks?.register
  // The campaign tells the web site where the visitor comes from.
  if (address) void openLink(`${address}?cid=mobileapp_${device.platformName}_webview_newregistration`)
}
