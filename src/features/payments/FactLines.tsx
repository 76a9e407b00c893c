/*
 * Draws pairs of name and value as rows with a border above each. The names also serve as React
 * keys, so they have to differ within one call.
 */
import { StyleSheet, View } from 'react-native'
import type { Fact } from '../../ui/FactPairs'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'

/** Facts under each other, names left and values right; what has no value is left out. */
export const FactLines = ({ facts }: { facts: readonly Fact[] }) => (
  <View>
    {facts.map(({ name, value }) => value && (
      <View key={name} style={styles.line}>
        <Text variant="small" color="textMuted">
          {name}
        </Text>
        <Text variant="label" style={styles.value}>
          {value}
        </Text>
      </View>
    ))}
  </View>
)

/**
 * When name and value do not fit side by side, the value wraps below the name, and its automatic
 * left margin still holds it at the right edge.
 */
const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: theme.spacing.md,
    paddingVertical: theme.spacing.ms,
    borderTopWidth: 1,
    borderTopColor: theme.colors.border,
  },
  value: { flexShrink: 1, marginLeft: 'auto', textAlign: 'right' },
})
