/*
 * Checks the two steps of pricing an order: matching promised funds to invoices, then taking the
 * discount and the member's own funds off what is due. The two invoices share lot 7 and differ in
 * number and balance, so a match by lot and a match by number give different discounts. Balances
 * are in whole currency units, expected prices in cents.
 */
import { expect, test } from 'vitest'
import { matchSecuredFunds, priceOrder } from './priceOrder'

const sale = { invoiceNumber: 'A', lotNumber: 7, invoiceStatus: 'INV', balanceDue: 5612.5 }
const storage = { ...sale, invoiceNumber: 'B', balanceDue: 148.3 }
/**
 * Both balances in cents: 561250 + 14830.
 */
const due = 576080

test.each([
  ['by the lot: the sale alone costs less', [{ lotNumber: 7, secureFundDiscountAmount: 5500 }], 11250],
  ['by the invoice', [{ lotNumber: 7, invoiceNumber: 'B', secureFundDiscountAmount: 140 }], 830],
  ['both invoices', [{ invoiceNumber: 'A', secureFundDiscountAmount: 5500 }, { invoiceNumber: 'B', secureFundDiscountAmount: 140 }], 12080],
  ['another lot', [{ lotNumber: 8, secureFundDiscountAmount: 1 }], 0],
  ['never dearer', [{ lotNumber: 7, secureFundDiscountAmount: 6000 }], 0],
  ['without an amount', [{ lotNumber: 7 }], 0],
])('discount %s', (_, funds, discount) => {
  // With the lot alone to go by, the larger balance has to win in either order: 561250 - 550000 =
  // 11250.
  for (const invoices of [[sale, storage], [storage, sale]]) {
    const price = priceOrder({ due, securedFunds: matchSecuredFunds(invoices, funds), usesFunds: false, availableFunds: 0 })
    expect(price).toMatchObject({ discount, amount: due - discount, rest: due - discount })
  }
})

test.each([
  ['below the total', true, 15025, { funds: 15025, rest: 22975 }],
  ['equal to it', true, 38000, { funds: 38000, rest: 0 }],
  ['above it', true, 90000, { funds: 38000, rest: 0 }],
  ['not wanted', false, 90000, { funds: 0, rest: 38000 }],
  ['overdrawn', true, -500, { funds: 0, rest: 38000 }],
])('funds %s', (_, usesFunds, availableFunds, expected) => {
  expect(priceOrder({ due: 38000, usesFunds, availableFunds })).toMatchObject({ amount: 38000, ...expected })
})
