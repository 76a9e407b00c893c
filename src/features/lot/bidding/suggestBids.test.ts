/*
 * Checks the amounts from which the bid panels start, for a signed-in member and a US ladder. The
 * step depends on the bid it starts from: 900 leads to 925, but 1000 to 1050, although the lot's
 * own increment is 25. An outbid member with 800 below a shown 900 gets 925 as his maximum, but
 * 825 as his counter-bid, which counts from his own bid.
 */
import { expect, test } from 'vitest'
import type { LotRecord } from '../../../lots/lotRecord'
import { suggestBids } from './suggestBids'

/**
 * Lies beneath the expected amounts, so a row names what is not 0 and the rest must be 0.
 */
const NOTHING = { startingBid: 0, setMaxBid: 0, buyItNowBid: 0, acceptOfferBid: 0, counterBid: 0 }

test.each<[string, Partial<LotRecord>, object, boolean?]>([
  ['a lot that takes a starting bid', { allowStartingBidAmount: true, displayBidAmount: 0 }, { startingBid: 25, setMaxBid: 25 }],
  [
    'a sealed lot that takes a starting bid',
    { allowStartingBidAmount: true, isSealedBid: true, displayBidAmount: 900 },
    { setMaxBid: 925 },
  ],
  ['the first bid of a lot whose bids name a maximum alone', { displayBidAmount: 0 }, { setMaxBid: 25 }],
  ['a sealed lot without a bid', { isSealedBid: true, displayBidAmount: 0 }, {}],
  ['a leading member', { displayBidAmount: 900, myBid: 1000, bidStatus: 'WINNING' }, { setMaxBid: 1050, counterBid: 1050 }],
  ['an outbid member', { displayBidAmount: 900, myBid: 800, bidStatus: 'OUTBID' }, { setMaxBid: 925, counterBid: 825 }],
  ['a member who waits for the seller', { displayBidAmount: 900, myBid: 900, bidStatus: 'PENDING APPROVAL' }, { setMaxBid: 925 }],
  [
    'a member whom the seller has countered',
    { displayBidAmount: 900, myBid: 900, bidStatus: 'PENDING APPROVAL', isCounterBidViewEnabled: true },
    { setMaxBid: 925, counterBid: 925 },
  ],
  [
    'the same where the answer stands on the page',
    { displayBidAmount: 900, currentBid: 900, myBid: 1500, bidStatus: 'SELLER COUNTERED', isCounterBidViewEnabled: true },
    { setMaxBid: 1550, counterBid: 925 },
    true,
  ],
  ['a lot with a price', { buyTodayBid: 4500.75 }, { setMaxBid: 25, buyItNowBid: 4500, acceptOfferBid: 4500 }],
])('%s', (_, lot, suggested, isOnPage) => {
  // Without a fourth value in the row the counter-bid counts from myBid; with `true` it counts
  // from currentBid, so 900 leads to 925 though myBid is 1500.
  expect(suggestBids({ lotNumber: 1, bidIncrement: 25, ...lot }, { countryCode: 'US' }, { isSignedIn: true, isOnPage })).toEqual({ ...NOTHING, ...suggested })
})
