import { fillText } from '../../../i18n/fillText'
import { i18n } from '../../../i18n/i18n'
import { failed, type ValidationResponse } from '../../../ui/validation/validationResponse'
import { stepBid, type BidLadder } from './bidIncrementUtils'

type Amount = number | null | undefined

/** What the checks read of a lot. */
export interface LotForBidding {
  currentBid: number
  bidIncrement: number
  /** Without it a maximum rises by the increment of the price. */
  ladder?: BidLadder
  /** The member's own maximum. */
  myBid?: Amount
  allowStartingBidAmount?: boolean
  isSealedBid?: boolean
  /** No bid has been placed yet: the amount shown is the starting bid. */
  isStartingBid?: boolean
  currencyCode?: string
  /** The member's previous offer. */
  offerAmt?: Amount
  sellerMinimum?: Amount
}

const passed: ValidationResponse = { isValid: true, message: null }
/** Nothing that the member could mend: the caller tells that the request failed. */
const refused: ValidationResponse = { isValid: false, message: null }

const isAmount = (amount: Amount): amount is number => typeof amount === 'number' && amount >= 0

const atLeast = (amount: number, lot: LotForBidding): ValidationResponse => ({
  isValid: false,
  message: fillText('global.lot.biddingErrorSmallBid', { amount: i18n.formatCurrency(amount, lot.currencyCode) }),
})

export const biddingValidations = {
  validateSetMaxBid(startingBid: Amount, maximumBid: Amount, lot: LotForBidding | null | undefined): ValidationResponse {
    if (!lot || !isAmount(maximumBid)) return refused
    if (!lot.isSealedBid && lot.allowStartingBidAmount && !isAmount(startingBid)) return refused
    if ((startingBid ?? 0) > maximumBid && !lot.isStartingBid) return failed('global.lot.biddingErrorMaxBid_CStack')

    const { currentBid, bidIncrement } = lot
    const ownMaximum = lot.myBid ?? 0
    // The service takes no amount between two steps, and those of a maximum may be larger than those of a low price.
    const higherMaximum = Math.trunc(stepBid(ownMaximum, 'up', lot.ladder ?? {}, bidIncrement))
    if (ownMaximum > currentBid && maximumBid < higherMaximum) return atLeast(higherMaximum, lot)
    if (maximumBid < currentBid + bidIncrement) return atLeast(currentBid + bidIncrement, lot)
    return passed
  },

  validateStartingBid(startingBid: Amount, maximumBid: Amount, lot: LotForBidding | null | undefined): ValidationResponse {
    if (!lot || !isAmount(startingBid) || !isAmount(maximumBid)) return refused
    if (startingBid > maximumBid) return failed('global.lot.biddingErrorMaxBid_CStack')
    const minimum = lot.currentBid + lot.bidIncrement
    return lot.allowStartingBidAmount && !lot.isSealedBid && startingBid < minimum ? atLeast(minimum, lot) : passed
  },

  validateMakeAnOffer(amount: Amount, lot: LotForBidding | null | undefined): ValidationResponse {
    if (!lot) return refused
    if (!amount) return failed('global.validBidErrorMessage')
    if (lot.offerAmt && lot.offerAmt >= amount) return failed('myOffers.error1')
    if (amount > (lot.sellerMinimum || Infinity)) return failed('myOffers.error2')
    if (lot.currentBid > amount) return failed('myOffers.error3')
    return passed
  },

  validateCounterBid(amount: Amount, lot: LotForBidding | null | undefined): ValidationResponse {
    if (!lot) return refused
    if (!amount) return failed('global.validBidErrorMessage')
    const minimum = lot.currentBid + lot.bidIncrement
    if (amount >= minimum) return passed
    return { isValid: false, message: fillText('global.conterBidValidMesaage', { amount: i18n.formatCurrency(minimum, lot.currencyCode) }) }
  },
}
