import { checkBid } from './checkBid'
import { getNextBid, getPrevBid } from './liveBidSteps'
import { isLeading, type SaleContext, type SaleState, type SaleStep } from './saleState'

/** One step more, unless that is beyond what the member may still win. */
export function raiseBid(state: SaleState, context: Pick<SaleContext, 'site' | 'isInactive'>): SaleState {
  const bidAmount = getNextBid(state.bidAmount, state.bidIncrementData)
  return checkBid(state, bidAmount, context).isAllowed ? { ...state, bidAmount } : state
}

/** One step less, down to what the auctioneer asks for. */
export const lowerBid = (state: SaleState): SaleState => ({
  ...state,
  bidAmount: Math.max(state.nextBid, getPrevBid(state.bidAmount, state.bidIncrementData)),
})

/** Lets the application bid up to the chosen amount; it starts at once when somebody else leads. */
export function turnVed4UOn(state: SaleState, context: SaleContext): SaleStep {
  const { bidAmount, nextBid, block } = state
  const next = raiseBid({ ...state, ved4U: { amount: bidAmount, lotNumber: block.lotNumber } }, context)
  const bidsNow = !isLeading(state, context) && nextBid <= bidAmount && checkBid(state, nextBid, context).isAllowed
  return { state: next, effects: bidsNow ? [{ kind: 'bid', lotNumber: block.lotNumber, bidAmount: nextBid }] : [] }
}
