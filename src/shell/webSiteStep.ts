import { getBuildSettings } from '../site/buildSettings'
import { siteRegistry } from '../site/siteRegistry'
import type { UserDefaults } from './userDefaults'

/** Where a page of the site that is served as a web page leads. */
type WebSiteStep = { to: 'page' } | { to: 'browser'; address: string } | ({ to: 'site' } & UserDefaults)

/** Host and path with a slash at the end, without scheme and query: a link may carry another site's address in its query. */
function placeOf(address: string): string {
  const { host, pathname } = new URL(address)
  return `${host}${pathname}/`.toLowerCase().replace(/\/+$/, '/')
}

function withFullSite(address: string): string {
  const [page, fragment] = address.split('#')
  const joint = page.includes('?') ? '&' : '?'
  return `${page}${joint}ViewFullSite=true${fragment === undefined ? '' : `#${fragment}`}`
}

export function webSiteStep(address: string): WebSiteStep {
  if (!/^https?:/i.test(address)) return { to: 'page' }
  const place = placeOf(address)
  const leadsTo = (host: string | undefined) => Boolean(host) && place.startsWith(placeOf(host!))

  const { domains } = getBuildSettings()
  const { US, UK, GERMANY, INDIA, SPAIN } = siteRegistry.siteCodes
  const entrances = [
    [domains.US_DESKTOP_DOMAIN, US],
    [domains.UK_DESKTOP_DOMAIN, UK],
    [GERMANY.defaultMobileBaseURL, GERMANY],
    [INDIA.defaultMobileBaseURL, INDIA],
    [SPAIN.defaultMobileBaseURL, SPAIN],
  ] as const
  const site = entrances.find(([host]) => leadsTo(host))?.[1]
  if (site) {
    const languageCode = new URL(address).searchParams.get('languageCode') ?? 'en-US'
    return { to: 'site', siteCode: site.siteCode, languageCode }
  }
  const { BRAZIL_MOBILE_DOMAIN: _ownPages, ...otherDomains } = domains
  return Object.values(otherDomains).some(leadsTo) ? { to: 'browser', address: withFullSite(address) } : { to: 'page' }
}
