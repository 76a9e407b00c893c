import { StyleSheet } from 'react-native'
import { labelled } from '../../i18n/labelled'
import { Icon } from '../../ui/Icon'
import type { IconName } from '../../ui/iconPaths'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import { getTestProperty } from '../../ui/uiUtils'
import { Wheel } from '../../ui/Wheel'

/** On the picture lies a white disc with the icon alone, in the head of a pane the icon; below the name it is a chip with words. */
export type ActionPlace = 'picture' | 'head' | 'chips'

export interface ActionButtonProps {
  icon: IconName
  text: string
  /** Spoken after a text that is short for want of room. */
  label?: string
  onPress: () => void
  color?: string
  chosen?: boolean
  busy?: boolean
  disabled?: boolean
  /** Looks disabled, and tells why when it is pressed. */
  faded?: boolean
  place?: ActionPlace
  testId: string
}

/** One of the things that can be done with a lot besides bidding on it. */
export function ActionButton(props: ActionButtonProps) {
  const { icon, text, label, onPress, chosen, busy = false, disabled = false, faded = disabled, place = 'chips', testId } = props
  const hasWords = place === 'chips'
  // A white disc on a picture stays white: it is its sign that fades.
  const isPale = faded && place === 'picture'
  const color = props.color ?? (isPale ? colors.textDisabled : chosen ? colors.chosen : colors.text)
  const size = hasWords ? 16 : 24
  return (
    <Touchable
      aria-label={label ? labelled(text, label) : text}
      aria-busy={busy}
      chosen={chosen}
      disabled={disabled || busy}
      onPress={onPress}
      hitSlop={hasWords ? 4 : undefined}
      style={({ pressed, hovered }) => [
        hasWords ? styles.chip : styles.disc,
        place === 'picture' && styles.raised,
        hovered && styles.hovered,
        pressed && styles.pressed,
        faded && !isPale && styles.disabled,
      ]}
      {...getTestProperty(testId)}
    >
      {busy ? <Wheel color={color} aria-hidden /> : <Icon name={icon} size={size} color={color} />}
      {hasWords && (
        <Text variant="small" style={styles.words}>
          {text}
        </Text>
      )}
    </Touchable>
  )
}

const { colors, radii, shadows } = theme

const styles = StyleSheet.create({
  disc: {
    width: theme.target,
    height: theme.target,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.round,
    backgroundColor: colors.surface,
  },
  raised: shadows.low,
  chip: {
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
  hovered: { backgroundColor: colors.surfaceHovered },
  pressed: { backgroundColor: colors.sunken },
  disabled: { opacity: 0.4 },
  words: { fontWeight: '500' },
})
