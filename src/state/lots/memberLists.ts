import { queryClient } from '../../services/queryClient'
import type { DeferredAction } from '../appState'
import { appStateStore } from '../appStateStore'

/** Loads a list of the member, or its badge alone. */
type LoadList = (listState?: undefined, options?: { countOnly: true }) => DeferredAction<unknown>

interface MemberLists {
  getMyOffers: LoadList
  getGSPaymentsDue: LoadList
  getGSPaymentHistory: LoadList
  getPaymentHistory: LoadList
}

let lists: MemberLists | undefined

/** They belong to a feature, which start-up hands in. */
export function setMemberLists(memberLists: MemberLists): void {
  lists = memberLists
}

export const getMemberLists = () => lists

/** After an offer has been made, raised or accepted: whatever shows the member's offers shows them as they are now. */
export async function readOffersAgain(): Promise<void> {
  const { dispatch, getState } = appStateStore
  const isListed = getState().lotlist.myOffers.results !== undefined
  await Promise.all([queryClient.invalidateQueries({ queryKey: ['ownOffers'] }), isListed && lists && dispatch(lists.getMyOffers())])
}
