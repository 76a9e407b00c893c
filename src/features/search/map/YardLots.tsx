/*
 * Lists the lots that a search found in one yard, page by page, under a header with the yard's
 * name, its count and a close button. The query narrowed to the yard goes both into the query
 * scope and to loadLotPage, so what is cached belongs to what was asked. The flattened rows feed
 * the list and also useOpenLot, which gets loadMore with them so that an opened lot can go beyond
 * the loaded rows. Whether a yard is open is not kept here but by the owner.
 */
import { useInfiniteQuery } from '@tanstack/react-query'
import { useCallback, useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { Navigator } from '../../../shell/Navigator'
import { usePagedQuery } from '../../../shell/usePagedQuery'
import { useQueryScope } from '../../../shell/useQueryScope'
import { trackingActions } from '../../../state/analytics/trackingActions'
import { useAppDispatch, useAppState } from '../../../state/appStateStore'
import { IconButton } from '../../../ui/IconButton'
import { PagedList } from '../../../ui/PagedList'
import { SheetGrip } from '../../../ui/SheetGrip'
import { SwipeToClose } from '../../../ui/SwipeToClose'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { LotListRow } from '../LotListRow'
import type { SearchQuery } from '../searchQuery'
import { useOpenLot } from '../useOpenLot'
import { useOwnOffers } from '../useOwnOffers'
import { loadLotPage, searchInYard } from './yardSearch'

interface FoundYard {
  /**
   * Becomes the physical_yard_number condition of the search and the key of the list.
   */
  number: number
  name: string
  /** Lots that the search has found there. */
  count: number
}

interface YardLotsProps {
  /** On a sheet over the map, which a finger pulls down. */
  onSheet?: boolean
  navigator: Navigator
  query: SearchQuery
  yard: FoundYard
  /**
   * Runs on the close button and, on a sheet, on the swipe too; the owner must then stop rendering
   * this component.
   */
  onClose: () => void
}

/** The lots that a search has found in one yard. */
export function YardLots({ onSheet, navigator, query, yard: { number, name, count }, onClose }: YardLotsProps) {
  const variant = onSheet ? 'heading' : 'subheading'
  const dispatch = useAppDispatch()
  const site = useAppState((state) => state.siteConfig)
  const inYard = useMemo(() => searchInYard(query, number, site), [query, number, site])
  const search = useInfiniteQuery({
    ...useQueryScope('yardLots', inYard),
    // The page of a lot that covers this list steps on through it.
    subscribed: true,
    queryFn: ({ pageParam }) => loadLotPage(inYard, pageParam),
    initialPageParam: 1,
    // Compares the rows loaded so far with the newest page's total: with 45 lots in pages of 20,
    // 40 rows ask for page 3 and 45 rows end the paging. The total comes from limitCount, so a
    // capped search stops at its cap.
    getNextPageParam: ({ total }, pages) => (pages.flatMap(({ lots }) => lots).length < total ? pages.length + 1 : undefined),
    // Flattening here leaves the cached pages whole, which getNextPageParam needs for counting
    // them.
    select: ({ pages }) => pages.flatMap(({ lots }) => lots),
  })
  const ownOffers = useOwnOffers()
  const { data: lots = [], fetchNextPage } = search
  const loadMore = useCallback(() => void fetchNextPage(), [fetchNextPage])
  // The count is the one from the yard's marker, so it is known before the first page of lots
  // arrives.
  const { openLot } = useOpenLot({ navigator, results: { data: lots, resultCount: count }, loadMore })
  const openRow = useCallback(
    (lot: { id: number }) => {
      dispatch(trackingActions.trackSearchLotDetailsMapView())
      openLot(lot)
    },
    [dispatch, openLot],
  )

  // The key gives another yard a fresh list instead of the scroll position of the last one. The
  // spread has to come first: onRefresh after it switches off a refresh that usePagedQuery may
  // bring.
  return (
    <PagedList
      {...usePagedQuery(search)}
      key={number}
      onRefresh={undefined}
      rowKey={({ lotNumber }) => String(lotNumber)}
      renderRow={(lot) => <LotListRow lot={lot} ownOffer={ownOffers.get(lot.lotNumber)} handleRowClick={openRow} />}
      header={
        <SwipeToClose onSwipe={onSheet ? onClose : undefined}>
          {onSheet && <SheetGrip />}
          <View style={[styles.head, !onSheet && styles.line]}>
            <Text variant={variant} heading={2} numberOfLines={1} style={styles.title}>
              {`${name} `}
              <Text variant={variant} color="textMuted" style={styles.count}>
                {count}
              </Text>
            </Text>
            <IconButton icon="close" label={i18n.translate('global.close')} onPress={onClose} testId="closeYard" />
          </View>
        </SwipeToClose>
      }
      testId="yardLots"
    />
  )
}

const styles = StyleSheet.create({
  head: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: theme.spacing.md,
    paddingRight: 6,
  },
  line: { borderBottomWidth: 1, borderBottomColor: theme.colors.border },
  title: { flex: 1 },
  count: { fontWeight: '400' },
})
