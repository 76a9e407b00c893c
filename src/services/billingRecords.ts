import type { CardKey } from './cardTokeniser'

/**
 * Records of the billing service, with the fields that the application reads. Amounts are numbers in whole units of the
 * currency, dates texts. What the checkout sends back it sends exactly as it came.
 */

export interface BalanceSummary {
  currencyCode?: string
  outstandingCharges?: number
  overdueCharges?: number
  totalOverdueChargesInvoices?: number
  depositOnFile?: number
  unappliedFunds?: number
  preliminaryBidCount?: number
  enableDepositRefunds?: boolean
  /** The member's buying power, how much of it is bid, and what is left. */
  highBidLimitAmount?: number
  highBidLimitCurrentAmount?: number
  highBidLimitRemainingAmount?: number
}

export interface BillingInvoice {
  invoiceNumber: string | number
  /** "MISC" for what has nothing to do with a vehicle. */
  invoiceType?: string
  invoiceStatus?: string
  invoiceDescription?: string
  title?: string
  invoiceDate?: string
  dueDate?: string
  auctionDate?: string
  balanceDue?: number
  totalAmount?: number
  originalInvoiceAmount?: number
  pastDue?: boolean
  lotNumber?: number
  vin?: string
  damageDesc?: string
  titleState?: string
  titleDesc?: string
  hasKeys?: boolean | string
  yardNumber?: number
  yardName?: string
  /** When the vehicle left its location. */
  llY?: string
  thumbnail?: string
  buyerNumber?: number
  deliveryOrPickupStatus?: PickupStatus
}

interface PickupStatus {
  lotDeliveryEligible?: string
  deliveryType?: string
  deliveryStatus?: string
  deliveryDriverEmail?: string
}

/** A payment with the invoices that it went into. */
export interface HistorySummary {
  paymentAmount?: number
  paymentCurrencyCode?: string
  paymentTypeDescription?: string
  paymentDetails?: { paymentDate?: string; paymentTypeDescription?: string }[]
  paymentDistributions?: PaymentDistribution[]
}

export interface PaymentDistribution {
  /** Number of a lot, or of an invoice without one. */
  billNumber: number | string
  invoiceType?: string
  description?: string
  appliedAmount?: number
  appliedCurrency?: string
}

/** Money that came into a deposit ("CREDIT"), or went from it into an invoice. */
export interface Deposits {
  transactionDate?: string
  description?: string
  transactionType?: string
  transactionAmount?: number
  paymentDetails?: { paymentMode?: string; paymentDate?: string; paymentAmount?: number }
  invoicesPaid?: {
    paymentAmount?: number
    invoiceNumber?: number | string
    invoiceDescription?: string
    invoiceDateTime?: string
    paymentAppliedDateTime?: string
    additionDetails?: { lotNumber?: number; lotDescription?: string }
  }
  refunded?: boolean
  /** Negative amounts were refunded. */
  depositPaymentDetailsDTOList?: { paymentAmount: number; paymentDate?: string }[]
}

/** Money that belongs to no invoice yet. */
export interface Funds {
  paymentId: number | string
  paymentDateTime?: string
  originalPaymentAmount?: number
  unappliedFundsAmount?: number
  paymentDetails?: { paymentMode?: string }[]
}

/** A way to pay as the billing service offers it for one payment. */
export interface PaymentMode {
  paymentMode: string
  paymentType?: string
  validPaymentMode?: boolean
  secured?: boolean
  defaultPaymentType?: boolean
  paymentLimit?: number
  availableLimit?: number
  paymentModeDisabledReason?: { message?: string } | null
  memberPaymentMethods?: BillingMethod[] | null
}

/** A saved method in the words of the billing service; the member-data service has others. */
export interface BillingMethod {
  pmtAcctType: string
  mbrPmtMthdId: number
  pmtAcctDtls?: { email?: string; cardLast4Digits?: string; cardType?: string; cardExpirationMonth?: string; cardExpirationYear?: string }
  pmtAcctName?: string
  pmtAcctNumber?: string
  isExpired?: boolean
  currencyCode?: string
  billingAddress?: { addressLine1?: string; addressLine2?: string; city?: string; state?: string; zip1?: string } | null
}

/** What an invoice costs when it is paid with money that cannot be called back. */
export interface SecuredFund {
  lotNumber?: number
  invoiceNumber?: string | number
  secureFundDiscountAmount?: number
}

/** What a payment type needs before it can be authorised. */
export interface PaymentKey {
  status?: string
  /** A card's public key, or the text that opens a wallet's sheet. */
  response?: { jwk?: CardKey } | string
  merchantName?: string
  appleMerchantIdentifier?: string
  googleMerchantIdentifier?: string
}

/** What an order is answered with: the order as the service has understood it, then the receipt. */
export interface PaymentAnswer {
  /** The service agrees to be paid so; nothing is paid yet. */
  paymentApproved?: boolean
  /** Paid, or a wire transfer announced. */
  transactionSuccessful?: boolean
  response?: Record<string, unknown> & PaymentReceipt & { errorCode?: string }
}

/** What was paid, by the invoice; for a transfer that is still to come, the invoices as they were sent. */
export interface PaymentReceipt {
  invoices?: (Partial<BillingInvoice & SecuredFund> & { appliedAmount?: number })[]
  payment?: { paymentDetails?: { txnReferenceNum?: string }[] }
}

/** What a purchase would cost, in whole units; the fees come by their place. */
export interface PriceEstimate {
  salePrice?: number
  vatCharge?: number
  vatSalesCharge?: number
  total?: number
  totalSalesVat?: number
  pricingBreakDown?: { totalPrice?: number }[]
}
