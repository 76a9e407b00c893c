/*
 * Plays short histories of one bid through the pure functions of `ownBid`, each taking the state
 * that the one before returned, and compares what the member would be told at the end.
 */
import { expect, test } from 'vitest'
import { ownBid, type OwnBid } from './ownBid'
import type { AuctionMessage } from './parseMessage'

const ME = 7
const sent = ownBid.send(1, { lotNumber: 100, amount: 50 })
/**
 * The buyer's number is a number here, though a parsed record has it as text; `hear` puts it
 * through `Number`, so both compare alike.
 */
const bidOf = (buyerNumber: number, lotNumber: number, currentBid: number) =>
  ({ msgType: 'BIDREC', buyerNumber, lotNumber, currentBid }) as unknown as AuctionMessage

const loseLine = ownBid.loseLine
const catchUp = (hasGap: boolean) => (bid: OwnBid) => ownBid.catchUp(bid, hasGap)
const settle = (id: number) => (bid: OwnBid) => ownBid.settle(bid, id)
const hear = (...facts: Parameters<typeof bidOf>) => (bid: OwnBid) => ownBid.hear(bid, bidOf(...facts), ME)

// In the first case nothing is told: `hear` clears the pending bid without a notice, and
// `settle(1)` then finds no bid to refuse.
test.each([
  ['it comes back', [hear(ME, 100, 50), settle(1)], undefined],
  ['a rival was faster', [hear(8, 100, 50), settle(1)], 'notTaken'],
  ['an older message is read', [settle(0)], 'underWay'],
  ['a bid on another lot comes back', [hear(ME, 101, 50)], 'underWay'],
  ['the line breaks, and tells it later', [loseLine, hear(ME, 100, 50), catchUp(false)], 'taken'],
  ['the line breaks, and knows nothing of it', [loseLine, catchUp(false)], 'notTaken'],
  ['the line has forgotten too much', [loseLine, catchUp(true)], 'unknown'],
  ['the sale, loaded anew, still tells it', [loseLine, catchUp(true), hear(ME, 100, 50)], 'taken'],
])('a bid when %s', (_, events, told) => {
  const { notice, pending } = events.reduce((bid, happen) => happen(bid), sent)
  // A pending bid counts before any notice.
  expect(pending ? 'underWay' : notice?.kind).toBe(told)
})
