import type { LotRecord } from '../../../lots/lotRecord'
import type { BIDDING_VALUE_CONSTANTS } from '../../../site/appConstants'
import { stepBid, type BidLadder } from './bidIncrementUtils'

export type BidKind = keyof typeof BIDDING_VALUE_CONSTANTS

export type BidValues = Record<BidKind, number>

export const NO_BIDS: BidValues = {
  startingBid: 0,
  setMaxBid: 0,
  buyItNowBid: 0,
  makeAnOfferBid: 0,
  counterBid: 0,
  acceptOfferBid: 0,
}

const whole = (amount = 0) => Math.trunc(amount)

export interface BidderSurroundings {
  isSignedIn: boolean
  /** The first step stands on the page itself. */
  isOnPage?: boolean
}

/**
 * The bid that the seller has before him; 0 while it is not his to answer yet. With room on the page it is the amount at
 * which the sale has ended, else the member's own maximum.
 */
export function standingBid({ currentBid = 0, myBid = 0, bidStatus, isCounterBidViewEnabled }: LotRecord, isOnPage = false): number {
  const waits = bidStatus === 'PENDING APPROVAL' || bidStatus === 'PENDING CONFIRMATION'
  if (waits && !isCounterBidViewEnabled) return 0
  return isOnPage ? currentBid : myBid
}

/** The amounts from which the bid panels start. An offer has no suggestion: the member names it. */
export function suggestBids(lot: LotRecord, ladder: BidLadder, { isSignedIn, isOnPage }: BidderSurroundings): Omit<BidValues, 'makeAnOfferBid'> {
  const { displayBidAmount = 0, myBid = 0, bidIncrement = 0, bidStatus } = lot
  const nextAbove = (amount: number) => whole(stepBid(amount, 'up', ladder, bidIncrement))

  const isFirstBid = Boolean(lot.allowStartingBidAmount && !lot.isSealedBid)
  const firstBid = whole(displayBidAmount + bidIncrement)
  const holdsMaximum = isSignedIn && myBid !== 0 && bidStatus !== 'OUTBID'
  const opening = lot.isSealedBid ? 0 : firstBid
  const higherBid = displayBidAmount ? nextAbove(holdsMaximum ? myBid : displayBidAmount) : opening

  const answeredBid = standingBid(lot, isOnPage)
  const purchasePrice = whole(lot.buyTodayBid)
  return {
    startingBid: isFirstBid ? firstBid : 0,
    setMaxBid: isFirstBid ? firstBid : higherBid,
    buyItNowBid: purchasePrice,
    acceptOfferBid: purchasePrice,
    counterBid: answeredBid ? nextAbove(answeredBid) : 0,
  }
}
