/*
 * Draws a chip for each chosen filter. A filter already carries the query without itself, so a
 * press just hands that on, and the chip goes once the owner passes new `filters`.
 */
import { i18n } from '../../i18n/i18n'
import { labelled } from '../../i18n/labelled'
import { Chip } from '../../ui/Chip'
import type { ChosenFilter } from './chosenFilters'
import type { SearchQuery } from './searchQuery'

interface FilterChipsProps {
  filters: readonly ChosenFilter[]
  onChange: (query: SearchQuery) => void
}

/** What narrows the list below; a press takes it away. */
export const FilterChips = ({ filters, onChange }: FilterChipsProps) =>
  filters.map(({ name, without }, index) => (
    <Chip
      key={index}
      text={name}
      chosen
      trailingIcon="close"
      label={labelled(i18n.translate('global.remove'), name)}
      onPress={() => onChange(without)}
      testId={`chosenFilter_${index}`}
    />
  ))
