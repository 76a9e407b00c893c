/*
 * Lists the saved methods and carries out what is chosen on their cards. `act` sends each choice
 * to `remove` or `makeDefault`, which ask the member first; only a confirmed question reaches
 * `change`. That function runs the request through `safeRequest`, lets `lookForChange` reread the
 * list, and tells the member the outcome. `busyId` is the state shared between a running change
 * and the cards.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { showAlert } from '../../../platform/alert'
import type { HttpAnswer } from '../../../services/httpClient'
import type { MemberPaymentMethod } from '../../../services/memberPaymentMethod'
import { secureMds } from '../../../services/secureMds'
import type { ScreenProps } from '../../../shell/screenProperties'
import { analyticsUtils } from '../../../state/analytics/analyticsUtils'
import { useAppState } from '../../../state/appStateStore'
import { withinSession } from '../../../state/member/memberSession'
import { describeFailure } from '../../../state/messages/errorActions'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { safeRequest } from '../../../state/requests/safeRequest'
import { BrandButton } from '../../../ui/BrandButton'
import { BusyWheel } from '../../../ui/BusyWheel'
import { ErrorState } from '../../../ui/ErrorState'
import { Card } from '../../../ui/Card'
import { FormPage } from '../../../ui/form/FormPage'
import { Standing } from '../../../ui/Standing'
import { Text } from '../../../ui/Text'
import { fillText } from '../../../i18n/fillText'
import type { TextKey } from '../../../i18n/textKey'
import { methodNameInEnglish } from '../methodName'
import { lookForChange } from './lookForChange'
import { MethodCard } from './MethodCard'
import type { MethodAction } from './savedMethodRecord'
import { useSavedMethods } from './useSavedMethods'

/**
 * Adds this screen's parameters to the shell's shared interface by declaration merging;
 * `ScreenProps<'PAYMENT_METHODS'>` below takes `opensDefault` from here.
 */
declare module '../../../shell/screenProperties' {
  interface ScreenProperties {
    PAYMENT_METHODS: {
      /** Shows at once what can be done with the marked method. */
      opensDefault?: boolean
    }
  }
}

const { translate } = i18n

/**
 * Only these account types have a question of their own; `makeDefault` falls back to the general
 * text for the rest.
 */
const MAKE_DEFAULT_TEXTS: Record<string, TextKey | undefined> = { PAYPAL: 'payment.updatePayment.text3', EPAY: 'payment.updatePayment.epay' }

/** The words of a question about a method, whatever it is. */
const ask = (key: TextKey, { cardType = '', cardLast4Digits = '', email = '', accountName = '' }: MemberPaymentMethod) =>
  fillText(key, { cardType, card4digits: cardLast4Digits, email, accountName })

/** Methods with which the member pays again, and which of them renews the membership. */
export function PaymentMethods({ navigator, opensDefault = false }: ScreenProps<'PAYMENT_METHODS'>) {
  const { roles, phyAddrCommunicationId = '' } = useAppState((state) => state.auth.user?.details) ?? {}
  const { data: methods, error, refetch } = useSavedMethods()
  // The id of the method being changed, so only its card shows as busy. Undefined while nothing
  // runs.
  const [busyId, setBusyId] = useState<number>()

  /** `isMade` hears how the method stands afterwards, if it still does. */
  async function change(
    { memberPaymentMethodId: id }: MemberPaymentMethod, send: () => Promise<HttpAnswer>, doneText: TextKey, isMade: (now?: MemberPaymentMethod) => boolean,
  ) {
    setBusyId(id)
    const outcome = await safeRequest({
      kind: 'paymentMethod',
      subject: 'member:paymentMethods',
      isStillWanted: 'harmless',
      send,
      // The method is looked up by its id in the list as read afresh, and `isMade` gets undefined
      // when it is gone. `lookForChange` asks this only if the first result was not "done".
      readAgain: (first) => lookForChange(first, (all) => isMade(all.find(({ memberPaymentMethodId }) => memberPaymentMethodId === id))),
    })
    // Without an outcome the member is told nothing, neither success nor failure, and the caller
    // gets false.
    if (outcome?.result === 'done') snackbarStore.showSuccess(translate(doneText))
    else if (outcome) snackbarStore.showError(describeFailure(outcome.answer))
    setBusyId(undefined)
    return outcome?.result === 'done'
  }

  function remove(method: MemberPaymentMethod, renews: boolean) {
    const title = translate('payment.removePayment.header')
    const mayLeaveRenewal = roles?.some((role) => role === 'ROLE_GUEST' || role === 'ROLE_DIGITAL')
    // A renewing method can be removed only by a member with one of the two roles above; others
    // get a notice with a single button, and nothing is sent. Missing roles count as not having
    // them.
    if (renews && !mayLeaveRenewal) return showAlert(title, translate('payment.removePayment.textAutoPay'), [{ text: translate('global.ok') }])
    const question = ask(method.paymentAccountType === 'PAYPAL' ? 'payment.removePayment.text2' : 'payment.removePayment.text', method)
    showAlert(title, question, [
      { text: translate('global.cancel'), style: 'cancel' },
      {
        text: translate('global.remove'),
        style: 'destructive',
        // The removal has worked when the method is no longer in the list, hence `!now`.
        onPress: () => void change(method, () => secureMds.deletePaymentMethod(method.memberPaymentMethodId), 'payment.removePayment.success', (now) => !now),
      },
    ])
  }

  /** The marked method also renews the membership. */
  async function markAndRenew({ memberPaymentMethodId }: MemberPaymentMethod) {
    // The method has to be the default before renewal is switched on, and a rejection here keeps
    // the second request from being sent. Only the second answer is returned to be judged.
    await withinSession(secureMds.updateDefaultPayMethod(memberPaymentMethodId))
    return secureMds.postSubscriptions({ subscriptionPreferenceCode: 'MEMBERSHIP_AUTO_PAY', subscriptionStatus: true })
  }
  async function changeDefault(method: MemberPaymentMethod) {
    // Both flags are required, since two requests are made and the first may have worked alone: a
    // method that is the default but does not renew is not yet done.
    const isDone = await change(method, () => markAndRenew(method), 'payments.method.changed', (now) => !!now?.defaultPaymentMethod && !!now.membershipAutoPaySubscription)
    // Only a change that was made is logged.
    if (!isDone) return
    analyticsUtils.logEventToGoogleAnalytics(
      'MEMBERSHIP_PAYMENT',
      { fromScreenForAnalytics: 'autoRenewalMembership' },
      { pm: methodNameInEnglish(method.paymentAccountType), comm_id: String(phyAddrCommunicationId) },
    )
  }
  const makeDefault = (method: MemberPaymentMethod) =>
    showAlert(translate('payment.updatePayment.header'), ask(MAKE_DEFAULT_TEXTS[method.paymentAccountType] ?? 'payment.updatePayment.text', method), [
      { text: translate('global.cancel'), style: 'cancel' },
      { text: translate('global.yes'), onPress: () => void changeDefault(method) },
    ])

  // Anything but "remove" leads to `makeDefault`, so "renew" asks the same question and sends the
  // same two requests as "makeDefault".
  const act = (method: MemberPaymentMethod, action: MethodAction, renews: boolean) => (action === 'remove' ? remove(method, renews) : makeDefault(method))

  // An error takes the page only when there is no list at all; if a reread fails while `methods`
  // is still held, the list stays on screen.
  if (error && !methods) return <ErrorState failure={error} onRetry={() => void refetch()} />
  if (!methods) return <BusyWheel style={styles.screen} />
  // Falls back to the first method when none is marked, and is undefined for an empty list. It is
  // an element of `methods` itself, so the `===` below finds it.
  const usual = methods.find(({ defaultPaymentMethod }) => defaultPaymentMethod) ?? methods[0]
  return (
    <FormPage foot={<BrandButton text={translate('payment.addNewPayment')} onSubmit={() => navigator.push('ADD_PAYMENT_METHOD')} testId="addPaymentMethod" />}>
      {methods.map((method) => (
        <MethodCard
          key={method.memberPaymentMethodId}
          method={method}
          all={methods}
          isOpenFirst={opensDefault && method === usual}
          isBusy={busyId === method.memberPaymentMethodId}
          onAction={(action, renews) => act(method, action, renews)}
        />
      ))}
      {!methods.length && <MethodBenefits />}
    </FormPage>
  )
}

/** What a method on file is good for, where there is none. */
const MethodBenefits = () => (
  <Card testId="methodBenefits">
    <Text variant="bodyStrong">{translate('payment.addPayment.noPaymentText')}</Text>
    {(['payment.addPayment.benefit1', 'payment.addPayment.benefit2'] as const).map((key) => (
      <Standing key={key} text={translate(key).replaceAll('• ', '')} />
    ))}
  </Card>
)

const styles = StyleSheet.create({ screen: { flex: 1 } })
