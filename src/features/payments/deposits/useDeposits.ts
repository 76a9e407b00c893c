/*
 * Two queries over the payer's money, both narrowed by an optional date range. useMoneyQuery gives
 * each of them its payer and its scope; deposits come in one answer, while funds are fetched page
 * by page and flattened into one list.
 */
import { useInfiniteQuery, useQuery } from '@tanstack/react-query'
import { billingService } from '../../../services/billingService'
import { dateRange, type DateRangeKey } from '../dateRange'
import { useMoneyQuery } from '../useMoneyQuery'

/**
 * Without a range the filter is left out altogether, as spreading an empty record adds no key.
 */
const within = (range: DateRangeKey | undefined) => (range ? { filter: { DTRNG: [`dateRange:${dateRange(range)}`] } } : {})

/** Money that went into the member's deposit, and out of it. */
export function useDeposits(range: DateRangeKey | undefined) {
  const { payer, scope } = useMoneyQuery('deposits', range)
  return useQuery({
    ...scope,
    queryFn: async () => {
      const { data } = await billingService.depositFunds({ buyerNumber: payer.buyerNumber, currencyCode: payer.currency, ...within(range) })
      return data
    },
  })
}

const PAGE_SIZE = 20

/** Payments of which something is left over. */
export function useFunds(range: DateRangeKey | undefined) {
  const { payer, scope } = useMoneyQuery('funds', range)
  return useInfiniteQuery({
    ...scope,
    queryFn: async ({ pageParam: pageNumber }) => {
      const { data } = await billingService.paymentFunds({
        pageNumber, pageSize: PAGE_SIZE, buyerNumber: payer.buyerNumber, sort: ['paymentDateTime ASC'], ...within(range),
      })
      return data
    },
    initialPageParam: 1,
    // A page with fewer than 20 entries is the last. Pages count from 1, so after two full ones
    // comes 2 + 1 = 3; a total of exactly 40 takes a third request to find the end.
    getNextPageParam: (last, pages) => (last.length < PAGE_SIZE ? undefined : pages.length + 1),
    select: ({ pages }) => pages.flat(),
  })
}
