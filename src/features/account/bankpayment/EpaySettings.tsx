/*
 * Shows where a member stands with payment from a bank account and opens the sheets that take them
 * further. `useBankAccount` supplies the account and its state, and the state picks the one block
 * the page shows. From 'setUp' the member opens the sheet for a new account, from 'enterAmounts'
 * the one for the two amounts. Both sheets receive the same `readAgain`, so what they achieve also
 * reaches the page beneath them.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { fillText } from '../../../i18n/fillText'
import { i18n } from '../../../i18n/i18n'
import { inOwnOrder } from '../../../i18n/inOwnOrder'
import { labelled } from '../../../i18n/labelled'
import type { MemberPaymentMethod } from '../../../services/memberPaymentMethod'
import type { ScreenProps } from '../../../shell/screenProperties'
import { describeFailure } from '../../../state/messages/errorActions'
import { Banner } from '../../../ui/Banner'
import { BrandButton } from '../../../ui/BrandButton'
import { Card } from '../../../ui/Card'
import { Icon } from '../../../ui/Icon'
import { FailedPage, ScenePage } from '../../../ui/ScenePage'
import { Skeleton } from '../../../ui/Skeleton'
import { Standing } from '../../../ui/Standing'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { SettingsPage } from '../settings/SettingsPage'
import { AddBankAccount } from './AddBankAccount'
import { BankPaymentDesk } from './BankPaymentDesk'
import { useBankAccount } from './useBankAccount'
import { VerifyAmounts } from './VerifyAmounts'

const { translate } = i18n

/** Payment straight from a bank account, from the first step to the account that is ready. */
export function EpaySettings({ navigator }: ScreenProps<'EPAY_SETTINGS'>) {
  const { account, state, isPending, error, readAgain } = useBankAccount()
  // A sheet stays until it is closed, though the account behind it has moved on or is gone.
  const [sheet, setSheet] = useState<'newAccount' | MemberPaymentMethod>()
  // Shared by both sheets. A refusal leaves the whole screen for the root, whereas closing only
  // uncovers the page.
  const steps = {
    readAgain,
    onClose: () => setSheet(undefined),
    onRefused: () => navigator.popToRoot(),
  }

  // `!sheet` matters here and below: a sheet reads the account again after its request, and a
  // failed reading or a state of 'notEligible' would otherwise replace the page and take the sheet
  // with it, before the member has seen how the request ended.
  if (error && !sheet) return <FailedPage text={describeFailure(error)} onRetry={() => void readAgain()} />
  // `isPending` is tested first because the state says nothing reliable until the account has been
  // read.
  if (!isPending && state === 'notEligible' && !sheet) {
    return <ScenePage scene="empty" title={translate('epay.notEligible')} testId="notEligible" />
  }
  // The blocks exclude each other: the skeleton needs `isPending`, the rest need its opposite and
  // a different `state` each. In 'enterAmounts' the banner can be pressed only when there is an
  // account, since the sheet has nothing to verify without one. `isReady` is worked out anew in
  // each render, so an open sheet follows the state as it moves on to 'active'.
  return (
    <View style={styles.fill}>
      <SettingsPage testId="bankPayment">
        <View style={styles.words}>
          <Text variant="title" heading={1}>
            {translate('epay.applyText1')}
          </Text>
          <Text color="textMuted">{translate('epay.applyText2')}</Text>
        </View>
        <Text variant="subheading" heading={2}>
          {translate('epay.bankAccounts')}
        </Text>
        {isPending && <Skeleton style={styles.skeleton} />}
        {!isPending && state === 'setUp' && (
          <Card>
            <Text variant="bodyStrong">{translate('epay.setUpText1')}</Text>
            <Text color="textMuted">{translate('epay.setUpText2')}</Text>
            <BrandButton text={translate('epay.addAccount')} onSubmit={() => setSheet('newAccount')} testId="startBankAccount" />
          </Card>
        )}
        {!isPending && state === 'enterAmounts' && (
          <>
            <Banner
              tone="warning"
              icon="clock"
              title={translate('epay.depositsSentMesg')}
              text={translate('epay.enterMicroDeposit')}
              onPress={account && (() => setSheet(account))}
              testId="enterAmounts"
            />
            <AccountCard account={account} />
            <Text variant="small" color="textMuted">
              {fillText('epay.memberContactDetailText1', { desk: translate('contact.memberServices') })}
            </Text>
            <BankPaymentDesk />
          </>
        )}
        {!isPending && state === 'checking' && (
          <>
            <AccountCard account={account} standing={<Standing tone="info" text={translate('epay.runningChecks')} />} />
            <View>
              <Text variant="label">{translate('epay.verifyingAccountText1')}</Text>
              <Text variant="small" color="textMuted">
                {translate('epay.verifyingAccountText2')}
              </Text>
            </View>
          </>
        )}
        {!isPending && state === 'active' && (
          <AccountCard account={account} standing={<Standing tone="success" text={translate('epay.accountActive')} />} />
        )}
      </SettingsPage>
      {sheet === 'newAccount' && <AddBankAccount {...steps} />}
      {sheet && sheet !== 'newAccount' && <VerifyAmounts account={sheet} isReady={state === 'active'} {...steps} />}
    </View>
  )
}

/**
 * Without an account the standing is still shown on a card of its own, so 'checking' and 'active'
 * never leave the member without a word. In 'enterAmounts' no standing is passed, and a missing
 * account then shows nothing. Missing numbers become empty text.
 */
function AccountCard({ account, standing }: { account?: MemberPaymentMethod; standing?: React.ReactNode }) {
  if (!account) return standing ? <Card>{standing}</Card> : null
  return (
    <Card style={styles.account}>
      <Icon name="bank" size={32} color={theme.colors.textMuted} />
      <View style={styles.fill}>
        <Text variant="bodyStrong">{account.accountName}</Text>
        <Text variant="small" color="textMuted">
          {labelled(translate('epay.acct'), inOwnOrder(account.accountNumber ?? ''))} · {labelled(translate('epay.routing'), account.routingNumber ?? '')}
        </Text>
        {standing}
      </View>
    </Card>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  words: { gap: theme.spacing.xs },
  account: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing.md },
  skeleton: { height: 120, borderRadius: theme.radii.card },
})
