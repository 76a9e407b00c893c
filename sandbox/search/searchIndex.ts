/*
 * Searches the unsold lots of a site in memory and returns one page with facet counts and, on
 * request, yard totals. Records are built per site on first use and kept, so update has to follow
 * a change of a lot, or searches go on reading the old record. A request becomes conditions that
 * must all hold, plus filter groups judged apart, because a lot that fails one group still counts
 * for that group's facets. Lots that pass everything are sorted, then cut into a page.
 */
import { isoSeconds } from '../data/clock'
import type { Lot } from '../data/lots'
import type { Site } from '../data/sites'
import type { World } from '../data/world'
import { facetGroupsOf, facetQueriesOf } from './facets'
import { indexRecord, type LotRecord } from './lotFields'
import { milesBetween, parseCondition, type Condition } from './queryLanguage'

export interface SearchRequest {
  q?: string
  MISC?: string | string[]
  filter?: string | string[]
  sort?: string | string[]
  latlng?: string
  pageNumber?: number
  localFilters?: { value?: string }[]
  lotNumbers?: number[]
  latlngFacets?: boolean
}

/**
 * found counts all matches, not just the page in lots; yards stays empty unless latlngFacets is
 * set.
 */
export interface SearchResult {
  lots: Lot[]
  found: number
  facetFields: Record<string, (string | number)[]>
  facetQueries: Record<string, number>
  yards: { physical_yard_number: number; count: number; latitude: number; longitude: number }[]
}

const PAGE_SIZE = 20
/** "MAKE.tag (…)": the group and its tag say which counts the filter leaves alone. */
const GROUP = /^([A-Z0-9_]+)\.([^\s(]*)\s*(?=\()/
const SALE = /\b(auction_id|auction_host_id|auction_date_utc|sale_date_utc):/
const LOT = /\b(ps_lot_number|ps_vin_number):/
/**
 * A single value becomes a list of one and undefined an empty list, so callers can loop in either
 * case.
 */
const list = <T>(value: T | T[] | undefined): T[] => (value === undefined ? [] : Array.isArray(value) ? value : [value])

export class SearchIndex {
  private records = new Map<string, LotRecord[]>()

  constructor(private world: World) {}

  /** Every lot of the site that is not sold yet; a change of its bidding makes a new record. */
  private recordsOf(site: Site): LotRecord[] {
    let records = this.records.get(site.code)
    if (!records) {
      records = this.world.lotsOf(site).filter((lot) => !lot.outcome).map(indexRecord)
      this.records.set(site.code, records)
    }
    return records
  }

  update(lot: Lot): void {
    const records = this.records.get(lot.site.code)
    // Nothing to replace: a site not searched yet takes the lot as it then is when its records are
    // built.
    if (!records) return
    const at = records.findIndex((record) => record.lot === lot)
    if (at < 0) return
    // Changed in place, because this array is the one kept in the map.
    if (lot.outcome) records.splice(at, 1)
    else records[at] = indexRecord(lot)
  }

  search(site: Site, request: SearchRequest, pageSize = PAGE_SIZE): SearchResult {
    const conditions: Condition[] = [request.q ?? '', ...list(request.MISC)].map((text) => parseCondition(String(text)))
    if (list(request.localFilters).some(({ value }) => value === 'excludeUnAssignedLots')) {
      conditions.push(({ fields }) => fields.auction_date_type === 'F')
    }
    // What is being sold at this moment belongs to the live sale: only who asks for the sale or the lot finds it. Who
    // narrows a search by a day does not.
    if (!request.lotNumbers && !SALE.test(String(request.MISC)) && !LOT.test([request.MISC, request.filter].join())) {
      // Both are ISO texts, so comparing them as text follows time. A lot without a date passes.
      const now = isoSeconds(new Date())
      conditions.push(({ fields }) => typeof fields.auction_date_utc !== 'string' || fields.auction_date_utc > now)
    }
    if (request.lotNumbers) {
      // Number() matters because a Set tells '7' from 7.
      const wanted = new Set(request.lotNumbers.map(Number))
      conditions.push(({ fields }) => wanted.has(fields.lot_number as number))
    }
    const groups: { code: string; condition: Condition }[] = list(request.filter).map((text) => {
      // "MAKE.mk (lot_make_desc:FORD)" gives the code MAKE and leaves "(lot_make_desc:FORD)" to
      // parse. Text without such a prefix gets an empty code: it still narrows the result, but a
      // lot that fails it counts for no group.
      const code = GROUP.exec(String(text))?.[1] ?? ''
      return { code, condition: parseCondition(String(text).replace(GROUP, '')) }
    })

    const facets = new FacetCounter(site)
    const found: LotRecord[] = []
    for (const record of this.recordsOf(site)) {
      if (!conditions.every((condition) => condition(record))) continue
      // With MAKE set to Ford and ODM up to 50000, a Toyota at 30000 fails MAKE alone and counts
      // only there; at 90000 it fails both and counts nowhere.
      const failed = groups.filter(({ condition }) => !condition(record))
      if (!failed.length) found.push(record)
      // Choosing one make must not hide the others: a group's own filter does not lower its counts.
      if (!failed.length) facets.count(record)
      else if (failed.every(({ code }) => code && code === failed[0]!.code)) facets.count(record, failed[0]!.code)
    }
    found.sort(sorter(request))

    // Pages count from 1, and a missing, zero, negative or unreadable number gives the first. Page
    // 2 of 20 takes positions 20 to 39.
    const page = Math.max(1, Number(request.pageNumber) || 1)
    return {
      lots: found.slice((page - 1) * pageSize, page * pageSize).map(({ lot }) => lot),
      found: found.length,
      ...facets.result(),
      yards: request.latlngFacets ? countYards(found) : [],
    }
  }

  /**
   * Returns a flat list of text and number of lots by turns, so a limit of 15 gives up to 30
   * entries.
   */
  suggest(site: Site, typed: string, limit = 15): (string | number)[] {
    const sought = typed.trim().toLowerCase()
    if (!sought) return []
    // People write "F-150" and "mercedes benz".
    const forms = [` ${sought}`, ` ${sought.replaceAll('-', '')}`]
    const counts = new Map<string, number>()
    for (const { lot } of this.recordsOf(site)) {
      const { make, model } = lot.model
      for (const text of [make, `${make} ${model}`, `${lot.year} ${make} ${model}`, lot.yard.name, lot.damage.name]) {
        // The leading space ties a match to the beginning of a word: "ord" does not find FORD.
        // MERCEDES-BENZ is held with and without its hyphen, so either spelling matches.
        const known = ` ${text} ${text.replaceAll('-', ' ')}`.toLowerCase()
        if (forms.some((form) => known.includes(form))) counts.set(text, (counts.get(text) ?? 0) + 1)
      }
    }
    return [...counts].sort(([, one], [, other]) => other - one).slice(0, limit).flat()
  }
}

function sorter(request: SearchRequest): (one: LotRecord, other: LotRecord) => number {
  // Splits "lot_year desc,lot_number asc" into two keys, but leaves a comma inside parentheses
  // alone.
  const keys = list(request.sort).flatMap((text) => String(text).split(/,(?![^(]*\))/)).map((text) => text.trim()).filter(Boolean)
  const order = keys.length ? keys : ['auction_date_type desc', 'auction_date_utc asc']
  const [latitude, longitude] = (request.latlng ?? '').split(',').map(Number)
  const distance = (record: LotRecord) => milesBetween(latitude ?? 0, longitude ?? 0, record.latitude, record.longitude)
  const rules = order.map((text) => {
    const [field = '', direction] = text.split(/\s+/)
    const sign = direction === 'desc' ? -1 : 1
    const read = field === 'geodist()' ? distance : (record: LotRecord) => record.fields[field]
    return { sign, read }
  })
  return (one, other) => {
    for (const { sign, read } of rules) {
      const left = read(one)
      const right = read(other)
      // Equal values, or both missing, leave the decision to the next rule.
      if (left === right) continue
      // Lots without a value stand last in both directions.
      if (left === undefined || left === null) return 1
      if (right === undefined || right === null) return -1
      if (left < right) return -sign
      if (left > right) return sign
    }
    // The lot number settles remaining ties, so the order is the same for each page and no lot is
    // repeated or lost between them.
    return one.lot.number - other.lot.number
  }
}

class FacetCounter {
  private groups
  private queries
  private fields = new Map<string, Map<string, number>>()

  constructor(site: Site) {
    this.groups = facetGroupsOf(site).filter(({ column, page }) => column && page === 'SRCH')
    // Conditions are parsed once per search here, not again for each record.
    this.queries = facetQueriesOf(site).map((query) => ({ ...query, condition: parseCondition(query.query), total: 0 }))
    // A map for each column up front lets count rely on finding one, and a column without values
    // still appears as an empty list.
    for (const { column } of this.groups) this.fields.set(column, new Map())
  }

  /**
   * With onlyGroup set, the record counts for the column and queries of that group alone.
   */
  count(record: LotRecord, onlyGroup?: string): void {
    for (const { code, column } of this.groups) {
      if (onlyGroup && code !== onlyGroup) continue
      const value = record.fields[column]
      // 0 and false are values and do count.
      if (value === undefined || value === null || value === '') continue
      const counts = this.fields.get(column)!
      counts.set(String(value), (counts.get(String(value)) ?? 0) + 1)
    }
    for (const query of this.queries) {
      if ((!onlyGroup || query.group === onlyGroup) && query.condition(record)) query.total += 1
    }
  }

  result(): Pick<SearchResult, 'facetFields' | 'facetQueries'> {
    // FORD with 12 and TOYOTA with 7 become ['FORD', 12, 'TOYOTA', 7].
    const flat = (counts: Map<string, number>) => [...counts].sort(([, one], [, other]) => other - one).flat()
    return {
      facetFields: Object.fromEntries([...this.fields].map(([field, counts]) => [field, flat(counts)])),
      facetQueries: Object.fromEntries(this.queries.map(({ query, total }) => [query, total])),
    }
  }
}

/**
 * The yards keep the order in which their first lot appears among the sorted matches.
 */
function countYards(records: readonly LotRecord[]): SearchResult['yards'] {
  const yards = new Map<number, SearchResult['yards'][number]>()
  for (const { lot } of records) {
    const { number, latitude, longitude } = lot.yard
    const entry = yards.get(number) ?? { physical_yard_number: number, count: 0, latitude, longitude }
    entry.count += 1
    yards.set(number, entry)
  }
  return [...yards.values()]
}
