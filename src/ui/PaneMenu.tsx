import { Children, type ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { theme } from './theme'

/** Rows that open pages beside them. */
export const PaneMenu = ({ children, testId }: { children: ReactNode; testId: string }) => (
  <ScrollView style={styles.menu} testID={testId}>
    {Children.map(children, (row) => (
      <View style={styles.line}>{row}</View>
    ))}
  </ScrollView>
)

const styles = StyleSheet.create({
  menu: { flex: 1, backgroundColor: theme.colors.surface },
  line: { borderBottomWidth: 1, borderBottomColor: theme.colors.border },
})
