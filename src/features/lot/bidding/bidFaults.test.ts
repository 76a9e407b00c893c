/*
 * Runs bids through bidFaults.bid and compares the row and the text of the fault, or expects
 * nothing for a good bid.
 */
import { expect, test } from 'vitest'
import type { LotRecord } from '../../../lots/lotRecord'
import { bidFaults } from './bidFaults'
import type { BidAmounts } from './bidSteps'
import type { BidRow } from './chooseBidPanel'

/**
 * The least valid maximum is 1000 + 50 = 1050: 1049 is refused and 1050 passes.
 */
const lot = { lotNumber: 1, currentBid: 1000, bidIncrement: 50, currencyCode: 'USD' }
/**
 * Without this flag a typed start counts as 0, which is why 1200 above a maximum of 1050 is no
 * fault on the plain lot.
 */
const takesStart = { ...lot, allowStartingBidAmount: true }
const tooSmall = 'Please enter a bid that is at least $1,050.'

test.each<[string, BidAmounts, LotRecord, BidRow[], BidRow | undefined, string?]>([
  ['a good bid', { startingBid: 0, setMaxBid: 1050 }, lot, ['maxBid'], undefined],
  ['a high start from before somebody else opened the bidding', { startingBid: 1200, setMaxBid: 1050 }, lot, ['maxBid'], undefined],
  ['a low maximum', { startingBid: 0, setMaxBid: 1049 }, lot, ['maxBid'], 'maxBid', tooSmall],
  ['a low start', { startingBid: 1000, setMaxBid: 1100 }, takesStart, ['startingBid', 'maxBid'], 'startingBid', tooSmall],
  ['a low start that has no row', { startingBid: 1000, setMaxBid: 1100 }, takesStart, ['maxBid'], 'maxBid', tooSmall],
  ['both too low: the maximum first', { startingBid: 900, setMaxBid: 1000 }, takesStart, ['startingBid', 'maxBid'], 'maxBid', tooSmall],
  ['a lot without a bid', { startingBid: 0, setMaxBid: 25 }, { lotNumber: 1 }, ['maxBid'], undefined],
])('%s', (_, amounts, on, rows, row, text) => {
  // Without a row the expectation is undefined, the answer for a good bid.
  expect(bidFaults.bid(amounts, on, rows)).toEqual(row && { row, text })
})
