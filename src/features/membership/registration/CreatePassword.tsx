/*
 * Asks for the first password of an account in a sheet, sets it through secureMds and hands the
 * credentials to the caller. The form holds the answers, the fields carry their checks, and
 * useSubmit joins both to create. Signing in is left to onCreated.
 */
import { i18n } from '../../../i18n/i18n'
import { secureMds } from '../../../services/secureMds'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { BrandButton } from '../../../ui/BrandButton'
import { FormRows } from '../../../ui/form/FormRows'
import type { FormRow } from '../../../ui/form/formFields'
import { useFormAnswers } from '../../../ui/form/useFormAnswers'
import { useSubmit } from '../../../ui/form/useSubmit'
import { Sheet } from '../../../ui/Sheet'
import { registrationValidations as rules } from './registrationValidations'
import type { Applicant } from './RegistrationStore'

interface PasswordAnswers {
  userName: string
  newPassword: string
  confirmNewPassword: string
}

interface CreatePasswordProps {
  applicant: Applicant
  onCreated: (credentials: { username: string; password: string }) => void
  onCancel: () => void
}

const { translate } = i18n

/** The first password of a new account; it is used once more, to sign in. */
export function CreatePassword({ applicant: { email, referenceId }, onCreated, onCancel }: CreatePasswordProps) {
  // The user name starts as the applicant's email and its row is read-only, so the password is set
  // for the address the account was opened with.
  const form = useFormAnswers<PasswordAnswers>({ userName: email, newPassword: '', confirmNewPassword: '' })
  const fields: FormRow<PasswordAnswers>[] = [
    { name: 'userName', kind: 'email', label: translate('registration.emailOrUserId'), readOnly: true },
    { name: 'newPassword', kind: 'newPassword', label: translate('registration.password'), check: rules.validatePassword },
    {
      name: 'confirmNewPassword', kind: 'newPassword', label: translate('registration.passwordReType'),
      // The rule wants the first password before the retyped one, the other way round from what
      // the check receives.
      check: (retyped, { newPassword }) => rules.validateReTypePassword(newPassword, retyped),
    },
  ]

  // A failure in here ends in a message and leaves the sheet open with its answers, as neither
  // onCreated nor onCancel is called then.
  async function create(answers: PasswordAnswers) {
    try {
      // The key has to come first: createPassword sends it along with the answers, so the two
      // requests cannot run side by side.
      const { authKey } = (await secureMds.getAuthKey(referenceId)).data
      await secureMds.createPassword({ ...answers, authKey })
      // Reached after both requests have succeeded. It passes on the password as typed, since the
      // caller signs in with it.
      onCreated({ username: answers.userName, password: answers.newPassword })
    } catch {
      // Whatever became of it: the same password can be set again.
      snackbarStore.showError(translate('registration.createPasswordFail'))
    }
  }
  const submit = useSubmit({ form, fields, onSubmit: create })
  // While create is running the sheet gets no onClose and the button is busy, so the password is
  // not abandoned halfway.
  const { isSubmitting } = form.formState
  return (
    <Sheet
      title={translate('registration.createNewPassword')}
      onClose={isSubmitting ? undefined : onCancel}
      foot={<BrandButton commits text={translate('registration.createPassword')} busy={isSubmitting} onSubmit={() => void submit()} testId="createPassword" />}
      testId="createPasswordSheet"
    >
      <FormRows form={form} fields={fields} submit={() => void submit()} />
    </Sheet>
  )
}
