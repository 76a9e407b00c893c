/*
 * Shows the deposit, the buying power and the unapplied funds from the shared balance query, with
 * a placeholder or a failure card until there is a balance. The refund link and the deposit button
 * do no work themselves: they set one piece of state, and the sheet it names is mounted below the
 * card. The sheets get the same close function, which clears that state. The line for unapplied
 * funds reads the balance for itself, so it can also stand in a list without the rest of the card.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { labelled } from '../../../i18n/labelled'
import { isTablet } from '../../../site/buildSettings'
import { useAppState } from '../../../state/appStateStore'
import { describeFailure } from '../../../state/messages/errorActions'
import { BrandButton } from '../../../ui/BrandButton'
import { Card } from '../../../ui/Card'
import { IconButton } from '../../../ui/IconButton'
import { SheetSteps } from '../../../ui/SheetSteps'
import { Skeleton } from '../../../ui/Skeleton'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { Touchable } from '../../../ui/Touchable'
import { amounts } from '../amounts'
import { BalanceFailure } from '../balance/BalanceFailure'
import { explainFunds } from '../balance/explainFunds'
import { useBalance } from '../balance/useBalance'
import { AddDeposit } from '../checkout/AddDeposit'
import { Sum } from '../Sum'
import { NoRefundNow } from './NoRefundNow'
import { refundWay } from './refundRules'
import { RefundSheet } from './RefundSheet'

const { translate } = i18n

/** What the deposit is and buys, with the ways to change it. */
export function DepositCard({ currency }: { currency: string }) {
  // One state for three sheets, so no two can be open together. Two of its values are also answers
  // of refundWay, which lets the link pass its answer straight on.
  const [opened, setOpened] = useState<'request' | 'reasons' | 'deposit'>()
  const user = useAppState((state) => state.auth.user)
  const { data: balance, error, refetch } = useBalance()
  if (!balance) {
    // An error takes the place of the card just while there is no balance at all. If a later read
    // fails and the earlier balance is still held, the figures stay.
    if (error) return <BalanceFailure text={describeFailure(error)} onRetry={() => void refetch()} />
    return (
      <Card style={styles.bones}>
        <Skeleton style={styles.bone} />
        <Skeleton style={styles.bone} />
      </Card>
    )
  }
  // Undefined when the user, the details or the roles are missing, which hides the deposit button
  // just as false does.
  const isBasic = user?.details?.roles?.includes('ROLE_BASIC')
  // Worked out anew at each render from the role and the balance. The answer "none" leaves the
  // link out; the other two decide whether a press opens the refund form or the reasons against
  // it.
  const way = refundWay({ isBasic, isRoleGuest: user?.isRoleGuest, isRoleDowngraded: user?.isRoleDowngraded }, balance)
  const close = () => setOpened(undefined)
  // On a tablet the second style wins over the first, which gives back the bottom padding that a
  // phone sets to 0.
  return (
    <View style={[styles.place, isTablet() && styles.placeInPane]}>
      <Card lines outlined={isTablet()} testId="depositCard">
        <View style={styles.deposit}>
          <View style={styles.head}>
            <View style={styles.words}>
              <Text variant="note" color="textMuted">
                {translate('unpaid.yourDeposit')}
              </Text>
              <Sum variant="title" cents={amounts.cents(balance.depositOnFile)} currency={currency} testId="depositOnFile" />
              <Text variant="note" color="textMuted" figures style={styles.power}>
                {labelled(translate('unpaid.buyingPower'), amounts.text(amounts.cents(balance.highBidLimitAmount), currency))}
              </Text>
            </View>
            {way !== 'none' && (
              <Touchable onPress={() => setOpened(way)} style={({ pressed }) => [styles.refund, pressed && styles.pressed]} testID="askForRefund">
                <Text variant="label" color="link" style={styles.refundText}>
                  {translate('payment.requestRefund')}
                </Text>
              </Touchable>
            )}
          </View>
          {isBasic && <BrandButton text={translate('payment.addDeposit')} onSubmit={() => setOpened('deposit')} testId="addDeposit" />}
        </View>
        <FundsLine currency={currency} />
      </Card>
      {/* Chosen when it opens: once everything is refunded, nothing can be any more. */}
      {opened === 'request' && <RefundSheet currency={currency} onClose={close} />}
      {opened === 'reasons' && <NoRefundNow balance={balance} onClose={close} />}
      {opened === 'deposit' && (
        <SheetSteps>
          <AddDeposit balance={balance} onClose={close} />
        </SheetSteps>
      )}
    </View>
  )
}

/** Money that belongs to no invoice. */
export function FundsLine({ currency }: { currency: string }) {
  // Until the balance is there the amount stays blank while the name and the info button already
  // show, and the row's minimum height keeps the list from jumping.
  const { data: balance } = useBalance()
  return (
    <View style={styles.funds}>
      <Text style={styles.fundsName}>{translate('payment.unpaidFunds')}</Text>
      <IconButton icon="info" size={20} color={colors.textMuted} label={translate('unpaid.unAppliedFundToolTip')} onPress={explainFunds} style={styles.explain} />
      <Text variant="bodyStrong" figures style={styles.amount}>
        {balance && amounts.text(amounts.cents(balance.unappliedFunds), currency)}
      </Text>
    </View>
  )
}

/**
 * The components above use these constants and the styles below when they render, by which time
 * the module has run to its end. Reading them at the top level further up would throw.
 */
const { colors, spacing } = theme

/**
 * The words keep their width up to 65% of the row, so a long refund text is what has to wrap. The
 * link's negative right margin cancels its own padding: its text lines up with the card's edge
 * while the area to press stays large.
 */
const styles = StyleSheet.create({
  bones: { margin: spacing.md, marginBottom: 0 },
  bone: { height: 24 },
  place: { padding: spacing.md, paddingBottom: 0 },
  placeInPane: { paddingBottom: spacing.md, borderBottomWidth: 1, borderBottomColor: colors.border },
  deposit: { gap: spacing.ms, padding: spacing.md },
  head: { flexDirection: 'row', alignItems: 'flex-start' },
  words: { flexGrow: 1, flexShrink: 0, maxWidth: '65%' },
  power: { marginTop: 2 },
  refund: { flexShrink: 1, minHeight: theme.target, justifyContent: 'center', paddingHorizontal: spacing.ms, marginTop: -spacing.sm, marginRight: -spacing.ms },
  refundText: { fontSize: 15, textAlign: 'right' },
  pressed: { opacity: 0.6 },
  funds: { minHeight: 52, flexDirection: 'row', alignItems: 'center', paddingHorizontal: spacing.md },
  fundsName: { fontSize: 15, fontWeight: '500' },
  explain: { marginLeft: -4 },
  amount: { marginLeft: 'auto' },
})
