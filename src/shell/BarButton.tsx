import { Pressable, StyleSheet } from 'react-native'
import { Icon } from '../ui/Icon'
import { Text } from '../ui/Text'
import { theme } from '../ui/theme'
import type { NavButton } from './routes'

/** A button in a title bar. */
export const BarButton = ({ id, title, icon, disabled, onPress }: NavButton & { onPress: () => void }) => (
  <Pressable
    testID={id}
    accessibilityRole="button"
    accessibilityLabel={title}
    accessibilityState={{ disabled }}
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [styles.button, (pressed || disabled) && styles.faded]}
  >
    {icon ? (
      <Icon name={icon} color={theme.colors.onBrand} size={24} />
    ) : (
      <Text style={styles.title}>{title}</Text>
    )}
  </Pressable>
)

const styles = StyleSheet.create({
  button: { minWidth: 44, minHeight: 44, paddingHorizontal: 10, alignItems: 'center', justifyContent: 'center' },
  faded: { opacity: 0.5 },
  title: { color: theme.colors.onBrand },
})
