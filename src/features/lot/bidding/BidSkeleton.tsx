import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { LotListItem } from '../../../services/lotListRecords'
import { Skeleton } from '../../../ui/Skeleton'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'

/** The bidding beside a lot that is still loading, with the price that the list has told already. */
export function BidSkeleton({ row }: { row?: LotListItem }) {
  const { displayBidAmount, currencyCode, isSealedBid } = row ?? {}
  return (
    <View aria-busy>
      <View style={styles.strip} />
      <View style={styles.panel}>
        <View>
          <Text variant="note" color="textMuted">
            {i18n.translate(isSealedBid ? 'global.sealedbid' : 'global.currentBid')}
          </Text>
          {displayBidAmount === undefined || isSealedBid ? (
            <Skeleton style={styles.price} />
          ) : (
            <Text variant="display" figures>
              {i18n.formatCurrency(displayBidAmount, currencyCode)}
            </Text>
          )}
        </View>
        <Skeleton style={styles.field} />
        <Skeleton style={styles.button} />
      </View>
    </View>
  )
}

const { radii, spacing } = theme

const styles = StyleSheet.create({
  strip: { height: 36 },
  panel: { gap: spacing.ms, padding: spacing.md },
  price: { width: 120, height: 32, marginVertical: 4 },
  field: { height: 56, marginTop: 26, borderRadius: radii.control },
  button: { height: 48, borderRadius: radii.control },
})
