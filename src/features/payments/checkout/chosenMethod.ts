import { i18n } from '../../../i18n/i18n'
import { fillText } from '../../../i18n/fillText'
import { amountText } from '../../../i18n/money'
import { methodName } from '../methodName'
import type { SavedOffer } from './paymentModes'

export interface BillingAddress {
  addressLine1?: string
  addressLine2?: string
  city?: string
  /** Three letters. */
  country?: string
  state?: string
  zip1?: string
}

/** A card that was typed: the processor has its number, and here is what may be shown. */
export interface TokenisedCard {
  token: string
  brand: string
  last4: string
  month: string
  year: string
}

/** What a wallet's own sheet has authorised. */
export interface WalletResult extends BillingAddress {
  nonce: string
  firstName?: string
  lastName?: string
  email?: string
  description?: string
}

export interface WireNotice {
  userName: string
  email: string
  bankName: string
}

/** With what the member pays. */
export type ChosenMethod =
  | { kind: 'saved'; offer: SavedOffer }
  | { kind: 'card'; code: string; isSecured: boolean; card: TokenisedCard; nameOnCard: string; isKept: boolean; address: BillingAddress }
  | { kind: 'wallet'; code: string; isSecured: boolean; isKept: boolean; result: WalletResult }
  | { kind: 'wire'; isSecured: boolean; notice: WireNotice }

/** A method that is not stored: something is typed for it, or a wallet asks. */
export interface MethodEntry {
  kind: 'card' | 'wallet' | 'wire'
  code: string
  isSecured: boolean
}

export const codeOf = (method: ChosenMethod): string =>
  method.kind === 'saved' ? method.offer.code : method.kind === 'wire' ? 'WIRE' : method.code

/** Of its card, if it is one. */
export const brandOf = (method: ChosenMethod): string | undefined =>
  method.kind === 'saved' ? method.offer.method.pmtAcctDtls?.cardType : method.kind === 'card' ? method.card.brand : undefined

export const isSecured = (method: ChosenMethod): boolean => (method.kind === 'saved' ? method.offer.isSecured : method.isSecured)

const cardText = (brand = '', last4 = '') => fillText('payment.paymentMethodTextWithEndingIn', { cardType: brand, card4digits: last4 })
const expiryText = (month?: string, year?: string) => (month && year ? fillText('payment.paymentExpiresOn', { month, year }) : undefined)

/** Bank accounts of one name differ in their numbers, of which the last four digits are shown. */
export const accountText = (name = '', number = ''): string => `${name} ••••\u00a0${number.slice(-4)}`

interface MethodText {
  title: string
  note?: string
}

export function savedMethodText({ method, limit }: SavedOffer): MethodText {
  const { pmtAcctType, pmtAcctDtls: details, pmtAcctName, pmtAcctNumber, currencyCode } = method
  if (pmtAcctType === 'PAYPAL') return { title: details?.email ?? '' }
  if (pmtAcctType === 'EPAY') {
    return { title: accountText(pmtAcctName, pmtAcctNumber), note: limit ? fillText('payments.checkout.availableLimit', { amount: amountText(limit, currencyCode) }) : undefined }
  }
  return { title: cardText(details?.cardType, details?.cardLast4Digits), note: expiryText(details?.cardExpirationMonth, details?.cardExpirationYear) }
}

/** As it stays on the device after the member has left: a wallet without the address that it is known by. */
export function notedText(method: ChosenMethod): string {
  const code = codeOf(method)
  return method.kind === 'wallet' || code === 'PAYPAL' ? methodName(code) : methodText(method).title
}

export function methodText(method: ChosenMethod): MethodText {
  switch (method.kind) {
    case 'saved':
      return savedMethodText(method.offer)
    case 'card':
      return { title: cardText(method.card.brand, method.card.last4), note: expiryText(method.card.month, method.card.year) }
    case 'wallet':
      return { title: method.result.email || method.result.description || methodName(method.code) }
    case 'wire':
      return { title: i18n.translate('payments.method.WIRE') }
  }
}

/** "1420 K Street, Sacramento, CA, 95814" */
export const addressText = (address: BillingAddress | null | undefined): string =>
  [address?.addressLine1, address?.addressLine2, address?.city, address?.state, address?.zip1].filter(Boolean).join(', ')
