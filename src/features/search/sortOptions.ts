import { i18n } from '../../i18n/i18n'
import type { TextKey, TextName } from '../../i18n/textKey'
import type { SiteCode, SiteDefinition } from '../../site/siteDefinition'

/** The lists that offer orders. */
export type SortedPage =
  | 'search' | 'watchlist' | 'auctions' | 'lotswon' | 'lotslost' | 'mybids' | 'paymenthistory' | 'paymentsdue'

type Direction = 'asc' | 'desc'
type Values = 'Alpha' | 'Number' | 'Date' | 'Year'

/** An order in one direction; the option list shows it as it is. */
export type SortOption = {
  /** Code of the order, the same in both directions. */
  value: string
  /** "0" for the normal direction, which is descending, "1" for the reverse. */
  sortReverse: '0' | '1'
  /** Tells the rows of a sheet apart. */
  sortValue: string
  localizedString: TextKey
  sortTypeLocalizedString?: TextKey
  /** The direction that people mean by the order: A to Z, the soonest, but the highest amount. */
  isUsual: boolean
  /** Index fields by which the order of a query is recognised; the first tells the direction. */
  solrField: readonly string[]
  /** What the index is asked for. Empty: the list sorts by itself, or the service as it likes. */
  solrQuery: readonly string[]
}

/** "Sale Date - Soonest to Latest" */
export const sortLabel = ({ localizedString, sortTypeLocalizedString }: SortOption) =>
  [localizedString, sortTypeLocalizedString].flatMap((key) => (key ? i18n.translate(key) : [])).join(' - ')

interface Order {
  value: string
  /** Key of the label; "sortOptions." is left out. */
  label: TextName<'sortOptions'> | TextKey
  values?: Values
  pages: readonly SortedPage[]
  countries?: readonly string[]
  notForSiteCode?: readonly SiteCode[]
  solrField?: readonly string[]
  /** Makes the index's sort; the usual one is by the only field, then by the tie-breakers. */
  solrQuery?: (direction: Direction) => string[]
}

const INDEX: readonly SortedPage[] = ['search', 'watchlist']
const MY_LOTS: readonly SortedPage[] = ['lotswon', 'lotslost', 'mybids']
const LOTS = [...INDEX, ...MY_LOTS]
const BIDS: readonly SortedPage[] = ['lotslost', 'mybids']

const CLASSIC_TIES = ['auction_date_type desc', 'auction_date_utc asc']
const GLOBAL_TIES = ['sale_date_utc asc', 'auction_assignment_number asc', 'lot_status_code asc']

/** The nearest first, from the query's `latlng`. */
export const BY_DISTANCE = ['geodist() asc']

const NORTH_AMERICA = ['US', 'CA']
const DEZUVI: readonly SiteCode[] = ['DEZUVI']

/** Orders of the sites that are not global-stack. */
const SORT_OPTIONS: readonly Order[] = [
  {
    value: 'zip', label: 'global.zipCodeCaps', pages: ['search'], countries: NORTH_AMERICA, notForSiteCode: ['DEZUVI', 'WRKHUS'],
    solrField: ['geodist()'], solrQuery: () => BY_DISTANCE,
  },
  {
    value: 'ma', label: 'Make', values: 'Alpha', pages: LOTS, solrField: ['lot_make_desc'],
    solrQuery: (direction) => [`lot_make_desc ${direction}`, 'lot_model_desc asc', ...CLASSIC_TIES],
  },
  { value: 'mod', label: 'Model', values: 'Alpha', pages: LOTS, solrField: ['lot_model_desc'] },
  { value: 'yr', label: 'Year', values: 'Year', pages: LOTS, solrField: ['lot_year'] },
  { value: 'lot', label: 'LotNumber', values: 'Number', pages: LOTS, solrField: ['lot_number'] },
  {
    value: 'dt', label: 'DocType', values: 'Alpha', pages: INDEX, notForSiteCode: DEZUVI, solrField: ['sale_title_type'],
    solrQuery: (direction) => [`sale_title_type ${direction}`, 'title_state asc', ...CLASSIC_TIES],
  },
  { value: 'mi', label: 'Odometer', values: 'Number', pages: [...INDEX, ...BIDS], solrField: ['odometer_reading_received'] },
  { value: 'rv', label: 'EstRetailValue', values: 'Number', pages: INDEX, solrField: ['lot_acv'] },
  { value: 'da', label: 'Damage', values: 'Alpha', pages: LOTS, notForSiteCode: DEZUVI, solrField: ['damage_desc'] },
  { value: 'itemNo', label: 'ItemNumber', values: 'Number', pages: INDEX, solrField: ['auction_assignment_number'] },
  {
    value: 'sd', label: 'SaleDate', values: 'Date', pages: [...LOTS, 'auctions'], solrField: ['auction_date_utc', 'auction_date_type'],
    solrQuery: (direction) => ['auction_date_type desc', `auction_date_utc ${direction}`],
  },
  { value: 'loc', label: 'Location', values: 'Alpha', pages: [...LOTS, 'auctions'], solrField: ['yard_name'] },
  { value: 'cb', label: 'CurrentBid', values: 'Number', pages: INDEX, solrField: ['current_high_bid'] },
  { value: 'st', label: 'SaleType', values: 'Alpha', pages: ['auctions'], countries: ['US', 'UK'] },
  { value: 'mcb', label: 'MyBid', values: 'Number', pages: BIDS, countries: ['CA'] },
  { value: 'bs', label: 'BidStatus', values: 'Alpha', pages: BIDS, countries: ['CA'] },
  { value: 'sp', label: 'SalePrice', values: 'Number', pages: ['lotswon'], countries: NORTH_AMERICA },
  { value: 'ps', label: 'PaymentStatus', values: 'Alpha', pages: ['lotswon'], countries: NORTH_AMERICA },
  { value: 'region', label: 'Region', values: 'Alpha', pages: ['auctions'], countries: NORTH_AMERICA, notForSiteCode: DEZUVI },
  { value: 'invdate', label: 'invoiceDate', values: 'Date', pages: ['paymenthistory'] },
  { value: 'paiddate', label: 'paidDate', values: 'Date', pages: ['paymenthistory'] },
  { value: 'lotleftyard', label: 'leftLoc', values: 'Date', pages: ['paymenthistory'] },
  { value: 'lotorinvoice', label: 'lotOrInv', values: 'Number', pages: ['paymenthistory'] },
]

const NOT_INDIA = ['DE', 'FI', 'ES']
const NOT_FINLAND = ['IN', 'DE', 'ES']

const GS_SORT_OPTIONS: readonly Order[] = [
  {
    value: 'ma', label: 'Make', values: 'Alpha', pages: LOTS, solrField: ['lot_make_desc'],
    solrQuery: (direction) => [`lot_make_desc ${direction}`, 'lot_model_desc asc', ...GLOBAL_TIES],
  },
  { value: 'mod', label: 'Model', values: 'Alpha', pages: LOTS, solrField: ['lot_model_desc'] },
  { value: 'yr', label: 'Year', values: 'Year', pages: LOTS, solrField: ['lot_year'] },
  { value: 'lot', label: 'LotNumber', values: 'Number', pages: [...LOTS, 'paymentsdue'], solrField: ['lot_number'] },
  { value: 'in', label: 'invoiceNumber', values: 'Number', pages: ['paymenthistory'], countries: NOT_INDIA, solrField: ['invoice_number'] },
  {
    value: 'ba', label: 'paymenthistory.invoiceAmount', values: 'Number', pages: ['paymenthistory'], countries: NOT_INDIA,
    solrField: ['total_bill_amount'],
  },
  { value: 'dt', label: 'DocType', values: 'Alpha', pages: LOTS, countries: NOT_FINLAND, solrField: ['sale_title_type_desc'] },
  { value: 'mi', label: 'Odometer', values: 'Number', pages: [...INDEX, ...BIDS], solrField: ['odometer_reading_received'] },
  { value: 'rv', label: 'PAV', values: 'Number', pages: LOTS, countries: NOT_FINLAND, solrField: ['lot_acv'] },
  { value: 'da', label: 'Damage', values: 'Alpha', pages: LOTS, solrField: ['damage_desc'] },
  { value: 'vin', label: 'VIN', values: 'Alpha', pages: INDEX, solrField: ['full_vin'] },
  { value: 'itemNo', label: 'ItemNumber', values: 'Number', pages: INDEX, solrField: ['auction_assignment_number'] },
  { value: 'gr', label: 'GridRow', values: 'Number', pages: INDEX },
  {
    value: 'sd', label: 'SaleDate', values: 'Date', pages: [...LOTS, 'auctions', 'paymentsdue'],
    solrField: ['sale_date_utc', 'lot_status_code'],
    solrQuery: (direction) => ['lot_status_code asc', `sale_date_utc ${direction}`],
  },
  { value: 'loc', label: 'Location', values: 'Alpha', pages: [...LOTS, 'auctions', 'paymentsdue'], solrField: ['yard_name'] },
  { value: 'sn', label: 'global.saleYardName', values: 'Alpha', pages: INDEX, solrField: ['auction_host_name'] },
  { value: 'cb', label: 'CurrentBid', values: 'Number', pages: INDEX, solrField: ['current_high_bid'] },
  { value: 'bs', label: 'BidStatus', values: 'Alpha', pages: BIDS },
  { value: 'sp', label: 'SalePrice', values: 'Number', pages: ['lotswon'] },
  { value: 'region', label: 'Region', values: 'Alpha', pages: ['auctions'] },
]

type SortSite = Pick<SiteDefinition, 'isGlobalStack' | 'countryCode' | 'siteCode'>

/** The orders of a list, each followed by its reverse; nobody asks for the farthest lots first. */
export function createSortOptions({ isGlobalStack, countryCode = '', siteCode }: SortSite, page: SortedPage): SortOption[] {
  const ties = isGlobalStack ? GLOBAL_TIES : CLASSIC_TIES
  return (isGlobalStack ? GS_SORT_OPTIONS : SORT_OPTIONS)
    .filter(({ pages, countries, notForSiteCode }) =>
      pages.includes(page) && (countries?.includes(countryCode) ?? true) && !notForSiteCode?.some((code) => code === siteCode),
    )
    .flatMap(({ value, label, values, solrField = [], solrQuery }) => {
      const usual = (direction: Direction) => solrField.flatMap((field) => [`${field} ${direction}`, ...ties])
      const inDirection = (sortReverse: '0' | '1'): SortOption => ({
        value,
        sortReverse,
        sortValue: sortReverse + value,
        localizedString: (label.includes('.') ? label : `sortOptions.${label}`) as TextKey,
        isUsual: sortReverse === (values === 'Alpha' || values === 'Date' ? '1' : '0'),
        sortTypeLocalizedString: values && `global.sortType${values}${sortReverse === '1' ? 'Reverse' : ''}`,
        solrField,
        solrQuery: (solrQuery ?? usual)(sortReverse === '1' ? 'asc' : 'desc'),
      })
      return value === 'zip' ? inDirection('0') : [inDirection('0'), inDirection('1')]
    })
}

/** The order of a search that asks for none: the next sales first. */
export const usualSort = (site: SortSite): readonly string[] =>
  createSortOptions(site, 'search').find(({ sortValue }) => sortValue === '1sd')?.solrQuery ?? []

export const isByZip = ({ value }: SortOption) => value === 'zip'

export const reverseOption = (option: SortOption, options: readonly SortOption[]): SortOption | undefined =>
  options.find(({ value, sortReverse }) => value === option.value && sortReverse !== option.sortReverse)

/** The option to which the sort of a query belongs; none when it is an order of its own. */
export function recogniseSort(sort: readonly string[], options: readonly SortOption[]): SortOption | undefined {
  const terms = sort.flatMap((text) => text.split(',')).map((text) => text.trim().split(/\s+/))
  const [first] = terms
  // One order is the service's own, for which nothing is asked.
  if (!first) return options.find(({ solrField, solrQuery }) => !solrField.length && !solrQuery.length)
  const option = first && options.find(({ solrField }) => solrField.includes(first[0]))
  if (!option) return undefined
  const [, direction] = terms.find(([field]) => field === option.solrField[0]) ?? first
  return direction === 'desc' || option.value === 'zip' ? option : reverseOption(option, options)
}
