/*
 * Holds the place of the bidding controls while a lot loads, with grey blocks where nothing is
 * known and real text where the list row already gives a price. The bar has a layout of its own
 * inside BidFoot; column and foot share the second one and differ in their styles. Both mark
 * themselves as busy for assistive technology.
 */
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { isBeforeSale, isUnderSeal } from '../../../lots/standing'
import type { LotListItem } from '../../../services/lotListRecords'
import { amountText } from '../../../i18n/money'
import { LargeAmount } from '../../../ui/LargeAmount'
import { Skeleton } from '../../../ui/Skeleton'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { BidFoot, useHasNarrowFoot } from './BidFoot'

/** The bidding of a lot that is still loading, with the price that the list has told already: before the sale the page has the same. */
export function BidSkeleton({ row, place }: { row?: LotListItem; place: 'column' | 'foot' | 'bar' }) {
  // Without a row, or with one that is no longer before its sale, both values come out undefined
  // and the blocks are drawn instead of a price that may be out of date.
  const { displayBidAmount, currencyCode } = (row && isBeforeSale(row) && row) || {}
  const isSealed = row && isUnderSeal(row)
  const hasNarrowFoot = useHasNarrowFoot()
  // Only undefined counts as unknown, so an amount of 0 still gets its label.
  const name = displayBidAmount === undefined ? <Skeleton style={styles.name} /> : (
    <Text variant="note" color="textMuted">
      {i18n.translate(isSealed ? 'global.sealedbid' : 'global.currentBid')}
    </Text>
  )
  // A sealed lot keeps its price hidden even if the row carries one: with an amount of 500 the
  // label for sealed bids is shown, and a grey block stands beneath it.
  const isUnknown = displayBidAmount === undefined || isSealed
  if (place === 'bar') {
    return (
      <BidFoot>
        <View style={[styles.strip, styles.lined]} />
        <View style={styles.bar} aria-busy>
          <View style={styles.grows}>
            {name}
            {isUnknown ? <Skeleton style={styles.priceInBar} /> : <Text variant="heading" figures>{amountText(displayBidAmount, currencyCode)}</Text>}
          </View>
          <Skeleton style={[styles.button, styles.buttonInBar]} />
        </View>
      </BidFoot>
    )
  }
  // In the foot the field stands beside the price, or below it where the foot is narrow; in the
  // column it is always below. A style condition that yields false is ignored by React Native.
  return (
    <View aria-busy>
      <View style={styles.strip} />
      <View style={[styles.panel, place === 'foot' && styles.panelInFoot]}>
        <View style={place === 'foot' && (hasNarrowFoot ? styles.below : styles.beside)}>
          <View>
            {name}
            {isUnknown ? (
              <Skeleton style={styles.price} />
            ) : (
              <LargeAmount amount={displayBidAmount} currency={currencyCode} isCompact={place === 'foot'} />
            )}
          </View>
          <Skeleton style={[styles.field, place === 'column' ? styles.fieldBelow : !hasNarrowFoot && styles.fieldInFoot]} />
        </View>
        <Skeleton style={styles.button} />
      </View>
    </View>
  )
}

const { colors, radii, spacing } = theme

/**
 * The sizes imitate the real controls so that little moves when they arrive. The strip's 36
 * matches the minimum height in BidStrip, so change them together. Margins make up the line around
 * a block: the name takes 12 + 2 × 3 = 18, the large price 32 + 2 × 4 = 40.
 */
const styles = StyleSheet.create({
  strip: { height: 36 },
  lined: { borderTopWidth: 1, borderTopColor: colors.border },
  bar: { flexDirection: 'row', alignItems: 'center', gap: spacing.ms, paddingHorizontal: spacing.md, paddingVertical: spacing.ms },
  grows: { flex: 1 },
  name: { width: 72, height: 12, marginVertical: 3 },
  priceInBar: { width: 100, height: 22, marginVertical: 3 },
  buttonInBar: { width: 140 },
  panel: { gap: spacing.md, padding: spacing.md },
  panelInFoot: { gap: spacing.ms, paddingVertical: spacing.ms },
  price: { width: 120, height: 32, marginVertical: 4 },
  beside: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  below: { gap: spacing.sm },
  field: { height: 56, borderRadius: radii.control },
  fieldBelow: { marginTop: 42 },
  fieldInFoot: { width: 240 },
  button: { height: 48, borderRadius: radii.control },
})
