import { SITE_CODES } from './appConstants'
import { BRAND_CONFIG } from './buildSettings'
import type { BuiltInSite, SiteDefinition } from './siteDefinition'
import { siteRegistry } from './siteRegistry'

type Site = Pick<SiteDefinition, 'company'> | null | undefined

/** Whether the sites of a lot or a yard, a code or a list of codes, hold this one. */
const holdsSite = (sites: unknown, code: string) => (Array.isArray(sites) ? sites.includes(code) : sites === code)

const getSelectedSite = (test: (site: BuiltInSite) => boolean): BuiltInSite | undefined =>
  Object.values(siteRegistry.siteCodes).find(
    (site) => site.parentAppSiteCode === BRAND_CONFIG.USER_DEFAULT_SITECODE && test(site),
  )

/**
 * Which company, site or yard a record of the services belongs to. What a member sees differently from site to site is a
 * field of the site definition.
 */
export const sitePredicates = {
  isUKCompany: (site: Site) => !!site && site.company === siteRegistry.siteCodes.UK.company,
  isUSCompany: (site: Site) => !!site && site.company === siteRegistry.siteCodes.US.company,
  isG1Company: (site: Site) => site?.company === 'QARVELG1',
  isFinlandApp: (siteCode: string | null | undefined) => siteCode === SITE_CODES.QXVLFI,

  isMEAYard: (sites: unknown) => holdsSite(sites, SITE_CODES.QXVLMEA),
  isUKYard: (sites: unknown) => holdsSite(sites, SITE_CODES.QXVLUK),
  isMEALot: (sites: unknown) => Array.isArray(sites) && sites.includes(SITE_CODES.QXVLMEA),
  isYardLocatedInIRE: (yardNumber: number) => siteRegistry.siteCodes.UK.defaultIESiteYards?.includes(yardNumber) ?? false,

  /** The first site of this brand's application that passes the test. */
  getSelectedSite,

  /** Countries of the drawer's chooser; the second and the third brand have one. */
  getCountries: (siteCode?: string) =>
    siteCode === 'WRKHUS' || siteCode === 'DEZUVI'
      ? [siteRegistry.siteCodes.US.sidebarCountryName]
      : siteRegistry.getMobileSitesList().map((site) => site.sidebarCountryName),

  getLanguages: (countryCode: string) =>
    getSelectedSite((site) => site.countryCode === countryCode)?.availableLanguages.map(({ languageName }) => languageName) ?? [],
}
