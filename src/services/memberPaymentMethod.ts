/** A method on file in the words of the member-data service; billing names the same facts differently. */
export interface MemberPaymentMethod {
  memberPaymentMethodId: number
  /** "EPAY" is a bank account. */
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
  billingAddress?: { city?: string; state?: string; country?: string }[]
  defaultPaymentMethod?: boolean
  /** The membership is renewed automatically; the same on every method of a member. */
  membershipAutoPaySubscription?: boolean
}
