import { useCallback, useEffect, useState } from 'react'
import { logFailure } from '../../platform/logFailure'
import { storage } from '../../platform/storage'
import type { LastSearch } from '../../state/appState'
import { useAppState } from '../../state/appStateStore'
import { LAST_SEARCH_ACTIVE } from '../search/searchActions'

/** The last search, until its row is closed; the next search brings the row back. */
export function useLastSearch(isHomeCurrent: boolean): { lastSearch?: LastSearch; close: () => void } {
  const { searchText, queryParams } = useAppState((state) => state.searchResults.lastSearch)
  const [isActive, setIsActive] = useState(false)

  useEffect(() => {
    if (!isHomeCurrent) return
    storage.getItem(LAST_SEARCH_ACTIVE).then(
      (flag) => setIsActive(flag === 'true'),
      (error) => logFailure('Whether the last search shows could not be read', error),
    )
  }, [isHomeCurrent])

  const close = useCallback(() => {
    setIsActive(false)
    storage.setItem(LAST_SEARCH_ACTIVE, 'false').catch((error) => logFailure('Whether the last search shows was not stored', error))
  }, [])

  return { lastSearch: isActive && searchText && queryParams ? { searchText, queryParams } : undefined, close }
}
