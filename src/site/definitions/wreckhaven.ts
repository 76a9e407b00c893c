/*
 * Describes the site WRKHUS from the same two blocks as DEZUVI, with one domain for both web and
 * mobile addresses.
 */
import { classicStack, unitedStatesMarket, type SiteSource } from './siteSource'
import { unitedStates } from './unitedStates'

/**
 * `lotdetails` is the very object of the United States site, so a change there shows here too;
 * `defaultVehicleType` ends as 'C', not 'V'.
 */
export const wreckhaven: SiteSource = {
  ...classicStack,
  ...unitedStatesMarket,
  siteCode: 'WRKHUS',
  parentAppSiteCode: 'WRKHUS',
  brandedEmailSiteCode: 'WH',
  auctionClientSiteCode: 'WH',
  webAddress: ['WH_DESKTOP_DOMAIN'],
  mobileAddress: ['WH_DESKTOP_DOMAIN'],
  defaultlanguageCode: 'en-US',
  availableLanguages: [
    { languageCode: 'en-US', languageName: 'English' },
    { languageCode: 'es-ES', languageName: 'Español' },
  ],
  sellsLeisureVehicles: true,
  homeBannerKey: 'general.home.banner.wh',
  defaultVehicleType: 'C',
  isFilterByYard: true,
  defaultSiteYards: [311, 312, 313],
  enableLotRedesign: true,
  enablePanoramicView: true,
  filmsLots: true,
  marksYardBids: true,
  lotdetails: unitedStates.lotdetails,
}
