/*
 * Fills the screen with a notice and the `testID` of the screen it replaces, while its own view
 * always carries the fixed one, `notBuiltYet`, by which it can be found.
 */
import { StyleSheet, View } from 'react-native'
import { Text } from '../ui/Text'
import { theme } from '../ui/theme'

/** Stands in for a screen that is still to be built. */
export function NotBuiltYet({ testID }: { testID: string }) {
  return (
    <View style={styles.fill} testID="notBuiltYet">
      <Text variant="subheading">This screen is not built yet</Text>
      <Text variant="small" color="textMuted">
        {testID}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: theme.spacing.sm, padding: theme.spacing.lg },
})
