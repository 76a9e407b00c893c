import { compareNames } from '../../i18n/compareNames'
import { AMERICAN_DATES } from '../../i18n/datePatterns'
import { dateTimeUtils } from '../../i18n/dateTimeUtils'
import { i18n } from '../../i18n/i18n'
import { ordinaryLetters } from '../../i18n/ordinaryLetters'
import type { FacetGroup, FacetItem } from '../../services/facetGroupConverter'

/** What people look for first; the others follow in the service's order. */
const FIRST = ['MAKE', 'MODL', 'YEAR', 'ODM', 'PRID', 'SDAT', 'LOCN', 'TITL', 'FUEL']

/** Above this many values a search field helps. */
const MANY = 12

export type FilterRow =
  | { kind: 'group'; group: FacetGroup; isOpen: boolean; follows: 'nothing' | 'group' | 'items' }
  | { kind: 'search'; group: FacetGroup }
  | { kind: 'item'; group: FacetGroup; item: FacetItem }

const VEHICLE_GROUPS = ['MAKE', 'MODL']

/** Vehicles and yards have the same names, and so the same order, in every language. */
const NAMED_ALIKE = [...VEHICLE_GROUPS, 'LOCN']

const AMERICAN_DAY = /^(\d\d)-(\d\d)-(\d{4})$/

export function filterName({ filter_name }: FacetItem, { groupCode }: FacetGroup): string {
  const [, month, day, year] = AMERICAN_DAY.exec(filter_name) ?? []
  if (year && !i18n.speaksEnglish()) return dateTimeUtils.getDateByFormat(year + month + day, AMERICAN_DATES.shortDate)
  const name = i18n.trServiceData(filter_name)
  if (VEHICLE_GROUPS.includes(groupCode)) return ordinaryLetters.vehicle(name)
  return groupCode === 'LOCN' ? ordinaryLetters.place(name) : ordinaryLetters.phrase(name)
}

export const groupName = ({ name }: FacetGroup) => i18n.translateIfKnown(name) || name

/** The services put words in the order of their English ones, and damages in that of their codes, which nobody knows. */
function sortedItems(group: FacetGroup): readonly FacetItem[] {
  const { groupCode, facetItems } = group
  const areWords = !NAMED_ALIKE.includes(groupCode) && facetItems.some(({ filter_sequence }) => /^\p{L}/u.test(String(filter_sequence)))
  if (groupCode !== 'PRID' && !areWords) return facetItems
  return [...facetItems].sort((one, other) => compareNames(filterName(one, group), filterName(other, group)))
}

const place = ({ groupCode }: FacetGroup) => {
  const index = FIRST.indexOf(groupCode)
  return index < 0 ? FIRST.length : index
}

/** All groups by their names, and the values of the open one, as far as they hold what was typed. */
export function filterRows(groups: readonly FacetGroup[], openGroup: string | undefined, typed: string): FilterRow[] {
  const wanted = typed.trim().toLowerCase()
  return [...groups]
    .sort((one, other) => place(one) - place(other))
    .flatMap((group, index, sorted): FilterRow[] => {
      const isOpen = group.groupCode === openGroup
      const follows = index === 0 ? 'nothing' : sorted[index - 1].groupCode === openGroup ? 'items' : 'group'
      const head: FilterRow = { kind: 'group', group, isOpen, follows }
      if (!isOpen) return [head]
      const items = sortedItems(group).filter((item) => filterName(item, group).toLowerCase().includes(wanted))
      return [
        head,
        ...(group.facetItems.length > MANY ? [{ kind: 'search', group } as const] : []),
        ...items.map((item) => ({ kind: 'item', group, item }) as const),
      ]
    })
}
