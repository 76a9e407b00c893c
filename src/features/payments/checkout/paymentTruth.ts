import type { BillingInvoice, PaymentAnswer } from '../../../services/billingRecords'
import type { PaymentOrder, PaymentSubmission } from '../../../services/billingRequests'
import { billingService } from '../../../services/billingService'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { isRequestOut } from '../../../state/requests/subjectsOut'
import { sentNotes } from '../../../state/requests/sentNotes'
import { amounts } from '../amounts'
import { readMoneyAgain } from '../useMoneyQuery'
import { paymentText } from './paymentText'

/**
 * A payment that was sent, as the device remembers it until its outcome is known. What repeats it goes with the member's
 * session; a wire transfer is announced with the order itself.
 */
export type PaymentNote = SentPayment & ({ isWire: true; again?: PaymentOrder } | { isWire: false; again?: PaymentSubmission })

interface SentPayment {
  isDeposit: boolean
  currency: string
  /** In cents; the funds are a part of the amount. */
  amount: number
  funds: number
  /** What pays the rest. */
  methodText?: string
  /** Their numbers. */
  invoices: readonly string[]
  /** Those among them that awaited an earlier transfer. */
  awaitTransfer: readonly string[]
  /** Milliseconds since 1970. */
  sentAt: number
}

/** Whether the record of a payment says that it was taken. Some refusals only name their reason. */
export const isTaken = ({ transactionSuccessful, paymentApproved, response }: PaymentAnswer): boolean | undefined =>
  transactionSuccessful ?? (paymentApproved === false || response?.errorCode ? false : undefined)

interface Payer {
  member: { memberId: number }
  currency: string
}

const MINUTE = 60_000

/** What is still to be paid, by its number, as the service knows it now; nothing where its answer does not say. */
export async function readOpenInvoices({ member, currency }: Payer): Promise<ReadonlyMap<string, BillingInvoice> | undefined> {
  const { data } = await billingService.getSelectedInvoiceSummary({
    pageSize: 1000, pageNumber: 1, currency, buyerNumber: member.memberId, filter: { INVTYP: ['invoiceType:"OPEN"'] }, invoices: [], groupView: true, payAllOpenInvoices: true,
  })
  return data?.invoiceList && new Map(data.invoiceList.map((invoice) => [String(invoice.invoiceNumber), invoice]))
}

/** Whether a payment shows in the member's account. That it does not show proves nothing. */
export async function findPayment(note: PaymentNote, payer: Payer): Promise<boolean> {
  if (note.isDeposit) {
    const { member, currency } = payer
    const { data } = await billingService.depositFunds({ buyerNumber: member.memberId, currencyCode: currency })
    return data.some(({ transactionType, transactionAmount, transactionDate }) =>
      transactionType === 'CREDIT' && amounts.cents(transactionAmount) === note.amount && Date.parse(transactionDate ?? '') > note.sentAt - MINUTE)
  }
  const open = await readOpenInvoices(payer)
  if (!open) return false
  if (!note.isWire) return note.invoices.every((number) => !open.has(number))
  // An invoice that awaited an earlier transfer looks the same after this one.
  const fresh = note.invoices.filter((number) => !note.awaitTransfer.includes(number))
  return fresh.length > 0 && fresh.every((number) => open.get(number)?.invoiceStatus === 'PN')
}

/** Whether two payments take money for the same thing. */
export const isForTheSame = (one: Pick<PaymentNote, 'isDeposit' | 'invoices'>, other: Pick<PaymentNote, 'isDeposit' | 'invoices'>): boolean =>
  one.isDeposit ? other.isDeposit : one.invoices.some((number) => other.invoices.includes(number))

/** The member pays for it anew. */
export async function forgetPayment({ sentAt }: PaymentNote): Promise<void> {
  for (const note of await sentNotes.read<PaymentNote>('payment')) if (note.facts.sentAt === sentAt) await sentNotes.remove(note)
}

/**
 * A payment that was sent, from this run, an earlier one or another tab, and of which nobody knows yet whether it was
 * taken. Where it shows in the account meanwhile, that is told here.
 */
export async function findPending(payer: Payer, isMeant: (note: PaymentNote) => boolean = () => true): Promise<PaymentNote | null> {
  for (const note of await sentNotes.read<PaymentNote>('payment')) {
    const { subjects, facts } = note
    if (subjects.some(isRequestOut) || !isMeant(facts)) continue
    if (!(await findPayment(facts, payer).catch(() => false))) return facts
    await sentNotes.remove(note)
    snackbarStore.showSuccess(paymentText(facts))
    void readMoneyAgain()
  }
  return null
}
