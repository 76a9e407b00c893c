/*
 * Draws a single pressable row with its label, and marks the current choice by a stronger text,
 * another colour and a tick. Whether it is chosen comes from outside; a press only calls
 * `onPress`.
 */
import { StyleSheet } from 'react-native'
import { Icon } from './Icon'
import { Text } from './Text'
import { theme } from './theme'
import { Touchable } from './Touchable'

interface OptionRowProps {
  label: string
  /**
   * Left out, it counts as not chosen: `!!` hands `Touchable` a plain false.
   */
  isChosen?: boolean
  onPress: () => void
}

/** One choice of a list, with a tick when it is the current one. */
export function OptionRow({ label, isChosen, onPress }: OptionRowProps) {
  return (
    <Touchable
      chosen={!!isChosen}
      onPress={onPress}
      style={({ pressed, hovered }) => [styles.row, hovered && styles.hovered, pressed && styles.pressed]}
    >
      <Text variant={isChosen ? 'bodyStrong' : 'body'} color={isChosen ? 'chosen' : 'text'} numberOfLines={2} style={styles.label}>
        {label}
      </Text>
      {isChosen && <Icon name="check" size={20} color={theme.colors.chosen} />}
    </Touchable>
  )
}

const { colors, spacing } = theme

/**
 * The height is a minimum, so a label of two lines can make its row taller. `pressed` is listed
 * after `hovered`, so its ground wins when both hold.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 52,
    paddingVertical: spacing.xs,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.md,
    backgroundColor: colors.surface,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  hovered: { backgroundColor: colors.surfaceHovered },
  pressed: { backgroundColor: colors.sunken },
  label: { flex: 1 },
})
