import { useCallback, useEffect, useLayoutEffect, useMemo, useState, useSyncExternalStore } from 'react'
import { navigation } from '../shell/navigation'
import type { Navigator } from '../shell/Navigator'
import type { SiteDefinition } from '../site/siteDefinition'
import { appStateStore, useAppDispatch, useAppState } from '../state/appStateStore'
import { searchActions } from './searchActions'
import { searchQuery, type SearchQuery } from './searchQuery'
import { createSearchView } from './searchView'
import { createSortOptions, recogniseSort, type SortOption } from './sortOptions'

interface OwnSearch {
  /** Without one the screen shows what it was opened with: no vehicles. */
  query?: SearchQuery
  /** The member's choice on this screen holds over the order that a query brings along. */
  chosenSort?: SortOption
  /** Counts the changes: each begins a list of its own. */
  changes: number
}

const USUAL_SORT = '1sd'

/** The order in which a query is asked for, and the option that it belongs to. */
export function orderOf({ query, chosenSort }: Pick<OwnSearch, 'query' | 'chosenSort'>, site: SiteDefinition) {
  const options = createSortOptions(site, 'search')
  if (!chosenSort && query?.sort) return { option: recogniseSort(query.sort, options), sort: query.sort }
  const option = chosenSort ?? options.find(({ sortValue }) => sortValue === USUAL_SORT)
  return { option, sort: option?.solrQuery ?? [] }
}

function takeWaitingQuery(): OwnSearch {
  const text = appStateStore.getState().searchResults.searchQuery
  return { query: typeof text === 'string' ? searchQuery.parse(text) : undefined, changes: 0 }
}

/**
 * The search of one screen. It begins with the query that was left for the screen and searches anew whenever that
 * changes. Other search screens may open above it: when it is on top again it finds its list as it was.
 */
export function useSearchList(navigator: Navigator) {
  const dispatch = useAppDispatch()
  const site = useAppState((state) => state.siteConfig)
  const [search, setSearch] = useState(takeWaitingQuery)
  const [view] = useState(createSearchView)

  const order = useMemo(() => orderOf(search, site), [search, site])
  const request = useMemo(() => search.query && { ...search.query, sort: order.sort }, [search, order])
  const list = useAppState((state) => view(state, request))

  const reload = useCallback(() => {
    if (request) void dispatch(searchActions.search(request))
  }, [dispatch, request])

  useLayoutEffect(reload, [reload])

  const isOnTop = useSyncExternalStore(navigation.subscribe, () => navigation.isVisible(navigator.screenInstanceID))
  useEffect(() => {
    const state = appStateStore.getState()
    if (!isOnTop || state.searchResults.request === request) return
    const kept = view(state, request)
    if (kept.results.data.length) dispatch(searchActions.restoreSearch(kept))
    else reload()
  }, [dispatch, isOnTop, reload, request, view])

  const loadMore = useCallback(() => {
    if (request) dispatch(searchActions.searchNextPage(request))
  }, [dispatch, request])

  return {
    ...list,
    /** The query as it is asked for, with its order. */
    request,
    sortOption: order.option,
    listKey: search.changes,
    change: (query: SearchQuery) => setSearch((current) => ({ ...current, query, changes: current.changes + 1 })),
    /** Keeps this order for whatever is searched for on the screen from now on. */
    sortBy: (chosenSort: SortOption, latlng?: string) =>
      setSearch(({ query, changes }) => ({ query: latlng ? { ...query, latlng } : query, chosenSort, changes: changes + 1 })),
    reload,
    loadMore,
  }
}
