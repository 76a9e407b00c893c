/*
 * Has the member sign in again with the password before a purchase goes ahead. The form hands the
 * password to submit, which signs in, checks that dialog and session are still the same, then
 * checks the right to buy, and only after that closes the dialog and calls triggerPurchase.
 * Failures of the sign-in end in tellWhy, which sorts them into an outage, a wrong password and
 * everything else.
 */
import { i18n } from '../../../i18n/i18n'
import { mayBuyAtOnce } from '../../../lots/mayBid'
import type { HttpFailure } from '../../../services/httpClient'
import { isOutage } from '../../../services/isOutage'
import { memberApi } from '../../../services/memberApi'
import { refusalOf } from '../../../services/refusal'
import { authStore } from '../../../state/member/authStore'
import { hostSessions } from '../../../state/member/hostSessions'
import { watchSession } from '../../../state/member/memberSession'
import { describeFailure } from '../../../state/messages/errorActions'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { Form } from '../../../ui/form/Form'
import { useFormAnswers } from '../../../ui/form/useFormAnswers'
import { Text } from '../../../ui/Text'
import { useCloseDialog } from '../../../ui/useDialog'
import { DialogPanel } from '../DialogPanel'
import { useOneAtATime } from './useOneAtATime'

interface AuthorizeBuyItNowModalProps {
  vehicle?: string
  /**
   * Ready for display, currency included if it is to be shown: the dialog prints it as it comes.
   */
  price: string
  triggerPurchase: () => void
}

/** How the services call a wrong password. */
const WRONG_PASSWORD = ['BAD_CREDENTIALS', 'MBRWBLOGIN13']

/** Asks for the member's password: only then is the vehicle bought. */
export function AuthorizeBuyItNowModal({ vehicle, price, triggerPurchase }: AuthorizeBuyItNowModalProps) {
  const close = useCloseDialog()
  const form = useFormAnswers({ password: '' })
  // Stands at the password field, while an outage is reported for the form as a whole.
  const refuse = (message: string) => form.setError('password', { message })
  function tellWhy(failure: HttpFailure) {
    // Nobody has looked at the password.
    if (isOutage(failure)) return form.setError('root', { message: describeFailure(failure) })
    // String turns a missing code into 'undefined', which is not in the list, so such a refusal
    // gets the general text.
    const isWrong = WRONG_PASSWORD.includes(String(refusalOf(failure).code))
    refuse(i18n.translate(isWrong ? 'global.incorrectPassword' : 'global.loginFail'))
  }

  const [submit, isChecking] = useOneAtATime(async (isShown, password: string) => {
    // Read once before the sign-in: it supplies the username and is judged again by mayBuyAtOnce
    // afterwards.
    const member = authStore.getUserDetails()
    // Must be taken before the first await, since it is what later tells whether the session
    // changed in the meantime.
    const isSameSession = watchSession()
    try {
      // Any answer but 'refused' counts as opening a session, which is wider than the test below:
      // only 'signedIn' lets the purchase go on, and every other result is thrown to the catch.
      const { data: signIn } = await hostSessions.signIn(memberApi.logoutRequest(), {
        send: () => memberApi.login({ keepSession: true, username: String(member.memberId), password }),
        opensSession: ({ data }) => data.result !== 'refused',
        isLeft: (answer) => !!answer && !isSameSession(),
      })
      // Some services refuse in an answer that succeeds.
      if (signIn.result !== 'signedIn') throw { status: 200, data: signIn }
    } catch (failure) {
      if (isShown()) tellWhy(failure as HttpFailure)
      return
    }
    // Closing the dialog calls the purchase off, also while the password is being checked.
    if (!isShown() || !isSameSession()) return
    // The right password alone is not enough; a member without this right stays in the dialog and
    // triggers nothing.
    if (!mayBuyAtOnce(member)) return refuse(i18n.translate('global.upgradeToPurchase'))
    snackbarStore.showSuccess(i18n.translate('global.buyItNowAuthorized'))
    // Closes before the purchase starts, and nothing here waits for the purchase to end.
    close()
    triggerPurchase()
  })

  return (
    <DialogPanel title={i18n.translate('global.authorizeBuyItNow')}>
      <Text variant="title">{price}</Text>
      <Text variant="label">{vehicle}</Text>
      <Text variant="small">{i18n.translate('global.buyItNowInfo')}</Text>
      <Form
        form={form}
        fields={[
          {
            name: 'password',
            kind: 'password',
            label: i18n.translate('signin.password'),
            required: true,
            rules: ['isMinLength:5', 'isMaxLength:25'],
            readOnly: isChecking,
            testId: 'passwordField',
          },
        ]}
        submitText={i18n.translate('global.confirmAndPurchase')}
        commits
        onSubmit={({ password }) => submit(password)}
        testId="signInSubmit"
      />
    </DialogPanel>
  )
}
