import type { UseInfiniteQueryResult, UseQueryResult } from '@tanstack/react-query'
import { useState } from 'react'
import { describeFailure } from '../state/messages/errorActions'

type ListQuery<Row> = UseQueryResult<readonly Row[], unknown> | UseInfiniteQueryResult<readonly Row[], unknown>

/**
 * A query's part of a `PagedList`: rows, progress, failure, the next page, and loading anew.
 *
 *     const invoices = useInfiniteQuery({
 *       ...useQueryScope('invoices', order),
 *       queryFn: ({ pageParam }) => loadInvoices(order, pageParam),
 *       initialPageParam: 1,
 *       getNextPageParam: ({ hasMore }, pages) => (hasMore ? pages.length + 1 : undefined),
 *       select: ({ pages }) => pages.flatMap(({ rows }) => rows),
 *     })
 *     return <PagedList {...usePagedQuery(invoices)} rowKey={…} renderRow={…} empty={…} />
 *
 * A list that cannot be pulled passes `onRefresh={undefined}` behind it.
 */
export function usePagedQuery<Row>(query: ListQuery<Row>) {
  const { data: rows, error, isPending, refetch } = query
  const nextPage = 'fetchNextPage' in query ? query : undefined
  // Only a refresh that the reader asks for turns the wheel; rows are also read again quietly.
  const [isRefreshing, setIsRefreshing] = useState(false)
  const refresh = () => {
    setIsRefreshing(true)
    void refetch().finally(() => setIsRefreshing(false))
  }
  return {
    rows,
    loading: isPending ? ('first' as const) : isRefreshing ? ('refresh' as const) : nextPage?.isFetchingNextPage && ('more' as const),
    failure: error ? describeFailure(error) : undefined,
    onMore: nextPage?.hasNextPage ? () => void nextPage.fetchNextPage() : undefined,
    onRefresh: refresh,
    onRetry: refresh,
  }
}
