/*
 * Checks which box the sale of a lot gets, what bids it lists and how the sale terms are
 * explained. The cases build on an open and a sold sample and add the fields that matter. The
 * sites are bare objects with just the flags that saleBox reads.
 */
import { expect, it } from 'vitest'
import type { LotRecord } from '../../../lots/lotRecord'
import type { SiteCode } from '../../../site/siteDefinition'
import { saleBox, saleStatusExplanation } from './saleBox'

const US = { siteCode: 'QXVLUS' } as const
const DE = { siteCode: 'QXVLDE', isGlobalStack: true } as const
const open = { saleDate: '2026-03-20T15:00:00Z', saleDateString: '03/20/2026 10:00 AM CDT', bidState: 'PRELIMBID' } as const
/**
 * Keeps the date of the open sample, which is why a lost lot still comes out as 'dated'.
 */
const sold = { ...open, bidState: 'SOLDLOT' } as const

/**
 * Puts a box into one string, the kind first and then each line, so that a missing or extra line
 * fails the comparison.
 */
const describe = (lot: Partial<LotRecord>, site: object, isSignedIn = true) => {
  const box = saleBox({ lotNumber: 1, currencyCode: 'USD', ...lot }, site, isSignedIn)
  return [box.kind, ...box.lines.map(({ label, amount }) => `${label} ${amount}`)].join(', ')
}

// With a bid of 900 and a current bid of 950, a winner on the global stack sees the larger, 950,
// while an outbid member keeps 900. For the bought lot, 850 plays no part, since that amount
// counts on the global stack alone.
it.each<[string, Partial<LotRecord>, object, string]>([
  ['open lot', open, US, 'dated'],
  ['lot without a sale', { bidState: 'PRELIMBID' }, US, 'upcoming'],
  ['lot whose sale has no date yet', { ...open, auctionDateType: 'E' }, US, 'future'],
  ['the same on the global stack', { saleDate: undefined, saleDateString: 'Future' }, DE, 'future'],
  ['the member has bid', { ...open, myBid: 900, currentBid: 500 }, US, 'dated, Your Max Bid $900'],
  ['a winner of the global stack', { ...open, myBid: 900, currentBid: 950, bidStatus: 'WINNING' }, DE, 'dated, Your Max Bid $950'],
  ['outbid on the global stack', { ...open, myBid: 900, currentBid: 950, bidStatus: 'OUTBID' }, DE, 'dated, Your Max Bid $900'],
  ['lost', { ...sold, myBid: 900, bidStatus: 'OUTBID' }, US, 'dated'],
  [
    'bought',
    { ...sold, isLotOwner: true, isBuyerHighBiddder: true, displayBidAmount: 850, myBid: 900, currentAmountDue: 1001.5 },
    US,
    'outcome, Max Bid $900, Amount Due $1,001.50 USD',
  ],
  [
    'countered by its seller',
    { ...sold, bidStatus: 'SELLER COUNTERED', sellerMinimum: 1200, currencyCode: 'CAD' },
    US,
    'outcome, Seller Minimum CAD 1,200',
  ],
])('the sale of a lot: %s', (_, lot, site, box) => {
  expect(describe(lot, site)).toBe(box)
})

it('parts the date from the time, and counts down to it', () => {
  expect(saleBox({ lotNumber: 1, ...open }, US, false)).toMatchObject({ date: '03/20/2026', time: '10:00 AM CDT', countsDown: true })
  // A signed-out reader gets no outcome, even for a lot marked as his own.
  expect(describe({ ...sold, isLotOwner: true, displayBidAmount: 850 }, US, false)).toBe('dated')
})

// A site without a variant of its own falls back to the common text, and an unknown status has
// none.
it.each<[string | undefined, SiteCode, string | undefined]>([
  ['MINIMUMBID', 'QXVLUS', 'saleStatus.minimumBid'],
  ['MINIMUMBID', 'QXVLDE', 'saleStatus.minimumBidDe'],
  ['ONAPPROVAL', 'QXVLMEA', 'saleStatus.onApprovalMEA'],
  ['PURESALE', 'QXVLUK', 'saleStatus.pureSale'],
  ['SOLDLOT', 'QXVLUS', undefined],
  [undefined, 'QXVLUS', undefined],
])('explains the terms %s of %s by %s', (saleStatus, siteCode, key) => {
  expect(saleStatusExplanation(saleStatus, siteCode)).toBe(key)
})
