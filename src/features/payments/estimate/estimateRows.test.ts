/*
 * Checks the row amounts in their order and the total, for an estimate with VAT on the price,
 * without it, and before there is an estimate.
 */
import { expect, test } from 'vitest'
import { estimateRows } from './estimateRows'

/**
 * The fee list is one entry short, so the third fee comes out undefined, while the second must
 * stay 0 and not turn into a missing amount.
 */
const estimate = { salePrice: 1000, vatCharge: 29, vatSalesCharge: 200, total: 1174, totalSalesVat: 1374, pricingBreakDown: [{ totalPrice: 60 }, { totalPrice: 0 }] }

test.each([
  ['without VAT on the price', estimate, false, [1000, 60, 0, undefined, 29], 1174],
  ['with it', estimate, true, [1000, 60, 0, undefined, 29, 200], 1374],
  ['before an answer', undefined, false, Array(5).fill(undefined), undefined],
])('%s', (_, answer, addsVat, parts, total) => {
  const rows = estimateRows(answer, addsVat)
  expect(rows.parts.map(({ amount }) => amount)).toEqual(parts)
  expect(rows.total).toBe(total)
})
