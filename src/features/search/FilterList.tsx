/*
 * Keeps a draft of the search's filters and hands it over when the member applies it. As long as
 * the draft is the query it began with, the groups and the number on the button come from the last
 * search in the store; after a change `countFilters` supplies both. `filterRows` turns the groups,
 * the open one and the typed text into one flat list of rows, which `renderRow` draws by their
 * kind.
 */
import { keepPreviousData, useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { i18n } from '../../i18n/i18n'
import type { FacetGroup, FacetItem } from '../../services/facetGroupConverter'
import { BarButton } from '../../shell/BarButton'
import { useQueryScope } from '../../shell/useQueryScope'
import { analyticsUtils } from '../../state/analytics/analyticsUtils'
import { useAppState } from '../../state/appStateStore'
import { BrandButton } from '../../ui/BrandButton'
import { CheckBox } from '../../ui/CheckBox'
import { Foot } from '../../ui/Foot'
import { Icon } from '../../ui/Icon'
import { ListFilterSearchBar } from '../../ui/ListFilterSearchBar'
import { PagedList } from '../../ui/PagedList'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import { chosenFilters, tickedItems, toggleFilter, withoutFilters } from './chosenFilters'
import { countFilters } from './countFilters'
import { countResults } from './countResults'
import { filterName, filterRows, groupName, type FilterRow } from './filterRows'
import type { SearchQuery } from './searchQuery'

interface FilterListProps {
  query: SearchQuery
  /**
   * Also called with the first query, to search again when the filters failed to load.
   */
  onApply: (query: SearchQuery) => void
  onClose: () => void
}

/** The one group that is no field of the index. */
const isOwnGroup = ({ groupCode }: FacetGroup) => groupCode === 'ITEMTYPES'

/**
 * A value's code is joined with its group, since two groups may use the same code. The heading of
 * a group ends in "false", as in "group PRID false", which is harmless in a key.
 */
const keyOf = (row: FilterRow) => [row.kind, row.group.groupCode, row.kind === 'item' && row.item.filter_code].join(' ')

/** Narrows a search by the values that its lots have. Each tick tells how many are left; the list changes with "Apply". */
export function FilterList({ query: firstQuery, onApply, onClose }: FilterListProps) {
  const { top } = useSafeAreaInsets()
  // While these load, the list gets `undefined` for its rows and not an empty array, so that
  // waiting differs from having no filters.
  const filters = useAppState((state) => state.searchFilters)
  const resultCount = useAppState((state) => state.searchResults.resultCount)
  const site = useAppState(({ siteConfig }) => siteConfig)
  // The draft. It takes the property at the first render alone.
  const [query, setQuery] = useState(firstQuery)
  const [openGroup, setOpenGroup] = useState<string>()
  const [typed, setTyped] = useState('')
  // Compares the objects and not what they hold, so a new query with the same filters counts as
  // changed.
  const isChanged = query !== firstQuery
  // Nothing is asked for the untouched query, whose numbers the store has already. Keeping the
  // previous data leaves the groups in sight while the next count is on its way.
  const counted = useQuery({
    ...useQueryScope('filterCounts', query),
    queryFn: () => countFilters(query),
    enabled: isChanged,
    placeholderData: keepPreviousData,
  })
  const firstGroups = filters.data ?? []
  // The group that is no field of the index is carried over from the first filters and stands
  // before the counted ones. Until a first count arrives, the first groups remain.
  const groups = isChanged && counted.data ? [...firstGroups.filter(isOwnGroup), ...counted.data.groups] : firstGroups
  // Previous data belongs to the query before, so its number must not stand on the button. After a
  // second tick the old groups stay in the list while the button says just "Apply", until the new
  // count is there.
  const count = isChanged ? (counted.isPlaceholderData ? undefined : counted.data?.count) : (resultCount ?? undefined)

  function clearAll() {
    const cleared = chosenFilters(query, groups).reverse()
    const variables = {
      fl: cleared.map((filter) => filter.groupName).join(', '),
      fo: cleared.map(({ name }) => name).join(', '),
    }
    // With nothing chosen there is nothing to report, but the draft is still replaced below.
    if (cleared.length) analyticsUtils.logEventToGoogleAnalytics('SEARCH', { fromScreenForAnalytics: 'clearFilters' }, variables)
    // Clears the draft alone; the results stay as they are until the member applies it.
    setQuery(withoutFilters(query))
  }

  function toggle(group: FacetGroup, item: FacetItem) {
    setQuery(toggleFilter(query, group, item))
    // `query` is still the draft of this render, whatever `setQuery` was given. A value ticked in
    // it has just been switched off, which is not logged.
    if (tickedItems(query, group).has(item.filter_code)) return
    const variables = { fl: group.name, fo: item.filter_name }
    analyticsUtils.logEventToGoogleAnalytics('SEARCH', { fromScreenForAnalytics: 'filterSelection' }, variables)
  }

  function apply() {
    // An untouched draft is not searched again; the list closes either way.
    if (isChanged) onApply(query)
    onClose()
  }

  function renderRow(row: FilterRow) {
    const { group } = row
    if (row.kind === 'search') return <ListFilterSearchBar callback={setTyped} />
    const ticked = tickedItems(query, group)
    if (row.kind === 'group') {
      // Names follow the order of the group's values, not the order in which they were ticked.
      const chosen = group.facetItems.filter(({ filter_code }) => ticked.has(filter_code)).map((item) => filterName(item, group))
      return (
        <GroupRow
          name={groupName(group)}
          follows={row.follows}
          chosen={chosen}
          isOpen={row.isOpen}
          onPress={() => {
            // The typed text was meant for the group that was open; left in place it would narrow
            // the next one too.
            setTyped('')
            // One code is held, so opening a group folds the one before, and pressing the open
            // group leaves none open.
            setOpenGroup(row.isOpen ? undefined : group.groupCode)
          }}
        />
      )
    }
    const { item } = row
    return <ItemRow item={item} group={group} isTicked={ticked.has(item.filter_code)} onPress={() => toggle(group, item)} />
  }

  const applyText = i18n.translate('global.apply')
  return (
    <View style={styles.screen}>
      <View style={[styles.bar, { paddingTop: top }]}>
        <BarButton id="dismissModal" icon="close" title={i18n.translate('global.close')} onPress={onClose} />
        <Text variant="subheading" heading={1} numberOfLines={1} style={styles.title}>
          {i18n.translate('global.searchFilters')}
        </Text>
        <BarButton id="clearAll" title={i18n.translate('global.clearAll')} onPress={clearAll} />
      </View>
      <PagedList
        rows={filters.isLoading ? undefined : filterRows(groups, openGroup, typed)}
        rowKey={keyOf}
        renderRow={renderRow}
        failure={filters.failure}
        onRetry={() => onApply(firstQuery)}
        testId="filters"
      />
      <Foot>
        <BrandButton
          text={count === undefined ? applyText : `${applyText} · ${countResults(count, site)}`}
          onSubmit={apply}
          testId="applyFilters"
        />
      </Foot>
    </View>
  )
}

interface GroupRowProps {
  name: string
  /** What the row stands below. */
  follows: 'nothing' | 'group' | 'items'
  /** Names of the values that are on. */
  chosen: readonly string[]
  isOpen: boolean
  onPress: () => void
}

/**
 * `follows` decides the upper edge: the first row has no line, a row below another group has a
 * line, and one below unfolded values gets a gap as well.
 */
const GroupRow = ({ name, follows, chosen, isOpen, onPress }: GroupRowProps) => (
  <Touchable
    aria-expanded={isOpen}
    onPress={onPress}
    style={({ pressed, hovered }) => [styles.group, follows === 'nothing' && styles.first, follows === 'items' && styles.apart, hovered && styles.hovered, pressed && styles.pressed]}
  >
    <Text style={styles.name}>{name}</Text>
    <Text variant="label" color="chosen" numberOfLines={1} style={styles.chosen}>
      {i18n.inSequence(chosen)}
    </Text>
    <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} />
  </Touchable>
)

interface ItemRowProps {
  item: FacetItem
  group: FacetGroup
  isTicked: boolean
  onPress: () => void
}

/** One value, with the number of lots that have it. */
const ItemRow = ({ item, group, isTicked, onPress }: ItemRowProps) => (
  <View style={styles.item}>
    <View style={styles.fill}>
      <CheckBox label={filterName(item, group)} isChecked={isTicked} onPress={onPress} testId={`filter_${item.filter_code}`} />
    </View>
    {item.filter_count > 0 && (
      <Text variant="small" color="textMuted" figures>
        {i18n.formatCount(item.filter_count)}
      </Text>
    )}
  </View>
)

const { colors, spacing } = theme

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.surface },
  fill: { flex: 1 },
  bar: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: spacing.xs,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  title: { flex: 1, paddingHorizontal: spacing.xs },
  group: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.ms,
    paddingHorizontal: spacing.md,
    borderTopWidth: 1,
    borderTopColor: colors.border,
    backgroundColor: colors.surface,
  },
  first: { borderTopWidth: 0 },
  apart: { marginTop: spacing.sm },
  hovered: { backgroundColor: colors.surfaceHovered },
  pressed: { backgroundColor: colors.sunken },
  name: { fontWeight: '500' },
  chosen: { flex: 1, textAlign: 'right' },
  item: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: spacing.md },
})
