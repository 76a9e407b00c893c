/*
 * Checks how the facts of a lot turn into the one standing a member sees. Rows of a list go
 * through standingOfRow and isBeforeSale, the record of the lot's own page through standingOfLot,
 * and both ways of reading a standing end in the same order of precedence. The cases therefore
 * mostly combine facts that compete: a seal against a bid, a sale against being outbid, a seller's
 * answer against the lead.
 */
import { expect, test } from 'vitest'
import { i18n } from '../i18n/i18n'
import type { LotRecord } from './lotRecord'
import { isBeforeSale, STANDING_LOOKS, standingOfLot, standingOfRow, type LotStanding } from './standing'

// Leading beats having been outbid, and isBuyerOutBid beats isUserOutBid whenever it is set, even
// if the two disagree. A seal hides only winning and outbid: a sealed row with sellerCountered
// still reads countered, because the stage is returned before the seal is looked at.
test.each<[string, Parameters<typeof standingOfRow>[0], LotStanding | undefined]>([
  ['the highest bid', { isBuyerHighBiddder: true }, 'winning'],
  ['the highest bid, and once outbid', { isBuyerHighBiddder: true, isUserOutBid: true }, 'winning'],
  ['outbid, says the lot page', { isUserOutBid: false, isBuyerOutBid: true }, 'outbid'],
  ['a sealed bid of a search', { isBuyerHighBiddder: true, isSealedBid: true }, undefined],
  ['a sealed bid of the member’s list', { isUserOutBid: true, isSealed: 'Y' }, undefined],
  ['the seller of a sealed lot wants more', { isBuyerHighBiddder: true, isSealed: 'Y', bidStatus: { sellerCountered: true } }, 'countered'],
  ['the highest bid, but the seller must answer', { isBuyerHighBiddder: true, bidStatus: { awaitingSellerResponse: true } }, 'awaitingSeller'],
  ['the seller wants more', { bidStatus: { sellerCountered: true } }, 'countered'],
  ['sold, not approved yet', { isBuyerHighBiddder: true, bidStatus: { awaitingApproval: true, isSold: true } }, 'awaitingApproval'],
  ['sold', { isBuyerHighBiddder: true, isSoldLot: true }, 'sold'],
  ['nothing to say', {}, undefined],
])('%s', (_, row, standing) => {
  expect(standingOfRow(row)).toBe(standing)
})

// A missing timer does not count as over, only an empty one does, so the row {} is before its
// sale. A stage such as awarded rules it out even with 2h 5m left.
test.each<[string, Parameters<typeof isBeforeSale>[0], boolean]>([
  ['outbid, with time left', { isUserOutBid: true, timer: '2h 5m' }, true],
  ['a popular lot, without a word on its sale', {}, true],
  ['the time has run out', { timer: '' }, false],
  ['the day of the sale is not set', { auctionTimeLeft: 'Future', auctionDateType: 'E' }, false],
  ['lost', { isUserOutBid: true, isClosed: true }, false],
  ['the seller decides', { isBuyerHighBiddder: true, bidStatus: { awaitingSellerResponse: true } }, false],
  ['bought before its sale', { timer: '2h 5m', bidStatus: { paymentDue: true } }, false],
])('before the sale: %s', (_, row, isBefore) => {
  expect(isBeforeSale(row)).toBe(isBefore)
})

const sold = { bidState: 'SOLDLOT' } as const
/**
 * Ownership opens the stages after a sale: with PAYMENT DUE but without isLotOwner the same lot
 * would read Sold instead of Awarded.
 */
const bought = { ...sold, isLotOwner: true }

test.each<[string, Partial<LotRecord>, string | undefined]>([
  ['nobody bid yet', { bidStatus: 'NEVERBID' }, "You Haven't Bid"],
  ['the member leads', { bidStatus: 'WINNING' }, 'Winning'],
  ['the member is outbid', { bidStatus: 'OUTBID' }, 'Outbid'],
  ['sealed and open', { bidStatus: 'WINNING', isSealedBid: true }, undefined],
  ['sealed and to be paid', { ...bought, bidStatus: 'PAYMENT DUE', isSealedBid: true }, 'Awarded'],
  ['sealed and lost', { ...sold, bidStatus: 'OUTBID', isSealedBid: true }, 'Sold'],
  ['outbid stays outbid after the sale', { ...sold, bidStatus: 'OUTBID' }, 'Outbid'],
  ['others bought it', { ...sold, bidStatus: 'NEVERBID' }, 'Sold'],
  ['to be paid', { ...bought, bidStatus: 'PAYMENT DUE' }, 'Awarded'],
  ['paid', { ...bought, bidStatus: 'PAID' }, 'Paid'],
  ['the seller wants more', { ...bought, bidStatus: 'SELLER COUNTERED' }, 'Seller Countered'],
  ['the seller thinks', { ...bought, bidStatus: 'AWAITING SELLER RESPONSE' }, 'Awaiting Seller Response'],
  ['to be approved', { ...bought, bidStatus: 'PENDING APPROVAL' }, 'Awaiting Approval'],
])('%s', (_, lot, text) => {
  // The case is spread last, so its SOLDLOT replaces the open PRELIMBID.
  const standing = standingOfLot({ lotNumber: 1, bidState: 'PRELIMBID', ...lot })
  // An undefined standing passes through untranslated, which is what the sealed and open lot
  // expects.
  expect(standing && i18n.translate(STANDING_LOOKS[standing].key)).toBe(text)
})
