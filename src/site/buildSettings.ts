export type BrandCode = 'QXVLUS' | 'WRKHUS' | 'DEZUVI'

/** What a build is given from outside: nothing here is compiled in. */
export interface BuildSettingValues {
  brandForApp: BrandCode
  /** Base addresses of the member APIs, with path and without a closing slash. */
  apiHosts: Record<ApiHostName, string>
  /** Base addresses of the public web sites. */
  domains: Record<DomainName, string>
  /** Overrides of single web addresses, for example `GERMANY_MOBILE_URL`. */
  webAddressOverrides?: Record<string, string>
  tireSearchDomain: string
  geoIpAddress: string
  videoApiHost: string
  videoApiKey: string
  /** Scheme that goes before picture addresses which the services send without one. */
  pictureScheme: 'http://' | 'https://'
  senderIds: { main: string; secondBrand: string }
  storeLinks: { ios: Record<BrandCode, string>; android: Record<BrandCode, string> }
  applicationId: string
  /** Passphrase of the encrypted vehicle identification numbers. */
  vinToken: string
  /** Passphrase of the web site's set-new-password page; the link goes without a password when it is missing. */
  passwordPagePassphrase?: string
  /** Analytics account; nothing is sent without one. */
  analyticsAccount?: string
  logLevelDebug?: boolean
}

export type ApiHostName = 'C3_API_HOST' | 'G1_DE_API_HOST' | 'G1_ES_API_HOST' | 'G1_IN_API_HOST' | 'G1_FI_API_HOST'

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
