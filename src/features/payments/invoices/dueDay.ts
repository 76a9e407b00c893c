import type { BillingInvoice } from '../../../services/billingRecords'

const DAY = 24 * 60 * 60 * 1000
/** What a member has to pay without a date of its own. */
const DAYS_TO_PAY = 15

/** "05/31/2024", at the start of the day where the member is. */
function readDay(text: string | undefined, daysLater = 0): Date | undefined {
  const [month, day, year] = text?.split('/').map(Number) ?? []
  return month && day && year ? new Date(year, month - 1, day + daysLater) : undefined
}

/** Days until an invoice has to be paid; "overdue", or nothing when there is no date or nothing to pay. */
export function dueDay(invoice: BillingInvoice, now = new Date()): number | 'overdue' | undefined {
  if (invoice.pastDue) return 'overdue'
  if (invoice.invoiceStatus === 'PD') return undefined
  const due = readDay(invoice.dueDate) ?? readDay(invoice.invoiceDate, DAYS_TO_PAY)
  // Rounding up can give a negative zero.
  return due && Math.ceil((due.getTime() - now.getTime()) / DAY) + 0
}
