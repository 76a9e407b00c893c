import { useEffect, useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { FacetGroup, FacetItem } from '../../services/facetGroupConverter'
import { getRoutes, routeWith } from '../../shell/routes'
import type { ScreenComponentProps } from '../../shell/screenRegistry'
import { TooltipOverlay } from '../../shell/tooltips/TooltipOverlay'
import { analyticsUtils } from '../../state/analytics/analyticsUtils'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { ListFilterSearchBar } from '../../ui/ListFilterSearchBar'
import { NoMatchingRecordsRow } from '../../ui/NoMatchingRecordsRow'
import { PagedList } from '../../ui/PagedList'
import { SelectableSettingsRow } from '../../ui/SelectableSettingsRow'
import { quickPickActions } from './quickPickActions'
import { searchActions } from './searchActions'

interface QuickPick extends FacetItem {
  group: string
}

/** The services write currency signs as unfinished entities. */
const shownName = (name: string) =>
  i18n.trServiceData(name).replaceAll('&#163', '£').replaceAll('&#8364', '€').replaceAll(';', '')

const listPicks = (groups: readonly FacetGroup[]): QuickPick[] =>
  groups.flatMap(({ name: group, facetItems }) =>
    facetItems.map((item) => ({ ...item, group, filter_name: shownName(item.filter_name) })),
  )

/** Categories of vehicles, each a search of its own. */
export function QuickPicks({ navigator }: ScreenComponentProps) {
  const dispatch = useAppDispatch()
  const { results, isLoading, failure } = useAppState((state) => state.quickPicks)
  const [search, setSearch] = useState('')
  const picks = useMemo(() => results && listPicks(results), [results])
  const wanted = search.trim().toLowerCase()

  const reload = () => void dispatch(quickPickActions.getQuickPicks())
  useEffect(() => {
    void dispatch(quickPickActions.getQuickPicks())
    return () => void dispatch(quickPickActions.removeQuickPicks())
  }, [dispatch])

  function run({ filter_name: name, filter_code: qp, filter_sort: sort }: QuickPick) {
    dispatch(searchActions.constructAndSetSearchQuery({ qp, sort }, name))
    analyticsUtils.logEventToGoogleAnalytics('FINDER', { fromScreenForAnalytics: 'vehicleFinderQuickPickSearch' }, { v: name })
    navigator.push(routeWith('SEARCH', { backScreen: getRoutes().QUICKPICKS, qpicktitle: name }))
  }

  return (
    <View style={styles.screen}>
      <ListFilterSearchBar callback={setSearch} />
      <PagedList
        key={wanted}
        rows={picks?.filter(({ filter_name }) => filter_name.toLowerCase().includes(wanted))}
        rowKey={({ group, filter_code }) => `${group} ${filter_code}`}
        sectionOf={({ group }) => group}
        renderRow={(pick) => (
          <SelectableSettingsRow textValue={i18n.format(pick.filter_count)} onChange={() => run(pick)} testId="quickPick">
            {pick.filter_name}
          </SelectableSettingsRow>
        )}
        loading={isLoading && 'first'}
        failure={failure}
        onRetry={reload}
        empty={<NoMatchingRecordsRow />}
        testId="quickPicks"
      />
      {picks && <TooltipOverlay page="quickpicks" />}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
})
