import { StyleSheet, View, type ViewProps } from 'react-native'
import { Icon } from './Icon'
import { RadioIcon } from './RadioIcon'
import { Text } from './Text'
import { theme } from './theme'
import { Touchable } from './Touchable'
import { getTestProperty } from './uiUtils'

interface MethodRowProps {
  title: string
  /** Until when it holds, or why it cannot be chosen. */
  note?: string
  mark?: ViewProps['children']
  /** What is stored is a choice; left out, the row opens a step where something is typed. */
  chosen?: boolean
  disabled?: boolean
  /** What a press does, where that is not to open a step. */
  action?: string
  /** What it pays, or what it costs and what this price is called. */
  amount?: { text: string; label?: string }
  onPress?: () => void
  testId?: string
}

/** A way to pay. One that cannot be chosen stays in sight, with its reason. */
export function MethodRow({ title, note, mark, chosen, disabled, amount, action, onPress, testId }: MethodRowProps) {
  // What cannot be chosen now would be a choice, too.
  const isChoice = chosen !== undefined || disabled
  // What stands in brackets is no part of the name.
  const [name, ...remarks] = title.split(/ (?=\()/)
  return (
    <Touchable
      {...(isChoice && { role: 'radio', 'aria-checked': Boolean(chosen) })}
      aria-label={[title, note, amount?.text].filter(Boolean).join(', ')}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed, hovered }) => [styles.row, action !== undefined && styles.withAction, chosen && styles.chosen, hovered && styles.hovered, pressed && styles.pressed]}
      {...(testId && getTestProperty(testId))}
    >
      {isChoice && <RadioIcon chosen={chosen} disabled={disabled} />}
      {mark}
      <View style={styles.words}>
        <View style={styles.line}>
          <Text variant="label" color={disabled ? 'textMuted' : 'text'} style={styles.title}>
            {name}
            {remarks.length > 0 && <Text color={disabled ? 'textMuted' : 'text'} style={styles.remark}>{` ${remarks.join(' ')}`}</Text>}
          </Text>
          {amount?.label && (
            <Text variant="label" figures style={[styles.title, styles.atEnd]}>
              {amount.text}
            </Text>
          )}
        </View>
        {(note || amount?.label) && (
          <View style={styles.line}>
            {note && (
              <Text variant="note" color="textMuted">
                {note}
              </Text>
            )}
            {amount?.label && (
              <Text variant="note" color="textMuted" style={styles.atEnd}>
                {amount.label}
              </Text>
            )}
          </View>
        )}
      </View>
      {amount && !amount.label && (
        <Text variant="bodyStrong" figures>
          {amount.text}
        </Text>
      )}
      {!isChoice && onPress && (
        action ? <Text variant="label" color="link" style={styles.title}>{action}</Text> : <Icon name="chevron-right" color={colors.textMuted} />
      )}
    </Touchable>
  )
}

const { colors, spacing } = theme

const styles = StyleSheet.create({
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: spacing.md, paddingVertical: 9 },
  withAction: { minHeight: 62 },
  chosen: { backgroundColor: colors.chosenSoft },
  hovered: { backgroundColor: colors.surfaceHovered },
  pressed: { backgroundColor: colors.sunken },
  words: { flex: 1 },
  title: { fontSize: 15 },
  // An amount with a name shares the lines of the words, and takes a line of its own before it breaks one of them.
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12 },
  atEnd: { marginStart: 'auto' },
  remark: { fontSize: 15, lineHeight: 20 },
})
