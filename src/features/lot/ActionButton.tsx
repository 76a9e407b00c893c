import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Icon } from '../../ui/Icon'
import type { IconName } from '../../ui/iconPaths'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import { getTestProperty } from '../../ui/uiUtils'

interface ActionButtonProps {
  icon: IconName
  text: string
  /** Spoken after a text that is short for want of room. */
  label?: string
  onPress: () => void
  color?: string
  chosen?: boolean
  busy?: boolean
  disabled?: boolean
  testId: string
}

/** One of the lot's actions in the row under its pictures. */
export function ActionButton(props: ActionButtonProps) {
  const { icon, text, label, onPress, chosen, busy = false, disabled = false, testId } = props
  const color = props.color ?? theme.colors.chosen
  return (
    <Touchable
      aria-label={label ? `${text}: ${label}` : text}
      aria-busy={busy}
      chosen={chosen}
      disabled={disabled || busy}
      onPress={onPress}
      style={({ pressed, hovered }) => [
        styles.body,
        hovered && styles.hovered,
        pressed && styles.pressed,
        disabled && styles.disabled,
      ]}
      {...getTestProperty(testId)}
    >
      <View style={styles.icon}>
        {busy ? <ActivityIndicator size="small" color={color} aria-hidden /> : <Icon name={icon} size={24} color={color} />}
      </View>
      <Text variant="caption" numberOfLines={1}>
        {text}
      </Text>
    </Touchable>
  )
}

const { colors, radii } = theme

const styles = StyleSheet.create({
  body: { flex: 1, minHeight: 56, alignItems: 'center', justifyContent: 'center', gap: 2, borderRadius: radii.control },
  icon: { height: 24, justifyContent: 'center' },
  hovered: { backgroundColor: colors.surfaceHovered },
  pressed: { backgroundColor: colors.sunken },
  disabled: { opacity: 0.4 },
})
