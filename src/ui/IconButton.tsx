import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Icon } from './Icon'
import type { IconName } from './iconPaths'
import { Text } from './Text'
import { theme } from './theme'
import { Touchable } from './Touchable'
import { getTestProperty } from './uiUtils'
import { Wheel } from './Wheel'

const { colors, radii } = theme

interface IconButtonProps {
  icon: IconName
  /** What a press does: the icon alone tells a screen reader nothing. */
  label: string
  onPress?: () => void
  disabled?: boolean
  /** Turns a wheel in place of the icon, and takes no press. */
  busy?: boolean
  /** For switches such as "watch this lot": spoken as pressed or not. */
  chosen?: boolean
  color?: string
  size?: number
  /** `raised`: a white disc, for icons over pictures and maps. */
  ground?: 'none' | 'raised' | 'soft'
  /** Small number at the corner, such as unread messages. */
  count?: number
  style?: StyleProp<ViewStyle>
  testId?: string
}

export function IconButton(props: IconButtonProps) {
  const { icon, label, onPress, disabled, busy, chosen, color = colors.text, size = 24, ground = 'none', count, testId } = props
  return (
    <Touchable
      onPress={onPress}
      disabled={disabled || busy}
      aria-busy={busy}
      aria-label={count ? `${label}, ${count}` : label}
      chosen={chosen}
      style={({ pressed, hovered }) => [
        styles.body,
        ground === 'raised' && styles.raised,
        ground === 'soft' && styles.soft,
        hovered && (ground === 'raised' ? styles.raisedHovered : styles.hovered),
        pressed && (ground === 'raised' ? styles.raisedPressed : styles.pressed),
        disabled && styles.disabled,
        props.style,
      ]}
      {...(testId && getTestProperty(testId))}
    >
      {busy ? <Wheel color={color} aria-hidden /> : <Icon name={icon} size={size} color={color} />}
      {count ? (
        <View style={styles.count}>
          <Text variant="captionStrong" color="inverse">
            {count > 99 ? '99+' : count}
          </Text>
        </View>
      ) : null}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  body: {
    width: theme.target,
    height: theme.target,
    borderRadius: radii.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
  raised: { backgroundColor: colors.surface, ...theme.shadows.low },
  // What lies behind must not show through.
  raisedHovered: { backgroundColor: colors.surfaceHovered },
  raisedPressed: { backgroundColor: colors.sunken },
  soft: { backgroundColor: theme.tones.neutral.soft },
  hovered: { backgroundColor: 'rgba(130, 142, 156, 0.16)' },
  pressed: { backgroundColor: 'rgba(130, 142, 156, 0.32)' },
  disabled: { opacity: 0.4 },
  count: {
    position: 'absolute',
    top: 2,
    left: 22,
    minWidth: 20,
    paddingHorizontal: 5,
    paddingVertical: 2,
    alignItems: 'center',
    borderRadius: radii.round,
    backgroundColor: theme.tones.danger.solid,
  },
})
