/*
 * Lays out one invoice: the picture at the side, then title and action, below them number and
 * amount, and last the note if there is one. It keeps no state and formats nothing; the texts
 * arrive ready to show, and the caller decides about the rule and the action.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { BillPicture } from '../../../ui/BillPicture'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { getTestProperty } from '../../../ui/uiUtils'

interface OrderRowProps {
  title: string
  /**
   * A finished text, not a bare number: callers pass the wording for a lot or for an invoice.
   */
  number: string
  /** What else tells it from others. */
  note?: string
  amount: string
  picture?: string
  /**
   * Told apart from `picture`, since an invoice can belong to a lot and still have no thumbnail.
   */
  hasPicture: boolean
  /** Parts it from the row above. */
  hasRule?: boolean
  /** Beside the title. */
  action?: ReactNode
  testId?: string
}

/** One invoice of a payment. */
export const OrderRow = ({ title, number, note, amount, picture, hasPicture, hasRule, action, testId }: OrderRowProps) => (
  <View style={[styles.row, hasRule && styles.rule]} {...(testId && getTestProperty(testId))}>
    <BillPicture source={picture} hasPicture={hasPicture} width={64} />
    <View style={styles.words}>
      <View style={styles.head}>
        <Text variant="label" style={styles.title}>
          {title}
        </Text>
        {action}
      </View>
      <View style={styles.last}>
        <Text variant="note" color="textMuted">
          {number}
        </Text>
        <Text variant="bodyStrong" figures style={styles.amount}>
          {amount}
        </Text>
      </View>
      {note && (
        <Text variant="note" color="textMuted">
          {note}
        </Text>
      )}
    </View>
  </View>
)

const { colors, spacing } = theme

/**
 * The line with number and amount may wrap; the automatic left margin then keeps the amount at the
 * right edge on its own line. The title takes the free width, so a long one breaks within it and
 * the action stays beside its first line.
 */
const styles = StyleSheet.create({
  row: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: spacing.ms, paddingVertical: 10, paddingHorizontal: spacing.md },
  rule: { borderTopWidth: 1, borderTopColor: colors.border },
  words: { flex: 1 },
  head: { flexDirection: 'row', alignItems: 'flex-start' },
  title: { flex: 1, fontSize: 15 },
  last: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.sm },
  amount: { marginLeft: 'auto', fontSize: 15 },
})
