import type { PaymentAnswer } from '../../../services/billingRecords'
import { billingService } from '../../../services/billingService'
import type { HttpFailure } from '../../../services/httpClient'
import { judgeAnswer, type Verdict } from '../../../state/requests/judgeAnswer'
import { amounts } from '../amounts'

/** A payment that was sent, as the device remembers it until its outcome is known. No card data is in it. */
export interface PaymentNote {
  isDeposit: boolean
  isWire: boolean
  currency: string
  /** In cents; the funds are a part of the amount. */
  amount: number
  funds: number
  /** What pays the rest. */
  methodText?: string
  /** Their numbers. */
  invoices: readonly string[]
  /** What is sent, and sent again. */
  body: object
  /** Milliseconds since 1970. */
  sentAt: number
}

/** The service answers also what it refuses with a success; its record tells. */
export function judgePayment(answer: HttpFailure): Verdict {
  const verdict = judgeAnswer(answer)
  if (verdict !== 'done') return verdict
  const { transactionSuccessful, paymentApproved } = (answer.data ?? {}) as PaymentAnswer
  if (transactionSuccessful) return 'done'
  return transactionSuccessful === false || paymentApproved === false ? 'refused' : 'unknown'
}

const MINUTE = 60_000

/** Whether a payment shows in the member's account. That it does not show proves nothing. */
export async function findPayment(note: PaymentNote, { member, currency }: { member: { memberId: number }; currency: string }): Promise<boolean> {
  if (note.isDeposit) {
    const { data } = await billingService.depositFunds({ buyerNumber: member.memberId, currencyCode: currency })
    return data.some(({ transactionType, transactionAmount, transactionDate }) =>
      transactionType === 'CREDIT' && amounts.cents(transactionAmount) === note.amount && Date.parse(transactionDate ?? '') > note.sentAt - MINUTE)
  }
  const { data } = await billingService.getSelectedInvoiceSummary({
    pageSize: 1000, pageNumber: 1, currency, buyerNumber: member.memberId, filter: { INVTYP: ['invoiceType:"OPEN"'] }, invoices: [], groupView: true, payAllOpenInvoices: true,
  })
  if (!data?.invoiceList) return false
  const open = new Map(data.invoiceList.map((invoice) => [String(invoice.invoiceNumber), invoice]))
  return note.invoices.every((number) => (note.isWire ? open.get(number)?.invoiceStatus === 'PN' : !open.has(number)))
}
