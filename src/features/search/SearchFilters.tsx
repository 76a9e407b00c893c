/*
 * Shows the filter list as a modal screen: the opener passes the query and receives the changed
 * one through onApply, while closing dismisses the modal.
 */
import type { ScreenProps } from '../../shell/screenProperties'
import { FilterList } from './FilterList'
import type { SearchQuery } from './searchQuery'

declare module '../../shell/screenProperties' {
  interface ScreenProperties {
    FILTER: { query: SearchQuery; onApply: (query: SearchQuery) => void }
  }
}

/** The filters over the results of a phone. */
export const SearchFilters = ({ navigator, query, onApply }: ScreenProps<'FILTER'>) => (
  <FilterList query={query} onApply={onApply} onClose={() => navigator.dismissModal()} />
)
