/**
 * Describes the sites that the sandbox serves, and finds one by its code. The list holds one
 * shared object for each site, and the lookup hands out that very object. The world relies on this
 * when it compares a lot's site by identity, so a copied entry would match no lot.
 */
export type SiteCode =
  | 'QXVLUS'
  | 'QXVLCA'
  | 'QXVLUK'
  | 'QXVLMEA'
  | 'QXVLIE'
  | 'QXVLDE'
  | 'QXVLES'
  | 'QXVLFI'
  | 'WRKHUS'
  | 'DEZUVI'

/** What the services need to know of a site; the application has its own definitions. */
export interface Site {
  code: SiteCode
  /** Path under which the host of the site's services answers. */
  host: string
  /** The two older families and the newer one speak different dialects. */
  stack: 'memberData' | 'classic' | 'global'
  /**
   * Picks the address and the dial code of a member. It does not identify a site: QXVLUS, WRKHUS
   * and DEZUVI all have US.
   */
  country: 'US' | 'CA' | 'UK' | 'MEA' | 'IE' | 'DE' | 'ES' | 'FI'
  countryCode: string
  group: string
  companyCode: string
  currency: 'USD' | 'CAD' | 'GBP' | 'AED' | 'EUR'
  distanceUnit: 'mi' | 'km'
  web: string
  lots: number
}

/**
 * The order matters at the front: the world takes the first entry for the yard queue and for the
 * seeded purchases, so another site placed there would receive them.
 */
export const SITES: readonly Site[] = [
  { code: 'QXVLUS', host: '/api', stack: 'memberData', country: 'US', countryCode: 'USA', group: 'RUDAVA', companyCode: 'QARVELUS', currency: 'USD', distanceUnit: 'mi', web: '/web/us', lots: 1300 },
  { code: 'QXVLCA', host: '/api', stack: 'memberData', country: 'CA', countryCode: 'CAN', group: 'RUDAVA', companyCode: 'QARVEL', currency: 'CAD', distanceUnit: 'km', web: '/web/ca', lots: 360 },
  { code: 'QXVLUK', host: '/api', stack: 'memberData', country: 'UK', countryCode: 'GBR', group: 'ZURIZE', companyCode: 'REVUVOVE', currency: 'GBP', distanceUnit: 'mi', web: '/web/uk', lots: 420 },
  { code: 'QXVLMEA', host: '/api', stack: 'classic', country: 'MEA', countryCode: 'ARE', group: 'ZURIZE', companyCode: 'REVUVOVE', currency: 'AED', distanceUnit: 'km', web: '/web/mea', lots: 240 },
  { code: 'QXVLIE', host: '/api', stack: 'memberData', country: 'IE', countryCode: 'IRL', group: 'ZURIZE', companyCode: 'REVUVOVE', currency: 'EUR', distanceUnit: 'km', web: '/web/ie', lots: 200 },
  { code: 'QXVLDE', host: '/api-de', stack: 'global', country: 'DE', countryCode: 'DEU', group: '', companyCode: 'QARVELDE', currency: 'EUR', distanceUnit: 'km', web: '/web/de', lots: 360 },
  { code: 'QXVLES', host: '/api-es', stack: 'global', country: 'ES', countryCode: 'ESP', group: '', companyCode: 'QARVELES', currency: 'EUR', distanceUnit: 'km', web: '/web/es', lots: 240 },
  { code: 'QXVLFI', host: '/api-fi', stack: 'global', country: 'FI', countryCode: 'FIN', group: '', companyCode: 'QARVELFI', currency: 'EUR', distanceUnit: 'km', web: '/web/fi', lots: 260 },
  { code: 'WRKHUS', host: '/api', stack: 'memberData', country: 'US', countryCode: 'USA', group: 'RUDAVA', companyCode: 'QARVELUS', currency: 'USD', distanceUnit: 'mi', web: '/web/wh', lots: 280 },
  { code: 'DEZUVI', host: '/api', stack: 'memberData', country: 'US', countryCode: 'USA', group: 'RUDAVA', companyCode: 'QARVELUS', currency: 'USD', distanceUnit: 'mi', web: '/web/vy', lots: 280 },
]

/**
 * The match is exact, including case. An unknown code gives undefined, which the caller has to
 * handle.
 */
export function siteOf(code: string): Site | undefined {
  return SITES.find((site) => site.code === code)
}
