import type { SiteSource } from './siteSource'

/** Served by its mobile web page alone: most of what other sites state has no reader here. */
export const brazil: SiteSource = {
  siteCode: 'QXVLBR',
  companyCode: 'QXVLBR',
  company: '',
  countryCode: 'BR',
  countryName: 'Brazil',
  sidebarCountryName: 'Qarvel Brazil',
  defaultCountryCode: 'DEU',
  parentAppSiteCode: 'QXVLUS',
  isWebViewSite: true,
  webAddress: ['BRAZIL_DESKTOP_DOMAIN'],
  mobileAddress: ['BRAZIL_MOBILE_URL', 'BRAZIL_MOBILE_DOMAIN'],
  defaultLocale: 'pt-BR',
  defaultlanguageCode: 'pt-BR',
  availableLanguages: [
    { languageCode: 'pt-BR', languageName: 'Portuguese' },
    { languageCode: 'en-US', languageName: 'English' },
  ],
  defaultTimeZone: 'Europe/Lisbon',
  defaultCurrencyCode: 'EUR',
  voiceLocale: 'en-US',
  homeBannerKey: 'general.home.banner.de',
  bidDisclaimerMessage: 'liveBid_BidsInNet',
  defaultVehicleType: 'V',
  recommendedAuctions: true,
  recommendedLots: true,
}
