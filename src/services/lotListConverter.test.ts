/*
 * Runs the list converter on small hand-written answers and compares the rows that come out. Most
 * expectations use `toMatchObject`, so they check the fields they name and ignore the rest of a
 * row. The cases cover who leads a bid, double rows, invoice numbers and dates by site, and
 * pictures. The last test feeds malformed answers to the converters and expects empty results
 * instead of an exception.
 */
import { expect, test } from 'vitest'
import { siteRegistry } from '../site/siteRegistry'
import { lotListConverter } from './lotListConverter'

/**
 * Passed whole as the `site` argument, because the converters read flags such as
 * `hasInvoicePerLot` from them.
 */
const { GERMANY, FINLAND, UK, US } = siteRegistry.siteCodes

/**
 * The member whose lists are converted; bidder 7 below stands for somebody else.
 */
const ME = 42

// In the second case the bid of 1050 exceeds the maximum of 1000, so 1050 is expected as the
// maximum. The last two differ only in the reserve: 900 beats 800 but not 950.
test.each([
  ['leading', { current_high_bid: 900, current_high_bidder: ME, max_bid_amount: 1000 }, { isBuyerHighBiddder: true, isUserOutBid: false }],
  ['leading, raised past his maximum', { current_high_bid: 1050, current_high_bidder: ME, max_bid_amount: 1000 }, { isBuyerHighBiddder: true, isUserOutBid: false, userMaxBid: 1050 }],
  ['outbid', { current_high_bid: 900, current_high_bidder: 7, max_bid_amount: 800 }, { isBuyerHighBiddder: false, isUserOutBid: true }],
  ['nobody has bid', { current_high_bid: 0, current_high_bidder: ME }, { isBuyerHighBiddder: false, isUserOutBid: false }],
  [
    'sold above the reserve',
    { current_high_bid: 900, current_high_bidder: ME, max_bid_amount: 1000, lot_status_code: 'C', reserve_price: 800 },
    { bidStatus: { awaitingApproval: true, pendingApproval: true, isSold: true } },
  ],
  [
    'below the reserve',
    { current_high_bid: 900, current_high_bidder: ME, max_bid_amount: 1000, lot_status_code: 'C', reserve_price: 950 },
    { bidStatus: { awaitingApproval: true, pendingApproval: true, isSold: false } },
  ],
])('a global-stack bid: %s', (_, lot, row) => {
  const { results } = lotListConverter.convertGsMasterLots({ response: { docs: [{ lot_number: 1, ...lot }] } }, false, ME, GERMANY)
  expect(results?.[0]).toMatchObject(row)
})

test('a won lot that comes twice is listed once', () => {
  const { data } = lotListConverter.getCADLotInfoDetails([{ lotNumber: 1 }, { lotNumber: 1, make: 'FORD' }, { lotNumber: 2 }])
  expect(data).toMatchObject({ resultCount: 2, searchContext: { lotIds: [1, 2] } })
})

// The invoice is 5, the bill 9 and the lot 3. Germany shows the invoice number as the lot number
// and uses the bill number only for a bill; Finland uses lot and bill numbers throughout.
test.each([
  [GERMANY, { entity: 'bill' }, { lotNumber: 5, billId: 9, sale_date_utc: '15.03.2024' }],
  [GERMANY, { sale_date_utc: undefined }, { lotNumber: 5, billId: 5, sale_date_utc: '', bill_desc: 'Miscellaneous Invoice' }],
  [FINLAND, {}, { lotNumber: 3, billId: 9 }],
])('payments due', (site, fields, row) => {
  // `fields` is spread last, so an explicit undefined removes the default sale date.
  const due = { lot_number: 3, invoice_number: 5, bill_id: 9, sale_date_utc: '2024-03-15 10.30.00', bill_desc: 'Miscellaneous Invoices', ...fields }
  expect(lotListConverter.convertGSPaymentsDue({ results: [due] }, site).results).toMatchObject([row])
})

test.each([
  [UK, '15/03/2024'],
  [US, '03/15/2024'],
])('a paid invoice without a lot', (site, invoiceDate) => {
  // Lot number 0 is falsy, so invoice 77 takes its place; a yard date of 0 stays 0 instead of
  // being formatted.
  const paid = { LOTNUMBER: 0, INVOICENUMBER: 77, INVOICEDATE: 20240315, LOTLEFTYARD: 0 }
  expect(lotListConverter.convertPaymentHistorySprocs({ results: [paid] }, site).results).toMatchObject([
    { lotNumber: 77, isLotNumber: false, invoiceDate, lotLeftYard: 0 },
  ])
})

test('a popular lot without a number is left out, one without a picture has none', () => {
  const answer = { data: [{ lotDesc: 'Ghost' }, { lotNumber: 1, imageUrl: 'pictures.test/1.jpg' }, { lotNumber: 2 }] }
  const lots = lotListConverter.convertPopularLots(answer)
  expect(lots.map(({ lotNumber, illustration }) => [lotNumber, illustration?.uri])).toEqual([
    [1, 'https://pictures.test/1.jpg'],
    [2, undefined],
  ])
})

// The last answer has the expected keys with values of the wrong kind.
test.each([null, false, {}, { resultList: 'none', response: {}, results: null }])('bad answers give empty lists: %j', (answer) => {
  const lists = [
    lotListConverter.convertMyBidsOpenSprocs(answer),
    lotListConverter.convertMyBidsCurrentSprocs(answer),
    lotListConverter.convertGsMasterLots(answer, false, ME, GERMANY),
    lotListConverter.convertGSPaymentsDue(answer, GERMANY),
    lotListConverter.convertGSPaymentHistoryData(answer, GERMANY),
    lotListConverter.convertPaymentHistorySprocs(answer, GERMANY),
  ]
  for (const { results, resultCount } of lists) expect([results, resultCount]).toEqual([[], 0])
  expect(lotListConverter.convertPopularLots(answer)).toEqual([])
  expect(lotListConverter.getCADLotInfoDetails(answer)).toEqual({})
})
