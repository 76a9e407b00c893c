/*
 * Connects a list page with its part of the store. `listPageData` names the list, the action that
 * loads it and its sorting; rows, range and sort option are then read back from the store.
 * Choosing a range, sorting, reloading and paging just dispatch actions, so the hook keeps no copy
 * of the list.
 */
import { useCallback, useEffect } from 'react'
import { comesInPages } from '../../services/backEnds/servingBackEnd'
import { useReadAgain } from '../../shell/useReadAgain'
import type { DateRange, ListState, MemberList } from '../../state/appState'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { createSortOptions, type SortOption } from '../search/sortOptions'
import { listPageData, type ListPage } from './listPages'
import { masterListActions } from './masterListActions'
import { WON_LOST_FILTER_OPTIONS } from './wonLostFilterOptions'

/**
 * A single object keeps the selector's result the same while the list is missing; a new `{}` would
 * differ at each call.
 */
const NO_LIST = {}

/** The list behind a page: what it shows, and the ways to ask for something else. */
export function useMemberList<Row>(page: ListPage) {
  const { list: name, get, sort } = listPageData(page)
  const dispatch = useAppDispatch()
  const site = useAppState((state) => state.siteConfig)
  const memberId = useAppState((state) => (state.auth.user?.isAuthenticated ? state.auth.user.memberId : undefined))
  const list = useAppState((state) => state.lotlist[name] ?? NO_LIST) as MemberList<Row>
  const { results, resultCount = 0, listState, loading, failure, pageNumber = 0 } = list

  const load = useCallback((changes?: Partial<ListState>) => dispatch(masterListActions[get](changes)), [dispatch, get])

  // Waits for a signed-in member, and starts over with the first range and the page's first
  // sorting when another member signs in.
  useEffect(() => {
    if (memberId) void load({ filterParams: WON_LOST_FILTER_OPTIONS[0].value, ...sort?.first })
  }, [load, memberId, sort])

  const sortOptions = sort ? createSortOptions(site, sort.options) : []
  const { sortBy, sortReverse } = listState ?? sort?.first ?? {}
  // Code and direction both have to match, otherwise no option shows as chosen.
  const sortOption = sortOptions.find((option) => option.value === sortBy && option.sortReverse === sortReverse)
  const reload = useCallback(() => void load(), [load])
  // Reading again by itself stops once the list is past page 0, or while nobody is signed in. A
  // list without a page number counts as page 0.
  useReadAgain(memberId && pageNumber === 0 ? reload : undefined)
  const loadMore = useCallback(() => void dispatch(masterListActions.nextPage(name)), [dispatch, name])

  // A first load over rows that are already there is reported as a refresh. `loadMore` exists only
  // while rows of a paged list are missing: with 20 of 45 it is a function, with 45 of 45 it is
  // undefined.
  return {
    rows: results,
    resultCount,
    range: listState?.filterParams ?? WON_LOST_FILTER_OPTIONS[0].value,
    sortOptions,
    sortOption,
    loading: loading === 'first' && results ? ('refresh' as const) : loading,
    failure,
    loadMore: comesInPages(site, name) && results && results.length < resultCount ? loadMore : undefined,
    reload,
    chooseRange: (filterParams: DateRange) => void load({ filterParams }),
    sortBy: ({ value, sortReverse: reverse }: SortOption) =>
      sort && void dispatch(masterListActions[sort.by]({ sortBy: value, sortReverse: reverse })),
  }
}
