import type { Member } from './members'

/** A payment method on file, in the words of the member-data service; billing has others for the same facts. */
export interface SavedMethod {
  memberPaymentMethodId: number
  paymentAccountType: string
  cardType?: string
  cardLast4Digits?: string
  cardExpirationMonth?: string
  cardExpirationYear?: string
  firstName?: string
  lastName?: string
  email?: string
  accountName?: string
  accountNumber?: string
  routingNumber?: string
  billingAddress?: { addressLine1?: string; addressLine2?: string; city?: string; state?: string; country?: string; zipCode?: string }[]
  defaultPaymentMethod?: boolean
  membershipAutoPaySubscription?: boolean
  verified?: boolean
  /** Where it is not that of the site. */
  currencyCode?: string
}

const ADDRESS = { addressLine1: '4800 Elm Street', addressLine2: '', city: 'Dallas', state: 'TX', country: 'USA', zipCode: '75226' }

/** What members have on file on the first day. */
export function savedMethodsOf(member: Member, thisYear: number, newId: () => number): SavedMethod[] {
  const names = { firstName: member.firstName, lastName: member.lastName, email: member.email }
  const card = (cardType: string, cardLast4Digits: string, years: number, more: Partial<SavedMethod> = {}): SavedMethod => ({
    memberPaymentMethodId: newId(), paymentAccountType: 'CRDCARD', cardType, cardLast4Digits, cardExpirationMonth: '07',
    cardExpirationYear: String(thisYear + years), ...names, billingAddress: [ADDRESS], defaultPaymentMethod: false, ...more,
  })
  const account = (accountNumber: string): SavedMethod => ({
    memberPaymentMethodId: newId(), paymentAccountType: 'EPAY', accountName: 'First Sandbox Bank', accountNumber, routingNumber: '021000021', verified: true, ...names,
  })
  const wallet = (): SavedMethod => ({ memberPaymentMethodId: newId(), paymentAccountType: 'PAYPAL', ...names })

  const usual = () => [card('Visa', '4242', 2, { defaultPaymentMethod: true }), wallet(), card('Visa', '1881', -1)]
  if (member.user === 'owing') {
    return [
      ...usual(), card('Mastercard', '4444', 3, { currencyCode: 'CAD' }), card('Visa', '0002', 2),
      account('*****6789'), account('*****1234'),
    ]
  }
  // The card that is meant is not the first of its kind.
  if (member.user === 'deposit') return [card('Mastercard', '5100', 1), card('Visa', '4242', 2, { defaultPaymentMethod: true })]
  if (member.bankAmountsOpen) return [account('*****6789')]
  return member.busy || member.purchases || member.user === 'expiring' ? usual() : []
}
