import { expect, test } from 'vitest'
import type { LotRecord } from '../../../lots/lotRecord'
import { NO_DRAFT, type BidDraft } from './bidDraft'
import { draftFaults } from './draftFaults'
import { NO_BIDS } from './suggestBids'

const lot: LotRecord = { lotNumber: 1, currentBid: 600, bidIncrement: 25, currencyCode: 'USD' }
const draft = (amounts: Partial<BidDraft['amounts']>, price = 500): BidDraft => ({ ...NO_DRAFT, price, amounts: { ...NO_BIDS, ...amounts } })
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
