import { useSyncExternalStore } from 'react'
import type { LastSearch } from '../../state/appState'
import { useAppState } from '../../state/appStateStore'
import { lastSearchOffer } from '../search/lastSearchOffer'

/** The last search, until its row is closed; the next search brings the row back. */
export function useLastSearch(): LastSearch | undefined {
  const { searchText, queryParams } = useAppState((state) => state.searchResults.lastSearch)
  const isOffered = useSyncExternalStore(lastSearchOffer.subscribe, lastSearchOffer.isOpen, lastSearchOffer.isOpen)
  return isOffered && searchText && queryParams ? { searchText, queryParams } : undefined
}
