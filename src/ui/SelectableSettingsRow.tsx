/*
 * Draws one pressable row that serves two kinds of setting: with `textValue` it shows the present
 * value and a chevron, with `isSelected` a tick. It holds no state of its own; a press hands
 * `name` back, so one handler can serve many rows.
 */
import { StyleSheet, View } from 'react-native'
import { Icon } from './Icon'
import { Text } from './Text'
import { theme } from './theme'
import { Touchable } from './Touchable'
import { getTestProperty } from './uiUtils'

interface SelectableSettingsRowProps {
  /**
   * A plain string, because it is also built into the label for screen readers.
   */
  children: string
  /**
   * With "Language" as the title, "English" here gives the label "Language: English".
   */
  textValue?: string
  isSelected?: boolean
  /**
   * Greys title and value, disables the press and takes the chevron away; a tick stays.
   */
  isTextDisable?: boolean
  /** Comes back in `onChange`. */
  name?: string
  onChange?: (name: string) => void
  testId?: string
}

/** A row of a settings page: what it sets on the left, the value or a tick on the right. */
export function SelectableSettingsRow(props: SelectableSettingsRowProps) {
  // A row without a `name` passes an empty string to `onChange`.
  const { children, textValue, isSelected, isTextDisable = false, name = '', onChange, testId } = props
  return (
    <Touchable
      disabled={isTextDisable}
      aria-label={textValue ? `${children}: ${textValue}` : children}
      chosen={isSelected}
      onPress={() => onChange?.(name)}
      style={({ pressed, hovered }) => [styles.row, (pressed || hovered) && styles.touched]}
      {...(testId && getTestProperty(testId))}
    >
      <Text color={isTextDisable ? 'textDisabled' : 'text'} style={styles.title}>
        {children}
      </Text>
      <View style={styles.value}>
        {textValue && (
          <Text color={isTextDisable ? 'textDisabled' : 'textMuted'} numberOfLines={1} style={styles.title}>
            {textValue}
          </Text>
        )}
        {isSelected && <Icon name="check" size={20} color={theme.colors.chosen} />}
        {textValue && !isTextDisable && <Icon name="chevron-right" size={20} color={theme.colors.textMuted} />}
      </View>
    </Touchable>
  )
}

/**
 * The value takes at most 65% of the width and is cut to one line, while a long title may wrap;
 * `title` lets both shrink.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: theme.target,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: theme.spacing.md,
    paddingHorizontal: theme.spacing.md,
    paddingVertical: theme.spacing.sm,
    backgroundColor: theme.colors.surface,
  },
  touched: { backgroundColor: theme.colors.sunken },
  title: { flexShrink: 1 },
  value: { maxWidth: '65%', flexDirection: 'row', alignItems: 'center', gap: theme.spacing.sm },
})
