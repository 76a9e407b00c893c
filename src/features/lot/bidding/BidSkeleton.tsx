import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { LotListItem } from '../../../services/lotListRecords'
import { LargeAmount } from '../../../ui/LargeAmount'
import { Skeleton } from '../../../ui/Skeleton'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'

/** The bidding beside a lot that is still loading, with the price that the list has told already. */
export function BidSkeleton({ row, place }: { row?: LotListItem; place: 'column' | 'foot' }) {
  const { displayBidAmount, currencyCode, isSealedBid } = row ?? {}
  return (
    <View aria-busy>
      <View style={styles.strip} />
      <View style={[styles.panel, place === 'foot' && styles.panelInFoot]}>
        <View style={place === 'foot' && styles.beside}>
          <View>
            <Text variant="note" color="textMuted">
              {i18n.translate(isSealedBid ? 'global.sealedbid' : 'global.currentBid')}
            </Text>
            {displayBidAmount === undefined || isSealedBid ? (
              <Skeleton style={styles.price} />
            ) : (
              <LargeAmount amount={displayBidAmount} currency={currencyCode} isCompact={place === 'foot'} />
            )}
          </View>
          <Skeleton style={[styles.field, place === 'foot' ? styles.fieldInFoot : styles.fieldBelow]} />
        </View>
        <Skeleton style={styles.button} />
      </View>
    </View>
  )
}

const { radii, spacing } = theme

const styles = StyleSheet.create({
  strip: { height: 36 },
  panel: { gap: spacing.md, padding: spacing.md },
  panelInFoot: { gap: spacing.ms, paddingVertical: spacing.ms },
  price: { width: 120, height: 32, marginVertical: 4 },
  beside: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  field: { height: 56, borderRadius: radii.control },
  fieldBelow: { marginTop: 42 },
  fieldInFoot: { width: 240 },
  button: { height: 48, borderRadius: radii.control },
})
