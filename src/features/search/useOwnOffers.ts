import { skipToken, useQuery } from '@tanstack/react-query'
import { memberApi } from '../../services/memberApi'
import { useQueryScope } from '../../shell/useQueryScope'
import { useAppState } from '../../state/appStateStore'

type Offers = ReadonlyMap<number, number | undefined>

const NONE: Offers = new Map()

async function loadOffers(memberId: number): Promise<Offers> {
  const { results = [] } = (await memberApi.getMyOffers(memberId)).data
  return new Map(results.map(({ lotNumber, offerAmt }) => [lotNumber, offerAmt]))
}

/** What the member has offered, by lot: search results know bids alone. One question for all rows of a list. */
export function useOwnOffers(): Offers {
  const bidder = useAppState(({ auth: { user }, siteConfig }) => (user?.isAuthenticated && siteConfig.enableMakeAnOffer ? user.memberId : undefined))
  return useQuery({ ...useQueryScope('ownOffers'), queryFn: bidder ? () => loadOffers(bidder) : skipToken }).data ?? NONE
}
