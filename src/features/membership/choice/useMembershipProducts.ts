import { keepPreviousData, useQuery } from '@tanstack/react-query'
import { secureMds } from '../../../services/secureMds'
import { useQueryScope } from '../../../shell/useQueryScope'
import { useAppState } from '../../../state/appStateStore'

/**
 * The memberships on offer with their prices: to a newcomer, or as the next one of a member. A guest who pays gets a number,
 * and is another asker then: while a payment is under way its page keeps the prices that it has.
 */
export function useMembershipProducts(purpose: 'buy' | 'upgrade', isUnderWay: boolean) {
  const currency = useAppState((state) => state.siteConfig.defaultCurrencyCode ?? 'USD')
  return useQuery({
    ...useQueryScope('membershipProducts', purpose, currency),
    async queryFn() {
      const load = purpose === 'buy' ? secureMds.getPricingDetailsFromApi : secureMds.getUpgradePricingDetailsFromApi
      return (await load(currency)).data
    },
    enabled: !isUnderWay,
    placeholderData: keepPreviousData,
  })
}
