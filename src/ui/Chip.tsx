import type { Ref } from 'react'
import { StyleSheet, type StyleProp, type View, type ViewStyle } from 'react-native'
import { Badge } from './Badge'
import { Icon } from './Icon'
import type { IconName } from './iconPaths'
import { Text } from './Text'
import { theme } from './theme'
import { Touchable } from './Touchable'
import { getTestProperty } from './uiUtils'

const { colors, radii } = theme

interface ChipProps {
  text: string
  onPress?: () => void
  /** A choice that is on; spoken as pressed. */
  chosen?: boolean
  icon?: IconName
  /** How many choices are on behind the chip. */
  count?: number
  /** At the end: "close" for a filter that a press takes away, "chevron-down" for a list that it opens. */
  trailingIcon?: IconName
  label?: string
  disabled?: boolean
  style?: StyleProp<ViewStyle>
  testId?: string
  ref?: Ref<View>
}

/** A choice that changes the list below it: filters, order, range. */
export function Chip({ text, onPress, chosen, icon, count, trailingIcon, label, disabled, style, testId, ref }: ChipProps) {
  const isOn = chosen || !!count
  const ink = disabled ? colors.textDisabled : isOn ? colors.chosen : colors.text
  return (
    <Touchable
      ref={ref}
      onPress={onPress}
      disabled={disabled}
      aria-label={label ?? (count ? `${text}, ${count}` : undefined)}
      chosen={chosen}
      hitSlop={4}
      style={({ pressed, hovered }) => [
        styles.pill,
        isOn && styles.chosen,
        hovered && styles.hovered,
        pressed && styles.pressed,
        disabled && styles.disabled,
        style,
      ]}
      {...(testId && getTestProperty(testId))}
    >
      {icon && <Icon name={icon} size={16} color={ink} />}
      <Text variant="small" numberOfLines={1} style={[styles.words, { color: ink }, isOn && styles.strong]}>
        {text}
      </Text>
      {count ? <Badge text={String(count)} style={styles.count} /> : null}
      {trailingIcon && <Icon name={trailingIcon} size={16} color={ink} />}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  pill: {
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 14,
    borderRadius: radii.round,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  hovered: { borderColor: colors.borderStrong },
  pressed: { backgroundColor: colors.sunken },
  chosen: { backgroundColor: colors.chosenSoft, borderColor: colors.chosen },
  disabled: { backgroundColor: colors.sunken, borderColor: colors.sunken },
  words: { flexShrink: 1, fontWeight: '500' },
  strong: { fontWeight: '600' },
  count: { alignSelf: 'center' },
})
