import { StyleSheet, View } from 'react-native'
import { Icon } from '../../ui/Icon'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import { getTestProperty } from '../../ui/uiUtils'

interface MoneyRowProps {
  title: string
  note: string
  amount: string
  /** Money that came in is good news. */
  isIncome?: boolean
  /** Shown in the pane beside the list. */
  selected?: boolean
  onPress?: () => void
  testId?: string
}

/** Money that moved: what for, when and how much. */
export const MoneyRow = ({ title, note, amount, isIncome, selected, onPress, testId }: MoneyRowProps) => (
  <Touchable
    disabled={!onPress}
    onPress={onPress}
    aria-label={[title, note, amount].join(', ')}
    style={({ pressed, hovered }) => [styles.row, selected && styles.selected, (pressed || hovered) && styles.pressed]}
    {...(testId && getTestProperty(testId))}
  >
    <View style={styles.words}>
      <Text variant="label">{title}</Text>
      <Text variant="note" color="textMuted">
        {note}
      </Text>
    </View>
    <Text variant="bodyStrong" tone={isIncome ? 'success' : undefined} figures>
      {amount}
    </Text>
    {onPress && <Icon name="chevron-right" size={20} color={theme.colors.textMuted} />}
  </Touchable>
)

const { colors, spacing } = theme

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.ms,
    minHeight: 64,
    paddingVertical: spacing.sm,
    paddingHorizontal: spacing.md,
    backgroundColor: colors.surface,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  selected: { backgroundColor: colors.chosenSoft },
  pressed: { opacity: 0.7 },
  words: { flex: 1 },
})
