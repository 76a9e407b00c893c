import { StyleSheet, View } from 'react-native'
import type { Fact } from './FactPairs'
import { Text } from './Text'
import { theme } from './theme'

interface FactLinesProps {
  facts: readonly Fact[]
  /** The card has more to say, and is drawn by whoever says it. */
  inCard?: boolean
  /** On a white ground, which no shadow parts it from. */
  outlined?: boolean
}

/** Facts under each other in a card, each beside its name. What has no value is left out. */
export const FactLines = ({ facts, inCard, outlined }: FactLinesProps) => (
  <View style={[styles.facts, !inCard && styles.card, outlined && styles.outlined]}>
    {facts
      .filter(({ value, children }) => value || children)
      .map(({ name, value, children }, index) => (
        <View key={name} style={[styles.fact, index > 0 && styles.rule]}>
          <Text variant="small" color="textMuted">
            {name}
          </Text>
          <View style={styles.value}>
            {children ?? (
              <Text variant="label" selectable style={styles.text}>
                {value}
              </Text>
            )}
          </View>
        </View>
      ))}
  </View>
)

const { colors, radii, shadows, spacing } = theme

const styles = StyleSheet.create({
  facts: { paddingHorizontal: spacing.md, paddingBottom: 6 },
  card: { paddingTop: spacing.xs, paddingBottom: spacing.xs, borderRadius: radii.card, backgroundColor: colors.surface, ...shadows.low },
  outlined: { borderWidth: 1, borderColor: colors.border, boxShadow: 'none' },
  fact: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', flexWrap: 'wrap', columnGap: spacing.md, rowGap: 2, paddingVertical: 10 },
  rule: { borderTopWidth: 1, borderTopColor: colors.border },
  // A value that does not fit beside its name takes the next line.
  value: { maxWidth: '100%', marginLeft: 'auto' },
  text: { fontSize: 15, textAlign: 'right' },
})
