/*
 * Runs the checkout store against a mocked billing service. The cases cover answers that arrive
 * late, invoices that belong together, orders the service refuses, and a deposit sent by an
 * earlier session. Discount requests stay open until a test answers them, which lets it put other
 * actions in between. The service speaks in whole units, such as 900, while the store's price is
 * in cents, here 90,000.
 */
import { expect, test, vi } from 'vitest'
import { billingService } from '../../../services/billingService'
import { sentNotes } from '../../../state/requests/sentNotes'
import { CheckoutStore } from './CheckoutStore'

const answer = (data: any): any => ({ status: 200, headers: {}, data })
/**
 * The lot number equals the invoice number, so by default each invoice is a lot of its own.
 */
const invoiceOf = (invoiceNumber: any) => ({ invoiceNumber, lotNumber: invoiceNumber, invoiceStatus: 'INV', balanceDue: 1000 })
const account = (mbrPmtMthdId: number) => ({ mbrPmtMthdId, pmtAcctType: 'EPAY', currencyCode: 'USD' })
const mode = { secured: true, validPaymentMode: true }

const initialize = vi.spyOn(billingService, 'initializePayment').mockResolvedValue(answer({ paymentApproved: true }))
/**
 * Two saved bank accounts and a wire transfer are on offer.
 */
const modes = vi.spyOn(billingService, 'getPaymentModes').mockResolvedValue(
  answer([{ ...mode, paymentMode: 'EPAY', memberPaymentMethods: [account(1), account(2)] }, { ...mode, paymentMode: 'WIRE' }]),
)
/**
 * An empty request stands for all that is open and is answered with invoices 1 and 2; otherwise
 * those asked for come back.
 */
const summary = vi.spyOn(billingService, 'getSelectedInvoiceSummary').mockImplementation(async ({ invoices }) =>
  answer({ invoiceList: (invoices.length ? invoices : [{ invoiceNumber: 1 }, { invoiceNumber: 2 }]).map((each) => invoiceOf(each.invoiceNumber)) }),
)

/** Two invoices of 1000, each of which costs 900 from a bank account: `answerDiscount` says so, in the order of the requests. */
async function openCheckout() {
  const asked: (() => void)[] = []
  vi.spyOn(billingService, 'getSecuredFundDiscount').mockImplementation(({ invoices }) =>
    new Promise((resolve) => {
      // Covers the invoices of its own request, so an answer to an earlier request still speaks of
      // the earlier invoices.
      const securedFundList = invoices.map(({ invoiceNumber }) => ({ invoiceNumber, secureFundDiscountAmount: 900 }))
      asked.push(() => resolve(answer({ securedFundList })))
    }),
  )
  const store = new CheckoutStore({ member: { memberId: 5 } as any, currency: 'USD', availableFunds: 0 }, { kind: 'invoices', invoices: [] })
  await store.openInvoices('all', [])
  async function answerDiscount() {
    asked.shift()!()
    // A timer fires after the waiting promise callbacks, so the store has taken in the answer when
    // this returns.
    await new Promise((resolve) => setTimeout(resolve))
  }
  return { store, asked, answerDiscount }
}

test('whoever opens the form of a transfer while the review still waits for the price stays there', async () => {
  const { store, asked, answerDiscount } = await openCheckout()
  for (const offer of store.methods.saved) store.chooseSaved(offer)
  const reviewed = store.review()
  store.enter({ kind: 'wire', code: 'WIRE', isSecured: true })
  // Choosing both accounts in turn and then reviewing has asked for the discount once.
  expect(asked).toHaveLength(1)
  await answerDiscount()
  await reviewed
  expect(store.step).toEqual({ at: 'choosing' })
  // Nothing here clears this spy, so the check relies on no earlier test having started a payment.
  expect(initialize).not.toHaveBeenCalled()
  // Two invoices at 900 each, in cents.
  expect(store.price.amount).toBe(180_000)
})

test('a price is that of the invoices that are left: what comes late for the others does not count', async () => {
  const { store, answerDiscount } = await openCheckout()
  store.chooseSaved(store.methods.saved[0])
  const reviewed = store.review()
  await store.remove(store.invoices[1])
  // Answers the request that was made for both invoices.
  await answerDiscount()
  // The late answer is ignored: one invoice at its full 1000 is left, and its own discount is
  // still awaited.
  expect([store.isPricing, store.price.amount]).toEqual([true, 100_000])
  await answerDiscount()
  await reviewed
  expect(initialize.mock.lastCall![0].payment.paymentAmount).toBe(900)
})

test('a vehicle goes with whatever else is billed for it, unless nothing else were left to pay', async () => {
  const { store } = await openCheckout()
  const [one, other] = store.invoices
  // Shares the lot of `one` under another invoice number, which ties the two together.
  const storage = { ...one, number: '3' }
  store.order = { kind: 'invoices', invoices: [one, storage] }
  // Removing it would take the storage along and leave an empty order.
  expect(store.canRemove(one)).toBe(false)
  store.order = { kind: 'invoices', invoices: [one, storage, other] }
  await store.remove(storage)
  // Taking out the storage took `one` with it.
  expect(store.invoices.map(({ number }) => number)).toEqual([other.number])
})

test.each([
  ['what has been paid in part meanwhile says so', { balanceDue: 850 }, {}, { at: 'choosing', fault: 'payments.membership.newPrice' }],
  ['whose method is gone is asked for another one', {}, { memberPaymentMethods: [account(2)] }, { at: 'choosing', fault: 'payments.panelView.selectPayMethod' }],
  ['what has not changed says why it was refused', {}, {}, { at: 'choosing', fault: 'payment.error.alreadySubmitted' }],
])('an order that the service refuses is read again: %s', async (_, invoice, method, step) => {
  const { store, answerDiscount } = await openCheckout()
  store.chooseSaved(store.methods.saved[0])
  await answerDiscount()
  initialize.mockRejectedValueOnce({ status: 400, data: [{ code: 'PAYMENT_ALREADY_SUBMITTED' }] })
  // Set after the checkout has loaded, so this answer and the next one serve the reading that
  // follows the refusal.
  summary.mockImplementationOnce(async ({ invoices }) => answer({ invoiceList: invoices.map((each) => ({ ...invoiceOf(each.invoiceNumber), ...invoice })) }))
  modes.mockResolvedValueOnce(answer([{ ...mode, paymentMode: 'EPAY', memberPaymentMethods: [account(1), account(2)], ...method }]))
  // Not awaited yet, because the review may wait for a discount that is answered below.
  const reviewed = store.review()
  await new Promise((resolve) => setTimeout(resolve))
  // If no discount was asked for, there is nothing to shift from the queue and this rejects, which
  // is of no concern here.
  await answerDiscount().catch(() => {})
  await reviewed
  expect(store.step).toEqual(step)
})

// 500 was on file before and 200 was sent. So 500 proves nothing, 700 is the sum of both, and 800
// fits neither.
test.each([
  ['as it was: nobody can tell', 500, 'unknown', 0],
  ['grown by its sum: it is in', 700, 'paid', 1],
  ['another one by now: it begins anew', 800, 'failed', 1],
])('a deposit that an earlier session has sent is looked up, and what is on file is %s', async (_, depositOnFile, at, forgotten) => {
  vi.spyOn(billingService, 'balanceSummary').mockResolvedValue(answer({ depositOnFile }))
  const facts: any = { isDeposit: true, before: 50_000, amount: 20_000, currency: 'USD', sentAt: 1 }
  vi.spyOn(sentNotes, 'read').mockResolvedValue([{ kind: 'payment', subjects: ['deposit:5'], sentAt: 1, run: 'earlier', facts }])
  // Reset for each row, so that the calls counted below are those of this case alone.
  const remove = vi.spyOn(sentNotes, 'remove').mockReset().mockResolvedValue()
  const store = new CheckoutStore({ member: { memberId: 5 } as any, currency: 'USD', availableFunds: 0 }, { kind: 'invoices', invoices: [] }, facts)
  await store.confirm()
  // The note is kept while the outcome is unknown, and removed once it is settled.
  expect([store.step.at, remove.mock.calls.length]).toEqual([at, forgotten])
})
