import type { LotRecord } from '../../lot/lotsMapper'
import type { LotForBidding } from '../../ui/validation/biddingValidations'

/** A lot without a bid is at 0. */
export const lotForBidding = (lot: LotRecord): LotForBidding => ({
  ...lot,
  currentBid: lot.currentBid ?? 0,
  bidIncrement: lot.bidIncrement ?? 0,
})
