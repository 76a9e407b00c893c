import { useState } from 'react'
import { i18n } from '../../../i18n/i18n'
import type { HttpFailure } from '../../../services/httpClient'
import { memberApi } from '../../../services/memberApi'
import { layoutStore } from '../../../state/layoutStore'
import { authStore } from '../../../state/member/authStore'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { Form } from '../../../ui/Form'
import { FormTextField } from '../../../ui/FormTextField'
import { InlineError } from '../../../ui/InlineError'
import { Text } from '../../../ui/Text'
import { DialogPanel } from '../DialogPanel'
import { useOneAtATime } from './useOneAtATime'

interface AuthorizeBuyItNowModalProps {
  vehicle?: string
  price: string
  triggerPurchase: () => void
}

/** How the services call a wrong password. */
const WRONG_PASSWORD = ['BAD_CREDENTIALS', 'MBRWBLOGIN13']

/** Member-data sites may put the code into a list, the classic service puts it into an error. */
function refusalText({ data }: HttpFailure): string {
  const code = data?.code ?? data?.[0]?.code ?? data?.error?.errorCode
  return i18n.translate(WRONG_PASSWORD.includes(code) ? 'global.incorrectPassword' : 'global.loginFail')
}

/** Asks for the member's password: only then is the vehicle bought. */
export function AuthorizeBuyItNowModal({ vehicle, price, triggerPurchase }: AuthorizeBuyItNowModalProps) {
  const [errorMessage, setErrorMessage] = useState<string>()

  const [submit, isChecking] = useOneAtATime(async (isShown, password: string) => {
    const { memberId, isRoleGuest } = authStore.getUserDetails()
    setErrorMessage(undefined)
    try {
      await memberApi.login({ keepSession: true, username: String(memberId), password })
    } catch (failure) {
      if (isShown()) setErrorMessage(refusalText(failure as HttpFailure))
      return
    }
    // Closing the dialog calls the purchase off, also while the password is being checked.
    if (!isShown()) return
    if (isRoleGuest) return setErrorMessage(i18n.translate('global.upgradeToPurchase'))
    snackbarStore.showSuccess(i18n.translate('global.buyItNowAuthorized'))
    layoutStore.hideLayoutModal()
    triggerPurchase()
  })

  return (
    <DialogPanel title={i18n.translate('global.authorizeBuyItNow')}>
      <Text variant="title">{price}</Text>
      <Text variant="label">{vehicle}</Text>
      <Text variant="small">{i18n.translate('global.buyItNowInfo')}</Text>
      <Form
        displayButton
        buttonDisplayText={i18n.translate('global.confirmAndPurchase')}
        multipleAttempts="Yes"
        onSubmit={({ password }) => submit(String(password))}
        showErrorMessage={setErrorMessage}
        testId="signInSubmit"
      >
        <FormTextField
          name="password"
          type="password"
          placeholder={i18n.translate('signin.password')}
          validations="isMinLength:5,isMaxLength:25"
          required
          editable={!isChecking}
          returnKeyType="go"
          onChange={() => setErrorMessage(undefined)}
          testId="passwordField"
        />
      </Form>
      <InlineError errorMessage={errorMessage} />
    </DialogPanel>
  )
}
