/*
 * Lays out its children as rows in a scroll view, with one line between neighbours and one below
 * the last.
 */
import { Children, type ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { theme } from './theme'

/** Rows that open pages beside them. */
export const PaneMenu = ({ children, testId }: { children: ReactNode; testId: string }) => (
  <ScrollView style={styles.menu} testID={testId}>
    <View style={styles.rows}>
      {Children.map(children, (row, index) => (
        <View style={index > 0 && styles.rule}>{row}</View>
      ))}
    </View>
  </ScrollView>
)

const { colors } = theme

/**
 * Moving a row up by 1 makes room for its line, so an empty child adds no height.
 */
const styles = StyleSheet.create({
  menu: { flex: 1, backgroundColor: colors.surface },
  rows: { borderBottomWidth: 1, borderBottomColor: colors.border },
  // Belongs to the height of its row.
  rule: { marginTop: -1, borderTopWidth: 1, borderTopColor: colors.border },
})
