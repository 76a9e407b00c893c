/*
 * Describes the filter groups offered beside the search results and as quick picks, as data that
 * depends on the site. A group either names an index column whose values become its items, or
 * brings items with ready queries in the search language. The queries of the second kind are also
 * gathered into one list, so that the index can count them. Field names and values here must match
 * those written into the index records.
 */
import { VEHICLE_TYPES } from '../data/catalogue'
import type { Site } from '../data/sites'

/** Groups of the search filters (SRCH) and of the quick picks (VEHF). */
type FacetPage = 'SRCH' | 'VEHF'

/**
 * An empty column goes together with items, a filled one without them. The same code may occur on
 * both pages, so page and code together identify a group.
 */
interface FacetGroup {
  page: FacetPage
  code: string
  name: string
  /** Field whose values are the group's items; without one the group has items of its own. */
  column: string
  descending?: boolean
  items?: readonly FacetItem[]
}

/**
 * The query is both the filter and the thing counted; sort is the order that goes with the pick,
 * where it has one.
 */
interface FacetItem {
  name: string
  query: string
  sort?: string
}

const FEATURES: readonly FacetItem[] = [
  { name: 'Runs and Drives', query: 'lot_icon_codes:CERT-D' },
  { name: 'Buy It Now', query: 'buy_it_now_price:[1 TO *]' },
  { name: 'No Reserve Items', query: 'reserve_flag:N' },
  { name: 'No License Required', query: 'lot_icon_codes:QXVL-ALL-AUC' },
  { name: 'Donations', query: 'lot_icon_codes:DONA' },
  { name: 'Hybrid', query: 'lot_icon_codes:HYB' },
]

/**
 * A range such as [0 TO 0] includes both ends and so finds only lots whose bid is exactly 0, while
 * [1 TO *] takes the rest from 1 upwards.
 */
const QUICK_PICKS: readonly FacetItem[] = [
  { name: 'Hot Items', query: 'current_high_bid:[8000 TO *]', sort: 'current_high_bid desc' },
  { name: 'Runs and Drives', query: 'lot_icon_codes:CERT-D' },
  { name: 'No Bids Yet', query: 'current_high_bid:[0 TO 0]', sort: 'auction_date_type desc,auction_date_utc asc' },
  { name: 'Lots with Bids', query: 'current_high_bid:[1 TO *]' },
  { name: 'High Value Items', query: 'lot_acv:[40000 TO *]', sort: 'lot_acv desc' },
  { name: 'Exotics', query: 'lot_make_desc:PORSCHE OR lot_model_desc:CORVETTE OR lot_model_desc:"RANGE ROVER"' },
  { name: 'Classics', query: 'lot_year:[1900 TO 1996]', sort: 'lot_year asc' },
  { name: 'Hail Damage Cars', query: 'damage_desc:HAIL' },
]

/**
 * Added only to the vehicle types of the quick picks; the search filters have a body style group
 * of their own, fed from the column.
 */
const BODIES: readonly FacetItem[] = [
  { name: 'SUVs', query: 'body_style:SUV' },
  { name: 'Pickup Trucks', query: 'body_style:PICK-UP' },
  { name: 'Vans', query: 'body_style:VAN' },
  { name: 'Sedans', query: 'body_style:SEDAN' },
]

/**
 * Both ends of a range count, so the limits are one apart: 24999 falls in the first, 25000 and
 * 50000 in the second, 50001 in the third. The site changes only the label, not the query.
 */
function odometerRanges(site: Site): readonly FacetItem[] {
  return [
    { name: site.code === 'QXVLFI' ? 'Less than 24 999' : 'Less than 25,000', query: 'odometer_reading_received:[0 TO 24999]' },
    { name: '25,000 to 50,000', query: 'odometer_reading_received:[25000 TO 50000]' },
    { name: 'Greater than 50,000', query: 'odometer_reading_received:[50001 TO *]' },
  ]
}

export function facetGroupsOf(site: Site): readonly FacetGroup[] {
  // Global sites index the bare type code and the others prefix it with VEHTYPE_, so V is searched
  // as V or as VEHTYPE_V. The index fields make the same distinction; changing one side alone
  // would leave these filters without hits.
  const global = site.stack === 'global'
  const types = VEHICLE_TYPES.map(({ code, plural }) => ({
    name: plural, query: `vehicle_type_code:${global ? code : `VEHTYPE_${code}`}`,
  }))
  // The list names groups of both pages, and callers have to select by page.
  return [
    { page: 'SRCH', code: 'FETI', name: 'Featured Items', column: '', items: FEATURES },
    { page: 'SRCH', code: 'VEHT', name: 'Vehicle Types', column: '', items: types },
    { page: 'SRCH', code: 'MAKE', name: 'Make', column: 'lot_make_desc' },
    { page: 'SRCH', code: 'MODL', name: 'Model', column: 'lot_model_desc' },
    { page: 'SRCH', code: 'YEAR', name: 'Year', column: 'lot_year', descending: true },
    { page: 'SRCH', code: 'ODM', name: 'Mileage', column: '', items: odometerRanges(site) },
    { page: 'SRCH', code: 'BODY', name: 'Body Style', column: 'body_style' },
    { page: 'SRCH', code: 'PRID', name: 'Damage', column: 'damage_desc' },
    { page: 'SRCH', code: 'SDAT', name: 'Sale Date', column: global ? 'sale_date_utc' : 'auction_date_utc' },
    { page: 'SRCH', code: 'LOCN', name: 'Location', column: 'yard_name' },
    { page: 'SRCH', code: 'TITL', name: global ? 'Title Type' : 'Ownership Doc Type', column: 'sale_title_type_desc' },
    { page: 'SRCH', code: 'FUEL', name: 'Fuel Type', column: 'fuel_type_desc' },
    { page: 'SRCH', code: 'DRIV', name: 'Drive Train', column: 'drive' },
    { page: 'SRCH', code: 'TMTP', name: 'Transmission', column: 'transmission' },
    { page: 'SRCH', code: 'SRCE', name: 'Source', column: 'seller_type_desc' },
    { page: 'VEHF', code: 'FETI', name: 'Featured Items', column: '', items: QUICK_PICKS },
    { page: 'VEHF', code: 'VEHT', name: 'Vehicle Types', column: '', items: [...types, ...BODIES] },
    { page: 'VEHF', code: 'MAKE', name: 'Makes', column: 'lot_make_desc' },
    { page: 'VEHF', code: 'LOCN', name: 'Location', column: 'yard_name' },
  ]
}

/** Ratings that the vehicle finder offers on sites with condition reports. */
export const CONDITION_RATINGS: readonly FacetItem[] = [1, 2, 3, 4].map((grade) => ({
  name: `${grade}.0 and better`, query: `condition_report_grade:[${grade} TO *]`,
}))

/** The queries that the index counts with every search, each once for the groups that offer it. */
export function facetQueriesOf(site: Site): { group: string; query: string }[] {
  // Keyed by query, so one that appears on both pages, such as lot_icon_codes:CERT-D, is counted
  // once. Repeated queries here share their group code, so overwriting the entry loses nothing.
  const queries = new Map<string, string>()
  // Groups fed from a column have no items, and the empty default lets them pass without adding a
  // query.
  for (const { code, items = [] } of facetGroupsOf(site)) for (const { query } of items) queries.set(query, code)
  return [...queries].map(([query, group]) => ({ query, group }))
}
