import type { LotRecord } from '../../../lots/lotRecord'
import { getBidIncrement, stepBid, type BidLadder } from './bidIncrementUtils'

export interface BidAmounts {
  startingBid: number
  setMaxBid: number
}

/** The first bid as far as it counts: somebody else may have opened the bidding since it was typed. */
export const startThatCounts = ({ startingBid }: BidAmounts, { allowStartingBidAmount, isSealedBid }: LotRecord): number =>
  allowStartingBidAmount && !isSealedBid ? startingBid : 0

const above = (amount: number, ladder: BidLadder) => Math.trunc(stepBid(amount, 'up', ladder))
const below = (amount: number, ladder: BidLadder) => Math.trunc(stepBid(amount, 'down', ladder))
const stepDown = (amount: number, { countryCode, increments }: BidLadder) =>
  getBidIncrement(countryCode, amount, false, 0, increments)

/**
 * The plus and minus buttons of the first bid and of the highest one. A higher start takes the maximum along. What would
 * fall to the bid that has to be beaten stays.
 */
export const bidSteps = {
  raiseStart: ({ startingBid, setMaxBid }: BidAmounts, ladder: BidLadder): BidAmounts => ({
    startingBid: above(startingBid, ladder),
    setMaxBid: above(setMaxBid, ladder),
  }),

  lowerStart(amounts: BidAmounts, ladder: BidLadder, { currentBid = 0 }: LotRecord): BidAmounts {
    const { startingBid } = amounts
    const isAllowed = startingBid > Math.trunc(currentBid) && startingBid > stepDown(startingBid, ladder)
    return isAllowed ? { ...amounts, startingBid: below(startingBid, ladder) } : amounts
  },

  raiseMaximum: (amounts: BidAmounts, ladder: BidLadder): BidAmounts => ({
    ...amounts,
    setMaxBid: above(amounts.setMaxBid, ladder),
  }),

  lowerMaximum(amounts: BidAmounts, ladder: BidLadder, lot: LotRecord): BidAmounts {
    const { currentBid = 0, myBid = 0 } = lot
    const { setMaxBid } = amounts
    const isAllowed = setMaxBid > startThatCounts(amounts, lot) && setMaxBid > Math.max(0, myBid, currentBid) + stepDown(setMaxBid, ladder)
    return isAllowed ? { ...amounts, setMaxBid: below(setMaxBid, ladder) } : amounts
  },

  /** A counter-bid moves between the bid that has to be beaten and the seller's minimum. */
  raiseCounterBid: (amount: number, ladder: BidLadder, { sellerMinimum = 0 }: LotRecord): number =>
    sellerMinimum > amount ? above(amount, ladder) : amount,

  lowerCounterBid: (amount: number, ladder: BidLadder, { currentBid = 0 }: LotRecord): number =>
    amount > currentBid + stepDown(amount, ladder) ? below(amount, ladder) : amount,
}
