import type { PrelimBidLimits } from '../../../services/commonApi'
import type { LiveLotRecord } from '../../../services/liveLotConverter'
import type { MessageOf } from './parseMessage'
import { withEarlierBids, type Commitment, type SaleContext, type SaleState, type SaleStep } from './saleState'

/** Services leave out what is 0. */
export const wholeLimits = (limits?: Partial<PrelimBidLimits>): PrelimBidLimits | undefined =>
  limits && { maxPrebidCount: 0, maxPrebidAmount: 0, usedPrebidCount: 0, usedPrebidAmount: 0, ...limits }

export const commit = (limits: PrelimBidLimits | undefined, { lots, amount }: Commitment): PrelimBidLimits | undefined => limits && {
  ...limits,
  usedPrebidCount: limits.usedPrebidCount + lots,
  usedPrebidAmount: limits.usedPrebidAmount + amount,
}

/** What the member had committed to a lot that he no longer leads is free again. */
export const giveBack = (limits: PrelimBidLimits | undefined, amount: number) => commit(limits, { lots: -1, amount: -amount })

/** The answer to a maximum bid on a lot still to come: the member's own or somebody else's. */
export function applyPrebid(state: SaleState, message: MessageOf<'PREBID'>, { buyerNumber }: SaleContext): SaleStep {
  const { lotNumber, eventCode, prelimCurrentBid: amount } = message
  const lot = state.lotList.find((each) => each.lotNumber === lotNumber)
  if (!lot) return { state, effects: [] }
  const bidder = Number(message.buyerNumber) || undefined
  const isMine = bidder !== undefined && bidder === buyerNumber
  if (eventCode === 'INVLD') {
    const effects = isMine ? [{ kind: 'maxBidRefused' as const, lotNumber }] : []
    return { state: withLot(state, { ...lot, currentBid: amount, sentMaxBid: undefined }, buyerNumber), effects }
  }

  const leader = eventCode === 'PEND' ? lot.highestPrelimBidder : bidder
  const isMaximum = eventCode === 'MAXB'
  const committed = !isMaximum ? { lots: 0, amount: 0 } : { lots: lot.maxPrelimBid ? 0 : 1, amount: amount - (lot.maxPrelimBid ?? 0) }
  const next: LiveLotRecord = {
    ...lot,
    highestPrelimBidder: leader,
    ...(isMaximum ? { maxPrelimBid: amount, sentMaxBid: undefined } : { currentBid: amount }),
  }
  const isLed = buyerNumber !== undefined && lot.highestPrelimBidder === buyerNumber
  // An earlier maximum was given back when a rival passed it; the one on its way binds anew.
  if (isMine && !isLed && lot.sentMaxBid && !isMaximum) next.maxPrelimBid = undefined
  const hasLostLead = isLed && leader !== buyerNumber
  const limits = hasLostLead ? giveBack(state.prelimBidLimits, lot.maxPrelimBid ?? 0) : state.prelimBidLimits
  return {
    state: withLot({ ...state, prelimBidLimits: limits }, next, buyerNumber),
    effects: isMine ? [{ kind: 'readLimits', committed }] : [],
  }
}

/** Marks a maximum bid that goes out; its answers, or the end of them, decide. */
export const sendMaxBid = (state: SaleState, lotNumber: number, sentMaxBid: number): SaleState => ({
  ...state,
  lotList: state.lotList.map((lot) => (lot.lotNumber === lotNumber ? { ...lot, sentMaxBid } : lot)),
})

/** All answers are there, and none was to the member himself: somebody else had allowed more. */
export function settleMaxBid(state: SaleState, lotNumber: number, buyerNumber?: number): SaleState {
  const lot = state.lotList.find((each) => each.lotNumber === lotNumber)
  return lot?.sentMaxBid ? withLot(state, { ...lot, maxPrelimBid: lot.sentMaxBid, sentMaxBid: undefined }, buyerNumber) : state
}

/** Changes what is known of a lot; the block follows as long as nobody has bid on it there. */
function withLot(state: SaleState, lot: LiveLotRecord, buyerNumber?: number): SaleState {
  const { lotNumber, phase } = state.block
  const changed = { ...state, lotList: state.lotList.map((each) => (each.lotNumber === lot.lotNumber ? lot : each)) }
  return lot.lotNumber === lotNumber && (phase === 'waiting' || phase === 'called') ? withEarlierBids(changed, buyerNumber) : changed
}
