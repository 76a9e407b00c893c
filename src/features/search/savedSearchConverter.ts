import { commonUtils } from '../../i18n/commonUtils'
import { compareNames } from '../../i18n/compareNames'
import type { StoredSearch } from '../../services/backEnds/backEnd'
import { filterQueryBuilder, withoutBrackets } from './filterQueryBuilder'
import { EVERYTHING, searchQuery, type SearchQuery } from './searchQuery'

/** A search that a member keeps under a name. */
export interface SavedSearch {
  /** By it the service deletes the search. */
  searchKey: string | number
  searchName: string
  /** Text of the query, ready to be searched for. */
  searchQuery: string
}

/** How the member services keep a search, as JSON; the web site reads the same. */
interface StoredQuery {
  query?: string[]
  filter?: { MISC?: string[]; [groupCode: string]: string[] | undefined }
  sort?: string[]
}

const joinsConditions = (value: string) => / (AND|OR) /.test(value)
const inBrackets = (value: string) => (joinsConditions(value) ? `(${withoutBrackets(value)})` : value)

/** The point of a distance sort is not stored, but the filter around the same place holds it. */
const pointOf = (conditions: readonly string[]) =>
  conditions.map((condition) => /^\{!geofilt pt=([\d.,-]+)/.exec(condition)?.[1]).find(Boolean)

function readStoredQuery(text: unknown): SearchQuery {
  const { query = [], filter = {}, sort = [] } = (commonUtils.tryParseJson(text) || {}) as StoredQuery
  const { MISC, ...groups } = filter
  const latlng = pointOf(MISC ?? [])
  const usableSort = sort.filter((order) => latlng || !order.includes('geodist()'))
  const selected = Object.entries(groups).flatMap(([groupCode, values = []]) =>
    values.map((value) => ({ groupCode, value: inBrackets(value.trim()) })),
  )
  return {
    q: query[0]?.trim(),
    MISC,
    filter: selected.length ? filterQueryBuilder.getSelectedFiltersQuery(selected) : undefined,
    sort: usableSort.length ? usableSort : undefined,
    latlng: sort.some((order) => order.includes('geodist()')) ? latlng : undefined,
  }
}

/** A search that cannot be read finds everything, but stays in the list: it can be deleted there. */
function queryTextOf(stored: unknown): string {
  try {
    return searchQuery.write(readStoredQuery(stored))
  } catch {
    return ''
  }
}

const byName = (one: SavedSearch, other: SavedSearch) => compareNames(one.searchName, other.searchName)

export const savedSearchConverter = {
  /** In the order of their names. */
  convert: (searches: readonly StoredSearch[]): SavedSearch[] =>
    searches
      .map(({ searchKey, searchName, searchString }) => ({ searchKey, searchName, searchQuery: queryTextOf(searchString) }))
      .sort(byName),

  /** What the services store. */
  parseQuery({ q = EVERYTHING, MISC, filter, sort = [] }: SearchQuery): string {
    const groups: StoredQuery['filter'] = { MISC: MISC && [...MISC] }
    for (const { groupCode, value } of filterQueryBuilder.parse(filter)) {
      groups[groupCode] = [...(groups[groupCode] ?? []), withoutBrackets(value)]
    }
    return JSON.stringify({ query: [q || EVERYTHING], filter: groups, sort: [...sort] } satisfies StoredQuery)
  },
}
