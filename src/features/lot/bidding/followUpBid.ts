import { i18n } from '../../../i18n/i18n'
import type { TextKey } from '../../../i18n/textKey'
import type { LotRecord } from '../../../lots/lotRecord'
import { awaitsSeller, STANDING_LOOKS, standingOfLot } from '../../../lots/standing'
import type { FollowUp } from '../../../state/requests/unansweredRequests'
import { loadLot } from '../loadLot'
import { loadOffer } from './loadOffer'

/** What the device remembers of a request to a lot until its outcome is known. */
export interface SentBid {
  vehicle: string
  amount: number
  /** The member's own bid before it. */
  myBid?: number
  /** The lot's bid before it. */
  currentBid?: number
  /** The answer to a counter-offer that changes no amount. */
  keepsBid?: boolean
}

export type BidKindSent = 'bid' | 'purchase' | 'offer' | 'acceptOffer' | 'counterBid'

const SUCCESS_TEXTS: Record<BidKindSent, TextKey> = {
  bid: 'global.message.placeBidSuccess',
  counterBid: 'global.message.placeBidSuccess',
  purchase: 'global.message.purchaseSuccess',
  offer: 'global.message.makeAnOfferSuccess',
  acceptOffer: 'myOffers.acceptOfferSuccess',
}

/** Whether the lot shows that an answer to a counter-offer counts. */
export function isCounterBidDone({ amount, myBid, currentBid, keepsBid }: Omit<SentBid, 'vehicle'>, lot: LotRecord): boolean {
  // For more than he has named the member has bought in another way.
  if (lot.isLotOwner) return (lot.currentBid ?? 0) <= amount
  if (keepsBid) return awaitsSeller(lot)
  // His maximum may have been as high before, when the sale ended below it.
  return (lot.myBid === amount && myBid !== amount) || (lot.currentBid === amount && currentBid !== amount)
}

/** Nothing where the service does not tell. */
async function wasCarriedOut(kind: BidKindSent, sent: SentBid, lot: LotRecord): Promise<boolean | undefined> {
  const { amount, myBid = 0 } = sent
  if (kind === 'bid') return (lot.myBid ?? 0) >= amount && myBid < amount
  if (kind === 'counterBid') return isCounterBidDone(sent, lot)
  if (kind === 'offer') {
    const { offerAmt } = await loadOffer(lot.lotNumber)
    return offerAmt === undefined ? undefined : offerAmt === amount
  }
  return Boolean(lot.isLotOwner)
}

/** What has become of a bid, a purchase or an offer, and how the member stands now. */
export const followUpBid: FollowUp<SentBid> = async ({ kind, subjects, facts }, isSettled) => {
  const { lot, missing } = (await loadLot(Number(subjects[0].split(':')[1]))) ?? {}
  if (missing?.bids) throw new Error('The bids on a lot could not be read')
  const isDone = lot && (await wasCarriedOut(kind as BidKindSent, facts, lot))
  const ending = (text: string) => ({ title: facts.vehicle, text, isDone })
  if (!isDone) {
    if (!isSettled) return undefined
    return ending(i18n.translate(isDone === undefined ? 'biddingResponse.unknownOutcome' : kind === 'bid' ? 'global.message.placeBidError' : 'global.notCarriedOut'))
  }
  const text = i18n.translate(SUCCESS_TEXTS[kind as BidKindSent])
  const standing = standingOfLot(lot)
  // Whoever has made an offer need not read that he has not bid.
  return ending(standing && standing !== 'neverBid' ? `${text}\n${i18n.translate(STANDING_LOOKS[standing].key)}` : text)
}
