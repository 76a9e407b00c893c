import { keepPreviousData, useQuery } from '@tanstack/react-query'
import { useEffect, useMemo, useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { ordinaryLetters } from '../../../i18n/ordinaryLetters'
import { commonApi } from '../../../services/commonApi'
import type { Navigator } from '../../../shell/Navigator'
import { useQueryScope } from '../../../shell/useQueryScope'
import { mapStart } from '../../../site/mapStart'
import { trackingActions } from '../../../state/analytics/trackingActions'
import { useAppDispatch, useAppState } from '../../../state/appStateStore'
import { BusyWheel } from '../../../ui/BusyWheel'
import { ErrorState } from '../../../ui/ErrorState'
import { sightOf } from '../../../ui/map/mapSight'
import { MapView, type MapMarker } from '../../../ui/map/MapView'
import { theme } from '../../../ui/theme'
import type { SearchQuery } from '../searchQuery'
import { useFinderList } from '../useFinderList'
import { YardLots } from './YardLots'
import { loadYardCounts } from './yardSearch'

interface ResultsMapProps {
  navigator: Navigator
  query: SearchQuery
  /** Draws the map beside the list; where there is no such place, it lies over the list. */
  coverPane?: (content: ReactNode) => void
}

/** The yards in which a search has found something; a press on one opens its lots. The list below keeps its rows and its place. */
export function ResultsMap({ navigator, query, coverPane }: ResultsMapProps) {
  const dispatch = useAppDispatch()
  const site = useAppState((state) => state.siteConfig)
  const names = useFinderList('finderYards', commonApi.getFacilities)
  const [chosen, setChosen] = useState<string>()
  const { data, error, isPending, refetch } = useQuery({ ...useQueryScope('yardCounts', query), queryFn: () => loadYardCounts(query), placeholderData: keepPreviousData })

  useEffect(() => void dispatch(trackingActions.trackSearchListMapView()), [dispatch])

  const markers = useMemo(() => {
    const nameOf = new Map(names?.map(({ code, description }) => [Number(code), ordinaryLetters.yard(description)]))
    return [...(data ?? [])]
      .sort((one, other) => one.count - other.count)
      .map(({ physical_yard_number: number, count, ...position }): MapMarker & { count: number } =>
        ({ id: String(number), position, label: nameOf.get(Number(number)) ?? '', tone: 'neutral', count }))
  }, [data, names])

  const sight = useMemo(() => ({ rise: 0, ...mapStart(site), ...sightOf(markers.map(({ position }) => position)) }), [markers, site])
  // All yards stay in sight above the sheet, too.
  const share = coverPane ? 1 : ABOVE_SHEET
  const map = useMemo(
    () => (
      <View style={styles.fill}>
        {!isPending && (
          <MapView
            label={i18n.translate('sidebar.searchMaps')}
            {...sight}
            rise={sight.rise / share}
            markers={markers}
            chosen={chosen}
            onMarkerPress={setChosen}
          />
        )}
        {isPending && <BusyWheel style={styles.over} />}
        {error && !data && <ErrorState failure={error} onRetry={() => void refetch()} style={[styles.over, styles.failure]} />}
      </View>
    ),
    [sight, share, markers, chosen, isPending, error, data, refetch],
  )
  useEffect(() => coverPane?.(map), [coverPane, map])
  useEffect(() => () => coverPane?.(undefined), [coverPane])

  const marker = markers.find(({ id }) => id === chosen)
  const lots = marker && (
    <YardLots
      onSheet={!coverPane}
      navigator={navigator}
      query={query}
      yard={{ number: Number(marker.id), name: marker.label, count: marker.count }}
      onClose={() => setChosen(undefined)}
    />
  )
  if (coverPane) return lots ? <View style={[styles.over, styles.page]}>{lots}</View> : null
  return (
    <View style={[styles.over, styles.page]}>
      {map}
      {lots && <View style={styles.sheet}>{lots}</View>}
    </View>
  )
}

const { colors, radii, shadows } = theme

/** Percent of the map that the lots of a yard cover. */
const SHEET = 55

/** As a share of the map: what they leave, without the room that a marker takes at its lower edge on a small phone. */
const ABOVE_SHEET = 0.39

const styles = StyleSheet.create({
  fill: { flex: 1 },
  over: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  page: { backgroundColor: colors.surface },
  failure: { backgroundColor: colors.surface },
  // The map keeps its middle in what is left of it, and with that most of what it showed.
  sheet: {
    height: `${SHEET}%`,
    marginTop: -radii.sheet,
    borderTopLeftRadius: radii.sheet,
    borderTopRightRadius: radii.sheet,
    backgroundColor: colors.surface,
    overflow: 'hidden',
    ...shadows.high,
  },
})
