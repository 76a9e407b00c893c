/*
 * Lists sales in a chosen order and decides what a press on one leads to. The sales given are
 * sorted and cut into lines of as many columns as the room allows, and a paged list draws them as
 * plain rows or cards. A press goes through enterSale, whose answer either opens a screen or sets
 * the state that shows one of two sheets. Among the facts of a yard the same header and rows are
 * drawn without the paged list.
 */
import { useCallback, useEffect, useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { AuctionRow } from '../../../services/auctionsConverter'
import type { Navigator } from '../../../shell/Navigator'
import { getRoutes } from '../../../shell/routes'
import { prepareScreen } from '../../../shell/screenRegistry'
import { useAppDispatch, useAppState } from '../../../state/appStateStore'
import { ListHead } from '../../../ui/ListHead'
import { PagedList } from '../../../ui/PagedList'
import { useRoomWidth } from '../../../ui/roomWidth'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { searchActions } from '../../search/searchActions'
import { SortChip } from '../../search/SortChip'
import { createSortOptions, type SortOption } from '../../search/sortOptions'
import { AuctionListRow } from './AuctionListRow'
import { AuctionSignInPrompt } from './AuctionSignInPrompt'
import { enterSale } from './enterSale'
import { MembershipPurchaseAlert } from './MembershipPurchaseAlert'
import type { SalesShown } from './salesByDay'
import { sortSales } from './sortSales'

/** Each column of sales has at least so much room. */
const COLUMN = 480
const GAP = 12

interface AuctionViewProps extends SalesShown {
  navigator: Navigator
  /** Stands among the facts of a yard: it is as high as its sales. */
  fromLocations?: boolean
  hideSortBar?: boolean
  /** Stands in the head of a list that has no screen of its own. */
  title?: string
  onRefresh?: () => void
  isRefreshing?: boolean
}

/** Sales of today or of other days, in an order of the reader's own, each with the way into it. */
export function AuctionView(props: AuctionViewProps) {
  const { type, data, navigator, fromLocations, hideSortBar, title, onRefresh, isRefreshing } = props
  const dispatch = useAppDispatch()
  const site = useAppState(({ siteConfig }) => siteConfig)
  const member = useAppState(({ auth }) => auth.user)
  const options = useMemo(() => createSortOptions(site, 'auctions'), [site])
  // One order for each type, so switching between today and the days to come keeps both choices.
  // They last as long as the component stays mounted.
  const [orders, setOrders] = useState<Partial<Record<SalesShown['type'], SortOption>>>({})
  const [missing, setMissing] = useState<'signIn' | 'buyMembership'>()
  // Until the reader chooses, the option with this sort value applies. It has to be among the
  // options of the site, as the exclamation mark takes that for granted.
  const order = orders[type] ?? options.find(({ sortValue }) => sortValue === '1sd')!
  const isUpcoming = type === 'upcomingAuctions'
  // Live sales and those of later today are sorted apart and then joined, so live ones stay in
  // front whatever the order. The section titles and the lines rely on this: one sort over both
  // would scatter the titles through the list.
  const sales = useMemo(() => {
    const { salesLive = [], salesLaterToday = [], upcoming = [] } = data
    return isUpcoming ? sortSales(upcoming, order) : [...sortSales(salesLive, order), ...sortSales(salesLaterToday, order)]
  }, [data, isUpcoming, order])

  // Keeps its identity while the site, the member and the navigator stay the same, so the memoised
  // rows need not be drawn again when only a sheet opens or closes.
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
        // The search query is set before the search screen is pushed, so that screen finds it in
        // place. A global stack site looks for the sale by its auctionId, the others by yard
        // number together with a date type.
        const when = { auctionDateTime: solrSaleTime ?? '', auctionLane: lane ?? '' }
        dispatch(searchActions.constructAndSetSearchQuery(
          site.isGlobalStack ? { auctionId, ...when } : { auctionHostId: yardNumber, ...when, auctionDateType: 'F' },
        ))
        return navigator.push('SEARCH')
      }
    }
  }, [dispatch, site, member, navigator])

  // Reduced to a boolean so that the effect below runs when live sales appear or vanish, not at
  // each refresh. The live screen is then prepared before anyone presses a sale.
  const hasLive = !isUpcoming && sales.some(({ isLive }) => isLive)
  useEffect(() => {
    if (hasLive) prepareScreen(getRoutes().LIVEAUCTIONS.screen)
  }, [hasLive])

  // Builds on the latest orders and replaces only that of the current type.
  const sortBy = (option: SortOption) => setOrders((all) => ({ ...all, [type]: option }))
  const close = () => setMissing(undefined)
  const sort = <SortChip options={options} chosen={order} onSort={sortBy} />
  // With a title, the sort chip moves to the end of the head; without one it takes the title's
  // place. The two sheets stand outside the condition, so they can open even where the sort bar is
  // hidden.
  const header = (
    <>
      {!hideSortBar && (
        <ListHead onRefresh={onRefresh} refreshing={isRefreshing} end={title && <View style={styles.end}>{sort}</View>}>
          {title ? (
            <Text variant="bodyStrong" heading={2}>
              {title}
              <Text color="textMuted">{` ${i18n.formatCount(sales.length)}`}</Text>
            </Text>
          ) : sort}
        </ListHead>
      )}
      {missing === 'signIn' && <AuctionSignInPrompt navigator={navigator} onClose={close} />}
      {missing === 'buyMembership' && <MembershipPurchaseAlert onClose={close} />}
    </>
  )
  const room = useRoomWidth() - 2 * theme.spacing.md
  // There is one gap fewer than there are columns, so a gap is added to the room before dividing.
  // Two columns need 480 + 12 + 480 = 972: (972 + 12) / 492 is exactly 2, while a room of 971
  // still gives 1.
  const columns = Math.max(1, Math.floor((room + GAP) / (COLUMN + GAP)))
  // From 493 to 971 there is a single column of cards. At 492 or less the columns are 1 as well,
  // so a plain row can take the first sale of its line without losing another.
  const areCards = !fromLocations && room > COLUMN + GAP
  const row = (sale: AuctionRow) => <AuctionListRow key={keyOf(sale)} sale={sale} isUpcoming={isUpcoming} isCard={areCards} onPress={open} />
  const keyOf = ({ auctionId, yardNumber, lane, saleDate }: AuctionRow) => `${auctionId}/${yardNumber}/${lane}/${saleDate}`
  // Draws every sale at once and does not scroll by itself. No cards are used here, however wide
  // the room is.
  if (fromLocations) return <View>{header}{sales.map((sale) => <View key={keyOf(sale)}>{row(sale)}</View>)}</View>
  // The key of the paged list holds the type, the order and the columns, so a change of any starts
  // a new list, while fresh data under the same key does not. A line is known by its first sale,
  // which also names the section. Missing places in a last line get empty cells: without them, one
  // sale left over in two columns would stretch over the full width.
  return (
    <View style={[styles.list, title && styles.onPane]}>
      {header}
      <PagedList
        key={`${type}${order.sortValue}${columns}`}
        rows={linesOf(sales, columns)}
        rowKey={([sale]) => keyOf(sale!)}
        sectionOf={isUpcoming ? undefined : ([sale]) => i18n.translate(sale!.isLive ? 'auctions.liveAuctions' : 'auctions.futureAuctions')}
        renderSection={(section, isFirst) => (
          <Text variant="label" color="textMuted" heading={2} style={[styles.section, areCards ? styles.overCards : !isFirst && styles.belowRows, title && styles.onPane]}>
            {section}
          </Text>
        )}
        renderRow={(line) => (!areCards ? row(line[0]!) : (
          <View style={styles.line}>
            {Array.from({ length: columns }, (_, place) => <View key={place} style={styles.cell}>{line[place] && row(line[place])}</View>)}
          </View>
        ))}
        contentStyle={areCards && isUpcoming ? styles.cards : undefined}
        testId="auctionList"
      />
    </View>
  )
}

/** Sales that stand side by side; those under way and those of later never share a line. */
function linesOf(sales: readonly AuctionRow[], columns: number): AuctionRow[][] {
  const lines: AuctionRow[][] = []
  // A new line begins when the last one is full or differs in being live. With two columns, three
  // live sales and two later ones give lines of 2, 1 and 2. The order of the sales is kept, so
  // they must arrive already grouped.
  for (const sale of sales) {
    const line = lines.at(-1)
    if (line && line.length < columns && line[0]!.isLive === sale.isLive) line.push(sale)
    else lines.push([sale])
  }
  return lines
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  end: { paddingRight: 10 },
  onPane: { backgroundColor: theme.colors.surface },
  cards: { paddingTop: GAP },
  line: { flexDirection: 'row', gap: GAP, paddingHorizontal: theme.spacing.md, paddingBottom: GAP },
  cell: { flex: 1 },
  section: { minHeight: 44, paddingTop: 16, paddingHorizontal: theme.spacing.md, backgroundColor: theme.colors.background },
  overCards: { minHeight: 48 },
  // Nearer to its own rows than to those before it.
  belowRows: { paddingTop: 20 },
})
