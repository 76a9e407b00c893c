/*
 * Shows a single movement of the deposit: its amount, its facts, and the refunds made from it. A
 * movement is either money paid in or an invoice paid from the deposit, and that one distinction
 * picks the title, the source of the amount and the list of facts. The title is exported on its
 * own because on a phone the screen around the record puts it in the bar.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { invoiceTitle } from '../../../i18n/invoiceTitle'
import type { Deposits } from '../../../services/billingRecords'
import { isTablet } from '../../../site/buildSettings'
import { FactLines } from '../../../ui/FactLines'
import type { Fact } from '../../../ui/FactPairs'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { usePageColumn } from '../../../ui/usePageColumn'
import { amounts } from '../amounts'
import { dayText } from '../dayText'
import { paymentMethodText } from '../paymentMethodText'
import { Sum } from '../Sum'
import { useMoneyQuery } from '../useMoneyQuery'
import { isDepositPaidIn, refundsOf } from './depositMovements'

const { translate } = i18n

export const depositTitle = (deposit: Deposits) => translate(isDepositPaidIn(deposit) ? 'payments.deposit.paidIn' : 'payments.deposit.invoicePaid')

/** One movement of the deposit, with what of it was given back. */
export function DepositRecord({ deposit }: { deposit: Deposits }) {
  // The payer's currency goes for each amount here, refunds included.
  const { payer: { currency } } = useMoneyQuery('deposits')
  // Which of the two is filled depends on the kind of movement, so both are read as if they could
  // be missing.
  const { paymentDetails, invoicesPaid } = deposit
  // The sign is dropped, as the title already says which way the money went: -25 and 25 both read
  // as 2500 cents.
  const money = (value: number | undefined) => amounts.withCode(Math.abs(amounts.cents(value)), currency)
  const isPaidIn = isDepositPaidIn(deposit)
  // Has to follow the same distinction as the facts below, or the large figure and the amount
  // among the facts would differ.
  const amount = isPaidIn ? paymentDetails?.paymentAmount : invoicesPaid?.paymentAmount
  // Numbers fall back to an empty text before String gets them, since String(undefined) would
  // print the word "undefined". The description reaches invoiceTitle when there is one.
  const facts: Fact[] = isPaidIn
    ? [
        { name: translate('payments.paymentMode'), value: paymentMethodText(paymentDetails?.paymentMode) },
        { name: translate('payments.deposit.date'), value: dayText(paymentDetails?.paymentDate) },
        { name: translate('payments.deposit.amount'), value: money(amount) },
      ]
    : [
        { name: translate('payments.deposit.invoiceNumber'), value: String(invoicesPaid?.invoiceNumber ?? '') },
        { name: translate('payments.deposit.invoiceDescription'), value: invoicesPaid?.invoiceDescription && invoiceTitle(invoicesPaid.invoiceDescription) },
        { name: translate('paymenthistory.invoiceDate'), value: dayText(invoicesPaid?.invoiceDateTime) },
        { name: translate('payment.wireTransfer.amount'), value: money(amount) },
        { name: translate('payments.deposit.appliedOn'), value: dayText(invoicesPaid?.paymentAppliedDateTime) },
        { name: translate('payments.deposit.lotNumber'), value: String(invoicesPaid?.additionDetails?.lotNumber ?? '') },
        { name: translate('payments.deposit.lotDescription'), value: invoicesPaid?.additionDetails?.lotDescription },
      ]
  // An empty list leaves out the heading as well as the lines.
  const refunds = refundsOf(deposit)
  // usePageColumn is a hook called within the markup, so no conditional return may be put before
  // this one.
  return (
    <ScrollView contentContainerStyle={usePageColumn()} testID="depositRecord">
      <View>
        {/* On a phone the bar says it. */}
        {isTablet() && (
          <Text variant="note" color="textMuted">
            {depositTitle(deposit)}
          </Text>
        )}
        <Sum variant="display" codeVariant="subheading" cents={Math.abs(amounts.cents(amount))} currency={currency} />
      </View>
      <FactLines facts={facts} />
      {refunds.length > 0 && (
        <Text variant="subheading" heading={3} style={styles.heading}>
          {translate('payments.deposit.refunded')}
        </Text>
      )}
      {refunds.map(({ paymentAmount, paymentDate }, index) => (
        <FactLines
          key={index}
          facts={[
            { name: translate('payment.wireTransfer.amount'), value: money(paymentAmount) },
            { name: translate('payments.deposit.refundDate'), value: dayText(paymentDate) },
          ]}
        />
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({ heading: { marginTop: theme.spacing.sm } })
