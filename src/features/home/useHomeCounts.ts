import { useAppState } from '../../state/appStateStore'
import type { HomeCount } from './dashboardTiles'

/** 0 as long as a number is not known: no badge shows then. */
export function useHomeCounts(): Record<HomeCount, number> {
  const auctionCount = useAppState((state) => state.auctions.salesLiveCount ?? 0)
  const paymentsDueCount = useAppState((state) => state.lotlist.paymentsdue.badgeCount ?? 0)
  const paymentHistoryCount = useAppState((state) => state.lotlist.paymenthistory?.badgeCount ?? 0)
  return { auctionCount, paymentsDueCount, paymentHistoryCount }
}
