/*
 * Turns a site's filter definitions and the lot counts of the search index into the filter groups
 * of a page, each value with its count and the query that it adds. One converter does the work;
 * two dialects give it the field names, labels and query texts of the two stacks. For each group
 * it gathers items from three sources in turn: the group's own column, other counted fields that
 * match an item definition, and counted queries that match one. Definitions decide names and
 * order, while counts decide what appears. Nothing is kept between calls.
 */
import { commonUtils } from '../i18n/commonUtils'
import { dateTimeUtils } from '../i18n/dateTimeUtils'
import { i18n } from '../i18n/i18n'
import type { ServiceRow } from './answerRows'

/** One group of search filters with its values. */
export interface FacetGroup {
  name: string
  /** Key of the group in a search query. */
  groupCode: string
  queryStringKey?: string
  sortIncludeTag?: string
  facetSortOrder?: string
  facetItems: FacetItem[]
}

export interface FacetItem {
  filter_name: string
  /**
   * For an item of the group's column this is the raw value, so such items sort by value rather
   * than by a defined number.
   */
  filter_sequence?: string | number
  filter_seoTag?: string
  /** The query that the value adds to the search. */
  filter_code: string
  filter_sort?: string
  filter_count: number
  /**
   * Set only on items from counted queries, whose `filter_code` is the counted query itself
   * instead of the definition's text.
   */
  isFilterQuery?: boolean
}

/** How many lots the index has counted, by field and value and by condition. */
export interface FacetCounts {
  facet_fields?: Record<string, unknown>
  facet_queries?: Record<string, number>
}

interface FacetFormatOptions {
  /**
   * Applied only to labels of the dialect's date column; days that it writes alike become one
   * item.
   */
  formatDate?: (name: string) => string
  isUK?: boolean
}

/** How a stack names the fields of its definitions, and writes the values of a column. */
interface FacetDialect {
  fields: Record<'page' | 'code' | 'name' | 'column' | 'key' | 'includeTag' | 'sortOrder' | 'sequence', string>
  itemFields: Record<'page' | 'code' | 'name' | 'query' | 'seoTag' | 'sequence', string> & { sort?: string }
  /** Values of this column are times; the group lists their days. */
  dateColumn: string
  groupName: (name: string, code: string) => string
  labelOf: (column: string, value: string) => string
  queryOf: (column: string, value: string) => string
}

const trimmed = commonUtils.safeTrim

/** Texts compare without regard to case and numbers as numbers; nothing comes first. */
const sequenceKey = (sequence: unknown) =>
  typeof sequence === 'string' ? sequence.toLowerCase() : ((sequence || '') as string | number)

/**
 * Values that compare as equal give 0, and since sorting is stable they keep the order in which
 * they came.
 */
function bySequence<T>(sequenceOf: (entry: T) => unknown) {
  return (a: T, b: T) => {
    const [first, second] = [sequenceKey(sequenceOf(a)), sequenceKey(sequenceOf(b))]
    return first < second ? -1 : first > second ? 1 : 0
  }
}

/** Yards of the ZRN sale platform carry a mark in their name and are sold elsewhere. */
const isShown = (field: string, name: string, count: number) =>
  count >= 1 && !(field === 'yard_name' && name.includes('*ZRN'))

/** The counts of a field alternate with its values. */
function pairsOf(counts: unknown): [string, number][] {
  const list = Array.isArray(counts) ? counts : []
  // ['V', 12, 'K', 3] gives [['V', 12], ['K', 3]]; rounding down drops a last value that has no
  // count.
  return Array.from({ length: Math.floor(list.length / 2) }, (_, index) => [String(list[2 * index]), list[2 * index + 1]])
}

/**
 * Only the first pair of braces goes, up to its nearest closing one: "{!ex=a}x:1" becomes "x:1",
 * the form in which definitions are looked up.
 */
const withoutParameters = (query: string) => query.replace(/\{.*?\}/, '').trim()

const isCompound = (query: string) => query.indexOf(' AND ') > 0 || query.indexOf(' OR ') > 0

/**
 * A value that yields no day stays as it is, so the label doesn't turn out empty.
 */
const searchDate = (value: string) => dateTimeUtils.getSOLRDayByFormat(value, 'MM-DD-YYYY') || value

/**
 * Two times of one day with 3 and 4 lots become one item of 7, with the query and sequence of the
 * first. It adds to the items it is given, so callers must pass objects of their own.
 */
function mergeEqualNames(items: FacetItem[]): FacetItem[] {
  const merged = new Map<string, FacetItem>()
  for (const item of items) {
    const first = merged.get(item.filter_name)
    if (first) first.filter_count += item.filter_count
    else merged.set(item.filter_name, item)
  }
  return [...merged.values()]
}

function createFacetGroupConverter({ fields, itemFields, ...dialect }: FacetDialect) {
  // The line break keeps the two parts apart; without it "A" with "BC" and "AB" with "C" would
  // share a key.
  const itemKey = (code: string, query: string) => `${code}\n${query}`

  function itemOf(definition: ServiceRow, count: number): FacetItem {
    return {
      filter_name: trimmed(definition[itemFields.name]),
      filter_sequence: trimmed(definition[itemFields.sequence]),
      filter_seoTag: trimmed(definition[itemFields.seoTag]),
      filter_code: trimmed(definition[itemFields.query]) || '',
      filter_sort: (itemFields.sort && trimmed(definition[itemFields.sort])) || '',
      filter_count: count,
    }
  }

  return {
    /** The filters of a page: what the site defines, as far as the search has counted lots for it. */
    convert(
      definitions: readonly ServiceRow[],
      itemDefinitions: readonly ServiceRow[],
      counts: FacetCounts | undefined,
      pageLocation: string,
      options: FacetFormatOptions = {},
    ): FacetGroup[] {
      // Definitions alone show nothing: without counts there is no group at all.
      if (!counts) return []
      const ofPage = (page: string) => (row: ServiceRow) => trimmed(row[page]) === pageLocation
      // Filtering makes a new array, so the sort below leaves the caller's definitions in their
      // order.
      const pageDefinitions: ServiceRow[] = definitions
        .filter(ofPage(fields.page))
        .sort(bySequence((row: ServiceRow) => row[fields.sequence]))
      // Fields that serve as a group's column are listed by `columnItems`; the other two sources
      // skip them, or their values would appear twice.
      const columns = new Set(pageDefinitions.map((row) => trimmed(row[fields.column])))
      const items = new Map<string, ServiceRow>()
      for (const row of itemDefinitions.filter(ofPage(itemFields.page))) {
        const key = itemKey(trimmed(row[itemFields.code]), trimmed(row[itemFields.query]))
        // Of definitions with the same code and query the first one wins.
        if (!items.has(key)) items.set(key, row)
      }
      const countedFields = Object.entries(counts.facet_fields ?? {})

      function columnItems(column: string): FacetItem[] {
        // The early return has ruled out missing counts, but TypeScript doesn't carry that into a
        // nested function.
        const values = pairsOf(counts!.facet_fields?.[column])
          .filter(([value, count]) => isShown(column, value, count))
          .map(([value, count]) => ({
            filter_name: dialect.labelOf(column, value),
            filter_sequence: value,
            filter_code: dialect.queryOf(column, value),
            filter_count: count,
          }))
        if (column !== dialect.dateColumn) return values
        const { formatDate = (name: string) => name } = options
        // Merging must follow the formatting, because only then do different times have the same
        // name. The spread gives `mergeEqualNames` fresh objects to add to.
        return mergeEqualNames(values.map((item) => ({ ...item, filter_name: formatDate(item.filter_name) })))
      }

      const definedItems = (code: string): FacetItem[] =>
        countedFields
          .filter(([field]) => !columns.has(field))
          .flatMap(([field, values]) =>
            pairsOf(values).flatMap(([value, count]) => {
              // A definition may write its query with or without quotes: the value AUDI of a field
              // "make" is found under make:AUDI or make:"AUDI".
              const definition =
                items.get(itemKey(code, `${field}:${value}`)) ?? items.get(itemKey(code, `${field}:"${value}"`))
              return definition && isShown(field, definition[itemFields.name], count) ? [itemOf(definition, count)] : []
            }),
          )

      // A counted query carries no group, so each group tries them all and keeps those defined
      // under its own code.
      const queryItems = (code: string): FacetItem[] =>
        Object.entries(counts.facet_queries ?? {}).flatMap(([text, count]) => {
          const query = withoutParameters(text)
          const definition = columns.has(text) ? undefined : items.get(itemKey(code, query))
          if (!definition || count < 1) return []
          const item = itemOf(definition, count)
          // Renamed only after the lookup, which goes by code and query, so the new label has no
          // effect on matching.
          if (options.isUK && item.filter_name === 'Available to the Public') item.filter_name = 'Available for auction'
          // Brackets hold the parts of an AND or OR together when the query is joined with further
          // conditions.
          return [{ ...item, filter_code: isCompound(query) ? `(${query})` : query, isFilterQuery: true }]
        })

      const groups = new Map<string, FacetGroup>()
      for (const definition of pageDefinitions) {
        const groupCode: string = trimmed(definition[fields.code])
        const column: string = trimmed(definition[fields.column])
        const name: string = trimmed(definition[fields.name])
        const facetSortOrder: string = trimmed(definition[fields.sortOrder])
        // The order of the sources is the order within the group: column values, then defined
        // items, then queries.
        for (const found of [column ? columnItems(column) : [], definedItems(groupCode), queryItems(groupCode)]) {
          // A group is created with its first items, so one that finds none doesn't appear.
          if (!found.length) continue
          const facetItems = found.sort(bySequence((item) => item.filter_sequence))
          // Reversing after the sort also turns round items of equal sequence.
          if (facetSortOrder === 'desc') facetItems.reverse()
          const group = groups.get(groupCode)
          // Definitions that share a code fill one group. Later items go behind those already
          // there without a new sort, and the name, key and sort order of the first definition
          // stay.
          if (group) group.facetItems.push(...facetItems)
          else {
            groups.set(groupCode, {
              name: dialect.groupName(options.isUK && name === 'Mileage' ? 'Odometer' : name, groupCode),
              groupCode,
              queryStringKey: trimmed(definition[fields.key]),
              sortIncludeTag: trimmed(definition[fields.includeTag]),
              facetSortOrder,
              facetItems,
            })
          }
        }
      }
      return [...groups.values()]
    },
  }
}

export const facetGroupConverter = createFacetGroupConverter({
  fields: {
    page: 'PAGE_LOCATION',
    code: 'QUICKPICK_CODE',
    name: 'QUICKPICK_NAME',
    column: 'SOLR_COLUMN_NAME',
    key: 'SOLR_COLUMN_NAME',
    includeTag: 'SORT_INCLUDE_TAG',
    sortOrder: 'FACET_SORT_ORDER',
    sequence: 'COLUMN_SEQUENCE_NUMBER',
  },
  itemFields: {
    page: 'PAGE_LOCATION',
    code: 'QUICKPICK_CODE',
    name: 'QUICKPICK_ITEM_NAME',
    query: 'SOLR_QUERY',
    seoTag: 'SEO_TAG',
    sort: 'SORTKEY',
    sequence: 'ITEM_SEQUENCE_NUMBER',
  },
  dateColumn: 'auction_date_utc',
  groupName: (name) =>
    name === 'Ownership Doc Type' ? i18n.translate('sortOptions.DocType') : i18n.trServiceData(name),
  // The day written here is what `formatDate` receives afterwards, as this is the date column of
  // the dialect.
  labelOf: (column, value) => (column === 'auction_date_utc' ? searchDate(value) : i18n.trServiceData(value)),
  queryOf: (column, value) =>
    `${column}:${column === 'auction_date_utc' ? dateTimeUtils.getSOLRDateForQuery(value) : value}`,
})

export const gsFacetGroupConverter = createFacetGroupConverter({
  fields: {
    page: 'qp_category_page_code',
    code: 'qp_category_code',
    name: 'qp_category_name',
    column: 'qp_category_search_field',
    key: 'qp_category_page_code',
    includeTag: 'qp_sort_include_tag',
    sortOrder: 'qp_facet_sort_order',
    sequence: 'qp_category_seq_number',
  },
  itemFields: {
    page: 'qp_category_page_code',
    code: 'qp_category_code',
    name: 'qp_item_name',
    query: 'search_query',
    seoTag: 'seo_tag',
    sequence: 'qp_item_seq_number',
  },
  dateColumn: 'sale_date_utc',
  groupName: (name, code) => i18n.trServiceData(code === 'BODY' ? 'Body Style' : name),
  labelOf(column, value) {
    // Not the date column of this dialect, so its values get a day as label but are not merged by
    // it. As `searchDate` falls back to the value, the dots stand only for an empty one.
    if (column === 'auction_date_utc') return searchDate(value) || '...'
    const label = column === 'sale_date_utc' ? dateTimeUtils.getSOLRDayByFormat(value, 'L') : i18n.trServiceData(value)
    return label || '...'
  },
  // Values are quoted here, so one with spaces stays a single term; the date column has its query
  // text made by `dateTimeUtils`.
  queryOf: (column, value) =>
    `${column}:${column === 'sale_date_utc' ? dateTimeUtils.getSOLRDateForQuery(value) : `"${value}"`}`,
})
