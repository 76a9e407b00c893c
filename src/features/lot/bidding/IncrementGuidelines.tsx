/*
 * Explains bid increments with a table of price bands, a note and a worked example. The bands come
 * from the lot's own ladder or, failing that, from a general list that is fetched through the
 * query cache. The note depends on the maximum bid in the shared draft, so it can change while the
 * member alters the amount. Amounts are written in the lot's currency throughout.
 */
import { useQuery } from '@tanstack/react-query'
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { currencyCodes } from '../../../i18n/money'
import type { TextName } from '../../../i18n/textKey'
import type { LotRecord } from '../../../lots/lotRecord'
import { mcs } from '../../../services/mcs'
import { useQueryScope } from '../../../shell/useQueryScope'
import { useAppState } from '../../../state/appStateStore'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { getTestProperty } from '../../../ui/uiUtils'
import { useLotPage } from '../lotPage'
import { proposesIncrement } from './bidDraft'
import type { IncrementBand } from './bidIncrementUtils'

const { colors, radii, spacing } = theme

const text = (name: TextName<'lotDetails.panelViews.confirmBidPanelView'>) => i18n.translate(`lotDetails.panelViews.confirmBidPanelView.${name}`)

/** The text groups digits as its language does, the amounts above it as their currency does. */
const EXAMPLE_AMOUNT = /\{cSymbol\}(\d+(?:[.,]\d+)*)/g

/**
 * Keeps the entries of bid type `P` and turns each into a tuple of lowest price, highest price and
 * increment. The table reads them by position, so this order must stay. A failed request is left
 * to `useQuery`, and the empty default then stands in for the data.
 */
async function loadGuidelines(): Promise<IncrementBand[]> {
  const { data } = await mcs.getBidIncrements()
  return data.filter(({ bidType }) => bidType === 'P').map(({ lowPrice, highPrice, bidInc }) => [lowPrice, highPrice, bidInc])
}

/** By how much bids rise, and what it means to let a bid rise by one step more. */
export const IncrementGuidelines = observer(function IncrementGuidelines({ lot }: { lot: LotRecord }) {
  const { currencyCode } = lot
  const { store } = useLotPage()
  const isGlobalStack = useAppState((state) => state.siteConfig.isGlobalStack)
  // The panel does without the table where it cannot be had.
  const { data: general = [] } = useQuery({ ...useQueryScope('bidIncrementGuidelines'), queryFn: loadGuidelines })
  // On the global stack the left side is `false`, so the general list is used; elsewhere that
  // happens only if the lot has no increments. An empty list of its own still counts as one, and
  // then no table is drawn.
  const bands: readonly IncrementBand[] = (!isGlobalStack && store.facts?.ladder.increments) || general
  const symbol = currencyCodes(currencyCode)
  // The column heads carry the symbol, so the cells go without it: with `$` as the symbol, `$500`
  // becomes `500`. As a plain string the symbol is matched literally, where `$` in a regular
  // expression would mean the end of the text.
  const figure = (amount: number) => i18n.formatCurrency(amount, currencyCode).replace(symbol, '')

  // The bands are copied before sorting, because `sort` works in place and the list belongs to the
  // store or the query cache. Their lowest price is the row key and must not occur twice. In the
  // example text `{cSymbol}1.000` is replaced as a whole: the separator is dropped and `1000` is
  // formatted anew. Amounts there must be whole, since `12.50` would be read as `1250`.
  return (
    <View style={styles.box} {...getTestProperty('bidIncGuideLineView')}>
      <Text variant="small">{i18n.translate('bidIncrement.description')}</Text>
      {bands.length > 0 && (
        <View style={styles.table}>
          <Row cells={[`${text('bidIncrementRange')} ${symbol}`, `${text('bidIncrementIncrement')} ${symbol}`]} isHead />
          {[...bands]
            .sort(([from], [other]) => from - other)
            .map(([from, to, increment], index) => (
              <Row key={from} cells={[`${figure(from)} - ${figure(to)}`, figure(increment)]} isShaded={index % 2 === 1} />
            ))}
        </View>
      )}
      <Text variant="small">{i18n.translate(proposesIncrement(lot, store.draft.amounts.setMaxBid) ? 'bidIncrement.note' : 'bidIncrement.note.gs')}</Text>
      <Text variant="small" color="textMuted">
        {text('bidIncrementExample').replace(EXAMPLE_AMOUNT, (_, digits: string) => i18n.formatCurrency(digits.replace(/\D/g, ''), currencyCode))}
      </Text>
    </View>
  )
})

/**
 * The first cell takes the free width, and those after it are aligned to the right. Cells are
 * keyed by position, which is enough as they are never reordered.
 */
const Row = ({ cells, isHead, isShaded }: { cells: string[]; isHead?: boolean; isShaded?: boolean }) => (
  <View style={[styles.row, isShaded && styles.shaded]}>
    {cells.map((cell, index) => (
      <Text key={index} variant={isHead ? 'label' : 'small'} style={index ? styles.end : styles.cell}>
        {cell}
      </Text>
    ))}
  </View>
)

const styles = StyleSheet.create({
  box: { gap: spacing.ms },
  table: { marginHorizontal: -spacing.sm },
  row: { flexDirection: 'row', paddingHorizontal: spacing.sm, paddingVertical: 6, borderRadius: radii.small },
  shaded: { backgroundColor: colors.background },
  cell: { flex: 1 },
  end: { textAlign: 'right' },
})
