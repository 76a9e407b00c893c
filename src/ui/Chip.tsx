import type { Ref } from 'react'
import { StyleSheet, type StyleProp, type View, type ViewStyle } from 'react-native'
import { Badge } from './Badge'
import { Icon } from './Icon'
import type { IconName } from './iconPaths'
import { Text } from './Text'
import { theme } from './theme'
import { Touchable } from './Touchable'
import { getTestProperty } from './uiUtils'
import { Wheel } from './Wheel'

const { colors, radii } = theme

interface ChipProps {
  text: string
  onPress?: () => void
  /** A choice that is on; spoken as pressed. */
  chosen?: boolean
  icon?: IconName
  /** Of the icon alone, where it tells something of its own. */
  iconColor?: string
  /** How many choices are on behind the chip. */
  count?: number
  /** At the end: "close" for a filter that a press takes away, "chevron-down" for a list that it opens. */
  trailingIcon?: IconName
  label?: string
  disabled?: boolean
  /** Turns a wheel in place of the icon, and takes no press. */
  busy?: boolean
  style?: StyleProp<ViewStyle>
  testId?: string
  ref?: Ref<View>
}

/** A choice that changes the list below it (filters, order, range), or one of several ways on from a thing. */
export function Chip(props: ChipProps) {
  const { text, onPress, chosen, icon, iconColor, count, trailingIcon, label, disabled, busy, style, testId, ref } = props
  const isOn = chosen || !!count
  const ink = disabled ? colors.textDisabled : isOn ? colors.chosen : colors.text
  return (
    <Touchable
      ref={ref}
      onPress={onPress}
      disabled={disabled || busy}
      aria-busy={busy}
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
      {busy ? <Wheel color={iconColor ?? ink} aria-hidden /> : icon && <Icon name={icon} size={16} color={iconColor ?? ink} />}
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
