import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from './Text'
import { theme } from './theme'

export interface Fact {
  name: string
  value: string | undefined
  /** In place of plain words: a link, a sign. */
  children?: ReactNode
}

/** Facts in columns, each under its name. What has no value is left out. */
export const FactPairs = ({ facts, columns = 2 }: { facts: readonly Fact[]; columns?: 2 | 3 }) => (
  <View style={styles.pairs}>
    {facts.map(({ name, value, children }) => (value || children) && (
      <View key={name} style={columns === 3 ? styles.third : styles.pair}>
        <Text variant="note" color="textMuted">
          {name}
        </Text>
        {children ?? (
          <Text variant="label" style={styles.value}>
            {value}
          </Text>
        )}
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  pairs: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 14, columnGap: theme.spacing.md },
  pair: { flexGrow: 1, flexShrink: 1, flexBasis: '40%' },
  // The last line keeps to the columns above it.
  third: { flexGrow: 1, flexShrink: 1, flexBasis: '28%', maxWidth: '33%' },
  value: { fontSize: 15 },
})
