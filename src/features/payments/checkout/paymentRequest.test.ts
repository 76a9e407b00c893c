/*
 * Checks the order that begins a payment and the submission that follows from the service's
 * answer. Sums go in as cents and come out in whole units, split between funds and the chosen
 * method. The cases also cover records that have to pass through unchanged and an order whose
 * parts fall short of its sum.
 */
import { expect, test } from 'vitest'
import type { PaymentAnswer } from '../../../services/billingRecords'
import { readAnswer } from '../../../services/readAnswer'
import type { ChosenMethod } from './chosenMethod'
import { addsUp, paymentRequest, splitName, submission } from './paymentRequest'
import { priceOrder } from './priceOrder'

const member = { memberId: 7, firstName: 'Anna', lastName: 'Becker', email: 'anna@example.com' }
const offer = { code: 'CRDCARD', isSecured: false, isValid: true, method: { pmtAcctType: 'CRDCARD', mbrPmtMthdId: 501 } }
const saved: ChosenMethod = { kind: 'saved', offer }
/**
 * The extra field stands for whatever else the service sends; it has to reach the request as well.
 */
const invoice = { invoiceNumber: 'A', lotNumber: 7, balanceDue: 380, anything: 'else' }

/**
 * An argument that is left out or undefined takes its default, so this helper cannot build a
 * deposit or an order without a method. Those tests call paymentRequest themselves.
 */
const request = (available: number, invoices: (typeof invoice)[] | undefined = [invoice], method: ChosenMethod | undefined = saved) =>
  paymentRequest({ member, currency: 'USD', price: priceOrder({ due: 38000, usesFunds: true, availableFunds: available }), method, invoices })

test.each([
  ['funds and a card', request(15025), [['USE_FUNDS', 150.25], ['CRDCARD', '229.75']]],
  ['funds that cover all', request(90000), [['USE_FUNDS', 380]]],
  ['no funds', request(0), [['CRDCARD', '380.00']]],
])('%s', (_, { payment, invoices }, entries) => {
  // For invoices the method's share is a text with two decimals, while the funds stay a number:
  // 38000 - 15025 = 22975 cents becomes '229.75' beside 150.25.
  expect(payment.paymentDetails.map(({ paymentMethodCd, paymentAmount }) => [paymentMethodCd, paymentAmount])).toEqual(entries)
  expect(payment.paymentAmount).toBe(380)
  expect(invoices).toEqual([invoice])
})

// Without invoices the event type marks the order as a deposit, and 12000 - 5000 cents is sent as
// the number 70. The submission sets the type again, as the answer here does not bring it.
test('a deposit goes without invoices, and its rest as a number', () => {
  const deposit = paymentRequest({ member, currency: 'USD', price: priceOrder({ due: 12000, usesFunds: true, availableFunds: 5000 }), method: saved })
  expect(deposit).toMatchObject({ eventType: 'DEPOSIT_PAYIN', invoices: [], payment: { paymentAmount: 120, paymentDetails: [{ paymentAmount: 50 }, { paymentAmount: 70 }] } })
  expect(submission({ response: { clientReferenceId: 'C-1', more: 1 } }, true)).toMatchObject({ clientReferenceId: 'C-1', eventType: 'DEPOSIT_PAYIN', invoices: [] })
})

// Nulls and the text '380.00' have to survive. Listed fields that the answer lacks come out
// undefined, which toEqual ignores.
test('what takes the money goes back as it came', () => {
  const response = { buyerNumber: '123', memberId: 123, siteCode: null, payment: { paymentAmount: '380.00' }, invoices: [{ lotNumber: null }] }
  expect(submission(readAnswer(JSON.stringify({ response })) as PaymentAnswer, false)).toEqual(response)
})

// Without a method only the funds are entered: 15025 cents against a sum of 38000, so addsUp
// refuses the order.
test('a method that is missing shows in the sum', () => {
  expect(addsUp(request(15025))).toBe(true)
  expect(addsUp(paymentRequest({ member, currency: 'USD', price: priceOrder({ due: 38000, usesFunds: true, availableFunds: 15025 }), invoices: [invoice] }))).toBe(false)
})

test.each([['  Anna Maria  van Dyk ', 'Anna', 'Maria van Dyk'], ['Anna', 'Anna', '']])('"%s"', (name, firstName, lastName) => {
  expect(splitName(name)).toEqual({ firstName, lastName })
})
