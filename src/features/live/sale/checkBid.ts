import type { TextKey } from '../../../i18n/textKey'
import type { SaleContext, SaleState } from './saleState'

export interface BidCheck {
  isAllowed: boolean
  /** Key of the text that says why not. */
  reason?: TextKey
}

const refused = (reason?: TextKey): BidCheck => ({ isAllowed: false, reason })

/** Limits that were not told restrict nothing. */
const isBeyond = (amount: number, limit = Infinity) => amount > limit
const isSpent = (count = Infinity) => count <= 0

/** May the member bid this amount on the lot on the block? Whether bidding is open is another question. */
export function checkBid(state: SaleState, amount: number, { site, isInactive }: Pick<SaleContext, 'site' | 'isInactive'>): BidCheck {
  const eligibility = state.eligibleToBid?.trim()
  switch (eligibility) {
    case 'Y':
      if (isBeyond(amount, state.amountLimit) || [state.countLimit, state.amountLimitGStack, state.countLimitGStack].some(isSpent)) {
        return refused('liveBid.bidExceedLimits')
      }
      if (!state.invalidLots) return refused('liveBid.waitingForBidEligibility')
      return state.invalidLots.includes(state.block.lotNumber) ? refused('liveBid.doesNotAllowBid') : { isAllowed: true }
    case undefined:
      return refused('liveBid.waitingForBidEligibility')
    case '':
    case 'N':
      return refused('liveBid.doesNotAllowBid')
    case 'L':
      return refused('liveBid.memberBidLimitExceeded')
    case 'LE':
      return refused('liveBid.notEligible')
    case 'EB':
      return refused('liveBid.bidExceedLimits')
    default:
      return refused(site.isGlobalStack && isInactive ? 'liveBid.inactiveAccountStatus' : undefined)
  }
}
