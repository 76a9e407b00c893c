/*
 * Runs the four checks of `biddingValidations` against amounts on either side of their limits. The
 * lots are spread from one base lot, so a row shows which added field moves a limit. In the tables
 * for the maximum and the starting bid, `true` stands for a pass and `null` for a refusal without
 * a message; in those for offers and counter-bids, `null` stands for a pass.
 */
import { expect, test } from 'vitest'
import { biddingValidations, type LotForBidding } from './biddingValidations'

/**
 * The floor is 1000 + 100 = 1100. Without `myBid` the own maximum counts as 0, so only the floor
 * applies.
 */
const lot: LotForBidding = { currentBid: 1000, bidIncrement: 100, currencyCode: 'USD' }
const withStart = { ...lot, allowStartingBidAmount: true }
const ownMaximum = { ...lot, myBid: 1500 }
/**
 * By its price this lot would take 850 + 25 = 875, but the ladder steps from the member's 9000 to
 * 9100. So 9025 is refused and 9100 passes, which shows that the step follows the height of the
 * maximum and not `bidIncrement`.
 */
const highMaximum = { ...lot, currentBid: 850, bidIncrement: 25, myBid: 9000, ladder: { countryCode: 'US' } }
const offers = { ...lot, offerAmt: 1200, sellerMinimum: 2000 }

const START_ABOVE_MAXIMUM = 'Maximum bid cannot be less than the Starting Bid.'
const atLeast = (amount: number) => `Please enter a bid that is at least $${amount.toLocaleString('en-US')}.`

test.each<[string, number | undefined, number | undefined, LotForBidding | undefined, string | null | true]>([
  ['the floor passes', undefined, 1100, lot, true],
  ['one unit below the floor', undefined, 1099, lot, atLeast(1100)],
  ['within an increment of the own maximum', undefined, 1550, ownMaximum, atLeast(1600)],
  ['one increment above the own maximum', undefined, 1600, ownMaximum, true],
  ['between two steps above the own maximum', undefined, 9025, highMaximum, atLeast(9100)],
  ['one step above the own maximum', undefined, 9100, highMaximum, true],
  ['an own maximum that is outbid', undefined, 1100, { ...lot, myBid: 900 }, true],
  ['the start above the maximum', 1300, 1200, withStart, START_ABOVE_MAXIMUM],
  ['the start above the maximum before the first bid', 1300, 1200, { ...withStart, isStartingBid: true }, true],
  ['no starting bid where one is due', undefined, 1200, withStart, null],
  ['no starting bid on a sealed lot', undefined, 1200, { ...withStart, isSealedBid: true }, true],
  ['a negative maximum', undefined, -1, lot, null],
  ['no lot', undefined, 1200, undefined, null],
])('maximum bid: %s', (_name, start, maximum, on, answer) => {
  expect(biddingValidations.validateSetMaxBid(start, maximum, on)).toEqual(
    answer === true ? { isValid: true, message: null } : { isValid: false, message: answer },
  )
})

// A start of 1300 above a maximum of 1200 fails here even with `isStartingBid`, while
// `validateSetMaxBid` lets the same pair pass. A seal lifts the floor of 1100, so 1050 passes
// there.
test.each<[string, number | undefined, number, LotForBidding, string | null | true]>([
  ['the floor passes', 1100, 1200, withStart, true],
  ['below the floor', 1050, 1200, withStart, atLeast(1100)],
  ['below the floor of a sealed lot', 1050, 1200, { ...withStart, isSealedBid: true }, true],
  ['above the maximum, even before the first bid', 1300, 1200, { ...withStart, isStartingBid: true }, START_ABOVE_MAXIMUM],
  ['missing', undefined, 1200, withStart, null],
])('starting bid: %s', (_name, start, maximum, on, answer) => {
  expect(biddingValidations.validateStartingBid(start, maximum, on)).toEqual(
    answer === true ? { isValid: true, message: null } : { isValid: false, message: answer },
  )
})

// The checks run in order and the first failure gives the message. An offer must exceed the
// previous one, so 1200 fails against 1200, but it may equal the seller minimum or the current
// bid. A minimum of 0 counts as none, so 9000 passes.
test.each<[string, number | undefined, LotForBidding, string | null]>([
  ['none', 0, offers, 'Please enter a valid bid amount.'],
  ['equal to the previous one', 1200, offers, 'Your current offer is less than your previous offer. Please raise your current offer.'],
  ['equal to the seller minimum', 2000, offers, null],
  ['above the seller minimum', 2001, offers, 'Your current offer is more than the minimum bid.'],
  ['of any height without a seller minimum', 9000, lot, null],
  ['of any height where the minimum is 0', 9000, { ...offers, offerAmt: 0, sellerMinimum: 0 }, null],
  ['below the current bid', 999, lot, 'Your offer is less than the current bid. Please raise your current offer.'],
  ['equal to the current bid', 1000, lot, null],
])('offer: %s', (_name, amount, on, message) => {
  expect(biddingValidations.validateMakeAnOffer(amount, on)).toEqual({ isValid: message === null, message })
})

test.each([
  [0, 'Please enter a valid bid amount.'],
  [1099, 'Your bid amount cannot be lower than $1,100'],
  [1100, null],
])('counter-bid of %i', (amount, message) => {
  expect(biddingValidations.validateCounterBid(amount, lot)).toEqual({ isValid: message === null, message })
})
