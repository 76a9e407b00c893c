import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { theme } from '../ui/theme'

/** Stands where a screen will be while its code is loaded. */
export function ScreenLoading() {
  return (
    <View style={styles.fill} role="progressbar">
      <ActivityIndicator size="large" color={theme.colors.primary} />
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: theme.colors.background },
})
