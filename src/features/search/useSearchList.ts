import { useCallback, useEffect, useRef, useState, useSyncExternalStore } from 'react'
import { navigation } from '../../shell/navigation'
import type { Navigator } from '../../shell/Navigator'
import { ACTION_TYPES } from '../../state/actionTypes'
import { appStateStore, useAppDispatch, useAppState } from '../../state/appStateStore'
import { publicRow } from '../../state/branches/lotRows'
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
  const [view] = useState(createSearchView)
  const list = useAppState((state) => view(state, request))

  // The page of a lot leafs through the list below it.
  const isInFront = useSyncExternalStore(navigation.subscribe, () => navigator.screensAbove().every((screen) => screen === 'LOTDETAILS'))
  const memberId = useAppState((state) => state.auth.user?.memberId)
  const knownMember = useRef(memberId)
  useEffect(() => {
    const state = appStateStore.getState()
    const isGone = state.searchResults.request !== request
    const hasNewReader = memberId !== knownMember.current
    if (isGone && !isInFront) return
    knownMember.current = memberId
    const kept = view(state, request)
    const lots = kept.results.data
    if (isGone) {
      if (!lots.length || kept.filters.isLoading) return void (request && dispatch(searchActions.search(request)))
      const data = hasNewReader ? lots.map(publicRow) : lots
      dispatch(searchActions.restoreSearch({ ...kept, results: { ...kept.results, data } }))
      // A further page was on its way when the other search began.
      if (request && kept.results.isLoading) void dispatch(searchActions.searchNextPage(request))
    }
    // Whoever signs in over the list wants to know how the own bids stand on it.
    if (hasNewReader) void dispatch(refreshBidInfo(lots.map(({ lotNumber }) => lotNumber), ACTION_TYPES.UPDATE_BID_INFO))
  }, [dispatch, isInFront, memberId, request, view])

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
