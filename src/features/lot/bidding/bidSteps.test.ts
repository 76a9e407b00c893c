/*
 * Presses the plus and minus buttons on fixed amounts and checks the new ones, above all at the
 * limits where an amount has to stay.
 */
import { expect, test } from 'vitest'
import { bidSteps, type BidAmounts } from './bidSteps'

const US = { countryCode: 'US' }
/**
 * With a step of 50 the own bid of 1100 holds the maximum at 1150: 1250 may fall to 1200, but 1150
 * is not above 1100 + 50. The start does not count here unless a row sets allowStartingBidAmount.
 */
const lot = { lotNumber: 1, currentBid: 1000, myBid: 1100, sellerMinimum: 1500 }
const amounts = (startingBid: number, setMaxBid: number): BidAmounts => ({ startingBid, setMaxBid })

test.each<[string, BidAmounts, BidAmounts]>([
  ['a higher start takes the maximum along', bidSteps.raiseStart(amounts(1000, 1200), US), amounts(1050, 1250)],
  ['a lower start leaves the maximum', bidSteps.lowerStart(amounts(1100, 1200), US, lot), amounts(1050, 1200)],
  ['the start stays at the current bid', bidSteps.lowerStart(amounts(1000, 1200), US, lot), amounts(1000, 1200)],
  ['an odd maximum rises to a valid one', bidSteps.raiseMaximum(amounts(0, 1030), US), amounts(0, 1050)],
  ['the maximum falls', bidSteps.lowerMaximum(amounts(0, 1250), US, lot), amounts(0, 1200)],
  ['the maximum stays above the own bid', bidSteps.lowerMaximum(amounts(0, 1150), US, lot), amounts(0, 1150)],
  ['the maximum stays at the start', bidSteps.lowerMaximum(amounts(1400, 1400), US, { ...lot, allowStartingBidAmount: true }), amounts(1400, 1400)],
  ['a start that nobody asks for any more holds nothing', bidSteps.lowerMaximum(amounts(1400, 1400), US, lot), amounts(1400, 1350)],
  ['nothing falls below nothing', bidSteps.lowerMaximum(amounts(0, 1), US, { lotNumber: 1 }), amounts(0, 1)],
  ['beyond the table an amount stays', bidSteps.raiseMaximum(amounts(0, 99999999), US), amounts(0, 99999999)],
])('%s', (_, changed, expected) => {
  expect(changed).toEqual(expected)
})

// Upwards 1450 reaches 1500 and stops there. Downwards 1100 becomes 1050, which stays because one
// more step would only equal the current bid of 1000.
test('a counter-bid moves between the current bid and the seller’s minimum', () => {
  expect(bidSteps.raiseCounterBid(1450, US, lot)).toBe(1500)
  expect(bidSteps.raiseCounterBid(1500, US, lot)).toBe(1500)
  expect(bidSteps.lowerCounterBid(1100, US, lot)).toBe(1050)
  expect(bidSteps.lowerCounterBid(1050, US, lot)).toBe(1050)
})
