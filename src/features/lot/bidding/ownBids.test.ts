/*
 * Checks which of the member's own bids `ownBidLines` puts below the price, and that the site
 * counts: with a bid of 900 and a current one of 950, a winner in the GERMANY rows reads $950, an
 * outbid member $900.
 */
import { expect, it } from 'vitest'
import type { LotRecord } from '../../../lots/lotRecord'
import { siteRegistry } from '../../../site/siteRegistry'
import { ownBidLines } from './ownBids'

const { US, GERMANY } = siteRegistry.siteCodes
const open = { bidState: 'PRELIMBID', myBid: 900 } as const
const sold = { bidState: 'SOLDLOT', myBid: 900 } as const

it.each<[string, Partial<LotRecord>, object, string]>([
  ['nothing', { bidState: 'PRELIMBID' }, US, ''],
  ['a bid', { ...open, currentBid: 500 }, US, 'Your Max Bid $900'],
  ['the highest bid of the global stack', { ...open, currentBid: 950, bidStatus: 'WINNING' }, GERMANY, 'Your Max Bid $950'],
  ['one that is outbid there', { ...open, currentBid: 950, bidStatus: 'OUTBID' }, GERMANY, 'Your Max Bid $900'],
  ['a bid that has lost', { ...sold, bidStatus: 'OUTBID' }, US, ''],
  ['a bid that the seller counters', { ...sold, bidStatus: 'SELLER COUNTERED' }, US, 'Your Max Bid $900'],
  ['the bid that has won', { ...sold, isLotOwner: true, currentAmountDue: 1001.5 }, US, ''],
])('below the price stands %s', (_, lot, site, lines) => {
  // Lines are joined by commas, so an unexpected second one fails its row; no lines at all give
  // ''.
  expect(ownBidLines({ lotNumber: 1, currencyCode: 'USD', ...lot }, site).map(({ label, amount }) => `${label} ${amount}`).join()).toBe(lines)
})
