/*
 * Runs describeRow, pickupStep and rowPress against the real site definitions, so a changed site
 * setting can fail a case here as well as a changed rule. The cases start from a small base record
 * and override the fields that matter to them. Expected values are the finished texts, which ties
 * them to the translations and the money format too.
 */
import { describe, expect, test } from 'vitest'
import { siteRegistry } from '../../site/siteRegistry'
import { describeRow, pickupStep, rowPress } from './describeRow'

const { US, UK, MEA, GERMANY, FINLAND } = siteRegistry.siteCodes
const lot = { lotNumber: 7, lotDescription: '2015 FORD F150', currencyCode: 'USD' }

describe('amounts of a lot', () => {
  const bid = { ...lot, userMaxBid: 500, displayBidAmount: 450 }
  // The sale price of 900, the high bid of 700 and the total of 838.5 differ, so the expected text
  // shows which of them was picked.
  const won = { ...lot, lotsWonSalePrice: 900, awardedHighBid: 700, totalAmount: 838.5, displayBidAmount: 700 }
  test.each<[string, object, 'MYBIDS' | 'LOTSWON' | 'LOTSLOST', typeof US, string[]]>([
    ['a bid', bid, 'MYBIDS', US, ['Current Bid $450 USD', 'Your Max Bid $500 USD']],
    ['a sealed bid', { ...bid, isSealed: 'Y' }, 'MYBIDS', US, ['Current Bid Sealed', 'Your Max Bid $500 USD']],
    ['a bid that waits for an answer', { ...bid, totalAmount: 999, bidStatus: { sellerCountered: true } }, 'MYBIDS', US, ['Current Bid $450 USD']],
    ['a lost lot without a bid of one\'s own', { ...bid, userMaxBid: 0 }, 'LOTSLOST', US, ['Last Bid $450 USD']],
    ['a won lot', won, 'LOTSWON', US, ['Invoice Amount $900 USD']],
    ['a won lot whose maximum was higher', { ...won, currencyCode: 'EUR' }, 'LOTSWON', GERMANY, ['Winning Bid €700 EUR', 'Total €838.50 EUR']],
    ['a paid lot in Finland', { ...won, currencyCode: 'EUR', paidFlag: true }, 'LOTSWON', FINLAND, ['Invoice Amount €700 EUR']],
    ['a lot without a currency', { ...won, currencyCode: undefined }, 'LOTSWON', MEA, ['Invoice Amount AED\u00a0900']],
  ])('%s', (_, record, page, site, amounts) => {
    // The name, text and code of an amount are joined into one string. Filtering drops a missing
    // code, as for a sealed bid or for the AED amount, whose text already holds its currency.
    expect(describeRow(record as typeof lot, page, site).amounts.map(({ name, text, code }) => [name, text, code].filter(Boolean).join(' '))).toEqual(amounts)
  })
})

test.each([
  ['a member', ['ROLE_BASIC'], 'Payment Due'],
  ['a broker\'s bidder', ['ROLE_BASIC', 'ROLE_BROKER_BIDDER'], undefined],
  ['somebody without a role', [], undefined],
])('whether %s is told to pay', (_, roles, text) => {
  // A row that is not told to pay has no isPayable at all, hence the default.
  const { standing, isPayable = false } = describeRow({ ...lot, paymentStatus: 1 }, 'LOTSWON', US, roles)
  // The standing and the right to pay must appear together or be missing together.
  expect([standing?.text, isPayable]).toEqual([text, !!text])
})

describe('transporter', () => {
  // As it stands this invoice gives 'send': the lot is still in the yard, pickup is enabled and no
  // transporter is known. The cases below change one or two fields of it.
  const paid = { lotNumber: 7, isLotNumber: true, lotLeftYard: 0, memberPickUpEnabled: true, pickupStatus: 'GPET' }
  test.each([
    ['none yet', {}, 'send'],
    ['told already', { transporterEmail: 'driver@example.com' }, 'edit'],
    ['on the way', { pickupStatus: 'awcnf' }, 'edit'],
    ['done', { pickupStatus: 'CPLLY' }, undefined],
    ['gone', { lotLeftYard: '03/29/2026' }, undefined],
    ['delivery ordered', { deliveryOrdered: true }, undefined],
    ['an invoice without a lot', { isLotNumber: false }, undefined],
  ])('%s', (_, fields, step) => expect(pickupStep({ ...paid, ...fields }, UK)).toBe(step))

  test('where the lot is, or how it gets away', () => {
    const texts = (fields: object) => describeRow({ ...paid, ...fields }, 'PAYMENTHISTORY', UK)
    // The pickup status comes before the link to the transporter.
    expect(texts({}).links.map(({ text }) => text)).toEqual(['To be Scheduled', 'Send to Transporter'])
    // A date in lotLeftYard ends the pickup step, and that lets the line about leaving appear.
    expect(texts({ lotLeftYard: '29/03/2026' }).facts).toContain('Left Loc: 29/03/2026')
  })
})

describe('links of a bill', () => {
  // Both billId and invoice_number are set, but the cases compare link texts alone, so they do not
  // tell which number a link carries.
  const bill = { lotNumber: 7, invoice_number: 8, billId: 9, entity: 'lot', is_lot_assigned: true }
  test.each<[string, object, 'GS_PAYMENTS_DUE' | 'GS_PAYMENT_HISTORY', typeof US, string[]]>([
    ['due', { gate_pass_pin: '1' }, 'GS_PAYMENTS_DUE', GERMANY, ['Invoice']],
    ['paid', {}, 'GS_PAYMENT_HISTORY', GERMANY, ['Invoice', 'Generate PIN']],
    ['with a PIN', { gate_pass_pin: '1' }, 'GS_PAYMENT_HISTORY', GERMANY, ['Invoice', 'Regenerate PIN', 'Send to Transporter']],
    ['with a PIN of somebody else', { gate_pass_pin: '1', is_lot_assigned: false }, 'GS_PAYMENT_HISTORY', GERMANY, ['Invoice', 'Send to Transporter']],
    ['picked up', { gate_pass_pin: '1', lot_left_yard_date_utc: '29.03.2026' }, 'GS_PAYMENT_HISTORY', GERMANY, ['Invoice']],
    ['paid in Finland', { gate_pass_pin: '1' }, 'GS_PAYMENT_HISTORY', FINLAND, ['Receipt']],
  ])('%s', (_, fields, page, site, texts) => {
    // The order of the links is checked along with their texts.
    expect(describeRow({ ...bill, ...fields }, page, site).links.map(({ text }) => text)).toEqual(texts)
  })
})

test.each([
  ['PAYMENTHISTORY', US, { lotNumber: 7 }, 'invoice'],
  ['GS_PAYMENTS_DUE', FINLAND, { entity: 'bill' }, 'select'],
  ['GS_PAYMENTS_DUE', GERMANY, { lotNumber: 7, entity: 'lot' }, 'lot'],
  ['GS_PAYMENT_HISTORY', GERMANY, { lotNumber: 7, entity: 'bill' }, undefined],
  ['LOTSWON', GERMANY, { lotNumber: 7 }, 'lot'],
] as const)('a press on a row of %s', (page, site, row, opens) => expect(rowPress(row, page, site)).toBe(opens))
