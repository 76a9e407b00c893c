/*
 * Supplies the settings with which the application talks to the sandbox. `sandboxSettings` derives
 * the addresses of services, sites, pictures and stores from one origin, so that they become paths
 * of a single server, and takes the brand as given. The trial languages and the older markets are
 * not part of its result: a caller that wants them adds them, as the bidding tests do with
 * `siteFields`.
 */
import type { BrandCode, BuildSettingValues } from '../src/site/buildSettings'

export const BRANDS: readonly BrandCode[] = ['QXVLUS', 'WRKHUS', 'DEZUVI']

/** Passphrase of the encrypted vehicle numbers, on both sides. */
export const VIN_TOKEN = 'sandbox-vin-passphrase1'

/**
 * Spread into the lists of two sites below. The lists are separate, but their entries are the same
 * objects, so changing one in place would show in both.
 */
const INDIAN = [
  { languageCode: 'hi-IN', parentLangCode: 'en-us', languageName: 'हिन्दी' },
  { languageCode: 'ta-IN', parentLangCode: 'en-us', languageName: 'தமிழ்' },
]
/**
 * Shared in the same way; unlike the Indian entries, these name no parent language.
 */
const CENTRAL_EUROPEAN = [
  { languageCode: 'de', languageName: 'Deutsch' },
  { languageCode: 'fi', languageName: 'Suomi' },
  { languageCode: 'ro', languageName: 'Română' },
]

/** Languages that a site does not offer, to look at them: they come with "?trial" behind the address. India is served as the United States. */
export const LANGUAGES_ON_TRIAL: BuildSettingValues['languagesOnTrial'] = {
  QXVLUS: [...INDIAN, ...CENTRAL_EUROPEAN],
  QXVLUK: [
    ...INDIAN,
    ...CENTRAL_EUROPEAN,
    { languageCode: 'ar', languageName: 'العربية' },
    { languageCode: 'es-es', languageName: 'Español' },
    { languageCode: 'fr-ca', languageName: 'Français' },
    { languageCode: 'ru', languageName: 'Русский' },
  ],
}

/** Markets on the older services, to try these: they come with "?older" behind the address. */
export const OLDER_SITES: BuildSettingValues['siteFields'] = {
  QXVLUS: { enableCad: false, isG2Auction: false, enableWireTransfer: true },
  QXVLMEA: { enableCad: false },
  QXVLCA: { enableMemConnect: true },
  QXVLUK: { enableCad: false, considerVehicleTypeForModels: true, documents: { docCheck: true, extendedMessage: true } },
  QXVLDE: { isG2Auction: false },
}

/** Settings that point one build of the application at the sandbox. */
export function sandboxSettings(origin: string, brand: BrandCode): BuildSettingValues {
  // The origin must not end in a slash, as each path brings its own: `ios-main` becomes the origin
  // followed by `/web/store/ios-main`, and a slash too many would double the first one. In the
  // settings below, `{videoId}` and `{yard}` have no dollar sign before them, so they stay in the
  // text as places to be filled by whoever uses the setting.
  const store = (name: string) => `${origin}/web/store/${name}`
  return {
    brandForApp: brand,
    apiHosts: {
      C3_API_HOST: `${origin}/api`,
      G1_DE_API_HOST: `${origin}/api-de`,
      G1_ES_API_HOST: `${origin}/api-es`,
      G1_IN_API_HOST: `${origin}/api-in`,
      G1_FI_API_HOST: `${origin}/api-fi`,
    },
    domains: {
      US_DESKTOP_DOMAIN: `${origin}/web/us`,
      CA_DESKTOP_DOMAIN: `${origin}/web/ca`,
      MEA_DESKTOP_DOMAIN: `${origin}/web/mea`,
      IE_DESKTOP_DOMAIN: `${origin}/web/ie`,
      UK_DESKTOP_DOMAIN: `${origin}/web/uk`,
      WH_DESKTOP_DOMAIN: `${origin}/web/wh`,
      VYR_DESKTOP_DOMAIN: `${origin}/web/vy`,
      GERMANY_DESKTOP_DOMAIN: `${origin}/web/de`,
      SPAIN_DESKTOP_DOMAIN: `${origin}/web/es`,
      INDIA_DESKTOP_DOMAIN: `${origin}/web/in`,
      BRAZIL_MOBILE_DOMAIN: `${origin}/m/br`,
      BRAZIL_DESKTOP_DOMAIN: `${origin}/web/br`,
      FINLAND_DESKTOP_DOMAIN: `${origin}/web/fi`,
    },
    tireSearchDomain: `${origin}/web/tyres`,
    geoIpAddress: `${origin}/outside/geoip`,
    cardTokeniserAddress: `${origin}/outside/card-tokens`,
    walletPage: `${origin}/outside/wallet`,
    videoApiHost: `${origin}/outside`,
    videoApiKey: 'sandbox',
    videoPage: `${origin}/outside/embed/{videoId}`,
    imageHosts: { SwiftStackImageHost: `${origin}/object-store/`, ImageHost: `${origin}/image-host/` },
    pictureScheme: origin.startsWith('https:') ? 'https://' : 'http://',
    senderIds: { main: '100000000001', secondBrand: '100000000002' },
    storeLinks: {
      ios: { QXVLUS: store('ios-main'), WRKHUS: store('ios-second'), DEZUVI: store('ios-third') },
      android: { QXVLUS: store('android-main'), WRKHUS: store('android-second'), DEZUVI: store('android-third') },
    },
    applicationId: 'com.example.auction',
    vinToken: VIN_TOKEN,
    browserPushToken: 'sandbox-browser',
    bankPaymentDesk: { email: 'epay@example.com', phone: '2145550199' },
    vehicleInfoMailboxes: { yards: '{yard}@example.com', middleEast: 'vehicles-me@example.com' },
    warningsPage: `${origin}/web/us/passenger-vehicle`,
    passwordPagePassphrase: 'sandbox-password-page',
  }
}
