/*
 * Shows the cost of a membership either as a table or as a single row. Both layouts take the same
 * labelled parts and the same total, which are worked out first from the price. `Money` draws the
 * table; the row is laid out here.
 */
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { ordinaryLetters } from '../../../i18n/ordinaryLetters'
import type { PricingData } from '../../../services/membershipPayments'
import { Money } from '../../../ui/Money'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { amounts } from '../amounts'
import { mdsUtils } from '../mdsUtils'

interface MembershipSumProps {
  price: PricingData
  /** In a foot as wide as the screen. */
  inLine?: boolean
}

/** What a membership costs, charge by charge, with what a promotion code takes off. */
export function MembershipSum({ price, inLine }: MembershipSumProps) {
  // The code of the first charge stands for the whole total, so the charges of one price must
  // share a currency.
  const currency = price.charges.at(0)?.currencyCode ?? ''
  const parts = mdsUtils.getPaymentReviewItems(price).map(({ description, price: amount, isPromoCode }) => ({
    label: isPromoCode ? `${i18n.translate('payment.promoCode')} ${description}` : ordinaryLetters.phrase(description), amount,
  }))
  // `withCode` takes cents, so the total price goes through `cents` first. The amounts of the
  // parts are used as `mdsUtils` gives them.
  const total = { label: i18n.translate('global.total'), amount: amounts.withCode(amounts.cents(price.totalPrice), currency, true) }
  if (!inLine) return <Money parts={parts} total={total} />
  return (
    <View style={styles.line}>
      <Text variant="small" color="textMuted" figures style={styles.parts}>
        {parts.length > 1 && parts.map(({ label, amount }) => `${label} ${amount}`).join(' + ')}
      </Text>
      <Text>{total.label}</Text>
      <Text variant="title" figures>
        {total.amount}
      </Text>
    </View>
  )
}

/**
 * `parts` takes the free width even when a single charge leaves it blank, and so keeps the total
 * at the end of the row.
 */
const styles = StyleSheet.create({
  line: { flex: 1, flexDirection: 'row', alignItems: 'baseline', gap: theme.spacing.ms },
  parts: { flex: 1 },
})
