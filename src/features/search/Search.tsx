import { useCallback, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { ordinaryLetters } from '../../i18n/ordinaryLetters'
import { device } from '../../platform/device'
import { getRoutes } from '../../shell/routes'
import type { ScreenProps } from '../../shell/screenProperties'
import { prepareScreen } from '../../shell/screenRegistry'
import { TooltipOverlay } from '../../shell/tooltips/TooltipOverlay'
import { analyticsUtils } from '../../state/analytics/analyticsUtils'
import { useAppState } from '../../state/appStateStore'
import { layers } from '../../ui/layers'
import { PagedList } from '../../ui/PagedList'
import { Plane } from '../../ui/Plane'
import { ScenePage } from '../../ui/ScenePage'
import { splitMessage } from '../../ui/splitMessage'
import { chosenFilters } from './chosenFilters'
import { countResults } from './countResults'
import { FilterList } from './FilterList'
import { keywordQuery, openLotByNumber } from './keywordSearch'
import { LotListRow } from './LotListRow'
import { ResultsMap } from './map/ResultsMap'
import { ResultsBar } from './ResultsBar'
import { ResultsHead } from './ResultsHead'
import { hasNextPage } from './searchActions'
import { EVERYTHING, type SearchQuery } from './searchQuery'
import { useOpenLot, type LotPaneProps } from './useOpenLot'
import { useOwnOffers } from './useOwnOffers'
import { useSearchList } from './useSearchList'

declare module '../../shell/screenProperties' {
  interface ScreenProperties {
    SEARCH: SearchOpening
  }
}

/** A browser has no pull to refresh, and whoever searches wants a new search rather than the same again. */
const canPull = !device.isWeb

interface SearchOpening {
  /** Left out where the opener has begun the search. */
  query?: SearchQuery
  /** Name of the quick pick or of the promotion that was searched for. */
  qpicktitle?: string
  /** Under which the member keeps the search. */
  savedName?: string
  onModalClose?: (isOpen: false) => void
}

/** The lots that a search finds; whoever opened the screen has begun it. */
export function Search(props: ScreenProps<'SEARCH'> & LotPaneProps) {
  const { navigator, backScreen, onModalClose, coverPane, isTablet, selectRow } = props
  /** The results stand beside the search that was chosen; a lot of theirs has a page of its own. */
  const isDetail = isTablet && !selectRow
  const site = useAppState((state) => state.siteConfig)

  const search = useSearchList(navigator, props.query)
  const { results, filters, request, listKey, change, reload, loadMore } = search
  const { data: lots, resultCount, isLoading, failure } = results
  /** What the opener calls its search; one that is typed here has no name. */
  const [{ qpicktitle, savedName }, setNames] = useState<Pick<SearchOpening, 'qpicktitle' | 'savedName'>>(props)
  // A changed search is not the one that the member keeps.
  useEffect(
    () => navigator.remember({ query: request, qpicktitle, savedName, backScreen: listKey ? undefined : backScreen }),
    [navigator, request, qpicktitle, savedName, listKey, backScreen],
  )
  const [showsMap, setShowsMap] = useState(false)
  /** On a tablet they take the place of the list. */
  const [showsFilters, setShowsFilters] = useState(false)

  useEffect(() => analyticsUtils.logEventToGoogleAnalytics('SEARCH'), [])
  useEffect(() => {
    if (resultCount && !isTablet) prepareScreen(getRoutes().FILTER.screen)
  }, [resultCount, isTablet])
  useEffect(() => () => onModalClose?.(false), [onModalClose])

  const ownOffers = useOwnOffers()
  const { openLot } = useOpenLot({ ...props, isTablet: isTablet && !isDetail, results, name: qpicktitle, loadMore })
  /** On a tablet the lot takes the place of the map. */
  const openRow = useCallback((lot: { id: number }) => {
    setShowsMap(false)
    openLot(lot)
  }, [openLot])
  const found = resultCount ? countResults(resultCount, site) : undefined
  const title = qpicktitle ?? found ?? i18n.translate('global.search')
  useEffect(() => navigator.setTitle({ title }), [navigator, title])

  const closeFilters = useCallback(() => setShowsFilters(false), [])
  useEffect(() => (showsFilters ? layers.putPanel(closeFilters) : undefined), [showsFilters, closeFilters])

  function openFilters() {
    if (isTablet) setShowsFilters(true)
    else if (request) navigator.showModal('FILTER', { query: request, onApply: change })
  }

  function searchFor(text: string) {
    if (openLotByNumber(text, navigator)) return
    change(keywordQuery(text))
    setNames({})
  }

  const chosen = request ? chosenFilters(request, filters.data) : []
  const typed = request?.q && request.q !== EVERYTHING ? ordinaryLetters.vehicle(request.q) : undefined
  const nothingFound = splitMessage(i18n.translate('finder.zeroSearchBarResults'))

  const page = (
    <>
      {!isDetail && (
        <ResultsBar
          navigator={navigator}
          count={resultCount}
          found={found}
          text={typed ?? qpicktitle ?? savedName}
          onSearch={searchFor}
          onOpenMap={showsMap || !found ? undefined : () => setShowsMap(true)}
        />
      )}
      <ResultsHead
        navigator={navigator}
        search={search}
        chosen={chosen}
        isDetail={isDetail}
        found={found}
        isKept={backScreen === 'SAVEDSEARCHES'}
        onCloseMap={showsMap ? () => setShowsMap(false) : undefined}
        onOpenFilters={openFilters}
      />
      <View style={styles.screen}>
        {/* The map covers the list; beside the list it takes the place of the lot. */}
        <Plane inReach={!showsMap || !!coverPane} style={styles.screen}>
          <PagedList
            key={listKey}
            rows={resultCount === null ? undefined : lots}
            rowKey={({ lotNumber }) => String(lotNumber)}
            renderRow={(lot) => (
              <LotListRow lot={lot} ownOffer={ownOffers.get(lot.lotNumber)} handleRowClick={openRow} isSelected={!showsMap && lot.lotNumber === props.selectedIndex} />
            )}
            loading={isLoading && (lots.length ? 'more' : 'first')}
            failure={failure}
            onMore={hasNextPage(results) ? loadMore : undefined}
            onRefresh={canPull ? reload : undefined}
            onRetry={reload}
            empty={
              <ScenePage
                scene="empty"
                title={typed && !chosen.length ? nothingFound.title.replace('{0}', () => typed) : i18n.translate('finder.zeroSearchResults')}
                text={typed && !chosen.length ? nothingFound.body : undefined}
                actionText={i18n.translate('global.vehicleFinder')}
                onAction={() => navigator.push('FINDER')}
              />
            }
            testId="searchResults"
          />
        </Plane>
        {showsMap && request && <ResultsMap navigator={navigator} query={request} coverPane={coverPane} />}
      </View>
      {lots.length > 0 && !showsMap && <TooltipOverlay page="search" />}
    </>
  )
  return (
    <View style={styles.screen}>
      <Plane inReach={!showsFilters} style={styles.screen}>
        {page}
      </Plane>
      {showsFilters && request && (
        <View style={styles.over}>
          <FilterList query={request} onApply={change} onClose={closeFilters} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  over: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
})
