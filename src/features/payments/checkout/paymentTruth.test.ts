/*
 * Checks how a sent payment is recognised in the member's account, whether what it pays for is
 * still due, and how a pending note is settled. The billing service is replaced by spies that
 * answer with invoices or a deposit. The notes hold only the fields that the case at hand reads,
 * hence the casts.
 */
import { expect, test, vi } from 'vitest'
import { billingService } from '../../../services/billingService'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { sentNotes } from '../../../state/requests/sentNotes'
import { findPayment, findPending, readDue, type PaymentNote } from './paymentTruth'

const payer = { member: { memberId: 7 }, currency: 'USD' }

/** Each entry is the state of an invoice: "PN" awaits a transfer, and nothing is one that is not open any more. */
test.each([
  { name: 'a card: the invoice is gone', isWire: false, before: ['INV'], now: [undefined], isFound: true },
  { name: 'a card: one of two is gone', isWire: false, before: ['INV', 'INV'], now: [undefined, 'INV'], isFound: false },
  { name: 'a transfer: the invoice awaits it', isWire: true, before: ['INV'], now: ['PN'], isFound: true },
  { name: 'a transfer after another one: that one may be awaited', isWire: true, before: ['PN'], now: ['PN'], isFound: false },
  { name: 'a transfer for both: only the old one is awaited', isWire: true, before: ['PN', 'INV'], now: ['PN', 'INV'], isFound: false },
])('$name', async ({ isWire, before, now, isFound }) => {
  // The number of an invoice is its place in the list. An undefined state yields no record but
  // keeps the place, so [undefined, 'INV'] leaves only invoice "1" open.
  const records = (states: readonly (string | undefined)[]) => states.flatMap((invoiceStatus, number) => (invoiceStatus ? { invoiceNumber: String(number), invoiceStatus } : []))
  vi.spyOn(billingService, 'getSelectedInvoiceSummary').mockResolvedValue({ data: { invoiceList: records(now) } } as never)
  const numbers = before.map((_, number) => String(number))
  // Invoices that were "PN" before prove nothing about a new transfer, so the note lists them
  // apart.
  const note = { isWire, isDeposit: false, invoices: numbers, awaitTransfer: numbers.filter((_, index) => before[index] === 'PN') } as unknown as PaymentNote
  expect(await findPayment(note, payer)).toBe(isFound)
})

// The service reports whole units and the note holds cents: 700 is the 70_000 from before, and
// only 900 equals 70_000 + 20_000. A growth to 1000 is not taken for this payment, though it is
// more than enough.
test.each([
  { name: 'as it was, though one of the same sum was paid just before', now: 700, isFound: false, due: true },
  { name: 'grown by this one', now: 900, isFound: true, due: 'otherDeposit' },
  { name: 'grown by another one', now: 1000, isFound: false, due: 'otherDeposit' },
  { name: 'grown by the sum of a transfer, which has not come so soon', now: 900, isWire: true, isFound: false, due: 'otherDeposit' },
])('a deposit that is $name', async ({ now, isWire = false, isFound, due }) => {
  vi.spyOn(billingService, 'balanceSummary').mockResolvedValue({ data: { depositOnFile: now } } as never)
  const note = { isWire, isDeposit: true, before: 70_000, amount: 20_000 } as PaymentNote
  expect([await findPayment(note, payer), await readDue(note, payer)]).toEqual([isFound, due])
})

// A deposit of 900 shows that the payment is in, so nothing is pending in either case. What
// differs is whether the note is still there when it is looked up again.
test.each([[true, expect.anything()], [false, undefined]])('a payment that is in is told once: here as long as nobody else has (%s)', async (isUntold, toast) => {
  vi.spyOn(billingService, 'balanceSummary').mockResolvedValue({ data: { depositOnFile: 900 } } as never)
  const note = { kind: 'payment', subjects: ['deposit:7'] as const, sentAt: 1, run: 'earlier', facts: { isDeposit: true, before: 70_000, amount: 20_000, currency: 'USD' } }
  // The first read hands the note to findPending. Later reads still find it, or find nothing, as
  // when another tab has told the outcome and removed it.
  vi.spyOn(sentNotes, 'read').mockResolvedValue(isUntold ? [note] : []).mockResolvedValueOnce([note])
  vi.spyOn(sentNotes, 'remove').mockResolvedValue()
  // The store outlives a case, so a toast from the one before would otherwise be read here.
  snackbarStore.hideSnackbar()
  // The toast is read after findPending has finished, because the elements of the array are
  // evaluated in order.
  expect([await findPending(payer), snackbarStore.getToast()]).toEqual([null, toast])
})
