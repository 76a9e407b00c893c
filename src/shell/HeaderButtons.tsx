import { Pressable, StyleSheet, Text, View } from 'react-native'
import { Icon } from '../ui/Icon'
import { theme } from '../ui/theme'
import { navigation } from './navigation'
import type { NavButton } from './routes'

/** The buttons of a title bar; a press reaches the screen as an event with the button's id. */
export function HeaderButtons({ screenKey, buttons }: { screenKey: string; buttons: readonly NavButton[] }) {
  return (
    <View style={styles.row}>
      {buttons.map(({ id, title, icon, disabled }) => (
        <Pressable
          key={id}
          testID={id}
          accessibilityRole="button"
          accessibilityLabel={title}
          accessibilityState={{ disabled }}
          disabled={disabled}
          onPress={() => navigation.sendEvent(screenKey, { type: 'NavBarButtonPress', id })}
          style={({ pressed }) => [styles.button, (pressed || disabled) && styles.faded]}
        >
          {icon ? <Icon name={icon} color={theme.colors.onBrand} size={24} /> : <Text style={styles.title}>{title}</Text>}
        </Pressable>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  button: { minWidth: 44, minHeight: 44, paddingHorizontal: 10, alignItems: 'center', justifyContent: 'center' },
  faded: { opacity: 0.5 },
  title: { fontSize: 16, fontWeight: '600', color: theme.colors.onBrand },
})
