/*
 * Lays out titled sections of facts for reading, without knowing which report they come from. Each
 * section becomes a bordered card with a header, its blocks follow one another in that card, and
 * each fact is one row. Whoever builds the sections decides their order and leaves out what has
 * nothing to say, since the rows are drawn as they come.
 */
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { EmptyState } from '../../../ui/EmptyState'
import { SectionHeader } from '../../../ui/SectionHeader'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'

/** A note has a value alone. */
export interface ReportFact {
  /**
   * Without it the value stands alone in its row and keeps to the left; with it the value moves to
   * the right edge.
   */
  label?: string
  value: string
}

export interface FactSection {
  title: string
  /** Facts that belong together, under a title of their own where they have one. */
  blocks: { title?: string; facts: ReportFact[] }[]
}

/** What a report says, as long as it is. */
export function FactSections({ sections }: { sections: readonly FactSection[] }) {
  // An empty list means that there is nothing to report, so the reader gets a message instead of a
  // blank page.
  if (!sections.length) return <EmptyState icon="document" title={i18n.translate('moreInformation.unavailable')} />
  // Positions serve as keys, because titles and labels may repeat within a report.
  return (
    <View style={styles.report}>
      {sections.map(({ title, blocks }, position) => (
        <View key={position} style={styles.section}>
          <SectionHeader headerText={title} />
          {blocks.map((block, index) => (
            <View key={index} style={[styles.block, index > 0 && styles.ruled]}>
              {block.title && (
                <Text variant="label" style={styles.blockTitle}>
                  {block.title}
                </Text>
              )}
              {block.facts.map(({ label, value }, row) => (
                <View key={row} style={styles.fact}>
                  {label !== undefined && (
                    <Text variant="small" color="textMuted" style={styles.label}>
                      {label}
                    </Text>
                  )}
                  <Text variant="label" selectable style={label !== undefined && styles.value}>
                    {value}
                  </Text>
                </View>
              ))}
            </View>
          ))}
        </View>
      ))}
    </View>
  )
}

/**
 * The section hides its overflow so that the rounded corners also clip what lies inside. The line
 * of "ruled" goes above every block but the first, which already has the header over it.
 */
const styles = StyleSheet.create({
  report: { gap: theme.spacing.md },
  section: {
    overflow: 'hidden',
    borderRadius: theme.radii.card,
    borderWidth: 1,
    borderColor: theme.colors.border,
    backgroundColor: theme.colors.surface,
  },
  block: { paddingHorizontal: theme.spacing.md, paddingVertical: theme.spacing.sm },
  ruled: { borderTopWidth: 1, borderTopColor: theme.colors.border },
  blockTitle: { paddingVertical: theme.spacing.xs },
  fact: { flexDirection: 'row', gap: theme.spacing.md, paddingVertical: theme.spacing.xs },
  label: { flex: 1 },
  value: { maxWidth: '70%', textAlign: 'right' },
})
