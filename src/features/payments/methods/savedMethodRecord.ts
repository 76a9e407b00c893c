import { i18n } from '../../../i18n/i18n'
import type { MemberPaymentMethod } from '../../../services/memberPaymentMethod'
import { accountText } from '../checkout/chosenMethod'
import { fillText } from '../../../i18n/fillText'

/** What a saved method is called, and what it is made of. */
interface MethodTexts {
  title: string
  note?: string
  /** Spoken of in a question: a card by its last digits, a wallet by its address. */
  facts: { name: string; value?: string }[]
}

const { translate } = i18n

/** A card pays until its month is over. */
export const hasExpired = ({ cardExpirationMonth: month, cardExpirationYear: year }: MemberPaymentMethod): boolean =>
  Boolean(month && year) && new Date(Number(year), Number(month)) <= new Date()

export function methodTexts(method: MemberPaymentMethod): MethodTexts {
  const { paymentAccountType, cardType = '', cardLast4Digits = '', cardExpirationMonth: month, cardExpirationYear: year, email, accountName, accountNumber } = method
  if (paymentAccountType === 'EPAY') {
    return {
      title: accountText(accountName, accountNumber),
      facts: [{ name: translate('epay.accountNumber'), value: `•••• ${accountNumber?.slice(-4)}` }, { name: translate('epay.routingNumber'), value: method.routingNumber }],
    }
  }
  const [address] = method.billingAddress ?? []
  const facts = [
    { name: translate('payment.nameOnCard'), value: [method.firstName, method.lastName].filter(Boolean).join(' ') },
    { name: translate('payment.billingAddress'), value: [address?.city, address?.state, address?.country].filter(Boolean).join(', ') },
  ]
  if (paymentAccountType === 'PAYPAL') return { title: email ?? '', facts }
  return {
    title: fillText('payment.paymentMethodTextWithEndingIn', { cardType, card4digits: cardLast4Digits }),
    note: month && year ? (hasExpired(method) ? translate('payments.checkout.cardExpired') : fillText('payment.paymentExpiresOn', { month, year })) : undefined,
    facts,
  }
}

export type MethodAction = 'remove' | 'renew' | 'makeDefault'

interface MethodStanding {
  isDefault: boolean
  renews: boolean
  actions: readonly MethodAction[]
}

/** Automatic renewal is on: the marked method pays it. */
export const hasRenewal = (methods: readonly MemberPaymentMethod[]): boolean =>
  methods.some(({ defaultPaymentMethod, membershipAutoPaySubscription }) => defaultPaymentMethod && membershipAutoPaySubscription)

/** Automatic renewal is the member's, paid by whichever method is marked. */
export function methodStanding(method: MemberPaymentMethod, all: readonly MemberPaymentMethod[]): MethodStanding {
  const isDefault = Boolean(method.defaultPaymentMethod)
  const isRenewed = hasRenewal(all)
  return {
    isDefault,
    renews: isDefault && isRenewed,
    actions: [
      ...(isRenewed ? (isDefault ? [] : ['makeDefault' as const]) : ['renew' as const]),
      // Bank accounts are looked after where they were set up.
      ...(method.routingNumber ? [] : ['remove' as const]),
    ],
  }
}
