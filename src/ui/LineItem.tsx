import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { breakable } from '../i18n/breakable'
import { labelled } from '../i18n/labelled'
import { Badge } from './Badge'
import { Icon } from './Icon'
import type { IconName } from './iconPaths'
import { Text } from './Text'
import { theme, type Tone } from './theme'
import { Touchable } from './Touchable'
import { getTestProperty } from './uiUtils'

interface LineItemProps {
  text: string
  /** A second line in grey. */
  note?: string
  icon?: IconName
  /** What is set, such as the chosen language. */
  value?: string
  count?: { value: number; tone?: Tone }
  /** At the end: an arrow for a way to another screen, unless told otherwise. */
  endIcon?: IconName | null
  /** Beside the text, such as "In Auction". */
  mark?: ReactNode
  /** What the mark says. */
  markText?: string
  /** Shown in the pane beside the list, or the option that holds. */
  chosen?: boolean
  disabled?: boolean
  /** For the few lines of a menu. */
  tall?: boolean
  onPress?: () => void
  testId?: string
}

/** A line of a card or a list that opens something or chooses it. */
export function LineItem(props: LineItemProps) {
  const { text, note, icon, value, count, mark, markText, chosen, disabled, tall, onPress, testId } = props
  const { endIcon = onPress && chosen === undefined ? 'chevron-right' : null } = props
  const end = disabled ? null : endIcon
  const spoken = [value ? labelled(text, value) : text, markText, note, count?.value].filter(Boolean).join(', ')
  return (
    <Touchable
      disabled={disabled || !onPress}
      aria-label={spoken}
      chosen={chosen}
      onPress={onPress}
      style={({ pressed, hovered }) => [styles.line, !!(icon || mark) && end && styles.closer, tall && styles.tall, hovered && styles.hovered, chosen && styles.chosen, pressed && styles.pressed]}
      {...(testId && getTestProperty(testId))}
    >
      {icon && <Icon name={icon} color={disabled ? colors.textDisabled : colors.chosen} />}
      <View style={styles.words}>
        <View style={[styles.name, !!value && styles.withValue]}>
          <Text color={disabled ? 'textDisabled' : 'text'} style={styles.text}>
            {breakable(text)}
          </Text>
          {mark}
          {value && (
            <Text color={disabled ? 'textDisabled' : 'textMuted'} numberOfLines={2} style={styles.value}>
              {value}
            </Text>
          )}
        </View>
        {note && (
          <Text variant="note" color="textMuted">
            {note}
          </Text>
        )}
      </View>
      {count && count.value > 0 && <Badge text={count.value > 99 ? '99+' : String(count.value)} tone={count.tone} style={styles.count} />}
      {end && (end === 'chevron-right' ? <Arrow /> : <Icon name={end} size={20} />)}
    </Touchable>
  )
}

/** Its drawing ends well within its square. */
const Arrow = () => (
  <View style={styles.arrow}>
    <Icon name="chevron-right" color={colors.textDisabled} />
  </View>
)

const { colors, spacing } = theme

const styles = StyleSheet.create({
  line: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: spacing.sm,
    paddingHorizontal: spacing.md,
  },
  closer: { paddingRight: 12 },
  tall: { minHeight: 56 },
  hovered: { backgroundColor: colors.surfaceHovered },
  pressed: { backgroundColor: colors.sunken },
  chosen: { backgroundColor: colors.chosenSoft },
  words: { flex: 1 },
  name: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  // A value that does not fit beside it takes the next line.
  withValue: { flexWrap: 'wrap', columnGap: 12, rowGap: 0 },
  text: { flexGrow: 1, flexShrink: 1, minWidth: 0, fontWeight: '500' },
  value: { marginLeft: 'auto', fontWeight: '500', textAlign: 'right' },
  arrow: { marginRight: -4 },
  count: { alignSelf: 'center' },
})
