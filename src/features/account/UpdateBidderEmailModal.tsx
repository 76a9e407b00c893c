/*
 * Shows a prompt that takes an e-mail address typed twice, checks it on the device and only then
 * hands it to the auth action. One `problem` state holds the single current complaint, and its
 * `field` decides whether it appears under a text field or as a banner. The button and the
 * keyboard of the second field both run the same `submit`. Whether a save is running is read from
 * the store, not from local state, and it locks the fields and both answers. Cancelling signs the
 * member out.
 */
import { useState } from 'react'
import { i18n } from '../../i18n/i18n'
import { showAlert } from '../../platform/alert'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { AuthActions } from '../../state/member/authActions'
import { Banner } from '../../ui/Banner'
import { TextInputField } from '../../ui/TextInputField'
import { validators } from '../../ui/validation/validators'
import { PromptDialog } from './PromptDialog'

type Problem = { field: 'email' | 'confirmation' | 'service'; text: string }

function findProblem(email: string, confirmation: string): Problem | undefined {
  if (!email.trim() || email.trim() !== confirmation.trim()) {
    return { field: 'confirmation', text: i18n.translate('updatebidder.emailMismatch') }
  }
  return validators.validateEmail(email.trim()) ? undefined : { field: 'email', text: i18n.translate('updatebidder.invalidEmail') }
}

/** Asks a member without an e-mail address for one; the only other way is out. */
export function UpdateBidderEmailModal() {
  const dispatch = useAppDispatch()
  const isSaving = useAppState((state) => Boolean(state.auth.user?.details?.isBidderLoading))
  const [email, setEmail] = useState('')
  const [confirmation, setConfirmation] = useState('')
  const [problem, setProblem] = useState<Problem>()
  const errorOf = (field: Problem['field']) => (problem?.field === field ? problem.text : undefined)

  async function submit() {
    const found = findProblem(email, confirmation)
    // Set even when nothing was found: that clears the complaint of an earlier attempt before the
    // request starts.
    setProblem(found)
    if (found) return
    try {
      // The action can fail in two ways: a text it resolves with is shown as it is, while a
      // rejection gets the general message of the catch. The trimmed address is sent, the same one
      // that was checked.
      const objection = await dispatch(AuthActions.updateBidderEmailData(email.trim()))
      if (objection) setProblem({ field: 'service', text: objection })
      else showAlert(i18n.translate('global.bidderEmailUpdated'), undefined, [{ text: i18n.translate('global.ok') }])
    } catch {
      setProblem({ field: 'service', text: i18n.translate('updatebidder.failed') })
    }
  }

  const emailField = {
    maxLength: 74,
    autoCapitalize: 'none',
    autoCorrect: false,
    keyboardType: 'email-address',
    autoCompleteType: 'email',
    textContentType: 'emailAddress',
    editable: !isSaving,
  } as const

  return (
    <PromptDialog
      icon="mail"
      title={i18n.translate('global.changeEmail')}
      text={i18n.translate('global.updateEmail')}
      answers={[
        { text: i18n.translate('global.cancel'), onPress: () => void dispatch(AuthActions.logout()), disabled: isSaving },
        { text: i18n.translate('global.submit'), onPress: () => void submit(), busy: isSaving },
      ]}
      testId="missingEmailPrompt"
    >
      {problem?.field === 'service' && <Banner tone="danger" text={problem.text} />}
      <TextInputField
        {...emailField}
        label={i18n.translate('registration.email')}
        inputText={email}
        onChange={setEmail}
        error={errorOf('email')}
        testId="bidderEmail"
      />
      <TextInputField
        {...emailField}
        label={i18n.translate('registration.emailConfirm')}
        inputText={confirmation}
        onChange={setConfirmation}
        error={errorOf('confirmation')}
        onSubmitEditing={() => void submit()}
        testId="bidderEmailConfirmation"
      />
    </PromptDialog>
  )
}
