import type { SiteDefinition } from '../../site/siteDefinition'
import { searchQuery, type SearchQuery } from './searchQuery'

type Choice = string | number | false | null

/** What a screen wants to search for, in the order in which the conditions shall stand. Nothing, 0 and false choose nothing. */
export interface SearchSelection {
  typeCodeSelected?: Choice
  /** Whether `typeCodeSelected` is a type or a category of vehicles. */
  codeTypeSelected?: 'VEHTYPE' | 'VEHCAT' | (string & {}) | Choice
  makeCodeSelected?: Choice
  modelCodeSelected?: Choice
  yearFromSelected?: Choice
  yearToSelected?: Choice
  forYear?: Choice
  categoryCodeSelected?: Choice
  locationCodeSelected?: Choice
  yardNumber?: Choice
  auctionId?: Choice
  auctionHostId?: Choice
  /** "latitude,longitude"; 0 says that the place which was asked for is not known. */
  zipLatLng?: Choice
  zipDistance?: Choice
  auctionDateTime?: Choice
  auctionDateType?: Choice
  auctionLane?: Choice
  /** A whole condition: the code of a quick pick. */
  qp?: Choice
  /** The same, of a condition rating. */
  conditionReportingCodeSelected?: Choice
  sort?: string | readonly string[] | null
  latlng?: Choice
  /** False: the place does not matter. */
  nearBySearch?: boolean
  /** Whatever else a form keeps. */
  [field: string]: unknown
}

type WriteCondition = (value: string, selection: SearchSelection, isGlobalStack?: boolean) => string

const whole: WriteCondition = (condition) => condition
const equals = (field: string): WriteCondition => (value) => `${field}:${value}`

const CONDITIONS: Record<string, WriteCondition> = {
  typeCodeSelected: (code, { codeTypeSelected }, isGlobalStack) =>
    isGlobalStack ? `vehicle_type_code:${code}`
    : codeTypeSelected === 'VEHCAT' ? `veh_cat_code:VEHCAT_${code}`
    : `vehicle_type_code:VEHTYPE_${code}`,
  makeCodeSelected: equals('lot_make_code'),
  modelCodeSelected(code, _, isGlobalStack) {
    const model = code.indexOf(' ') > 0 ? `"${code}"` : code
    return `${isGlobalStack ? 'lot_model_code' : 'lot_model_group'}:${model} OR lot_model_desc:${model}`
  },
  yearFromSelected: (year, { yearToSelected }) => `lot_year:[${year} TO ${yearToSelected || '*'}]`,
  forYear: equals('lot_year'),
  categoryCodeSelected: (code) => `sale_title_type:${code.charAt(3)}`,
  locationCodeSelected: equals('yard_number'),
  yardNumber: equals('yard_number'),
  auctionId: equals('auction_id'),
  auctionHostId: equals('auction_host_id'),
  zipLatLng: (point, { zipDistance }) => `{!geofilt pt=${point} sfield=yard_location d=${zipDistance ?? ''}}`,
  auctionDateTime: equals('auction_date_utc'),
  auctionDateType: equals('auction_date_type'),
  auctionLane: equals('auction_lane'),
  qp: whole,
  conditionReportingCodeSelected: whole,
}

export const solrQueryBuilder = {
  /** The text of the query that a selection makes. */
  constructSolrQuery(selection: SearchSelection, site?: Pick<SiteDefinition, 'isGlobalStack'>): string {
    const query: SearchQuery = {}
    for (const [field, value] of Object.entries(selection)) {
      if (!value) continue
      if (field === 'sort') query.sort = [value].flat() as string[]
      else if (field === 'latlng') query.latlng = String(value)
      else if (Object.hasOwn(CONDITIONS, field)) {
        const condition = CONDITIONS[field](String(value), selection, site?.isGlobalStack)
        query.MISC = [...(query.MISC ?? []), condition]
      }
    }
    return searchQuery.write(query)
  },

  /** All runs of up to `length` words, the longest first. */
  getNGrams(length: number, text: string): string[] {
    const words = text.split(' ')
    const runs: string[] = []
    for (let size = Math.min(length, words.length); size > 0; size--) {
      for (let start = 0; start + size <= words.length; start++) {
        runs.push(words.slice(start, start + size).join(' ').trim())
      }
    }
    return runs
  },
}
