import type { BalanceSummary } from '../../../services/billingRecords'
import { amounts } from '../amounts'
import type { Invoice } from './readInvoice'

/** What the member wants to pay: invoices by their numbers, or everything that is open. */
export type PayChoice = 'all' | ReadonlySet<string>

export const NOTHING_CHOSEN: PayChoice = new Set<string>()

/** Paid and reversed invoices take no money. */
export const canPay = ({ state }: Invoice): boolean => state !== 'paid' && state !== 'reversed'

/** A tick after "everything" begins a choice of that invoice alone. */
export function toggleInvoice(choice: PayChoice, number: string): PayChoice {
  const numbers = new Set(choice === 'all' ? [] : choice)
  if (!numbers.delete(number)) numbers.add(number)
  return numbers
}

/**
 * Overdue invoices are paid before others: whoever chooses one that is not due yet takes them all along, but for those for
 * which a transfer is on its way. What is on a later page the checkout adds by itself.
 */
export const leavesOverdue = ({ invoices }: ChosenSum, rows: readonly Invoice[]): boolean =>
  invoices.some(({ isOverdue }) => !isOverdue) &&
  rows.some((row) => row.isOverdue && row.state !== 'wire' && canPay(row) && !invoices.includes(row))

export interface ChosenSum {
  invoices: readonly Invoice[]
  count: number
  /** In cents. */
  sum: number
}

/** What stands in the foot; nothing without a choice. Whatever has left the list has left the choice with it. */
export function sumUp(choice: PayChoice, rows: readonly Invoice[], balance: BalanceSummary | undefined): ChosenSum | undefined {
  if (choice === 'all') {
    const sum = amounts.cents(balance?.outstandingCharges)
    return sum > 0 ? { invoices: [], count: 0, sum } : undefined
  }
  const invoices = rows.filter((invoice) => choice.has(invoice.number) && canPay(invoice))
  return invoices.length ? { invoices, count: invoices.length, sum: amounts.sum(invoices.map(({ balance: due }) => due)) } : undefined
}
