import type { PaymentListItem } from '../../services/lotListRecords'

interface PaymentFacts {
  /** Identifies this one payment. */
  stamp: string
  reference: string
  /** When the payment was begun. */
  time: string
  siteCode: string
  memberId: number
  email?: string
}

/** Amounts come as decimal numbers; binary ones would turn 1.10 euros into 111 cents when rounded up. */
const centsOf = (amount = 0) => Math.round(amount * 100)

/** What is charged: the part of each invoice that is still due. */
export const dueCents = (invoices: readonly PaymentListItem[]) =>
  invoices.reduce((sum, invoice) => sum + centsOf(invoice.bill_due_amount), 0)

/** Whether the payments due show the invoices as paid: they are gone, or nothing of them is left to pay. */
export const arePaid = (invoices: readonly PaymentListItem[], paymentsDue: readonly PaymentListItem[] = []) =>
  invoices.every(({ invoice_number: number }) =>
    paymentsDue.every(({ invoice_number, bill_due_amount }) => invoice_number !== number || !bill_due_amount),
  )

/** Whether the payments due still show the invoices as the member has seen them. */
export const areDue = (invoices: readonly PaymentListItem[], paymentsDue: readonly PaymentListItem[] = []) =>
  invoices.every((invoice) =>
    paymentsDue.some(({ invoice_number, bill_due_amount }) => invoice_number === invoice.invoice_number && centsOf(bill_due_amount) === centsOf(invoice.bill_due_amount)),
  )

/** What the payment providers are asked with. */
export const payInvoicesRequest = (invoices: readonly PaymentListItem[], facts: PaymentFacts) => ({
  payInvoices: true as const,
  data: {
    stamp: facts.stamp,
    reference: facts.reference,
    amount: dueCents(invoices),
    currency: 'EUR',
    language: 'FI',
    items: invoices.map(({ invoice_number, bill_due_amount, billId }) => ({
      unitPrice: centsOf(bill_due_amount),
      units: 1,
      vatPercentage: 24,
      productCode: invoice_number,
      deliveryDate: '2018-09-01',
      description: `${facts.siteCode}|${invoice_number}|LotPayment|${facts.time}|${billId}|||${facts.memberId}|||`,
    })),
    customer: { email: facts.email },
  },
})
