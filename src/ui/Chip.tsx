import type { Ref } from 'react'
import { StyleSheet, type StyleProp, type View, type ViewStyle } from 'react-native'
import { Icon } from './Icon'
import type { IconName } from './iconPaths'
import { Text } from './Text'
import { theme } from './theme'
import { Touchable } from './Touchable'
import { getTestProperty } from './uiUtils'

const { colors, radii, spacing } = theme

interface ChipProps {
  text: string
  onPress?: () => void
  /** A choice that is on; spoken as pressed. */
  chosen?: boolean
  /** At the end: "close" for a filter that a press takes away, "chevron-down" for a list that it opens. */
  trailingIcon?: IconName
  label?: string
  disabled?: boolean
  style?: StyleProp<ViewStyle>
  testId?: string
  ref?: Ref<View>
}

/** A small choice among others in a row: filters, quick picks, kinds of a list. */
export function Chip({ text, onPress, chosen, trailingIcon, label, disabled, style, testId, ref }: ChipProps) {
  const ink = chosen ? colors.chosen : colors.text
  return (
    <Touchable
      ref={ref}
      onPress={onPress}
      disabled={disabled}
      aria-label={label}
      chosen={chosen}
      style={({ pressed, hovered }) => [
        styles.pill,
        chosen && styles.chosen,
        hovered && styles.hovered,
        pressed && styles.pressed,
        disabled && styles.disabled,
        style,
      ]}
      {...(testId && getTestProperty(testId))}
    >
      <Text variant="label" numberOfLines={1} style={{ color: ink }}>
        {text}
      </Text>
      {trailingIcon && <Icon name={trailingIcon} size={18} color={ink} />}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  pill: {
    minHeight: theme.target,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: spacing.md,
    borderRadius: radii.round,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  hovered: { borderColor: colors.borderStrong },
  pressed: { backgroundColor: colors.sunken },
  chosen: { backgroundColor: colors.chosenSoft, borderColor: colors.chosen },
  disabled: { opacity: 0.4 },
})
