/*
 * Describes the site DEZUVI as the classic stack in the United States market, with its own
 * addresses, languages, yards and lot page fields.
 */
import { classicStack, unitedStatesMarket, type SiteSource } from './siteSource'

/**
 * The spreads come first so that the fields below them win: `defaultVehicleType` is 'V' in
 * `classicStack` and ends as 'A', while `defaultLocationMiles` stays 50. Each language names a
 * parent, as 'en-VY' does 'en-us'.
 */
export const vyrda: SiteSource = {
  ...classicStack,
  ...unitedStatesMarket,
  siteCode: 'DEZUVI',
  parentAppSiteCode: 'DEZUVI',
  brandedEmailSiteCode: 'VYRD',
  auctionClientSiteCode: 'VY',
  webAddress: ['VYR_DESKTOP_DOMAIN'],
  mobileAddress: ['VYR_MOBILE_URL', 'VYR_DESKTOP_DOMAIN'],
  defaultlanguageCode: 'en-VY',
  availableLanguages: [
    { languageCode: 'en-VY', parentLangCode: 'en-us', languageName: 'English' },
    { languageCode: 'es-VY', parentLangCode: 'es-es', languageName: 'Español' },
  ],
  homeBannerKey: 'general.home.banner.vy',
  defaultVehicleType: 'A',
  defaultVehicleCodeType: 'VEHCAT',
  isFilterByYard: true,
  defaultSiteYards: [311, 312, 313],
  sellsByGrade: true,
  estimates: {},
  lotdetails: {
    staticLotDetails: { estRetailValue: true, conditionReporting: true, odometer: true, announcements: true },
    staticLotTopview: { runLights: true },
    lotinfo: { conditionReporting: true, blackBookValue: true, announcements: true },
  },
  search: { listviewrow: { staticRowDetails: { conditionReporting: true } } },
  finder: { conditionReport: true },
}
