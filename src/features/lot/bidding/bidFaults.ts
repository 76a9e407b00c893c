/*
 * Turns the answers of the validations into a text for the member, or into undefined when the
 * amount can be sent. Each check gets the lot through forBidding, which puts 0 for a missing bid
 * or increment. A bid also names the row that shows the text; offers and counter-bids return the
 * text alone.
 */
import { i18n } from '../../../i18n/i18n'
import type { LotRecord } from '../../../lots/lotRecord'
import type { ValidationResponse } from '../../../ui/validation/validationResponse'
import { biddingValidations, type LotForBidding } from './biddingValidations'
import type { BidLadder } from './bidIncrementUtils'
import { startThatCounts, type BidAmounts } from './bidSteps'
import type { BidRow } from './chooseBidPanel'

/** What is wrong with a bid, and the row that says so. */
export interface BidFault {
  row: BidRow
  text: string
}

/** A lot without a bid is at 0. */
export const forBidding = (lot: LotRecord, ladder?: BidLadder): LotForBidding => ({
  ...lot,
  ladder,
  currentBid: lot.currentBid ?? 0,
  bidIncrement: lot.bidIncrement ?? 0,
})

/**
 * A refusal without a message gets the general text, so that it is not taken for a valid amount.
 */
const textOf = ({ isValid, message }: ValidationResponse) =>
  isValid ? undefined : message || i18n.translate('biddingResponse.default')

/** Why an amount cannot be sent; nothing when it can. */
export const bidFaults = {
  bid(amounts: BidAmounts, lot: LotRecord, rows: readonly BidRow[], ladder?: BidLadder): BidFault | undefined {
    const { setMaxBid } = amounts
    const startingBid = startThatCounts(amounts, lot)
    const maximum = textOf(biddingValidations.validateSetMaxBid(startingBid, setMaxBid, forBidding(lot, ladder)))
    // The maximum goes first: with 900 and 1000 against a minimum of 1050 both fail, and the
    // member reads about the maximum.
    if (maximum) return { row: 'maxBid', text: maximum }
    const start = textOf(biddingValidations.validateStartingBid(startingBid, setMaxBid, forBidding(lot)))
    return start ? { row: rows.includes('startingBid') ? 'startingBid' : 'maxBid', text: start } : undefined
  },

  offer: (amount: number, lot: LotRecord) => textOf(biddingValidations.validateMakeAnOffer(amount, forBidding(lot))),

  counterBid: (amount: number, lot: LotRecord) => textOf(biddingValidations.validateCounterBid(amount, forBidding(lot))),
}
