/*
 * Checks the cents that are charged for invoices, and how the payments due tell a paid invoice
 * from one that can still be paid.
 */
import { expect, test } from 'vitest'
import { areDue, arePaid, payInvoicesRequest } from './payInvoices'

/**
 * Without a third argument nothing has been paid yet: the amount due is the whole bill.
 */
const invoice = (invoice_number: number, bill_due_amount: number, total_bill_amount = bill_due_amount) => ({
  lotNumber: 7, billId: invoice_number, invoice_number, bill_due_amount, total_bill_amount,
})
const facts = { stamp: 's', reference: 'r', time: 't', siteCode: 'QXVLFI', memberId: 5, email: 'anna@example.com' }

// 0.29 * 100 is 28.999999999999996 in binary, so cutting off the decimals instead of rounding
// would charge 28.
test.each([
  ['cents are not raised by binary arithmetic', [invoice(1, 1.1), invoice(2, 2.2)], [110, 220]],
  ['what has been paid in part is charged for the rest', [invoice(1, 100.05, 2500)], [10005]],
  ['two invoices of one lot are both charged', [invoice(1, 0.29), invoice(2, 4512.47)], [29, 451247]],
])('%s', (_, invoices, cents) => {
  const { data } = payInvoicesRequest(invoices, facts)
  expect(data.items.map(({ unitPrice }) => unitPrice)).toEqual(cents)
  // The amount has to equal the sum of the unit prices, as each item has one unit.
  expect(data.amount).toBe(cents.reduce((sum, price) => sum + price))
  expect(data.items.map(({ productCode }) => productCode)).toEqual(invoices.map(({ invoice_number }) => invoice_number))
})

// The invoice was seen with 20 due. With 8 left it is neither paid nor due as seen, so both
// answers are false.
test.each([
  ['gone', [invoice(2, 5)], true, false],
  ['nothing left to pay', [invoice(1, 0, 20), invoice(2, 5)], true, false],
  ['still due', [invoice(1, 20)], false, true],
  ['paid in part meanwhile', [invoice(1, 8, 20)], false, false],
])('an invoice is paid, or can be paid as it was seen: %s', (_, paymentsDue, isPaid, isDue) => {
  expect([arePaid([invoice(1, 20)], paymentsDue), areDue([invoice(1, 20)], paymentsDue)]).toEqual([isPaid, isDue])
})
