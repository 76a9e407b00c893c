/*
 * Feeds single rows of the procedure to convertSprocLotDetails and checks the facts drawn from
 * them, above all those that depend on several columns together.
 */
import { expect, test } from 'vitest'
import { convertSprocLotDetails } from './classicLotDetails'

/**
 * The case's own columns are spread last and so replace the defaults. The bid of 600 is the fixed
 * point: a minimum of 500 is met by it, one of 700 is not.
 */
const convert = (row: object) => convertSprocLotDetails({ resultList: [{ WBDSPBID: 600, BIDSTATUS: 'A', SALESSTATUS: '5', LIVEBID: 'N', ...row }] })

// toMatchObject compares the named facts alone, so a case says nothing about the other fields of
// the result.
test.each([
  ['what the seller wants has been bid', { SALESSTATUS: '2', SELLERMINIMUM: 500 }, { saleStatus: { minimumBid: false, pureSale: true } }],
  ['it has not', { SALESSTATUS: '2', SELLERMINIMUM: 700 }, { saleStatus: { minimumBid: true, pureSale: false } }],
  ['the seller wants nothing', { SALESSTATUS: '2', SELLERMINIMUM: 0 }, { saleStatus: { minimumBid: true } }],
  ['won, and to be paid', { BIDSTATUS: 'B', SALESSTATUS: '4', LIVEBID: 'S', CURRENTAMOUNTDUE: 1200 }, { isLotOwner: true, isLotPendingPayment: true }],
  ['won and paid', { BIDSTATUS: 'B', SALESSTATUS: '4', LIVEBID: 'S', CURRENTAMOUNTDUE: 0 }, { isLotOwner: true, isLotPendingPayment: false }],
  ['declined by the seller', { BIDSTATUS: 'J', LIVEBID: 'S' }, { isCounterBidViewEnabled: true }],
  ['the same during the sale', { BIDSTATUS: 'J', LIVEBID: 'Y' }, { isCounterBidViewEnabled: false }],
  ['outbid', { BIDSTATUS: 'C' }, { isBuyerOutBid: true, isBuyerHighBiddder: false }],
  ['under seal, and for sale at once', { SEALEDBID: 'R', BUYTODAY_FLAG: 'R' }, { isSealedBid: true, isBuyTodayLot: true }],
])('%s', (_, row, facts) => expect(convert(row)).toMatchObject(facts))

test('a lot that the procedure does not know', () => expect(convertSprocLotDetails({ resultList: [] })).toBeNull())
