import { invoiceTitle } from '../../../i18n/invoiceTitle'
import type { BillingInvoice } from '../../../services/billingRecords'
import { amounts } from '../amounts'

/** `wire`: a transfer was announced and has not arrived. */
type InvoiceState = 'open' | 'partlyPaid' | 'wire' | 'reversed' | 'paid'

/** One of the member's invoices. Amounts are in cents. */
export interface Invoice {
  number: string
  /** As the service sent it: paying sends it back. */
  record: BillingInvoice
  title: string
  state: InvoiceState
  isOverdue: boolean
  balance: number
  total: number
  /** None for what has nothing to do with a vehicle. */
  lotNumber?: number
  isDeliveryOrdered: boolean
  pickup?: Pickup
}

type PickupStage = 'TO_BE_SCHEDULED' | 'SCHEDULED' | 'CONFIRMED' | 'ARRIVED' | 'COMPLETED'

/** The vehicle is paid and can be fetched. */
export interface Pickup {
  /** Whoever has the gate pass; none until the member has named somebody. */
  transporter?: { email: string; stage: PickupStage; isCollected: boolean }
}

const STATES: Partial<Record<string, InvoiceState>> = { PP: 'partlyPaid', PN: 'wire', RV: 'reversed', PD: 'paid' }

const STAGES: readonly string[] = ['TO_BE_SCHEDULED', 'SCHEDULED', 'CONFIRMED', 'ARRIVED', 'COMPLETED'] satisfies PickupStage[]

function readPickup({ deliveryOrPickupStatus: status }: BillingInvoice): Pickup | undefined {
  if (status?.lotDeliveryEligible !== 'enabled') return undefined
  const email = status.deliveryType === 'TRANSPORTER_PICKUP' && status.deliveryDriverEmail
  if (!email) return {}
  const stage = (STAGES.includes(status.deliveryStatus ?? '') ? status.deliveryStatus : 'TO_BE_SCHEDULED') as PickupStage
  return { transporter: { email, stage, isCollected: stage === 'ARRIVED' || stage === 'COMPLETED' } }
}

export function readInvoice(record: BillingInvoice): Invoice {
  const { invoiceType, invoiceStatus = '', lotNumber, pastDue } = record
  const number = String(record.invoiceNumber)
  const isMisc = invoiceType === 'MISC'
  return {
    number,
    record,
    title: invoiceTitle(record.invoiceDescription || invoiceType || ''),
    state: STATES[invoiceStatus] ?? 'open',
    isOverdue: Boolean(pastDue),
    balance: amounts.cents(record.balanceDue),
    total: amounts.cents(record.totalAmount),
    lotNumber: isMisc ? undefined : lotNumber,
    isDeliveryOrdered: record.deliveryOrPickupStatus?.deliveryStatus === 'ORDERED',
    pickup: readPickup(record),
  }
}
