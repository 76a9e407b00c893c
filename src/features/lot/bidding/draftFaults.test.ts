/*
 * Checks which amounts of a bid draft are reported as outdated once the lot has moved on. Each row
 * of the first table pairs a draft and a lot with the exact faults that `draftFaults` should
 * return. The second table does the same for `answerFault`, where the answer chosen decides which
 * amount is compared.
 */
import { expect, test } from 'vitest'
import type { LotRecord } from '../../../lots/lotRecord'
import { NO_DRAFT, type BidDraft } from './bidDraft'
import { answerFault, draftFaults } from './draftFaults'
import { NO_BIDS } from './suggestBids'

const lot: LotRecord = { lotNumber: 1, currentBid: 600, bidIncrement: 25, currencyCode: 'USD' }
/**
 * `price` is the bid to beat when the amounts were chosen. The default of 500 differs from the
 * lot's 600, so the amounts are checked again; passing 600 means nothing has moved and skips that
 * check.
 */
const draft = (amounts: Partial<BidDraft['amounts']>, price = 500): BidDraft => ({ ...NO_DRAFT, price, amounts: { ...NO_BIDS, ...amounts } })
/**
 * The escape is a no-break space, and the match is exact, so a plain space would fail.
 */
const outdated = 'The bid is now $600\u00a0USD: your amount is too low.'

test.each<[string, BidDraft, LotRecord, object]>([
  ['a maximum that still leads', draft({ setMaxBid: 700 }), lot, {}],
  ['a maximum that has been passed', draft({ setMaxBid: 550 }), lot, { setMaxBid: outdated }],
  ['a maximum that never fitted is told when it is sent', draft({ setMaxBid: 550 }, 600), lot, {}],
  ['a first bid that has been passed', draft({ startingBid: 525, setMaxBid: 700 }), { ...lot, allowStartingBidAmount: true }, { startingBid: outdated }],
  ['a first bid that is no longer asked for', draft({ startingBid: 800, setMaxBid: 700 }), lot, {}],
  ['a sealed bid tells nothing', draft({ setMaxBid: 550 }), { ...lot, isSealedBid: true }, {}],
  ['an offer that has been passed', draft({ setMaxBid: 700, makeAnOfferBid: 550 }), lot, { makeAnOfferBid: outdated }],
  [
    'a price that has changed', draft({ setMaxBid: 700, buyItNowBid: 900, acceptOfferBid: 950 }), { ...lot, buyTodayBid: 950 },
    { buyItNowBid: 'The price is now $950\u00a0USD.' },
  ],
])('%s', (_, chosen, on, faults) => {
  expect(draftFaults(chosen, on)).toEqual(faults)
})

test.each<[string, BidDraft['counterBidChoice'], number, string | undefined]>([
  ['the seller’s minimum as it was read', 'acceptSellerMinimum', 5600, undefined],
  ['another minimum than the one that was read', 'acceptSellerMinimum', 5000, 'The price is now $5,600\u00a0USD.'],
  ['the member’s own bid', 'keepCurrentBid', 500, undefined],
  ['his own bid from before he raised it elsewhere', 'keepCurrentBid', 450, 'The price is now $500\u00a0USD.'],
  ['a higher bid', 'increaseBid', 5000, undefined],
  ['a higher bid that has been passed', 'increaseBid', 550, outdated],
])('an answer to the seller: %s', (_, counterBidChoice, counterBid, fault) => {
  // The last argument is the member's own bid: keeping 500 passes, while 450 yields the text with
  // $500.
  expect(answerFault({ ...draft({ counterBid }), counterBidChoice }, { ...lot, sellerMinimum: 5600 }, 500)).toBe(fault)
})
