import { ScrollView, StyleSheet } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { Chip } from '../../ui/Chip'
import { theme } from '../../ui/theme'
import type { ChosenFilter } from './chosenFilters'
import type { SearchQuery } from './searchQuery'

interface FilterChipsProps {
  filters: readonly ChosenFilter[]
  onChange: (query: SearchQuery) => void
}

/** What narrows the list below; a press takes it away. */
export function FilterChips({ filters, onChange }: FilterChipsProps) {
  if (!filters.length) return null
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.bar} contentContainerStyle={styles.chips}>
      {filters.map(({ name, without }, index) => (
        <Chip
          key={index}
          text={name}
          chosen
          trailingIcon="close"
          label={`${i18n.translate('global.remove')} ${name}`}
          onPress={() => onChange(without)}
          testId={`chosenFilter_${index}`}
        />
      ))}
    </ScrollView>
  )
}

const { colors, spacing } = theme

const styles = StyleSheet.create({
  bar: { flexGrow: 0, backgroundColor: colors.surface, borderBottomWidth: 1, borderBottomColor: colors.border },
  chips: { gap: spacing.sm, paddingHorizontal: spacing.md, paddingVertical: spacing.sm },
})
