/*
 * Draws the yards screen from one query: the groups are cut into sections for the list and
 * flattened for the map, while two pieces of state, the open view and the chosen yard, decide what
 * is shown. A phone swaps list and map by a header button and pushes a page for a yard; a tablet
 * keeps the list in one pane and puts the map or the yard's page in the other. Presses on the
 * header button come back as navigator events that set the view, which in turn renews button and
 * title.
 */
import { useQuery } from '@tanstack/react-query'
import { useEffect, useMemo, useState } from 'react'
import { i18n } from '../../i18n/i18n'
import { commonApi } from '../../services/commonApi'
import { BUTTONS } from '../../shell/routes'
import type { ScreenProps } from '../../shell/screenProperties'
import { useQueryScope } from '../../shell/useQueryScope'
import { isTablet } from '../../site/buildSettings'
import { analyticsUtils } from '../../state/analytics/analyticsUtils'
import { trackingActions } from '../../state/analytics/trackingActions'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { auctionActions } from '../../state/lots/auctionActions'
import { describeFailure } from '../../state/messages/errorActions'
import { FailedPage } from '../../ui/ScenePage'
import { NoMatchingRecordsRow } from '../../ui/NoMatchingRecordsRow'
import { useJoinBar } from '../../ui/joinBar'
import { SkeletonLines } from '../../ui/Skeleton'
import { TwoPanes } from '../../ui/TwoPanes'
import { LocationDetails } from './LocationDetails'
import { useYards } from '../search/useYards'
import { YardList } from './YardList'
import { YardMap } from './YardMap'
import { yardSections } from './yardSections'

const loadDocuments = async () => (await commonApi.getIrelandSublots()).data

/** The yards of the site, as a list and on a map; a tablet shows both, and the page of a yard in place of the map. */
export function Locations(props: ScreenProps<'LOCATIONS'>) {
  const { navigator } = props
  const dispatch = useAppDispatch()
  const site = useAppState(({ siteConfig }) => siteConfig)
  const isWide = isTablet()
  const [showsMap, setShowsMap] = useState(isWide)
  // Kept here and not in the map, so that the choice outlives a switch between map and list.
  const [chosen, setChosen] = useState(0)
  const { data, error, isPending, refetch } = useYards()
  // Asked for only where the site has such documents; until they arrive the sections are built
  // without them.
  const documents = useQuery({ ...useQueryScope('sublotDocuments'), queryFn: loadDocuments, enabled: !!site.hasSublotDocuments }).data
  const sections = useMemo(() => yardSections(data?.groups ?? [], site, documents), [data, site, documents])
  const yards = useMemo(() => (data?.groups ?? []).flatMap(({ locations }) => locations), [data])

  useJoinBar(showsMap && !isWide)

  useEffect(() => analyticsUtils.logEventToGoogleAnalytics('LOCATIONS'), [])
  // The colours of the markers are those of the moment in which the map is opened.
  useEffect(() => void dispatch(auctionActions.getAuctions()), [dispatch, showsMap])

  useEffect(() => {
    const { localizedTitle, ...button } = showsMap ? BUTTONS.LOCATION_LIST : BUTTONS.LOCATION_MAPS
    // On a tablet the list is in view anyway, so the open map needs no button; the yard's page
    // gets the one that leads back to the map.
    const rightButtons = isWide && showsMap ? [] : [{ ...button, title: i18n.translate(localizedTitle) }]
    navigator.setButtons({ rightButtons })
    navigator.setTitle({ title: i18n.translate('home.locations'), count: yards.length && (isWide || !showsMap) ? String(yards.length) : undefined })
  }, [navigator, showsMap, isWide, yards])

  useEffect(() => {
    navigator.setOnNavigatorEvent((event) => {
      const opensMap = event.id === BUTTONS.LOCATION_MAPS.id
      // Events of other buttons are handed on, so they must not touch the view.
      if (!opensMap && event.id !== BUTTONS.LOCATION_LIST.id) return navigator.leaveToLayout(event)
      if (opensMap) dispatch(trackingActions.trackLocationListMapView())
      setShowsMap(opensMap)
    })
  }, [navigator, dispatch])

  // A failed refetch leaves loaded yards on the screen. The hooks all stand above these returns,
  // because React needs the same ones in each render.
  if (error && !data) return <FailedPage text={describeFailure(error)} onRetry={() => void refetch()} />
  if (isPending) return <SkeletonLines />
  if (!yards.length) return <NoMatchingRecordsRow />

  function open(yardNumber: number) {
    // The number can be left aside on a tablet: the card that calls this belongs to the chosen
    // yard, whose number LocationDetails takes from the state.
    if (isWide) setShowsMap(false)
    else navigator.push('LOCATIONDETAILS', { id: yardNumber })
  }

  function chooseOnMap(yardNumber: number) {
    dispatch(trackingActions.trackLocationDetailsMapView())
    setChosen(yardNumber)
  }

  const map = <YardMap points={data!.points} yards={yards} chosen={chosen} onChoose={chooseOnMap} onOpen={open} />
  if (!isWide) return showsMap ? map : <YardList sections={sections} onPress={open} />
  // The key mounts the page anew for another yard, so no state of the former one stays behind.
  return (
    <TwoPanes master={<YardList sections={sections} chosen={chosen} onPress={setChosen} />}>
      {showsMap ? map : <LocationDetails key={chosen} {...props} id={chosen} />}
    </TwoPanes>
  )
}
