import { StyleSheet, View } from 'react-native'
import { BusyWheel } from '../ui/BusyWheel'
import { theme } from '../ui/theme'

/** Stands where a screen will be while its code is loaded. */
export function ScreenLoading() {
  return (
    <View style={styles.fill}>
      <BusyWheel />
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: theme.colors.background },
})
