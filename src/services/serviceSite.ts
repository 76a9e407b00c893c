import { ENDPOINT_CONFIG } from '../site/buildSettings'
import type { SiteDefinition } from '../site/siteDefinition'
import { httpClient } from './httpClient'
import { readDeviceFacts, readDeviceId } from './readDeviceFacts'

/** The site whose services all clients talk to; its flags choose between the back ends. */
export let site: SiteDefinition = {}

export const apiHostOf = ({ apiHost: name = 'C3_API_HOST' }: SiteDefinition): string => ENDPOINT_CONFIG[name]

export const apiHost = (): string => apiHostOf(site)

/** Comes before the first request: each one says which device it is from. */
export async function nameDevice(): Promise<void> {
  httpClient.setCommonHeaders({ deviceId: await readDeviceId() })
}

/** Points every client at a site; called at start-up and at each change of site. */
export function setServiceSite(next: SiteDefinition): void {
  site = next
  httpClient.setBaseAddress(apiHost())
  httpClient.setCommonHeaders({
    sitecode: site.siteCode ?? '',
    company: site.company ?? '',
    app_version: site.appVersion || 'NO_VERSION',
  })
  // The network answers late; requests that leave earlier go without its address.
  void readDeviceFacts().then(({ ip }) => ip && httpClient.setCommonHeaders({ ip_address: ip }))
}
