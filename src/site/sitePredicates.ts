import { siteRegistry } from './siteRegistry'

/** Whether the sites of a lot or a yard, a code or a list of codes, hold this one. */
const holdsSite = (sites: unknown, code: string) => (Array.isArray(sites) ? sites.includes(code) : sites === code)

/**
 * Which site a record of the services belongs to. What a member sees differently from site to site is a field of the site
 * definition.
 */
export const sitePredicates = {
  isMEAYard: (sites: unknown) => holdsSite(sites, 'QXVLMEA'),
  isUKYard: (sites: unknown) => holdsSite(sites, 'QXVLUK'),
  isYardLocatedInIRE: (yardNumber: number) => siteRegistry.siteCodes.UK.defaultIESiteYards?.includes(yardNumber) ?? false,
}
