import { useCallback, useEffect, useRef, useState, useSyncExternalStore } from 'react'
import { navigation } from '../../shell/navigation'
import type { Navigator } from '../../shell/Navigator'
import { ACTION_TYPES } from '../../state/actionTypes'
import { appStateStore, useAppDispatch, useAppState } from '../../state/appStateStore'
import { refreshBidInfo } from '../../state/lots/refreshBidInfo'
import { searchActions } from './searchActions'
import type { SearchQuery } from './searchQuery'
import { createSearchView } from './searchView'

/**
 * The search of one screen: the one that its opener has begun, until it is changed here. Other search screens may open
 * above it; when it is on top again it finds its list as it was.
 */
export function useSearchList(navigator: Navigator, ownQuery?: SearchQuery) {
  const dispatch = useAppDispatch()
  const [{ request, changes }, setSearch] = useState(() => ({
    request: ownQuery ?? (appStateStore.getState().searchResults.request as SearchQuery | undefined),
    changes: 0,
  }))
  useEffect(() => navigator.remember({ query: request }), [navigator, request])
  const [view] = useState(createSearchView)
  const list = useAppState((state) => view(state, request))

  const isOnTop = useSyncExternalStore(navigation.subscribe, () => navigation.isVisible(navigator.screenInstanceID))
  useEffect(() => {
    const state = appStateStore.getState()
    if (!isOnTop || state.searchResults.request === request) return
    const kept = view(state, request)
    if (kept.results.data.length && !kept.filters.isLoading) dispatch(searchActions.restoreSearch(kept))
    else if (request) void dispatch(searchActions.search(request))
  }, [dispatch, isOnTop, request, view])

  // Whoever signs in over the list wants to know how the own bids stand on it.
  const memberId = useAppState((state) => state.auth.user?.memberId)
  const knownMember = useRef(memberId)
  useEffect(() => {
    if (memberId === knownMember.current) return
    knownMember.current = memberId
    const { searchResults } = appStateStore.getState()
    if (searchResults.request !== request) return
    const lotNumbers = searchResults.data.map(({ lotNumber }) => lotNumber)
    void dispatch(refreshBidInfo(lotNumbers, ACTION_TYPES.UPDATE_BID_INFO))
  }, [dispatch, memberId, request])

  const change = useCallback(
    (next: SearchQuery) => {
      void dispatch(searchActions.search(next))
      setSearch((last) => ({ request: next, changes: last.changes + 1 }))
    },
    [dispatch],
  )
  const loadMore = useCallback(() => {
    if (request) void dispatch(searchActions.searchNextPage(request))
  }, [dispatch, request])

  return {
    ...list,
    request,
    /** Each change begins a list of its own. */
    listKey: changes,
    change,
    reload: () => request && void dispatch(searchActions.search(request)),
    loadMore,
  }
}
