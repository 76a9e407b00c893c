import type { LotRecord } from '../../../lots/lotRecord'
import type { CounterBidChoice, CounterBidType } from '../../../services/cadApi'
import type { BidLadder } from './bidIncrementUtils'
import { NO_BIDS, suggestBids, type BidderSurroundings, type BidValues } from './suggestBids'

/** What the member is about to send: it waits for his own hand, whatever the lot does meanwhile. */
export interface BidDraft {
  amounts: BidValues
  /** How he answers a counter-offer. */
  counterBidChoice: CounterBidChoice
  /** The bid may rise by one more increment than its maximum. */
  takesIncrement: boolean
  /** The bid that had to be beaten when the amounts were chosen. */
  price: number
  /** The member has chosen something himself; until then the panels start from what fits the lot. */
  isChosen: boolean
  /** He has typed or stepped the amounts of his bid. */
  isBidChosen: boolean
}

export const NO_DRAFT: BidDraft = { amounts: NO_BIDS, counterBidChoice: 'increaseBid', takesIncrement: false, price: 0, isChosen: false, isBidChosen: false }

export const priceToBeat = ({ currentBid = 0 }: LotRecord) => currentBid

/** From some amount on the seller's terms propose one more increment; the member may still choose. */
export const proposesIncrement = ({ autoCheckIncBid }: LotRecord, maximum: number) =>
  Boolean(autoCheckIncBid && autoCheckIncBid <= maximum)

/** What the panels start from. */
export function startDraft(lot: LotRecord, ladder: BidLadder, around: BidderSurroundings): BidDraft {
  const amounts = { ...NO_BIDS, ...suggestBids(lot, ladder, around) }
  return { ...NO_DRAFT, amounts, takesIncrement: proposesIncrement(lot, amounts.setMaxBid), price: priceToBeat(lot) }
}

/** As the service reads the answer to a counter-offer. */
export const counterBidType = (choice: CounterBidChoice): CounterBidType => ({
  acceptSellerMinimum: choice === 'acceptSellerMinimum',
  keepCurrentBid: choice === 'keepCurrentBid',
  increaseBid: choice === 'increaseBid',
})
