import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { TextKey } from '../../../i18n/textKey'
import { showAlert } from '../../../platform/alert'
import type { BalanceSummary } from '../../../services/billingRecords'
import { isTablet } from '../../../site/buildSettings'
import { describeFailure } from '../../../state/messages/errorActions'
import { BrandButton } from '../../../ui/BrandButton'
import { Icon } from '../../../ui/Icon'
import { Skeleton } from '../../../ui/Skeleton'
import { Standing } from '../../../ui/Standing'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { Touchable } from '../../../ui/Touchable'
import { amounts } from '../amounts'
import { BalanceFailure } from './BalanceFailure'
import { useBalance } from './useBalance'

const { translate } = i18n

const explainFunds = () => showAlert('', translate('unpaid.unAppliedFundToolTip'), [{ text: translate('global.ok') }])

interface BalanceCardProps {
  currency: string
  onPayAll: () => void
}

/** What the member owes in all, over the invoices that it is made of. */
export function BalanceCard({ currency, onPayAll }: BalanceCardProps) {
  const balance = useBalance()
  if (balance.isError && !balance.data) return <BalanceFailure text={describeFailure(balance.error)} onRetry={() => void balance.refetch()} />
  if (!balance.data) return <BalanceBones />
  return <BalanceFigures balance={balance.data} currency={balance.data.currencyCode ?? currency} onPayAll={onPayAll} />
}

function BalanceFigures({ balance, currency, onPayAll }: BalanceCardProps & { balance: BalanceSummary }) {
  const owed = amounts.cents(balance.outstandingCharges)
  const overdue = amounts.cents(balance.overdueCharges)
  const wide = isTablet()
  const figures: readonly { name: TextKey; value: number | undefined; explain?: () => void }[] = [
    { name: 'unpaid.yourDeposit', value: balance.depositOnFile },
    { name: 'payment.unpaidFunds', value: balance.unappliedFunds, explain: explainFunds },
    { name: 'unpaid.buyingPower', value: balance.highBidLimitAmount },
  ]
  const payButton = owed > 0 && <BrandButton kind="quiet" small text={translate('unpaid.payBalance')} onSubmit={onPayAll} testId="payBalance" />
  return (
    <View style={[styles.card, wide && styles.wide]} testID="balanceCard">
      <View style={styles.main}>
        <View style={styles.owed}>
          <Text variant="note" color="textMuted">
            {translate('unpaid.currentBalance')}
          </Text>
          <View style={styles.amount}>
            <Text variant="title" figures testID="currentBalance">
              {amounts.text(owed, currency)}
            </Text>
            <Text variant="small" color="textMuted">
              {amounts.code(currency)}
            </Text>
          </View>
          {overdue > 0 && <Standing tone="danger" text={`${translate('unpaid.overdueCharges')} ${amounts.text(overdue, currency)}`} />}
        </View>
        {!wide && payButton}
      </View>
      <View style={[styles.figures, wide && styles.wideFigures]}>
        {figures.map(({ name, value, explain }) => (
          <View key={name} style={styles.figure}>
            <View style={styles.name}>
              <Text variant="note" color="textMuted">
                {translate(name)}
              </Text>
              {explain && (
                <Touchable aria-label={translate('unpaid.unAppliedFundToolTip')} onPress={explain} hitSlop={12}>
                  <Icon name="info" size={16} color={theme.colors.textMuted} />
                </Touchable>
              )}
            </View>
            <Text variant="label" figures>
              {amounts.text(amounts.cents(value), currency)}
            </Text>
          </View>
        ))}
      </View>
      {wide && payButton}
    </View>
  )
}

const BalanceBones = () => (
  <View role="progressbar" aria-busy aria-label={translate('global.loading')} style={styles.card}>
    <Skeleton style={styles.shortBone} />
    <Skeleton style={styles.sumBone} />
    <Skeleton style={styles.lineBone} />
  </View>
)

const { colors, spacing } = theme

const styles = StyleSheet.create({
  card: { gap: spacing.md, padding: spacing.md, backgroundColor: colors.surface, borderBottomWidth: 1, borderBottomColor: colors.border },
  wide: { flexDirection: 'row', alignItems: 'center', gap: spacing.xl },
  main: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', justifyContent: 'space-between', gap: spacing.sm },
  owed: { flexShrink: 1 },
  amount: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
  figures: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: spacing.sm, paddingTop: spacing.md, borderTopWidth: 1, borderTopColor: colors.border },
  wideFigures: { flex: 1, justifyContent: 'flex-start', gap: spacing.xl, paddingTop: 0, borderTopWidth: 0 },
  figure: { gap: 2 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  shortBone: { width: 120, height: 14 },
  sumBone: { width: 180, height: 28 },
  lineBone: { height: 40 },
})
