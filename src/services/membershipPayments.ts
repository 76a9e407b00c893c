import type { MemberPaymentMethod } from './memberPaymentMethod'
import type { MembershipReceipt } from './secureMds'

/** What a membership costs and how it is paid for, in the words of the member-data service. */

interface ConvertedCurrencyBreakdown {
  price: number
  currency: string
}

export interface Charges {
  price?: number
  unitPrice?: number
  taxAmount?: number
  currencyCode: string
  chargeTypeCode?: string
  chargeTypeDescription: string
  convertedCurrencyBreakdownList?: ConvertedCurrencyBreakdown[] | null
  promos?: { promoCode: string; promoAmount: number }[] | null
}

export interface PricingData {
  charges: Charges[]
  totalPrice: number
}

/** A membership with what it costs today. */
export interface MembershipProduct extends PricingData {
  productCode: string
}

/** Who pays: a card by the number that its processor gave it, or what a wallet has authorised. */
export interface Payer {
  customerId?: string
  nonce?: string
  firstName?: string
  lastName?: string
  email?: string
  billingAddress: {
    addressLine1?: string
    addressLine2?: string
    city?: string
    country?: string
    state?: string
    zipCode?: string
  }
}

/** A method on file is known by its number alone. */
export type MembershipPayer = Payer | Pick<MemberPaymentMethod, 'memberPaymentMethodId'>

interface PaymentTicks {
  autoPaySubscription?: boolean
  defaultPaymentMethod?: boolean
  saveCardOnFile: boolean
}

export interface PaymentEvent extends PaymentTicks {
  /** Asks for a price, begins a transfer, or pays. */
  eventCode: 'REGMBRSHPINIT' | 'REGMBRSHPWTINIT' | 'REGMBRSHPSBMT'
  productCode: string
  /** One payment is made under it, however often it is sent. */
  referenceId?: string
  qarvelReferenceNumber?: string
  /** Absent, the codes stay as they are; an empty list takes them back. */
  promos?: readonly { promoCode: string }[]
  useV2Api: true
  paymentDetails: PaymentTicks & Partial<Payer & Pick<MemberPaymentMethod, 'memberPaymentMethodId'>> & {
    paymentMethod: string
    paymentCurrencyCode: string
    authorizeWith3DS: boolean
    useV2Api: true
    /** After the bank has asked the holder of the card. */
    authenticationTransactionId?: string
    /** Comes with the price; the bank's question belongs to it. */
    cardinalJwtToken?: string
  }
}

/** A price for what was asked; paying refers to it. */
export interface MembershipPrice extends Partial<PricingData> {
  referenceId?: string
  currency?: string
  /** Three letters: of the business that takes the money. */
  operatingCountry?: string
  /** By which the bank's transfer is found. */
  qarvelReferenceNumber?: string
  paymentDetails?: { cardinalJwtToken?: string }
}

/** A receipt, or the bank's wish to ask the holder of the card first. */
export interface MembershipPaymentAnswer extends MembershipReceipt {
  paymentDetails?: { authorizeWith3DS?: boolean; authenticationStatus?: string; authenticationTransactionId?: string }
}
