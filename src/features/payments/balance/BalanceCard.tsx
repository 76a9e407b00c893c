/*
 * Shows what the member owes together with the deposit, unapplied funds and buying power. The
 * balance query decides between a failure with a retry, a skeleton and the figures. The figures
 * are turned into cents once and then laid out in one of two ways: a single line on a tablet, or a
 * sum with a row of smaller figures below it on a phone. Paying is left to the caller through
 * onPayAll.
 */
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { TextKey } from '../../../i18n/textKey'
import type { BalanceSummary } from '../../../services/billingRecords'
import { isTablet } from '../../../site/buildSettings'
import { describeFailure } from '../../../state/messages/errorActions'
import { BrandButton } from '../../../ui/BrandButton'
import { Icon } from '../../../ui/Icon'
import { useRoomWidth } from '../../../ui/roomWidth'
import { Skeleton } from '../../../ui/Skeleton'
import { Standing } from '../../../ui/Standing'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { Touchable } from '../../../ui/Touchable'
import { amounts } from '../amounts'
import { Sum } from '../Sum'
import { BalanceFailure } from './BalanceFailure'
import { explainFunds } from './explainFunds'
import { useBalance } from './useBalance'

const { translate } = i18n

interface BalanceCardProps {
  currency: string
  onPayAll: () => void
}

/** What the member owes in all, over the invoices that it is made of. */
export function BalanceCard({ currency, onPayAll }: BalanceCardProps) {
  const balance = useBalance()
  // A failed refetch keeps the earlier data in the query, so the failure replaces the card only
  // when there is nothing to show.
  if (balance.isError && !balance.data) return <BalanceFailure text={describeFailure(balance.error)} onRetry={() => void balance.refetch()} />
  if (!balance.data) return <BalanceBones />
  // The currency that came with the balance wins over the caller's, since the amounts belong to
  // it.
  return <BalanceFigures balance={balance.data} currency={balance.data.currencyCode ?? currency} onPayAll={onPayAll} />
}

function BalanceFigures({ balance, currency, onPayAll }: BalanceCardProps & { balance: BalanceSummary }) {
  // Missing charges count as 0 here, and 1250.5 becomes 125050.
  const owed = amounts.cents(balance.outstandingCharges)
  const overdue = amounts.cents(balance.overdueCharges)
  const wide = isTablet()
  // Matters to the tablet layout alone, where it narrows the gaps between the figures. The hook
  // still runs on phones, because hooks have to be called in the same order on every render.
  const isTight = useRoomWidth() < 900
  // Overdue charges join this list on a tablet. A phone shows them as a warning under the sum
  // instead, so they never appear twice.
  const figures: readonly { name: TextKey; cents: number; explain?: () => void; isOverdue?: boolean }[] = [
    ...(wide && overdue > 0 ? [{ name: 'unpaid.overdueCharges', cents: overdue, isOverdue: true } as const] : []),
    { name: 'unpaid.yourDeposit', cents: amounts.cents(balance.depositOnFile) },
    { name: 'payment.unpaidFunds', cents: amounts.cents(balance.unappliedFunds), explain: explainFunds },
    { name: 'unpaid.buyingPower', cents: amounts.cents(balance.highBidLimitAmount) },
  ]
  // Built once and placed by whichever layout is returned below.
  const sum = (
    <>
      <Text variant="note" color="textMuted">
        {translate('unpaid.currentBalance')}
      </Text>
      <Sum variant={wide ? 'heading' : 'title'} cents={owed} currency={currency} testId="currentBalance" />
    </>
  )
  // The text key doubles as the React key, so no name may occur twice in the list. A figure with
  // `explain` gets an info button, whose hitSlop widens the small icon's touch area by 14 on each
  // side.
  const others = figures.map(({ name, cents, explain, isOverdue }) => (
    <View key={name} style={!wide && styles.third}>
      <View style={styles.name}>
        <Text variant="note" color="textMuted">
          {translate(name)}
        </Text>
        {explain && (
          <Touchable aria-label={translate('unpaid.unAppliedFundToolTip')} onPress={explain} hitSlop={14}>
            <Icon name="info" size={16} color={theme.colors.textMuted} />
          </Touchable>
        )}
      </View>
      <Text variant={wide ? 'bodyStrong' : 'label'} tone={isOverdue ? 'danger' : undefined} figures style={!wide && styles.value}>
        {amounts.text(cents, currency)}
      </Text>
    </View>
  ))
  // The comparison yields false when nothing is owed, which React skips. A bare `owed &&` would
  // yield the number 0, and React Native cannot draw that outside a Text.
  const payButton = owed > 0 && <BrandButton kind="quiet" small text={translate('unpaid.payBalance')} onSubmit={onPayAll} testId="payBalance" />
  if (wide) {
    return (
      <View style={[styles.card, styles.wide]} testID="balanceCard">
        <View style={[styles.line, isTight && styles.tightLine]}>
          <View>{sum}</View>
          {others}
        </View>
        {payButton}
      </View>
    )
  }
  // The pay button sits beside the sum and wraps below it when the room is too narrow for both.
  return (
    <View style={styles.card} testID="balanceCard">
      <View style={styles.main}>
        <View style={styles.owed}>
          {sum}
          {overdue > 0 && <Standing tone="danger" text={`${translate('unpaid.overdueCharges')} ${amounts.text(overdue, currency)}`} style={styles.overdue} />}
        </View>
        {payButton}
      </View>
      <View style={styles.thirds}>{others}</View>
    </View>
  )
}

/**
 * Borrows the card's own styles, so that padding and border stay the same when the figures arrive.
 * The label and the progressbar role tell a screen reader what the empty shapes cannot.
 */
const BalanceBones = () => (
  <View role="progressbar" aria-busy aria-label={translate('global.loading')} style={[styles.card, isTablet() && styles.wide]}>
    {isTablet() ? (
      <Skeleton style={styles.wideBone} />
    ) : (
      <>
        <Skeleton style={styles.shortBone} />
        <Skeleton style={styles.sumBone} />
        <Skeleton style={styles.lineBone} />
      </>
    )}
  </View>
)

const { colors, spacing } = theme

const styles = StyleSheet.create({
  card: { gap: spacing.ms, padding: spacing.md, backgroundColor: colors.surface, borderBottomWidth: 1, borderBottomColor: colors.border },
  main: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', justifyContent: 'space-between', gap: spacing.sm },
  // With what is overdue or without: the invoices below stay where they are.
  owed: { flexShrink: 1, minHeight: 68 },
  overdue: { marginTop: 2 },
  thirds: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.ms, rowGap: spacing.sm, paddingTop: spacing.ms, borderTopWidth: 1, borderTopColor: colors.border },
  third: { flexGrow: 1 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  value: { fontSize: 15 },
  wide: { flexDirection: 'row', alignItems: 'center', paddingVertical: 14 },
  line: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.xl, rowGap: spacing.sm },
  tightLine: { columnGap: spacing.ms },
  shortBone: { width: 120, height: 14 },
  sumBone: { width: 180, height: 28, marginBottom: 14 },
  lineBone: { height: 51 },
  wideBone: { width: 480, height: 44 },
})
