/*
 * Shows the watched lots page by page and keeps them up to date. The rows come from the store,
 * while the chosen order is state of this component and goes along with the requests for the list.
 * The list is loaded on mount, on a pull or retry, on a new order, and when the screen comes back
 * to the top with watched lots missing. The same rows and loadMore go to PagedList and to
 * useOpenLot, so the list and an opened lot work on the same results.
 */
import { useCallback, useEffect, useMemo, useState, useSyncExternalStore } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { device } from '../../platform/device'
import { navigation } from '../../shell/navigation'
import type { ScreenProps } from '../../shell/screenProperties'
import { TooltipOverlay } from '../../shell/tooltips/TooltipOverlay'
import { useReadAgain } from '../../shell/useReadAgain'
import { appStateStore, useAppDispatch, useAppState } from '../../state/appStateStore'
import { watchlistActions } from '../../state/lots/watchlistActions'
import { getWatchedRows } from '../../state/lots/watchlistStore'
import { ListHead } from '../../ui/ListHead'
import { PagedList } from '../../ui/PagedList'
import { ZeroResultsView } from '../../ui/ZeroResultsView'
import { LotListRow } from './LotListRow'
import { SortChip } from './SortChip'
import { createSortOptions, type SortOption } from './sortOptions'
import { useOpenLot, type LotPaneProps } from './useOpenLot'
import { useOwnOffers } from './useOwnOffers'

const orderOf = ({ solrQuery, sortReverse }: SortOption) => ({ sort: solrQuery, sortReverse })

/** The lots that the member watches. */
export function WatchList({ navigator, ...pane }: ScreenProps<'WATCHLIST'> & LotPaneProps) {
  const dispatch = useAppDispatch()
  const site = useAppState((state) => state.siteConfig)
  const watchlist = useAppState((state) => state.watchlist)
  const { resultCount, isLoading, failure, pageNumber } = watchlist
  const lots = useMemo(() => getWatchedRows(watchlist, pane.selectedIndex), [watchlist, pane.selectedIndex])

  const options = useMemo(() => createSortOptions(site, 'watchlist'), [site])
  // The next sales come first; the global stack begins with the latest.
  const [order, setOrder] = useState(() => options.find(({ sortValue }) => sortValue === (site.isGlobalStack ? '0sd' : '1sd'))!)

  // Made anew when the order changes, so a refresh or retry asks for the order now shown.
  const reload = useCallback(() => void dispatch(watchlistActions.getWatchlist(orderOf(order))), [dispatch, order])
  const loadMore = useCallback(() => void dispatch(watchlistActions.loadNextWatchlistPage()), [dispatch])

  // The request is built from the option itself, because the order state still holds the old one
  // until the next render.
  function sortBy(option: SortOption) {
    setOrder(option)
    void dispatch(watchlistActions.getWatchlistSolrDetails(orderOf(option)))
  }

  // oxlint-disable-next-line react-hooks/exhaustive-deps -- another order is asked for where it is chosen
  useEffect(() => void reload(), [])

  // A quiet repeat is handed over only while the first page is the last one loaded; after further
  // pages it is undefined.
  useReadAgain(pageNumber === 1 ? () => void dispatch(watchlistActions.getWatchlist(orderOf(order), true)) : undefined)

  // A lot that was starred on a screen above is still missing here.
  const isOnTop = useSyncExternalStore(navigation.subscribe, () => navigation.isVisible(navigator.screenInstanceID))
  // Compares the lots of the last request with those watched now. If 1 and 2 were asked for and 3
  // has been starred since, the list is loaded again; a lot that was merely removed causes no
  // request. Before the first request there is nothing to compare.
  useEffect(() => {
    // Read straight from the store and not from the rendered state, so a change of the watchlist
    // alone does not run this effect.
    const { request, lotNumbers = [] } = appStateStore.getState().watchlist
    const listed = new Set(request?.lotNumbers)
    if (isOnTop && request && !lotNumbers.every((lotNumber) => listed.has(lotNumber))) reload()
  }, [isOnTop, reload])

  const ownOffers = useOwnOffers()
  // The count may be unknown or behind the loaded rows, so it is raised to at least their number:
  // no count and 20 rows give 20.
  const { openLot } = useOpenLot({ ...pane, navigator, results: { data: lots, resultCount: Math.max(resultCount ?? 0, lots.length) }, loadMore })

  const title = i18n.translate('watchlist.title')
  // Left out on a tablet, and also for a count of 0 or one not yet known.
  const count = resultCount && !pane.isTablet ? i18n.formatCount(resultCount) : undefined
  useEffect(() => navigator.setTitle({ title, count }), [count, navigator, title])

  // The key makes a new list for another order, which therefore starts at its top. More rows are
  // asked for while fewer are loaded than counted: 20 of 45 loads on, 45 of 45 does not.
  return (
    <View style={styles.screen}>
      <PagedList
        key={order.sortValue}
        // Nothing is known yet in the first moment, not even that there is nothing.
        rows={watchlist.data && lots}
        rowKey={({ lotNumber }) => String(lotNumber)}
        renderRow={(lot) => (
          <LotListRow lot={lot} ownOffer={ownOffers.get(lot.lotNumber)} handleRowClick={openLot} isSelected={lot.lotNumber === pane.selectedIndex} />
        )}
        loading={isLoading && (lots.length ? 'more' : 'first')}
        failure={failure}
        onMore={lots.length < (resultCount ?? 0) ? loadMore : undefined}
        onRefresh={device.isWeb ? undefined : reload}
        onRetry={reload}
        header={
          <ListHead onRefresh={reload} refreshing={isLoading}>
            <SortChip options={options} chosen={order} onSort={sortBy} />
          </ListHead>
        }
        empty={
          <ZeroResultsView
            displayText={i18n.translate('watchlist.zeroWatchlist')}
            buttonText={i18n.translate('global.vehicleFinder')}
            buttonAction={() => navigator.push('FINDER')}
          />
        }
        testId="watchList"
      />
      {lots.length > 0 && <TooltipOverlay page="watchlist" />}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
})
