import type { BillingInvoice, PaymentAnswer } from '../../../services/billingRecords'
import type { PaymentOrder, PaymentSubmission } from '../../../services/billingRequests'
import { billingService } from '../../../services/billingService'
import { flagOf } from '../../../services/readAnswer'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { isRequestOut } from '../../../state/requests/subjectsOut'
import { sentNotes } from '../../../state/requests/sentNotes'
import { amounts } from '../amounts'
import { readDeposit } from '../balance/readDeposit'
import { readMoneyAgain } from '../useMoneyQuery'
import { askAboutWire } from './askWhetherToPay'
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
  /** In cents, as it was before: what the invoices came to, or the deposit on file. */
  before: number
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

/** What is still to be paid, by its number, as the service knows it now. Fails where its answer does not say. */
async function readOpenInvoices({ member, currency }: Payer): Promise<ReadonlyMap<string, BillingInvoice>> {
  const { data } = await billingService.getSelectedInvoiceSummary({
    pageSize: 1000, pageNumber: 1, currency, buyerNumber: member.memberId, filter: { INVTYP: ['invoiceType:"OPEN"'] }, invoices: [], groupView: true, payAllOpenInvoices: true,
  })
  const { invoiceList } = data ?? {}
  if (!invoiceList && flagOf(data ?? {}, 'invoiceList') === undefined) throw new Error('The open invoices have no answer')
  return new Map(invoiceList?.map((invoice) => [String(invoice.invoiceNumber), invoice]))
}

/** Whether a payment shows in the member's account. That it does not show proves nothing. */
export async function findPayment(note: PaymentNote, payer: Payer): Promise<boolean> {
  // A transfer for a deposit shows only once its money is there.
  if (note.isDeposit) return !note.isWire && (await readDeposit(payer.currency)) === note.before + note.amount
  const open = await readOpenInvoices(payer)
  if (!note.isWire) return note.invoices.every((number) => !open.has(number))
  // An invoice that awaited an earlier transfer looks the same after this one.
  const fresh = note.invoices.filter((number) => !note.awaitTransfer.includes(number))
  return fresh.length > 0 && fresh.every((number) => open.get(number)?.invoiceStatus === 'PN')
}

/**
 * Whether what a payment is about is still as the member has seen it; if not, what keeps the money back. Another tab, another
 * device or the bank may have paid meanwhile, also while the member was asked something.
 */
export async function readDue({ isDeposit, invoices, before }: PaymentNote, payer: Payer): Promise<true | 'notNow' | 'paid' | 'otherPrice' | 'otherDeposit'> {
  if (isDeposit) return (await readDeposit(payer.currency)) === before || 'otherDeposit'
  for (let isAgreed = false; ; isAgreed = true) {
    const open = await readOpenInvoices(payer)
    const due = invoices.flatMap((number) => open.get(number) ?? [])
    if (due.length < invoices.length) return 'paid'
    if (amounts.sum(due.map(({ balanceDue }) => amounts.cents(balanceDue))) !== before) return 'otherPrice'
    if (isAgreed || due.every(({ invoiceStatus }) => invoiceStatus !== 'PN')) return true
    if (!(await askAboutWire())) return 'notNow'
  }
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
    // Meanwhile it may have been told in another place.
    if (!(await sentNotes.has(note))) continue
    await sentNotes.remove(note)
    snackbarStore.showSuccess(paymentText(facts))
    void readMoneyAgain()
  }
  return null
}
