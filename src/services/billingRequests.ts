import type { BillingInvoice, SecuredFund } from './billingRecords'

/** What the billing service is asked with; the texts of a filter are in its own query language. */

interface BillingFilter {
  INVTYP?: readonly string[]
  INVSTS?: readonly string[]
  INVDT?: readonly string[]
  DTRNG?: readonly string[]
}

interface Pages {
  pageNumber: number
  pageSize: number
  filter?: BillingFilter
  sort?: readonly string[]
}

export interface BalanceRequest {
  currencyCode: string
  bidderNumbers: readonly number[]
  groupView: boolean
}

/** Invoices or payments of one member, page by page. */
export interface BillingPageRequest extends Pages {
  currency: string
  buyerNumber: number
  country: string
  groupView: boolean
}

export interface DepositsRequest {
  currencyCode: string
  buyerNumber: number
  filter?: BillingFilter
}

export interface FundsRequest extends Pages {
  buyerNumber: number
}

export interface InvoiceDocumentRequest {
  currencyCode: string
  invoiceNumber: string
  yardNumber?: number
}

export interface DepositRefundRequest {
  amount: number
  currencyCode: string
  unappliedFunds: boolean
}

export interface PriceRequest {
  salePrice: number
  yardNumber: number
  countryCode: string
  pricingDate: string
}

/** Which invoices are paid together: those that are named, or all open ones. */
export interface SelectedInvoicesRequest extends Pages {
  currency: string
  buyerNumber: number
  invoices: readonly Pick<BillingInvoice, 'invoiceNumber' | 'invoiceType' | 'lotNumber'>[]
  payAllOpenInvoices: boolean
  groupView: boolean
}

/** For invoices as they came, or for a deposit. */
export type PaymentModesFor = { invoices: readonly BillingInvoice[] } | { invoices: null; paymentModesRequest: 'deposit' }

/** A part of the amount, and what pays it. */
export interface PaymentEntry {
  paymentMethodCd: string
  currencyCode: string
  paymentAmount: number | string
  isPaymentMethodSecured: boolean
  /** Of money that the member has with the business. */
  unappliedFundsOwner?: number
  /** Of a method on file. */
  mbrPmtMthdId?: number | string
  /** Of a card, by its processor. */
  customerId?: string
  /** Of a wallet. */
  nonce?: string
  billingAddress?: { addressLine1?: string; addressLine2?: string; city?: string; country?: string; state?: string; zip1?: string }
  saveCardOnFile?: boolean
  firstName?: string
  lastName?: string
  email?: string
  /** Of a transfer. */
  bankname?: string
}

/** What begins a payment. */
export interface PaymentOrder {
  payment: { paymentDetails: readonly PaymentEntry[]; currencyCode: string; paymentAmount: number }
  /** Absent for invoices. */
  eventType?: 'DEPOSIT_PAYIN'
  invoices: readonly (BillingInvoice & Partial<SecuredFund>)[]
  memberId: number
  entity: {
    entityId: number
    buyerNumber: number
    entityType: 'MBR'
    attributes: { firstName: string; lastName: string; email?: string; entityName: string }
  }
}

/** What takes the money: the order as the service has answered it. */
export type PaymentSubmission = Readonly<Record<string, unknown>>
