import { StyleSheet, View } from 'react-native'
import { Text } from './Text'
import { theme } from './theme'

export interface MoneyPart {
  label: string
  /** Written out, with its currency where it stands alone. */
  amount: string
}

/** What makes up a sum, with the sum at the foot. */
export const Money = ({ parts = [], total }: { parts?: readonly MoneyPart[]; total?: MoneyPart }) => (
  <View style={styles.list}>
    {parts.map(({ label, amount }) => (
      <View key={label} style={styles.part}>
        <Text color="textMuted" style={[styles.words, styles.label]}>
          {label}
        </Text>
        <Text figures style={[styles.words, styles.whole, styles.amount]}>
          {amount}
        </Text>
      </View>
    ))}
    {total && (
      <View style={[styles.part, parts.length > 0 && styles.total]}>
        <Text variant="bodyStrong" style={styles.label}>
          {total.label}
        </Text>
        <Text variant="heading" figures style={styles.whole}>
          {total.amount}
        </Text>
      </View>
    )}
  </View>
)

const { colors, spacing } = theme

const styles = StyleSheet.create({
  list: { gap: spacing.sm },
  part: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: spacing.md },
  words: { fontSize: 15, lineHeight: 20 },
  label: { flexShrink: 1 },
  /** A browser would break an amount before its label. */
  whole: { flexShrink: 0 },
  // A time among the amounts takes two lines where it has no room.
  amount: { maxWidth: '62%', fontWeight: '500', textAlign: 'right' },
  total: { marginTop: spacing.xs, paddingTop: spacing.ms, borderTopWidth: 1, borderTopColor: colors.border },
})
