/*
 * Turns the built-in definitions into finished sites and answers questions about them. Each source
 * is laid over the page defaults and completed with addresses and options from the build settings.
 * The result is kept for as long as the same settings object is installed, and all lookups go
 * through it. `getSiteBySiteCode` hands out copies, whereas the other lookups return the shared
 * sites, which callers must not change.
 */
import { appInfo, getBuildSettings, isTablet, type BuildSettingValues } from './buildSettings'
import { brazil } from './definitions/brazil'
import { canada } from './definitions/canada'
import { finland } from './definitions/finland'
import { germany } from './definitions/germany'
import { india } from './definitions/india'
import { ireland } from './definitions/ireland'
import { middleEast } from './definitions/middleEast'
import type { SiteSource } from './definitions/siteSource'
import { spain } from './definitions/spain'
import { unitedKingdom } from './definitions/unitedKingdom'
import { unitedStates } from './definitions/unitedStates'
import { vyrda } from './definitions/vyrda'
import { wreckhaven } from './definitions/wreckhaven'
import { getExternalLinks } from './externalLinks'
import { pageLevelConfig } from './pageLevelConfig'
import type { BuiltInSite, SiteRecord } from './siteDefinition'

/**
 * The keys are the registry's own names and differ from the site codes: `CAN` holds the site
 * "QXVLCA".
 */
const SOURCES = {
  BRAZIL: brazil,
  SPAIN: spain,
  INDIA: india,
  GERMANY: germany,
  WRECKHAVEN: wreckhaven,
  UK: unitedKingdom,
  US: unitedStates,
  MEA: middleEast,
  IE: ireland,
  CAN: canada,
  VYRDAUS: vyrda,
  FINLAND: finland,
}

export type SiteName = keyof typeof SOURCES

/** Countries that the user may choose, in the chooser's order. */
const MOBILE_SITES: SiteName[] = ['US', 'CAN', 'UK', 'MEA', 'IE', 'GERMANY', 'SPAIN', 'FINLAND', 'BRAZIL']

/**
 * The order of the spreads decides who wins: page defaults, then the definition, then values
 * worked out here, and last the build's `siteFields`. Each lies over the former one level deep.
 * The tablet question is asked here, so its answer stays until the sites are rebuilt.
 */
function buildSite({ webAddress, mobileAddress, ...site }: SiteSource): BuiltInSite {
  const { domains, webAddressOverrides, applicationId, tutorialPlaylists, languagesOnTrial, siteFields } = getBuildSettings()
  // Overrides come second and so replace a domain of the same name.
  const addresses: Record<string, string | undefined> = { ...domains, ...webAddressOverrides }
  // Takes the first name that has a non-empty address, so the order in a source's list is its
  // order of preference.
  const firstSet = (names: string[]) => names.map((name) => addresses[name]).find(Boolean) ?? ''
  const defaultBaseURL = firstSet(webAddress)
  return {
    ...pageLevelConfig,
    ...site,
    availableLanguages: site.availableLanguages?.concat(languagesOnTrial?.[site.siteCode] ?? []),
    applicationId,
    appVersion: site.isWebViewSite ? undefined : appInfo.appVersion(),
    defaultBaseURL,
    defaultMobileBaseURL: firstSet(mobileAddress),
    payNowUrl: site.apiHost === 'C3_API_HOST' ? defaultBaseURL.replace(/^https?:\/\//, '') : undefined,
    tutorialsPlaylistId: tutorialPlaylists?.[site.siteCode],
    enableLotRedesign: !!site.enableLotRedesign && !isTablet(),
    ...siteFields?.[site.siteCode],
  }
}

/**
 * Holds one generation of sites and the settings they came from.
 */
let built: { from: BuildSettingValues; sites: Record<SiteName, BuiltInSite> } | undefined

function siteCodes() {
  const settings = getBuildSettings()
  // Compares by identity: settings changed in place would go unnoticed, only a newly installed
  // object leads to a rebuild.
  if (built?.from !== settings) {
    const sites = Object.entries(SOURCES).map(([name, source]) => [name, buildSite(source)])
    built = { from: settings, sites: Object.fromEntries(sites) }
  }
  return built.sites
}

const getMobileSitesList = (): BuiltInSite[] => MOBILE_SITES.map((name) => siteCodes()[name])

export const siteRegistry = {
  // A getter, so that each access sees the current settings; a plain property would fix the sites
  // when the module loads.
  get siteCodes() {
    return siteCodes()
  },

  getMobileSitesList,
  getExternalLinks,

  /** Whether the App Store's membership counts for a member of this group of sites. */
  sellsDigitalMembership: (siteGroupCode?: string) =>
    Object.values(siteCodes()).some((site) => site.sellsDigitalMembership && site.countryGroupCode === siteGroupCode),

  /** To whom a yard belongs: its codes name sites, those of the global stack countries. */
  getSitesOfYard: ({ site_code: codes = '', company_code: countries = '' }: { site_code?: string | string[]; company_code?: string }) =>
    Object.values(siteCodes()).filter(
      ({ siteCode, isGlobalStack, defaultCountryCode }) => codes.includes(siteCode) || (isGlobalStack && countries.includes(defaultCountryCode)),
    ),

  /** A record of its own for the caller; empty when there is no such site. India is served as the United States. */
  getSiteBySiteCode(siteCode?: string): SiteRecord {
    const wanted = siteCode === 'QXVLIN' ? 'QXVLUS' : siteCode
    const site = Object.values(siteCodes()).find((candidate) => candidate.siteCode === wanted)
    // The links are still templates here, to be expanded with `expandExternalLinks`.
    return site ? { ...site, externalLinks: getExternalLinks() } : {}
  },
}
