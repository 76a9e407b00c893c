import { StyleSheet, View } from 'react-native'
import { theme } from './theme'

/** At the upper edge of what has come up from below. */
export const SheetGrip = () => <View style={styles.grip} />

const styles = StyleSheet.create({
  grip: { alignSelf: 'center', width: 36, height: 4, marginTop: theme.spacing.sm, borderRadius: 2, backgroundColor: theme.colors.border },
})
