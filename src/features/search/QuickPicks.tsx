/*
 * Loads groups of quick picks for the site, flattens them into rows that remember their group, and
 * lists them in sections by that group. The text field narrows the rows that are already loaded,
 * so typing sends no request. A press on a row first puts its search in the store and then opens
 * the results, which are given no query of their own.
 */
import { useQuery } from '@tanstack/react-query'
import { useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { FacetGroup, FacetItem } from '../../services/facetGroupConverter'
import type { ScreenProps } from '../../shell/screenProperties'
import { TooltipOverlay } from '../../shell/tooltips/TooltipOverlay'
import { usePagedQuery } from '../../shell/usePagedQuery'
import { useQueryScope } from '../../shell/useQueryScope'
import { analyticsUtils } from '../../state/analytics/analyticsUtils'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { LineItem } from '../../ui/LineItem'
import { ListFilterSearchBar } from '../../ui/ListFilterSearchBar'
import { NoMatchingRecordsRow } from '../../ui/NoMatchingRecordsRow'
import { PagedList } from '../../ui/PagedList'
import { SkeletonLines } from '../../ui/Skeleton'
import { theme } from '../../ui/theme'
import { loadQuickPicks } from './loadQuickPicks'
import { searchActions } from './searchActions'

interface QuickPick extends FacetItem {
  group: string
}

/** The services write currency signs as unfinished entities. */
const shownName = (name: string) =>
  i18n.trServiceData(name).replaceAll('&#163', '£').replaceAll('&#8364', '€').replaceAll(';', '')

/**
 * Runs as `select` of the query, so the cache keeps the groups as they came and the items are
 * copied, not changed. Two groups with 3 and 2 items give five rows. Names are cleaned here once,
 * so that the filter, the row and the title of the results all use the same words.
 */
const listPicks = (groups: readonly FacetGroup[]): QuickPick[] =>
  groups.flatMap(({ name: group, facetItems }) =>
    facetItems.map((item) => ({ ...item, group, filter_name: shownName(item.filter_name) })),
  )

/** Categories of vehicles, each a search of its own. */
export function QuickPicks({ navigator }: ScreenProps<'QUICKPICKS'>) {
  const dispatch = useAppDispatch()
  const site = useAppState((state) => state.siteConfig)
  const [search, setSearch] = useState('')
  // " Ford " looks for "ford"; blank input becomes the empty text, which every name includes, so
  // the whole list stays.
  const wanted = search.trim().toLowerCase()

  const query = useQuery({ ...useQueryScope('quickPicks'), queryFn: () => loadQuickPicks(site), select: listPicks })
  const list = usePagedQuery(query)
  // Stays undefined until rows are loaded, which keeps "not there yet" apart from an empty array,
  // where nothing matches.
  const picks = useMemo(
    () => list.rows?.filter(({ filter_name }) => filter_name.toLowerCase().includes(wanted)),
    [list.rows, wanted],
  )

  function run({ filter_name: name, filter_code: qp, filter_sort: sort }: QuickPick) {
    // Must come before the push, since the results screen is passed only a title and relies on the
    // search having been begun.
    dispatch(searchActions.constructAndSetSearchQuery({ qp, sort }, name))
    analyticsUtils.logEventToGoogleAnalytics('FINDER', { fromScreenForAnalytics: 'vehicleFinderQuickPickSearch' }, { v: name })
    navigator.push('SEARCH', { qpicktitle: name })
  }

  return (
    <View style={styles.screen}>
      <ListFilterSearchBar callback={setSearch} />
      <PagedList
        {...list}
        bones={<SkeletonLines />}
        key={wanted}
        rows={picks}
        onRefresh={undefined}
        rowKey={({ group, filter_code }) => `${group} ${filter_code}`}
        sectionOf={({ group }) => group}
        renderRow={(pick) => (
          <View style={styles.pick}>
            <LineItem text={pick.filter_name} value={i18n.format(pick.filter_count)} onPress={() => run(pick)} testId="quickPick" />
          </View>
        )}
        empty={<NoMatchingRecordsRow />}
        testId="quickPicks"
      />
      {list.rows && <TooltipOverlay page="quickpicks" />}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  pick: { backgroundColor: theme.colors.surface, borderBottomWidth: 1, borderBottomColor: theme.colors.border },
})
