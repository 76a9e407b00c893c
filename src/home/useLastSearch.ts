/*
 * Joins the last search in the app state with a stored flag that says whether its row is open. The
 * flag is read when the home screen becomes current, and closing clears it in both places.
 */
import { useCallback, useEffect, useState } from 'react'
import { storage } from '../platform/storage'
import { LAST_SEARCH_ACTIVE, type LastSearch } from '../search/searchActions'
import { useAppState } from '../state/appStateStore'

/** The last search, until its row is closed; the next search brings the row back. */
export function useLastSearch(isHomeCurrent: boolean): { lastSearch?: LastSearch; close: () => void } {
  const lastSearch = useAppState((state) => state.searchResults.lastSearch) as Partial<LastSearch>
  // Starts closed, so no row flashes up before the flag has been read.
  const [isActive, setIsActive] = useState(false)

  useEffect(() => {
    if (!isHomeCurrent) return
    storage.getItem(LAST_SEARCH_ACTIVE).then(
      (flag) => setIsActive(flag === 'true'),
      (error) => console.log('useLastSearch - the flag could not be read', error),
    )
  }, [isHomeCurrent])

  const close = useCallback(() => {
    // The row goes at once, without waiting for storage. If the write fails, the next reading may
    // bring it back.
    setIsActive(false)
    storage.setItem(LAST_SEARCH_ACTIVE, 'false').catch((error) => console.log('useLastSearch - the flag was not stored', error))
  }, [])

  // The cast below relies on this check of both fields.
  const hasSearch = isActive && lastSearch.searchText && lastSearch.queryParams
  return { lastSearch: hasSearch ? (lastSearch as LastSearch) : undefined, close }
}
