/*
 * Shows an invitation to set up bank payment, with two answers and a way to close it. All three go
 * through the same `putOff`, which records in the store that the prompt was dealt with; they
 * differ in what follows: a message to the service, the settings screen, or nothing more.
 */
import { i18n } from '../../../i18n/i18n'
import { logFailure } from '../../../platform/logFailure'
import { useAppDispatch, useAppState } from '../../../state/appStateStore'
import { AuthActions } from '../../../state/member/authActions'
import { putOffPrompts } from '../../../state/member/putOffPrompts'
import { PromptDialog, type PromptProps } from '../PromptDialog'
import { openAction } from './openAction'

/** Invites a member who may pay from a bank account. Only "Remind me later" reaches the service. */
export function EpaySetupModal({ navigator }: PromptProps) {
  const dispatch = useAppDispatch()
  const actions = useAppState((state) => state.auth.user?.details?.accountAlert?.ePay?.userActivity?.accountAlerts)
  const putOff = () => dispatch(putOffPrompts.putOff('bankSetup'))

  function remindLater() {
    const userActionId = openAction(actions, 'EPAY_SETUP')?.userActionId
    // Does not wait for the service: the prompt is put off at once, and a failure of the request
    // below is only logged, as the member has nothing to decide about it.
    putOff()
    dispatch(AuthActions.updateAccountAlert({ userActionId, actionStatus: 'REMIND_ME_LATER' })).catch((error) =>
      logFailure('The service does not know that bank payment was put off', error))
  }

  function setUp() {
    putOff()
    navigator.push('EPAY_SETTINGS', { backScreen: 'ACCOUNTINFO' })
  }

  return (
    <PromptDialog
      icon="bank"
      title={i18n.translate('epay.setUpTitle')}
      text={i18n.translate('epay.setUpModalText')}
      onClose={putOff}
      answers={[
        { text: i18n.translate('global.remindMeLater'), onPress: remindLater },
        { text: i18n.translate('epay.setUpEpay'), onPress: setUp },
      ]}
      testId="bankSetupPrompt"
    />
  )
}
