/*
 * Runs dueDay against a fixed clock, so the number of days does not depend on when the tests run.
 */
import { expect, test } from 'vitest'
import type { BillingInvoice } from '../../../services/billingRecords'
import { dueDay } from './dueDay'

/**
 * Months count from zero: this is 15 March 2024, and a due date of the 16th is half a day off,
 * rounded up to 1.
 */
const noon = new Date(2024, 2, 15, 12)

test.each<[string, Partial<BillingInvoice>, Date, ReturnType<typeof dueDay>]>([
  ['past due, whatever its dates', { pastDue: true, dueDate: '12/31/2030' }, noon, 'overdue'],
  ['paid', { invoiceStatus: 'PD', dueDate: '03/20/2024' }, noon, undefined],
  ['fifteen days after the invoice without a date of its own', { invoiceDate: '03/01/2024' }, noon, 1],
  ['the due day has begun', { invoiceDate: '03/01/2024' }, new Date(2024, 2, 16, 9), 0],
  ['past its day, but not for the service', { dueDate: '03/13/2024' }, noon, -2],
  ['no date', {}, noon, undefined],
])('%s', (_, invoice, now, due) => {
  // toBe tells 0 from -0, so the due day that has begun would fail without the zero that dueDay
  // adds.
  expect(dueDay({ invoiceNumber: 1, ...invoice }, now)).toBe(due)
})
