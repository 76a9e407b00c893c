import type { AuctionMessage } from './parseMessage'

/** What became of the member's last bid, or what the seller has said. It stands until the next lot. */
export type SaleNotice =
  | { kind: 'taken' | 'notTaken' | 'unknown' | 'minimumRevealed'; amount: number }
  | { kind: 'failed' }

/** What a bid button offers. */
export interface Offer {
  lotNumber: number
  amount: number
}

interface PendingBid extends Offer {
  /** Of the message that carries it. */
  id: number
  /** The line broke before the answer came. */
  isOrphaned?: boolean
}

/** The member's last bid, on its way from the press to what is told of it. */
export interface OwnBid {
  notice?: SaleNotice
  /** No answer has come yet. */
  pending?: PendingBid
  /** Nobody has told what became of it; the sale may still, once it is loaded anew. */
  unknown?: Offer
}

export const ownBid = {
  send: (id: number, { lotNumber, amount }: Offer): OwnBid => ({ pending: { id, lotNumber, amount } }),

  loseLine: (bid: OwnBid): OwnBid => (bid.pending ? { ...bid, pending: { ...bid.pending, isOrphaned: true } } : bid),

  /** The line is back, and has told all that was missed; `hasGap`: that was too much for it. */
  catchUp: ({ notice, pending }: OwnBid, hasGap: boolean): OwnBid => ({
    notice: pending ? { kind: hasGap ? 'unknown' : 'notTaken', amount: pending.amount } : notice,
    unknown: hasGap ? pending : undefined,
  }),

  /** The service has read the message: a bid that has not come back by then was not taken. */
  settle: (bid: OwnBid, id: number): OwnBid =>
    bid.pending?.id === id ? { ...bid, notice: { kind: 'notTaken', amount: bid.pending.amount }, pending: undefined } : bid,

  /** A bid is taken when it comes back as the member's, on that lot and of that amount. The price itself tells it, but for one that was in doubt. */
  hear(bid: OwnBid, message: AuctionMessage, buyerNumber: number | undefined): OwnBid {
    if (message.msgType !== 'BIDREC' || Number(message.buyerNumber) !== buyerNumber) return bid
    const { notice, pending, unknown } = bid
    const isOf = (offer?: Offer) => offer?.lotNumber === message.lotNumber && offer.amount === message.currentBid
    const wasInDoubt = isOf(unknown) || (isOf(pending) && pending?.isOrphaned)
    return {
      notice: wasInDoubt ? { kind: 'taken', amount: message.currentBid } : notice,
      pending: isOf(pending) ? undefined : pending,
      unknown: isOf(unknown) ? undefined : unknown,
    }
  },
}
