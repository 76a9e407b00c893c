import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { labelled } from '../../../i18n/labelled'
import { showAlert } from '../../../platform/alert'
import { useAppState } from '../../../state/appStateStore'
import { describeFailure } from '../../../state/messages/errorActions'
import { BrandButton } from '../../../ui/BrandButton'
import { Card } from '../../../ui/Card'
import { IconButton } from '../../../ui/IconButton'
import { Skeleton } from '../../../ui/Skeleton'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { amounts } from '../amounts'
import { BalanceFailure } from '../balance/BalanceFailure'
import { useBalance } from '../balance/useBalance'
import { AddDeposit } from '../checkout/AddDeposit'
import { NoRefundNow } from './NoRefundNow'
import { refundWay } from './refundRules'
import { RefundSheet } from './RefundSheet'

const { translate } = i18n

/** What the deposit is and buys, with the ways to change it. */
export function DepositCard({ currency }: { currency: string }) {
  const [opened, setOpened] = useState<'request' | 'reasons' | 'deposit'>()
  const user = useAppState((state) => state.auth.user)
  const { data: balance, error, refetch } = useBalance()
  if (!balance) {
    if (error) return <BalanceFailure text={describeFailure(error)} onRetry={() => void refetch()} />
    return (
      <Card style={styles.card}>
        <Skeleton style={styles.bone} />
        <Skeleton style={styles.bone} />
      </Card>
    )
  }
  const isBasic = user?.details?.roles?.includes('ROLE_BASIC')
  const way = refundWay({ isBasic, isRoleGuest: user?.isRoleGuest, isRoleDowngraded: user?.isRoleDowngraded }, balance)
  const close = () => setOpened(undefined)
  return (
    <Card style={styles.card} testId="depositCard">
      <View style={styles.head}>
        <View>
          <Text variant="note" color="textMuted">
            {translate('unpaid.yourDeposit')}
          </Text>
          <Text variant="title" figures testID="depositOnFile">
            {amounts.text(amounts.cents(balance.depositOnFile), currency)}
            <Text variant="small" color="textMuted">{` ${amounts.code(currency) ?? ''}`}</Text>
          </Text>
          <Text variant="small" color="textMuted">
            {labelled(translate('unpaid.buyingPower'), amounts.text(amounts.cents(balance.highBidLimitAmount), currency))}
          </Text>
        </View>
        {way !== 'none' && <BrandButton kind="plain" small text={translate('payment.requestRefund')} onSubmit={() => setOpened(way)} customContainerStyles={styles.refund} testId="askForRefund" />}
      </View>
      {isBasic && <BrandButton text={translate('payment.addDeposit')} onSubmit={() => setOpened('deposit')} testId="addDeposit" />}
      <View style={styles.rule}>
        <FundsLine currency={currency} />
      </View>
      {/* Chosen when it opens: once everything is refunded, nothing can be any more. */}
      {opened === 'request' && <RefundSheet currency={currency} onClose={close} />}
      {opened === 'reasons' && <NoRefundNow balance={balance} onClose={close} />}
      {opened === 'deposit' && <AddDeposit balance={balance} onClose={close} />}
    </Card>
  )
}

/** Money that belongs to no invoice. */
export function FundsLine({ currency }: { currency: string }) {
  const { data: balance } = useBalance()
  const explain = () => showAlert('', translate('unpaid.unAppliedFundToolTip'), [{ text: translate('global.ok') }])
  return (
    <View style={styles.funds}>
      <Text variant="label">{translate('payment.unpaidFunds')}</Text>
      <IconButton icon="info" size={20} color={theme.colors.textMuted} label={translate('unpaid.unAppliedFundToolTip')} onPress={explain} />
      <Text variant="bodyStrong" figures style={styles.amount}>
        {balance && amounts.text(amounts.cents(balance.unappliedFunds), currency)}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { margin: theme.spacing.md },
  bone: { height: 24 },
  head: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: theme.spacing.sm },
  refund: { paddingHorizontal: 0 },
  rule: { marginHorizontal: -theme.spacing.md, marginBottom: -theme.spacing.xs, paddingHorizontal: theme.spacing.md, paddingTop: theme.spacing.xs, borderTopWidth: 1, borderTopColor: theme.colors.border },
  funds: { flexDirection: 'row', alignItems: 'center' },
  amount: { marginLeft: 'auto' },
})
