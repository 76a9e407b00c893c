/*
 * Shows the values of a group as boxes to tick and reports a change as a whole new query. What is
 * ticked is worked out from `query` at each render and not kept here, so a tick shows once the
 * owner passes the changed query back. The one state is the typed search, which narrows the rows
 * by their translated names.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { FacetGroup, FacetItem } from '../../services/facetGroupConverter'
import { analyticsUtils } from '../../state/analytics/analyticsUtils'
import { CheckBox } from '../../ui/CheckBox'
import { ListFilterSearchBar } from '../../ui/ListFilterSearchBar'
import { NoMatchingRecordsRow } from '../../ui/NoMatchingRecordsRow'
import { PagedList } from '../../ui/PagedList'
import { theme } from '../../ui/theme'
import { tickedItems, toggleFilter } from './chosenFilters'
import type { SearchQuery } from './searchQuery'

interface FilterItemListProps {
  group: FacetGroup
  query: SearchQuery
  onChange: (query: SearchQuery) => void
}

/** Above this many values a search field helps. */
const MANY = 12

const itemName = ({ filter_name }: FacetItem) => i18n.trServiceData(filter_name)
/**
 * A count of 12 gives "Ford (12)"; a count of 0 is left out and gives "Ford".
 */
const itemLabel = (item: FacetItem) => (item.filter_count ? `${itemName(item)} (${i18n.format(item.filter_count)})` : itemName(item))

/** Damages come in the order of their codes, which nobody knows. */
function sortedItems({ groupCode, facetItems }: FacetGroup): FacetItem[] {
  // Sorts a copy, because `sort` works in place and would reorder the array of the caller.
  return groupCode === 'PRID' ? [...facetItems].sort((one, other) => itemName(one).localeCompare(itemName(other))) : facetItems
}

/** The values of one filter group. */
export function FilterItemList({ group, query, onChange }: FilterItemListProps) {
  const [search, setSearch] = useState('')
  const ticked = tickedItems(query, group)
  // An empty search stays '' and so matches every name. The text is also the key of the list, so a
  // new search mounts a new list instead of keeping the state of the old one.
  const wanted = search.trim().toLowerCase()

  function toggle(item: FacetItem) {
    onChange(toggleFilter(query, group, item))
    // `ticked` still tells how things were before the press. A value found in it has just been
    // taken off, and only switching one on is logged.
    if (ticked.has(item.filter_code)) return
    const variables = { fl: group.name, fo: item.filter_name }
    analyticsUtils.logEventToGoogleAnalytics('SEARCH', { fromScreenForAnalytics: 'filterSelection' }, variables)
  }

  return (
    <View style={styles.list}>
      {group.facetItems.length > MANY && <ListFilterSearchBar callback={setSearch} />}
      <PagedList
        key={wanted}
        rows={sortedItems(group).filter((item) => itemName(item).toLowerCase().includes(wanted))}
        rowKey={(item) => item.filter_code}
        renderRow={(item) => (
          <View style={styles.row}>
            <CheckBox
              label={itemLabel(item)}
              isChecked={ticked.has(item.filter_code)}
              onPress={() => toggle(item)}
              testId={`filter_${item.filter_code}`}
            />
          </View>
        )}
        empty={<NoMatchingRecordsRow />}
      />
    </View>
  )
}

const { colors, spacing } = theme

const styles = StyleSheet.create({
  list: { flex: 1 },
  row: { paddingHorizontal: spacing.md, borderBottomWidth: 1, borderBottomColor: colors.border },
})
