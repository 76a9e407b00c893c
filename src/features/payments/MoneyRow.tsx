/*
 * Draws one movement of money as a touchable row, and works out where a row stands within its
 * month so that a list can round the corners of a card. The list computes a place from the row's
 * neighbours and hands it in; the row turns it into styles. Later entries of the style array
 * override earlier ones, so a selected row keeps its shape but changes its ground.
 */
import { StyleSheet, View } from 'react-native'
import { Icon } from '../../ui/Icon'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import { getTestProperty } from '../../ui/uiUtils'

interface RowPlace {
  isFirst: boolean
  isLast: boolean
}

/** Where a row stands among those of its month. */
export const placeInMonth = <Row,>(rows: readonly Row[] | undefined, index: number, monthOfRow: (row: Row) => string): RowPlace => {
  // Past either end of the list this is undefined, which differs from a real month, so the outer
  // rows close their card without a check of their own.
  const month = (at: number) => rows?.[at] && monthOfRow(rows[at])
  // For the months May, May, April, index 1 gives isFirst false and isLast true, and index 2 gives
  // true for both. The rows have to be sorted by month, or one month falls apart into several
  // cards.
  return { isFirst: month(index - 1) !== month(index), isLast: month(index + 1) !== month(index) }
}

interface MoneyRowProps {
  title: string
  note: string
  amount: string
  /** Money that came in is good news. */
  isIncome?: boolean
  /** Of a card that one month makes; rows beside a pane reach from edge to edge. */
  place?: RowPlace
  /** Shown in the pane beside the list. */
  selected?: boolean
  /**
   * Without it the row is disabled and shows no chevron.
   */
  onPress?: () => void
  testId?: string
}

/** Money that moved: what for, when and how much. */
export const MoneyRow = ({ title, note, amount, isIncome, place, selected, onPress, testId }: MoneyRowProps) => (
  <Touchable
    disabled={!onPress}
    onPress={onPress}
    aria-label={[title, note, amount].join(', ')}
    style={({ pressed, hovered }) => [styles.row, place && styles.inCard, place?.isFirst && styles.first, place?.isLast && styles.last, selected && styles.selected, (pressed || hovered) && styles.pressed]}
    {...(testId && getTestProperty(testId))}
  >
    <View style={styles.words}>
      <Text style={styles.title}>{title}</Text>
      <Text variant="note" color="textMuted">
        {note}
      </Text>
    </View>
    <Text variant="bodyStrong" tone={isIncome ? 'success' : undefined} figures>
      {amount}
    </Text>
    {onPress && <Icon name="chevron-right" size={20} color={theme.colors.textDisabled} />}
  </Touchable>
)

const { colors, radii, spacing } = theme

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.ms,
    minHeight: 52,
    paddingVertical: spacing.sm,
    paddingLeft: spacing.md,
    paddingRight: spacing.sm,
    backgroundColor: colors.surface,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  inCard: { marginHorizontal: spacing.md },
  first: { borderTopLeftRadius: radii.card, borderTopRightRadius: radii.card },
  last: { borderBottomWidth: 0, borderBottomLeftRadius: radii.card, borderBottomRightRadius: radii.card, ...theme.shadows.low },
  selected: { backgroundColor: colors.chosenSoft },
  pressed: { opacity: 0.7 },
  words: { flex: 1 },
  title: { fontSize: 15, lineHeight: 20, fontWeight: '500' },
})
