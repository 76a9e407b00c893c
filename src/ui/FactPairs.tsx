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
export function FactPairs({ facts, columns = 2 }: { facts: readonly Fact[]; columns?: 2 | 3 }) {
  const known = facts.filter(({ value, children }) => value || children)
  const missingInLastLine = columns === 3 ? (3 - (known.length % 3)) % 3 : 0
  return (
    <View style={styles.pairs}>
      {known.map(({ name, value, children }) => (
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
      {/* The last line keeps to the columns above it. */}
      {Array.from({ length: missingInLastLine }, (_, index) => (
        <View key={index} style={styles.third} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  pairs: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 14, columnGap: theme.spacing.md },
  // Never narrower than a long word or number.
  pair: { flexGrow: 1, flexShrink: 1, flexBasis: '40%', minWidth: 'auto' },
  third: { flexGrow: 1, flexShrink: 1, flexBasis: '28%' },
  value: { fontSize: 15 },
})
