/*
 * Checks `standingOfRow` against a table of rows, above all which flag wins when several are set.
 * The highest bid beats having been outbid, while a seller's pending answer, a pending approval or
 * a sale beats the highest bid. A sealed bid gives no standing, whichever of the two fields marks
 * it.
 */
import { expect, test } from 'vitest'
import { standingOfRow, type LotStanding } from './lotStanding'

// Each entry holds the name of the case, the row and the standing expected; undefined stands for a
// row that tells nothing.
test.each<[string, Parameters<typeof standingOfRow>[0], LotStanding | undefined]>([
  ['the highest bid', { isBuyerHighBiddder: true }, 'winning'],
  ['the highest bid, and once outbid', { isBuyerHighBiddder: true, isUserOutBid: true }, 'winning'],
  ['outbid, says the lot page', { isUserOutBid: false, isBuyerOutBid: true }, 'outbid'],
  ['a sealed bid of a search', { isBuyerHighBiddder: true, isSealedBid: true }, undefined],
  ['a sealed bid of the member’s list', { isUserOutBid: true, isSealed: 'Y' }, undefined],
  ['the highest bid, but the seller must answer', { isBuyerHighBiddder: true, bidStatus: { awaitingSellerResponse: true } }, 'awaitingSeller'],
  ['the seller wants more', { bidStatus: { sellerCountered: true } }, 'countered'],
  ['sold, not approved yet', { isBuyerHighBiddder: true, bidStatus: { awaitingApproval: true, isSold: true } }, 'awaitingApproval'],
  ['sold', { isBuyerHighBiddder: true, isSoldLot: true }, 'sold'],
  ['nothing to say', {}, undefined],
])('%s', (_, row, standing) => {
  expect(standingOfRow(row)).toBe(standing)
})
