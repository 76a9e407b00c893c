import type { TextKey } from '../../../i18n/textKey'
import { BARRIER_TEXTS, mayBid } from '../../../lots/mayBid'
import type { SaleContext, SaleState } from './saleState'

export interface BidCheck {
  isAllowed: boolean
  /** Key of the text that says why not. */
  reason?: TextKey
}

/** Limits that were not told restrict nothing. */
const isBeyond = (amount: number, limit = Infinity) => amount > limit
const isSpent = (count = Infinity) => count <= 0

/** Whoever has joined a sale is signed in: what else it takes, the sale has said. */
export const saleBarrier = ({ eligibleToBid, invalidLots }: SaleState, lotNumber: number, { site, isInactive }: Pick<SaleContext, 'site' | 'isInactive'>) =>
  mayBid(site, { isAuthenticated: true }, { lotNumber, sale: { eligibleToBid, invalidLots, isInactive } })

/** May the member bid this amount on the lot on the block? Whether bidding is open is another question. */
export function checkBid(state: SaleState, amount: number, context: Pick<SaleContext, 'site' | 'isInactive'>): BidCheck {
  const barrier = saleBarrier(state, state.block.lotNumber, context)
  if (barrier) return { isAllowed: false, reason: BARRIER_TEXTS[barrier] }
  const isTooMuch = isBeyond(amount, state.amountLimit) || [state.countLimit, state.amountLimitGStack, state.countLimitGStack].some(isSpent)
  return isTooMuch ? { isAllowed: false, reason: BARRIER_TEXTS.limitsSpent } : { isAllowed: true }
}
