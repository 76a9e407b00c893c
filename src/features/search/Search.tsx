import { useCallback, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { device } from '../../platform/device'
import type { ScreenProps } from '../../shell/screenProperties'
import { TooltipOverlay } from '../../shell/tooltips/TooltipOverlay'
import { analyticsUtils } from '../../state/analytics/analyticsUtils'
import { trackingActions } from '../../state/analytics/trackingActions'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { isGuest } from '../../state/member/memberRoles'
import { snackbarActions } from '../../state/messages/snackbarActions'
import { Chip } from '../../ui/Chip'
import { IconButton } from '../../ui/IconButton'
import { layers } from '../../ui/layers'
import { ListHead } from '../../ui/ListHead'
import { PagedList } from '../../ui/PagedList'
import { Plane } from '../../ui/Plane'
import { ScenePage } from '../../ui/ScenePage'
import { splitMessage } from '../../ui/splitMessage'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { useDialog } from '../../ui/useDialog'
import { chosenFilters } from './chosenFilters'
import { countResults } from './countResults'
import { FilterChips } from './FilterChips'
import { FilterList } from './FilterList'
import { keywordQuery, openLotByNumber } from './keywordSearch'
import { locateZip } from './locateZip'
import { LotListRow } from './LotListRow'
import { ResultsMap } from './map/ResultsMap'
import { ResultsBar } from './ResultsBar'
import { SaveSearchForm } from './SaveSearchForm'
import { hasNextPage } from './searchActions'
import { EVERYTHING, type SearchQuery } from './searchQuery'
import { SortChip } from './SortChip'
import { BY_DISTANCE, createSortOptions, recogniseSort, type SortOption } from './sortOptions'
import { useOpenLot, type LotPaneProps } from './useOpenLot'
import { useOwnOffers } from './useOwnOffers'
import { useSearchList } from './useSearchList'

declare module '../../shell/screenProperties' {
  interface ScreenProperties {
    SEARCH: SearchOpening
  }
}

const SHORTEST_ZIP = 3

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
  const { navigator, backScreen, qpicktitle, onModalClose, coverPane, isTablet, selectRow } = props
  /** The results stand beside the search that was chosen; a lot of theirs has a page of its own. */
  const isDetail = isTablet && !selectRow
  const dispatch = useAppDispatch()
  const openDialog = useDialog()
  const site = useAppState((state) => state.siteConfig)
  const user = useAppState((state) => state.auth.user)

  const { results, filters, request, listKey, change, reload, loadMore } = useSearchList(navigator, props.query)
  const { data: lots, resultCount, isLoading, failure } = results
  const [showsMap, setShowsMap] = useState(false)
  /** On a tablet they take the place of the list. */
  const [showsFilters, setShowsFilters] = useState(false)
  const [zipCode, setZipCode] = useState('')
  /** The search as the member has it under a name already. */
  const [savedRequest, setSavedRequest] = useState(() =>
    backScreen === 'SAVEDSEARCHES' ? request : undefined,
  )

  useEffect(() => analyticsUtils.logEventToGoogleAnalytics('SEARCH'), [])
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

  const sortOptions = createSortOptions(site, 'search')
  const sortOption = request?.sort && recogniseSort(request.sort, sortOptions)
  const sortBy = ({ solrQuery }: SortOption) => change({ ...request, sort: solrQuery })

  async function sortByZip(zip: string) {
    const latlng = zip.length < SHORTEST_ZIP ? undefined : await locateZip(zip)
    if (latlng) {
      dispatch(snackbarActions.closeSnackBar())
      setZipCode(zip)
      analyticsUtils.logEventToGoogleAnalytics('SEARCH', { fromScreenForAnalytics: 'sortingByZipCode' })
      change({ ...request, latlng, sort: BY_DISTANCE })
    } else dispatch(snackbarActions.showError(i18n.translate('transportation.error.invalidZip.lotDetails')))
    return !!latlng
  }

  const closeFilters = useCallback(() => setShowsFilters(false), [])
  useEffect(() => (showsFilters ? layers.putPanel(closeFilters) : undefined), [showsFilters, closeFilters])

  function openFilters() {
    if (isTablet) setShowsFilters(true)
    else if (request) navigator.showModal('FILTER', { query: request, onApply: change })
  }

  function askForName() {
    if (!user?.isAuthenticated) return navigator.showModal('SIGN_IN_MODAL')
    dispatch(trackingActions.savedSearchForTracking())
    openDialog(<SaveSearchForm query={request!} onSaved={() => setSavedRequest(request)} />, { closesOnSwipe: true })
  }

  function searchFor(text: string) {
    if (openLotByNumber(text, navigator)) return
    change(keywordQuery(text))
  }

  const chosen = request ? chosenFilters(request, filters.data) : []
  const isSaved = !!savedRequest && savedRequest === request
  // Guests of these sites cannot keep searches.
  const maySave = !site.savesSearchesOfMembersOnly || !isGuest(user ?? {})
  // Without lots and filters it would stand over nothing.
  const hasHead = isLoading || lots.length > 0 || chosen.length > 0
  const typed = request?.q === EVERYTHING ? undefined : request?.q
  const nothingFound = splitMessage(i18n.translate('finder.zeroSearchBarResults'))

  const page = (
    <>
      {!isDetail && (
        <ResultsBar
          navigator={navigator}
          count={resultCount}
          found={found}
          text={typed ?? qpicktitle ?? props.savedName}
          onSearch={searchFor}
          onOpenMap={showsMap || !found ? undefined : () => setShowsMap(true)}
        />
      )}
      {hasHead && (
        <ListHead
          end={
            maySave && !(isDetail && isSaved) && (
              <IconButton
                icon={isSaved ? 'bookmark' : 'bookmark-outline'}
                color={isSaved ? theme.colors.chosen : theme.colors.textMuted}
                label={i18n.translate('global.saveSearch')}
                disabled={isSaved || !lots.length}
                onPress={askForName}
                testId="saveSearch"
              />
            )
          }
        >
          {isDetail && found && (
            <Text variant="subheading" heading={2} style={styles.found}>
              {found}
            </Text>
          )}
          <Chip icon="filter" text={i18n.translate('global.filter')} count={chosen.length} onPress={openFilters} testId="filterChip" />
          {showsMap ? (
            <Chip icon="list" text={i18n.translate('sidebar.searchList')} onPress={() => setShowsMap(false)} testId="toggleMap" />
          ) : (
            <SortChip
              options={sortOptions}
              chosen={sortOption}
              onSort={sortBy}
              onSortByZip={sortByZip}
              zipCode={zipCode}
              onOpen={() => dispatch(trackingActions.sortClickForTracking())}
            />
          )}
          <FilterChips filters={chosen} onChange={change} />
        </ListHead>
      )}
      <View style={styles.screen}>
        {/* The map covers the list; beside the list it takes the place of the lot. */}
        <Plane inReach={!showsMap || !!coverPane} style={styles.screen}>
          <PagedList
            key={listKey}
            rows={resultCount === null ? undefined : lots}
            rowKey={({ lotNumber }) => String(lotNumber)}
            renderRow={(lot) => (
              <LotListRow lot={lot} ownOffer={ownOffers.get(lot.lotNumber)} handleRowClick={openRow} isSelected={lot.lotNumber === props.selectedIndex} />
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
  found: { marginRight: theme.spacing.sm },
  over: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
})
