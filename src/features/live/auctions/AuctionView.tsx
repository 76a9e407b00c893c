import { useCallback, useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { AuctionRow, AuctionSchedule } from '../../../services/auctionsConverter'
import type { Navigator } from '../../../shell/Navigator'
import { useAppDispatch, useAppState } from '../../../state/appStateStore'
import { ListHead } from '../../../ui/ListHead'
import { PagedList } from '../../../ui/PagedList'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { searchActions } from '../../search/searchActions'
import { SortChip } from '../../search/SortChip'
import { createSortOptions, type SortOption } from '../../search/sortOptions'
import { AuctionListRow } from './AuctionListRow'
import { AuctionSignInPrompt } from './AuctionSignInPrompt'
import { enterSale } from './enterSale'
import { MembershipPurchaseAlert } from './MembershipPurchaseAlert'
import { sortSales } from './sortSales'

export type AuctionViewType = 'todaysAuctions' | 'upcomingAuctions'

declare module '../../../shell/screenProperties' {
  interface ScreenProperties {
    AUCTIONVIEW: SalesShown
  }
}

interface SalesShown {
  type: AuctionViewType
  data: Partial<AuctionSchedule>
}

interface AuctionViewProps extends SalesShown {
  navigator: Navigator
  /** Stands among the facts of a yard: it is as high as its sales. */
  fromLocations?: boolean
  hideSortBar?: boolean
  onRefresh?: () => void
  isRefreshing?: boolean
}

/** Sales of today or of other days, in an order of the reader's own, each with the way into it. */
export function AuctionView(props: AuctionViewProps) {
  const { type, data, navigator, fromLocations, hideSortBar, onRefresh, isRefreshing } = props
  const dispatch = useAppDispatch()
  const site = useAppState(({ siteConfig }) => siteConfig)
  const member = useAppState(({ auth }) => auth.user)
  const options = useMemo(() => createSortOptions(site, 'auctions'), [site])
  const [orders, setOrders] = useState<Partial<Record<AuctionViewType, SortOption>>>({})
  const [missing, setMissing] = useState<'signIn' | 'buyMembership'>()
  const order = orders[type] ?? options.find(({ sortValue }) => sortValue === '1sd')!
  const isUpcoming = type === 'upcomingAuctions'
  const sales = useMemo(() => {
    const { salesLive = [], salesLaterToday = [], upcoming = [] } = data
    return isUpcoming ? sortSales(upcoming, order) : [...sortSales(salesLive, order), ...sortSales(salesLaterToday, order)]
  }, [data, isUpcoming, order])

  const open = useCallback((sale: AuctionRow) => {
    const { yardNumber, lane, auctionId, solrSaleTime } = sale
    const step = enterSale(sale, site, member)
    switch (step) {
      case 'join':
        return navigator.push('LIVEAUCTIONS', { yardNumber: yardNumber ?? 0, auctionLane: lane ?? '', auctionId })
      case 'signIn':
      case 'buyMembership':
        return setMissing(step)
      case 'showLots': {
        const when = { auctionDateTime: solrSaleTime ?? '', auctionLane: lane ?? '' }
        dispatch(searchActions.constructAndSetSearchQuery(
          site.isGlobalStack ? { auctionId, ...when } : { auctionHostId: yardNumber, ...when, auctionDateType: 'F' },
        ))
        return navigator.push('SEARCH')
      }
    }
  }, [dispatch, site, member, navigator])

  const sortBy = (option: SortOption) => setOrders((all) => ({ ...all, [type]: option }))
  const close = () => setMissing(undefined)
  const header = (
    <>
      {!hideSortBar && (
        <ListHead onRefresh={onRefresh} refreshing={isRefreshing}>
          <SortChip options={options} chosen={order} onSort={sortBy} />
        </ListHead>
      )}
      {missing === 'signIn' && <AuctionSignInPrompt navigator={navigator} onClose={close} />}
      {missing === 'buyMembership' && <MembershipPurchaseAlert onClose={close} />}
    </>
  )
  const row = (sale: AuctionRow) => <AuctionListRow sale={sale} isUpcoming={isUpcoming} onPress={open} />
  const keyOf = ({ auctionId, yardNumber, lane, saleDate }: AuctionRow) => `${auctionId}/${yardNumber}/${lane}/${saleDate}`
  if (fromLocations) return <View>{header}{sales.map((sale) => <View key={keyOf(sale)}>{row(sale)}</View>)}</View>
  return (
    <View style={styles.list}>
      {header}
      <PagedList
        key={`${type}${order.sortValue}`}
        rows={sales}
        rowKey={keyOf}
        sectionOf={isUpcoming ? undefined : ({ isLive }) => i18n.translate(isLive ? 'auctions.liveAuctions' : 'auctions.futureAuctions')}
        renderSection={(title) => <Text variant="label" color="textMuted" heading={2} style={styles.section}>{title}</Text>}
        renderRow={row}
        testId="auctionList"
      />
    </View>
  )
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  section: { minHeight: 44, paddingTop: 16, paddingHorizontal: theme.spacing.md, backgroundColor: theme.colors.background },
})
