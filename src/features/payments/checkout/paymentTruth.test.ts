import { expect, test, vi } from 'vitest'
import { billingService } from '../../../services/billingService'
import { findPayment, type PaymentNote } from './paymentTruth'

const payer = { member: { memberId: 7 }, currency: 'USD' }

/** Each entry is the state of an invoice: "PN" awaits a transfer, and nothing is one that is not open any more. */
test.each([
  { name: 'a card: the invoice is gone', isWire: false, before: ['INV'], now: [undefined], isFound: true },
  { name: 'a card: one of two is gone', isWire: false, before: ['INV', 'INV'], now: [undefined, 'INV'], isFound: false },
  { name: 'a transfer: the invoice awaits it', isWire: true, before: ['INV'], now: ['PN'], isFound: true },
  { name: 'a transfer after another one: that one may be awaited', isWire: true, before: ['PN'], now: ['PN'], isFound: false },
  { name: 'a transfer for both: only the old one is awaited', isWire: true, before: ['PN', 'INV'], now: ['PN', 'INV'], isFound: false },
])('$name', async ({ isWire, before, now, isFound }) => {
  const records = (states: readonly (string | undefined)[]) => states.flatMap((invoiceStatus, number) => (invoiceStatus ? { invoiceNumber: String(number), invoiceStatus } : []))
  vi.spyOn(billingService, 'getSelectedInvoiceSummary').mockResolvedValue({ data: { invoiceList: records(now) } } as never)
  const numbers = before.map((_, number) => String(number))
  const note = { isWire, isDeposit: false, invoices: numbers, awaitTransfer: numbers.filter((_, index) => before[index] === 'PN') } as unknown as PaymentNote
  expect(await findPayment(note, payer)).toBe(isFound)
})
