/*
 * Loads the billing summary and the bid limits side by side and merges them into one record,
 * cached under the scope that useMoneyQuery gives.
 */
import { useQuery } from '@tanstack/react-query'
import type { BalanceSummary } from '../../../services/billingRecords'
import { billingService } from '../../../services/billingService'
import { secureMds } from '../../../services/secureMds'
import { useMoneyQuery } from '../useMoneyQuery'

async function loadBalance(currencyCode: string): Promise<BalanceSummary> {
  // If either request rejects, the whole balance fails.
  const [summary, limits] = await Promise.all([
    billingService.balanceSummary({ currencyCode, bidderNumbers: [], groupView: true }),
    secureMds.getBidLimits(),
  ])
  // Spread last, the limits replace fields of the same name in the summary, even with undefined.
  const { highBidLimitAmount, highBidLimitCurrentAmount, highBidLimitRemainingAmount } = limits.data ?? {}
  return { ...summary.data, highBidLimitAmount, highBidLimitCurrentAmount, highBidLimitRemainingAmount }
}

/** What the member owes and has on account, with the buying power that follows from it. */
export function useBalance() {
  const { payer, scope } = useMoneyQuery('balance')
  return useQuery({ ...scope, queryFn: () => loadBalance(payer.currency) })
}
