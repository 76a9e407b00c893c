import { i18n } from '../../../i18n/i18n'
import { ordinaryLetters } from '../../../i18n/ordinaryLetters'
import type { PricingData } from '../../../services/membershipPayments'
import { Money } from '../../../ui/Money'
import { amounts } from '../amounts'
import { mdsUtils } from '../mdsUtils'

/** What a membership costs, charge by charge, with what a promotion code takes off. */
export function MembershipSum({ price }: { price: PricingData }) {
  const currency = price.charges.at(0)?.currencyCode ?? ''
  return (
    <Money
      parts={mdsUtils.getPaymentReviewItems(price).map(({ description, price: amount, isPromoCode }) => ({
        label: isPromoCode ? `${i18n.translate('payment.promoCode')} ${description}` : ordinaryLetters.phrase(description), amount,
      }))}
      total={{ label: i18n.translate('global.total'), amount: amounts.withCode(amounts.cents(price.totalPrice), currency, true) }}
    />
  )
}
