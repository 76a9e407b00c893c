import type { SiteCode, SiteDefinition } from './siteDefinition'

/**
 * By these fields a build puts a market on older services, or gives it what others have. Hosts, company, currency and
 * `isGlobalStack` belong together and stay built in.
 */
const FIELDS = {
  enableCad: 'boolean',
  isG2Auction: 'boolean',
  enableMemConnect: 'boolean',
  enableMakeAnOffer: 'boolean',
  enableWireTransfer: 'boolean',
  considerVehicleTypeForModels: 'boolean',
  documents: 'object',
} as const satisfies { [Field in keyof SiteDefinition]?: string }

export type SiteFields = Pick<SiteDefinition, keyof typeof FIELDS>

/** India is served as the United States. */
const SITES: Record<Exclude<SiteCode, 'QXVLIN'>, true> = {
  DEZUVI: true, QXVLBR: true, QXVLCA: true, QXVLDE: true, QXVLES: true, QXVLFI: true, QXVLIE: true, QXVLMEA: true, QXVLUK: true,
  QXVLUS: true, WRKHUS: true,
}

const namesOf = (record: object) => Object.keys(record).join(', ')

/** What is wrong with the fields of a settings file, in words for whoever wrote it. */
export function faultOfSiteFields(siteFields: Record<string, object> = {}): string | undefined {
  for (const [site, fields] of Object.entries(siteFields)) {
    if (!Object.hasOwn(SITES, site)) return `siteFields names "${site}"; it takes ${namesOf(SITES)}`
    for (const [field, value] of Object.entries(fields)) {
      if (!Object.hasOwn(FIELDS, field)) return `siteFields gives ${site} "${field}"; it takes ${namesOf(FIELDS)}`
      const kind = FIELDS[field as keyof typeof FIELDS]
      if (typeof value !== kind || value === null) return `siteFields gives ${site} a "${field}" that is no ${kind}`
    }
  }
}
