/*
 * Lists payments with money left over, one card each, under a line with the total of unapplied
 * funds. The range goes into the paged query, which supplies the rows; the total comes from the
 * balance query through the line itself, so the range doesn't change it.
 */
import { StyleSheet } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { usePagedQuery } from '../../../shell/usePagedQuery'
import { Card } from '../../../ui/Card'
import { EmptyState } from '../../../ui/EmptyState'
import { FactLines } from '../../../ui/FactLines'
import { PagedList } from '../../../ui/PagedList'
import { SkeletonLines } from '../../../ui/Skeleton'
import { theme } from '../../../ui/theme'
import { amounts } from '../amounts'
import type { DateRangeKey } from '../dateRange'
import { dayText } from '../dayText'
import { paymentMethodText } from '../paymentMethodText'
import { useMoneyQuery } from '../useMoneyQuery'
import { FundsLine } from './DepositCard'
import { useFunds } from './useDeposits'

const { translate } = i18n

/** Payments of which something is left over. */
export function FundsList({ range }: { range?: DateRangeKey }) {
  // The total and the amounts in the cards are written in this same currency.
  const { payer: { currency } } = useMoneyQuery('funds')
  const list = usePagedQuery(useFunds(range))
  // Amounts arrive in whole units and are turned into cents before they are written.
  const money = (value: number | undefined) => amounts.text(amounts.cents(value), currency)
  // Each card is headed by what is left, with the original total among its facts. The details of a
  // payment are a list here, and the first entry names the method; without one, paymentMethodText
  // gets undefined.
  return (
    <PagedList
      {...list}
      bones={<SkeletonLines hasNote />}
      key={range}
      top={
        <Card lines style={styles.card}>
          <FundsLine currency={currency} />
        </Card>
      }
      rowKey={({ paymentId }) => String(paymentId)}
      renderRow={({ paymentId, paymentDetails, paymentDateTime, unappliedFundsAmount, originalPaymentAmount }) => (
        <Card lines style={styles.card} title={money(unappliedFundsAmount)}>
          <FactLines
            inCard
            facts={[
              { name: translate('payments.paymentId'), value: String(paymentId) },
              { name: translate('payments.paymentMode'), value: paymentMethodText(paymentDetails?.[0]?.paymentMode) },
              { name: translate('paymenthistory.paidDate'), value: dayText(paymentDateTime) },
              { name: translate('payments.totalAmount'), value: money(originalPaymentAmount) },
            ]}
          />
        </Card>
      )}
      empty={<EmptyState icon="receipt" title={translate('unpaid.noRecordsFound')} />}
      contentStyle={styles.page}
      testId="funds"
    />
  )
}

/**
 * Cards fill a narrow screen, and on a wide one stop at the readable width and sit in the middle.
 */
const styles = StyleSheet.create({
  page: { padding: theme.spacing.md },
  card: { width: '100%', maxWidth: theme.readableWidth, alignSelf: 'center', marginBottom: theme.spacing.ms },
})
