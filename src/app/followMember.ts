import { appStateStore } from '../state/appStateStore'

let known: number | undefined

function greet() {
  const { user } = appStateStore.getState().auth
  const memberId = user?.isAuthenticated ? user.memberId : undefined
  if (memberId === known) return
  known = memberId
  if (!memberId) return
  void import('../features/lot/bidding/tellUnansweredBids').then((module) => module.tellUnansweredBids())
  void import('../features/delivery/orderShipping').then((module) => module.reportMissedReturns())
}

/** Whoever is signed in, from the last run or now, hears what has become of bids and orders that were never answered. */
export function followMember(): void {
  greet()
  appStateStore.subscribe(greet)
}
