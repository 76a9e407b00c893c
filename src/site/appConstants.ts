/** A table whose values equal their names. */
const named = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, name])) as { readonly [Key in Name]: Key }

/** Codes come from the services as text or as number, and count only in the form given here. */
const codes = (...values: (string | number)[]): ReadonlySet<unknown> => new Set(values)

/**
 * The Middle East has a group of its own here, while its site definition carries the United Kingdom's
 * `countryGroupCode`: compare the field to treat both alike, look the site up here to tell them apart.
 */
export const SITE_GROUP_CODES = {
  QXVLCA: 'RUDAVA',
  QXVLUS: 'RUDAVA',
  QXVLIE: 'ZURIZE',
  QXVLUK: 'ZURIZE',
  QXVLMEA: 'MEAPLUS',
  QXVLDE: 'QXVLDE',
  QXVLES: 'QXVLES',
  QXVLFI: 'QXVLFI',
  WRKHUS: 'WRKHUS',
} as const

export const GDPR_COUNTRIES: Readonly<Record<string, string>> = {
  AT: 'AUSTRIA',
  BE: 'BELGIUM',
  BG: 'BULGARIA',
  HR: 'CROATIA',
  CY: 'CYPRUS',
  CZ: 'CZECH REPUBLIC',
  DK: 'DENMARK',
  EE: 'ESTONIA',
  FI: 'FINLAND',
  FR: 'FRANCE',
  DE: 'GERMANY',
  GR: 'GREECE',
  HU: 'HUNGARY',
  IE: 'IRELAND',
  IT: 'ITALY',
  LV: 'LATVIA',
  LT: 'LITHUANIA',
  LU: 'LUXEMBOURG',
  MT: 'MALTA',
  NL: 'NETHERLANDS',
  PL: 'POLAND',
  PT: 'PORTUGAL',
  RO: 'ROMANIA',
  SK: 'SLOVAKIA',
  ES: 'SPAIN',
  SE: 'SWEDEN',
  GB: 'UNITED KINGDOM',
}

export const BIDDING_VALUE_CONSTANTS = named(
  'startingBid', 'setMaxBid', 'buyItNowBid', 'makeAnOfferBid', 'counterBid', 'acceptOfferBid',
)

/** After such a refusal the lot has changed since it was loaded. */
export const RELOAD_LOT_DETAILS_FOR_ERROR_CODES = codes(
  'C241705', 'LX64603', 'LX64604', 'LX42310', 'PRELIM_BID03', 'PRELIM_BID04',
  1020, 1090, 5008, 5009, 5024, 8015, 10020, 10026, 10028,
)

export const LICENSE_REQUIRED_FOR_ERROR_CODES = codes('C218502', 5024, 5004, 10004)

/** The member has still to accept the terms. */
export const TERMS_OPEN_ERROR_CODES = codes('ACCEPT_TERMS_CONDITIONS', 'TERMS_AND_CONDITIONS')

export const UK_CATEGORY_ERROR_CODES = codes('C218502', 5004)

export const MEMBERSHIP_TYPES = {
  DIGITAL: 'IOSDIGMEM',
  BASIC: 'BASIC365D',
  PREMIUM: 'PREM365D',
  PREMIER: 'PREM365D',
} as const

export const MEMBER_CODES: Readonly<Record<string, 'BASIC' | 'PREMIUM' | 'DIGITAL'>> = {
  BASIC365D: 'BASIC',
  PREM365D: 'PREMIUM',
  IOSDIGMEM: 'DIGITAL',
}

export const DIGITAL_MEMBERSHIP_STATUS = named('PAID', 'REFUNDED')

export const IOS_GUEST_PRIVILEGES: readonly string[] = [
  'TOW_PROVIDERS',
  'LOT_SEARCH_RECOMMENDATIONS',
  'LOC_DELIVERY',
  'BID_STATUS',
  'BUY_IT_NOW',
  'CUSTOMIZE_SEARCH',
  'SINGLE_SIGN_ON',
  'PRELIM_BIDDING',
  'MEMBER_ACCOUNT',
  'PAYMENTS',
  'INCOMPLETE_REGISTRATION',
  'COUNTER_BIDDING',
  'UPGRADE_MEMBERSHIP',
]

export const GUEST_PRIVILEGES: readonly string[] = ['ADD_REMOVE_WATCHLIST', ...IOS_GUEST_PRIVILEGES]

export const PHONE_TYPES = named('MOBILE', 'WORK', 'HOME')

/** Codes of the card brands by the names that the card entry knows. */
export const CARD_TYPES: Readonly<Record<string, string>> = {
  visa: '001',
  mastercard: '002',
  'american-express': '003',
  discover: '004',
  jcb: '007',
  maestro: '042',
  'diners-club': '005',
}

export const CARD_TYPES_FROM_NUMBER: Readonly<Record<string, string>> = {
  '001': 'Visa',
  '002': 'MasterCard',
  '003': 'AMEX',
  '004': 'DISCOVER',
  '007': 'JCB',
  '042': 'Maestro',
  '005': 'Diners Club',
}

export const DOCUMENT_STATUSES = named(
  'ACTIVE', 'APPROVED', 'EXPIRED', 'EXPIRES_IN_30_DAYS', 'PENDING', 'REJECT', 'REJECTED', 'LAPSED',
)
