/*
 * Draws a pressable icon, a title or both. The title appears as text when `isNamed` is set or
 * there is no icon; otherwise only screen readers get it, as the label. `faded` follows `disabled`
 * unless the caller passes it, so a button can look dim and still take presses.
 */
import { Pressable, StyleSheet } from 'react-native'
import { Icon } from '../ui/Icon'
import { Text } from '../ui/Text'
import { theme } from '../ui/theme'
import type { NavButton } from './routes'

interface BarButtonProps extends NavButton {
  /** On a bar in the brand's colour. */
  color?: string
  onPress: () => void
}

/** A button in a title bar. */
export const BarButton = ({ id, title, icon, isNamed, disabled, faded = disabled, color, onPress }: BarButtonProps) => (
  <Pressable
    testID={id}
    accessibilityRole="button"
    accessibilityLabel={title}
    accessibilityState={{ disabled }}
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [styles.button, (isNamed || !icon) && styles.named, (pressed || faded) && styles.faded]}
  >
    {icon && <Icon name={icon} color={color ?? (isNamed ? theme.colors.link : undefined)} size={isNamed ? 20 : 24} />}
    {(isNamed || !icon) && (
      <Text variant="action" color="link" style={color && { color, fontWeight: '500' }}>
        {title}
      </Text>
    )}
  </Pressable>
)

/**
 * The minimum of 44 keeps the touch area larger than the icon, which is 20 or 24.
 */
const styles = StyleSheet.create({
  button: { minWidth: 44, minHeight: 44, flexDirection: 'row', gap: 4, alignItems: 'center', justifyContent: 'center' },
  named: { paddingHorizontal: 12 },
  faded: { opacity: 0.5 },
})
