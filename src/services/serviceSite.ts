import { ENDPOINT_CONFIG } from '../site/buildSettings'
import type { SiteDefinition } from '../site/siteDefinition'
import { httpClient } from './httpClient'
import { readDeviceFacts } from './readDeviceFacts'

/** The site whose services all clients talk to; its flags choose between the back ends. */
export let site: SiteDefinition = {}

export const apiHost = (): string => ENDPOINT_CONFIG[site.apiHost ?? 'C3_API_HOST']

/** Points every client at a site; called at start-up and at each change of site. */
export function setServiceSite(next: SiteDefinition): void {
  site = next
  httpClient.setBaseAddress(apiHost())
  httpClient.setCommonHeaders({
    sitecode: site.siteCode ?? '',
    company: site.company ?? '',
    app_version: site.appVersion || 'NO_VERSION',
  })
  // The platform answers late; requests that leave earlier go without these.
  void readDeviceFacts().then(({ deviceId, ip }) =>
    httpClient.setCommonHeaders({ deviceId, ...(ip && { ip_address: ip }) }))
}
