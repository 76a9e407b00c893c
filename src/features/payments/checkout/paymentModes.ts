/*
 * Sorts the payment modes of the service into funds, saved accounts, methods to be entered anew
 * and wire transfer, and tells why one of them cannot be chosen at the moment. Reading the modes
 * drops accounts that are never offered but keeps invalid modes with their reason. The obstacle is
 * worked out apart from that, because it also depends on the currency and on whether funds are
 * used.
 */
import { device } from '../../../platform/device'
import type { BillingMethod, PaymentMode } from '../../../services/billingRecords'

interface Offer {
  code: string
  isSecured: boolean
  isValid: boolean
  /** Why it cannot be used, in the service's own words. */
  reason?: string
}

export interface SavedOffer extends Offer {
  method: BillingMethod
  /** What is left of its limit, in whole units. */
  limit?: number
}

export interface OfferedMethods {
  offersFunds: boolean
  fundsAreSecured: boolean
  saved: readonly SavedOffer[]
  fresh: readonly Offer[]
  wire?: Offer
}

/** Accounts with which nobody pays from here. */
const NEVER_OFFERED = ['COMPANY_CHECK', 'NGC', 'WESTLAKE', 'AFC']

/**
 * WIRE and USE_FUNDS are not among these: they are handed out in fields of their own, and listing
 * them here would offer them twice.
 */
const newMethods = () => ['PAYPAL', 'DBTCARD', 'CRDCARD', device.platformName === 'ios' ? 'APLPAY' : 'GPAY']

export function readPaymentModes(modes: readonly PaymentMode[]): OfferedMethods {
  const offer = (mode: PaymentMode): Offer => ({
    code: mode.paymentMode,
    isSecured: Boolean(mode.secured),
    isValid: Boolean(mode.validPaymentMode),
    reason: mode.paymentModeDisabledReason?.message || undefined,
  })
  // The account's own type has to follow the spread, since it replaces the code of the mode: an
  // EPAY account under CHECKS gets the code EPAY. A limit of 0 counts as none, so the payment
  // limit is used instead.
  const savedOf = (mode: PaymentMode): SavedOffer[] =>
    (mode.memberPaymentMethods ?? [])
      .filter(({ pmtAcctType }) => !NEVER_OFFERED.includes(pmtAcctType))
      .map((method) => ({ ...offer(mode), code: method.pmtAcctType, method, limit: mode.availableLimit || mode.paymentLimit }))
  const funds = modes.find(({ paymentMode }) => paymentMode === 'USE_FUNDS')
  const wire = modes.find(({ paymentMode }) => paymentMode === 'WIRE')
  return {
    offersFunds: Boolean(funds),
    fundsAreSecured: Boolean(funds?.secured),
    saved: modes.flatMap(savedOf),
    fresh: modes.filter(({ paymentMode }) => newMethods().includes(paymentMode)).map(offer),
    wire: wire && offer(wire),
  }
}

export type Obstacle = { why: 'fundsCoverAll' | 'expired' | 'otherCurrency' | 'noWireWithFunds' } | { why: 'told'; text: string }

interface Circumstances {
  currency: string
  usesFunds: boolean
  /** In cents: what the funds leave to pay. */
  rest: number
}

/** Why a method cannot be chosen now; nothing when it can. */
export function obstacleOf(offer: Offer | SavedOffer, { currency, usesFunds, rest }: Circumstances): Obstacle | undefined {
  // Comes first: with nothing left to pay, no method is needed, whatever its own state.
  if (usesFunds && rest === 0) return { why: 'fundsCoverAll' }
  if (usesFunds && offer.code === 'WIRE') return { why: 'noWireWithFunds' }
  // Only saved methods carry a record; for the others the checks of expiry and currency do not
  // apply.
  const method = 'method' in offer ? offer.method : undefined
  if (method?.isExpired) return { why: 'expired' }
  // The service's own reason goes before the comparison of currencies; a refusal without a reason
  // is put down to the currency.
  if (!offer.isValid) return offer.reason ? { why: 'told', text: offer.reason } : { why: 'otherCurrency' }
  // A record without a currency counts as one in another currency.
  return method && method.currencyCode !== currency ? { why: 'otherCurrency' } : undefined
}
