import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { FacetGroup } from '../../services/facetGroupConverter'
import type { ScreenProps } from '../../shell/screenProperties'
import { analyticsUtils } from '../../state/analytics/analyticsUtils'
import { useAppState } from '../../state/appStateStore'
import { BottomToolbar } from '../../ui/BottomToolbar'
import { BusyWheel } from '../../ui/BusyWheel'
import { ErrorState } from '../../ui/ErrorState'
import { NoMatchingRecordsRow } from '../../ui/NoMatchingRecordsRow'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { toolbarOf } from '../../ui/toolbarItems'
import { Touchable } from '../../ui/Touchable'
import { chosenFilters, tickedItems, withoutFilters } from './chosenFilters'
import { FilterItemList } from './FilterItemList'
import type { SearchQuery } from './searchQuery'

declare module '../../shell/screenProperties' {
  interface ScreenProperties {
    FILTER: { query: SearchQuery; onApply: (query: SearchQuery) => void }
  }
}

const groupName = ({ name }: FacetGroup) => i18n.translate(name, name)

/** Narrows a search by the values that its lots have. Nothing is searched for before "Apply". */
export function SearchFilters({ navigator, query: firstQuery, onApply }: ScreenProps<'FILTER'>) {
  const { data: groups = [], isLoading, failure } = useAppState((state) => state.searchFilters)
  const [query, setQuery] = useState(firstQuery)

  function clearAll() {
    const cleared = chosenFilters(query, groups).reverse()
    const variables = {
      fl: cleared.map((filter) => filter.groupName).join(', '),
      fo: cleared.map(({ name }) => name).join(', '),
    }
    if (cleared.length) analyticsUtils.logEventToGoogleAnalytics('SEARCH', { fromScreenForAnalytics: 'clearFilters' }, variables)
    setQuery(withoutFilters(query))
  }

  function apply() {
    if (query !== firstQuery) onApply(query)
    navigator.dismissModal()
  }

  return (
    <View style={styles.screen}>
      <View style={styles.panes}>
        {isLoading ? (
          <BusyWheel style={styles.message} />
        ) : failure ? (
          <ErrorState title={failure} onRetry={() => onApply(firstQuery)} style={styles.message} />
        ) : (
          <FilterPanes groups={groups} query={query} onChange={setQuery} />
        )}
      </View>
      <BottomToolbar
        data={toolbarOf({
          cancel: { handleClick: () => navigator.dismissModal() },
          clearall: { handleClick: clearAll },
          apply: { handleClick: apply },
        })}
      />
    </View>
  )
}

interface FilterPanesProps {
  groups: readonly FacetGroup[]
  query: SearchQuery
  onChange: (query: SearchQuery) => void
}

/** The groups, and beside them the values of the chosen one. */
function FilterPanes({ groups, query, onChange }: FilterPanesProps) {
  const [groupCode, setGroupCode] = useState<string>()
  const group = groups.find((other) => other.groupCode === groupCode) ?? groups[0]
  return (
    <>
      <ScrollView style={styles.groups} role="tablist">
        {groups.map((entry) => (
          <GroupRow
            key={entry.groupCode}
            name={groupName(entry)}
            count={tickedItems(query, entry).size}
            isChosen={entry === group}
            onPress={() => setGroupCode(entry.groupCode)}
          />
        ))}
      </ScrollView>
      <View style={styles.items}>
        {group ? <FilterItemList key={group.groupCode} group={group} query={query} onChange={onChange} /> : <NoMatchingRecordsRow />}
      </View>
    </>
  )
}

interface GroupRowProps {
  name: string
  /** Chosen values of the group. */
  count: number
  isChosen: boolean
  onPress: () => void
}

function GroupRow({ name, count, isChosen, onPress }: GroupRowProps) {
  return (
    <Touchable
      role="tab"
      aria-selected={isChosen}
      onPress={onPress}
      style={({ pressed, hovered }) => [styles.group, (pressed || hovered) && styles.pressed, isChosen && styles.chosen]}
    >
      <Text variant={isChosen ? 'label' : 'small'} color={isChosen ? 'chosen' : 'text'} numberOfLines={2} style={styles.name}>
        {name}
      </Text>
      {count > 0 && (
        <View style={styles.count}>
          <Text variant="captionStrong" color="onPrimary">
            {count}
          </Text>
        </View>
      )}
    </Touchable>
  )
}

const { colors, radii, spacing } = theme

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.surface },
  panes: { flex: 1, flexDirection: 'row' },
  message: { flex: 1 },
  groups: { flexGrow: 0, flexShrink: 0, width: '36%', maxWidth: 280, backgroundColor: colors.background },
  items: { flex: 1 },
  group: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    paddingLeft: 12,
    paddingRight: spacing.sm,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
    borderLeftWidth: 4,
    borderLeftColor: 'transparent',
  },
  pressed: { backgroundColor: colors.sunken },
  chosen: { backgroundColor: colors.surface, borderLeftColor: colors.primary },
  name: { flex: 1 },
  count: {
    minWidth: 20,
    height: 20,
    paddingHorizontal: 6,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.round,
    backgroundColor: colors.primary,
  },
})
