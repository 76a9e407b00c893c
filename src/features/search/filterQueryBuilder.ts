import type { FacetGroup, FacetItem } from '../../services/facetGroupConverter'

/** A value of a filter group that narrows the search. */
interface SelectedFilter {
  groupCode: string
  /** Tells the index which counts the group leaves alone. */
  sortIncludeTag?: string
  /** As it stands in the query: in quotes or brackets where it needs them. */
  value: string
}

/** Groups whose values are ranges or whole conditions, which quotes would spoil. */
const NEVER_QUOTED = ['SDAT', 'ODM', 'FETI']

/** A lot has to have all the chosen features, but only one of the makes. */
const joinOf = (groupCode: string) => (groupCode === 'FETI' ? ' AND ' : ' OR ')

function quoted(condition: string): string {
  const [, field, value] = /^([^:]*):([^]*)$/.exec(condition) ?? []
  return !value?.includes(' ') || /^".*"$/.test(value) ? condition : `${field}:"${value}"`
}

/** The text with all that stands in brackets or quotes blacked out, place for place. */
function outerText(text: string): string {
  let open = 0
  let isQuoted = false
  return text.replace(/[^]/g, (character) => {
    if (character === '"') isQuoted = !isQuoted
    else if (!isQuoted && '([{'.includes(character)) open += 1
    else if (!isQuoted && ')]}'.includes(character)) open -= 1
    else if (!isQuoted && !open) return character
    return '\0'
  })
}

/** Parts a group's condition into its values: at the joining words outside of brackets and quotes. */
function splitValues(groupCode: string, condition: string): string[] {
  const join = joinOf(groupCode)
  let start = 0
  return outerText(condition)
    .split(join)
    .map(({ length }) => {
      const value = condition.slice(start, start + length).trim()
      start += length + join.length
      return value
    })
    .filter(Boolean)
}

export const withoutBrackets = (value: string): string =>
  value.startsWith('(') && /^\0+$/.test(outerText(value)) ? value.slice(1, -1).trim() : value

export const filterQueryBuilder = {
  /** What ticking an item adds to the search. */
  select({ groupCode, sortIncludeTag }: FacetGroup, { filter_code, isFilterQuery }: FacetItem): SelectedFilter {
    if (isFilterQuery) return { groupCode, value: filter_code }
    return { groupCode, sortIncludeTag, value: NEVER_QUOTED.includes(groupCode) ? filter_code : quoted(filter_code) }
  },

  /** One part of the query for each group, in the order in which they were chosen. */
  getSelectedFiltersQuery: (selected: readonly SelectedFilter[]): string[] =>
    [...new Set(selected.map(({ groupCode }) => groupCode))].flatMap((groupCode) => {
      const ofGroup = selected.filter((filter) => filter.groupCode === groupCode && filter.value)
      if (!ofGroup.length) return []
      const tag = ofGroup.find(({ sortIncludeTag }) => sortIncludeTag)?.sortIncludeTag?.trim() ?? ''
      return `${groupCode}.${tag} (${ofGroup.map(({ value }) => value).join(joinOf(groupCode))})`
    }),

  parse: (parts: readonly string[] = []): SelectedFilter[] =>
    parts.flatMap((part) => {
      const [, groupCode, sortIncludeTag, blank, condition] = /^([^.(]+)\.([^ (]*)( *)\(([^]*)\)$/.exec(part) ?? []
      if (!groupCode) return []
      // Saved searches of earlier releases stand in two pairs of brackets.
      const values = splitValues(groupCode, blank ? condition : withoutBrackets(condition))
      return values.map((value) => ({ groupCode, sortIncludeTag, value }))
    }),

  /** Whether two conditions are one: saved searches come back with other quotes and brackets. */
  isSame: (one: string, other: string): boolean => bare(one) === bare(other),
}

const bare = (value: string) => withoutBrackets(value).replaceAll('"', '')
