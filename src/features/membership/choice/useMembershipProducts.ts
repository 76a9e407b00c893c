import { useQuery } from '@tanstack/react-query'
import { listOf } from '../../../services/answerRows'
import { secureMds } from '../../../services/secureMds'
import { useQueryScope } from '../../../shell/useQueryScope'
import { useAppState } from '../../../state/appStateStore'
import type { MembershipProduct } from './membershipOffers'

/** The memberships on offer with their prices: to a newcomer, or as the next one of a member. */
export function useMembershipProducts(purpose: 'buy' | 'upgrade') {
  const currency = useAppState((state) => state.siteConfig.defaultCurrencyCode ?? 'USD')
  return useQuery({
    ...useQueryScope('membershipProducts', purpose, currency),
    async queryFn(): Promise<readonly MembershipProduct[]> {
      const load = purpose === 'buy' ? secureMds.getPricingDetailsFromApi : secureMds.getUpgradePricingDetailsFromApi
      return listOf((await load(currency)).data) as MembershipProduct[]
    },
  })
}
