import type { LanguageOption, SiteCode } from './siteDefinition'
import type { SiteFields } from './siteFields'

export type BrandCode = 'QXVLUS' | 'WRKHUS' | 'DEZUVI'

/** What a build is given from outside: nothing here is compiled in. */
export interface BuildSettingValues {
  brandForApp: BrandCode
  /** Base addresses of the member APIs, with path and without a closing slash. */
  apiHosts: Record<ApiHostName, string>
  /** Base addresses of the public web sites. */
  domains: Record<DomainName, string>
  /** Addresses that win over the domain of a site. */
  webAddressOverrides?: Partial<Record<WebAddressOverride, string>>
  tireSearchDomain: string
  geoIpAddress: string
  /** Where the card processor trades a card, encrypted with its own key, for a token. */
  cardTokeniserAddress: string
  /**
   * Page on which the payment provider shows the sheet of a wallet; it leads back with "rareveroz://wallet?nonce=…". For
   * browsers it must lie on the application's own host, or the application does not hear the answer.
   */
  walletPage: string
  videoApiHost: string
  videoApiKey: string
  /** Page of the same platform that plays the film "{videoId}". */
  videoPage: string
  /** Playlist of the tutorial videos, by site code. */
  tutorialPlaylists?: Record<string, string>
  /** Languages that a site offers in this build besides its own, by site code: to look at them before members do. */
  languagesOnTrial?: Record<string, LanguageOption[] | undefined>
  /** By site code, what this build says of a site in place of its built-in definition; a block is replaced as a whole. */
  siteFields?: Partial<Record<SiteCode, SiteFields>>
  /** Scheme that goes before picture addresses which the services send without one. */
  pictureScheme: 'http://' | 'https://'
  /** Go before the pictures of live lots that are named by their path alone: the first has those of lots in the object store. Both end in "/". */
  imageHosts: Record<ImageHostName, string>
  /** Host of the lot pictures that a service names by their path alone; without it those rows show no picture. */
  lotPictureHost?: string
  /** Hosts of the live auction's messages besides those of the services: a member's token goes nowhere else. */
  liveAuctionHosts?: string[]
  senderIds: { main: string; secondBrand: string }
  storeLinks: { ios: Record<BrandCode, string>; android: Record<BrandCode, string> }
  applicationId: string
  /** Passphrase of the encrypted vehicle identification numbers. */
  vinToken: string
  /** Passphrase of the web site's set-new-password page; the link goes without a password when it is missing. */
  passwordPagePassphrase?: string
  /** Stands for the token of a push service in a browser; without it notifications go to phones alone. */
  browserPushToken?: string
  /** Who helps with electronic bank payment; the number has ten digits. Both rows are missing where it is. */
  bankPaymentDesk?: { email: string; phone: string }
  /** Where members ask about vehicles of British yards and of those of the Middle East; "{yard}" stands for a yard's name. */
  vehicleInfoMailboxes?: VehicleInfoMailboxes
  /** California's page on the substances that it warns of; the warning goes without a link when it is missing. */
  warningsPage?: string
  /** Address that takes analytics events; nothing is sent without one. */
  analyticsAccount?: string
  /** Style of a map service; without one the application draws land and borders, and no closer than five degrees. */
  mapStyleAddress?: string
  logLevelDebug?: boolean
}

export interface VehicleInfoMailboxes {
  yards: string
  middleEast: string
}

export type ApiHostName = 'C3_API_HOST' | 'G1_DE_API_HOST' | 'G1_ES_API_HOST' | 'G1_IN_API_HOST' | 'G1_FI_API_HOST'

type ImageHostName = 'SwiftStackImageHost' | 'ImageHost'

export type DomainName =
  | 'US_DESKTOP_DOMAIN'
  | 'CA_DESKTOP_DOMAIN'
  | 'MEA_DESKTOP_DOMAIN'
  | 'IE_DESKTOP_DOMAIN'
  | 'UK_DESKTOP_DOMAIN'
  | 'WH_DESKTOP_DOMAIN'
  | 'VYR_DESKTOP_DOMAIN'
  | 'GERMANY_DESKTOP_DOMAIN'
  | 'SPAIN_DESKTOP_DOMAIN'
  | 'INDIA_DESKTOP_DOMAIN'
  | 'BRAZIL_MOBILE_DOMAIN'
  | 'BRAZIL_DESKTOP_DOMAIN'
  | 'FINLAND_DESKTOP_DOMAIN'

export type WebAddressOverride =
  | 'GERMANY_MOBILE_URL'
  | 'GERMANY_WEB_URL'
  | 'SPAIN_MOBILE_URL'
  | 'SPAIN_WEB_URL'
  | 'INDIA_MOBILE_URL'
  | 'INDIA_WEB_URL'
  | 'FINLAND_MOBILE_URL'
  | 'FINLAND_WEB_URL'
  | 'BRAZIL_MOBILE_URL'
  | 'VYR_MOBILE_URL'

const VERSION_TEXT = '5.9.7 Build 1 PROD'

/** The version service tells from this number whether an update is offered or required. */
const BUILD_NUMBER = 68

const USER_DEFAULTS_KEYS: Record<BrandCode, string> = {
  QXVLUS: 'QARVEL_MOBILE_USERDEFAULTS_Q_PROD2',
  WRKHUS: 'QARVEL_MOBILE_USERDEFAULTS_WH_PROD1',
  DEZUVI: 'QARVEL_MOBILE_USERDEFAULTS_V_PROD1',
}

let installed: { values: BuildSettingValues; isTablet: () => boolean } | undefined

/** Called once by the application's entry, before any other module reads a setting. */
export function installBuildSettings(values: BuildSettingValues, isTabletDevice: () => boolean) {
  installed = { values: { ...values }, isTablet: isTabletDevice }
}

function facts() {
  if (!installed) throw new Error('The build settings are read before they are installed')
  return installed
}

export const getBuildSettings = () => facts().values

export const isTablet = () => facts().isTablet()

export const BRAND_CONFIG = {
  get USER_DEFAULT_SITECODE() {
    return getBuildSettings().brandForApp
  },
  /** The main brand serves the country that its user chooses; the other two have one site each. */
  get hasCountries() {
    return getBuildSettings().brandForApp === 'QXVLUS'
  },
}

export const ENDPOINT_CONFIG = {
  get C3_API_HOST() {
    return getBuildSettings().apiHosts.C3_API_HOST
  },
  get G1_DE_API_HOST() {
    return getBuildSettings().apiHosts.G1_DE_API_HOST
  },
  get G1_ES_API_HOST() {
    return getBuildSettings().apiHosts.G1_ES_API_HOST
  },
  get G1_IN_API_HOST() {
    return getBuildSettings().apiHosts.G1_IN_API_HOST
  },
  get G1_FI_API_HOST() {
    return getBuildSettings().apiHosts.G1_FI_API_HOST
  },
  get DOMAINS() {
    return getBuildSettings().domains
  },
  get USER_DEFAULTS_STORAGE_KEY() {
    return USER_DEFAULTS_KEYS[getBuildSettings().brandForApp] ?? USER_DEFAULTS_KEYS.QXVLUS
  },
  get GCM_SENDER_ID() {
    const { brandForApp, senderIds } = getBuildSettings()
    return brandForApp === 'WRKHUS' ? senderIds.secondBrand : senderIds.main
  },
  get TIRE_SEARCH_DOMAIN() {
    return getBuildSettings().tireSearchDomain
  },
  get LOG_LEVEL_DEBUG() {
    return getBuildSettings().logLevelDebug ?? false
  },
}

export const appInfo = {
  appVersion: () => VERSION_TEXT,
  clientVersion: BUILD_NUMBER,
  get vin_token() {
    return getBuildSettings().vinToken
  },
  get iOSAppURLMap() {
    return getBuildSettings().storeLinks.ios
  },
  get andrAppURLMap() {
    return getBuildSettings().storeLinks.android
  },
}
