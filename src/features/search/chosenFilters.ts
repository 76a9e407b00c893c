import { ordinaryLetters } from '../../i18n/ordinaryLetters'
import type { FacetGroup, FacetItem } from '../../services/facetGroupConverter'
import { filterName } from './filterRows'
import { filterQueryBuilder } from './filterQueryBuilder'
import type { SearchQuery } from './searchQuery'

/** A value that is on, as somebody reads it, and the query without it. */
export interface ChosenFilter {
  name: string
  groupName?: string
  without: SearchQuery
}

const isLocal = (item: FacetItem) => 'localFilter' in item

/** "[2012 TO 2021]" as people write it. */
const nameOfRange = (text: string) => text.replace(/^\[(\S+) TO (\S+)\]$/, (_, from, to) => (to === '*' ? `${from}+` : `${from}–${to}`))

/** The name of a filter that the latest search does not offer: what follows its field, without quotes. */
const nameInQuery = (value: string) => nameOfRange(ordinaryLetters.vehicle(value.replace(/^\(*\w+:/, '').replaceAll('"', '')))

/** What narrows a search, in the order in which it was chosen. */
export function chosenFilters(query: SearchQuery, groups: readonly FacetGroup[] = []): ChosenFilter[] {
  const namesOf = (value: string) => {
    for (const group of groups) {
      const item = group.facetItems.find(({ filter_code }) => filterQueryBuilder.isSame(filter_code, value))
      if (item) return { name: filterName(item, group), groupName: group.name }
    }
    return { name: nameInQuery(value) }
  }
  const selected = filterQueryBuilder.parse(query.filter)
  const { localFilters = [] } = query
  return [
    ...selected.map((filter) => ({
      ...namesOf(filter.value),
      without: { ...query, filter: filterQueryBuilder.getSelectedFiltersQuery(selected.filter((other) => other !== filter)) },
    })),
    ...localFilters.map((filter) => ({
      ...namesOf(filter.value),
      without: { ...query, localFilters: localFilters.filter((other) => other !== filter) },
    })),
  ]
}

/** Ticks an item of a group, or takes its tick away. */
export function toggleFilter(query: SearchQuery, group: FacetGroup, item: FacetItem): SearchQuery {
  const { isSame, parse, select, getSelectedFiltersQuery } = filterQueryBuilder
  const differs = ({ value }: { value: string }) => !isSame(value, item.filter_code)
  if (isLocal(item)) {
    const { localFilters = [] } = query
    const others = localFilters.filter(differs)
    const isOn = others.length < localFilters.length
    return { ...query, localFilters: isOn ? others : [...others, { value: item.filter_code, localFilter: true }] }
  }
  const selected = parse(query.filter)
  const others = selected.filter(differs)
  const isOn = others.length < selected.length
  return { ...query, filter: getSelectedFiltersQuery(isOn ? others : [...others, select(group, item)]) }
}

/** The codes of a group's items that are on. */
export function tickedItems(query: SearchQuery, { facetItems }: FacetGroup): Set<string> {
  const values = [...filterQueryBuilder.parse(query.filter), ...(query.localFilters ?? [])].map(({ value }) => value)
  const ticked = facetItems.filter(({ filter_code }) => values.some((value) => filterQueryBuilder.isSame(value, filter_code)))
  return new Set(ticked.map(({ filter_code }) => filter_code))
}

export const withoutFilters = ({ filter: _filter, localFilters: _local, ...rest }: SearchQuery): SearchQuery => rest
