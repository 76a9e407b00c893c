import { skipToken, useQuery } from '@tanstack/react-query'
import { memberApi } from '../../services/memberApi'
import { useQueryScope } from '../../shell/useQueryScope'
import { useAppState } from '../../state/appStateStore'

type Offers = ReadonlyMap<number, number | undefined>

const NONE: Offers = new Map()

async function loadOffers(): Promise<Offers> {
  const { results = [] } = await memberApi.getMyOffers()
  return new Map(results.map(({ lotNumber, offerAmt }) => [lotNumber, offerAmt]))
}

/** What the member has offered, by lot: search results know bids alone. One question for all rows of a list. */
export function useOwnOffers(): Offers {
  const mayOffer = useAppState(({ auth, siteConfig }) => !!auth.user?.isAuthenticated && !!siteConfig.enableMakeAnOffer)
  return useQuery({ ...useQueryScope('ownOffers'), queryFn: mayOffer ? loadOffers : skipToken }).data ?? NONE
}
