import { StyleSheet, View, type ViewStyle } from 'react-native'
import { theme } from './theme'

interface RadioIconProps {
  iconBorderColor?: ViewStyle
  iconBorderWidth?: ViewStyle
  iconWidth?: ViewStyle
  iconHeight?: ViewStyle
  iconRadius?: ViewStyle
}

/** The ring of a radio button; a thick border makes it the chosen one. */
export function RadioIcon({ iconBorderColor, iconBorderWidth, iconWidth, iconHeight, iconRadius }: RadioIconProps) {
  return <View style={[styles.ring, iconBorderColor, iconBorderWidth, iconWidth, iconHeight, iconRadius]} />
}

const styles = StyleSheet.create({
  ring: {
    width: 12,
    height: 12,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: theme.colors.borderStrong,
    backgroundColor: theme.colors.surface,
  },
})
