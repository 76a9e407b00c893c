/*
 * Shows a prompt with one answer, which opens a page of the web site and then signs the member out
 * here. It hands the dialog no `onClose`, so that answer is the only way on that it offers.
 */
import { i18n } from '../../i18n/i18n'
import { openLink } from '../../platform/openLink'
import { getBuildSettings } from '../../site/buildSettings'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { AuthActions } from '../../state/member/authActions'
import { signInCredential } from '../../state/member/signInCredential'
import { newPasswordLink } from './newPasswordLink'
import { PromptDialog, type PromptProps } from './PromptDialog'

/** Sends a member whose password has expired to the web site, which alone can set a new one. */
export function UpdatePasswordModal({ leave }: PromptProps) {
  const dispatch = useAppDispatch()
  const template = useAppState((state) => state.settings.externalLinks?.updatePassword)

  async function changePassword() {
    const { passwordPagePassphrase } = getBuildSettings()
    const link = newPasswordLink(template ?? '', await signInCredential.read(), passwordPagePassphrase)
    // The order matters: if the link could not be opened, the member stays signed in and the
    // prompt stays up for another try. Signing out first would leave them with neither the page
    // nor the session.
    if (!(await openLink(link))) return
    void dispatch(AuthActions.logout())
    leave()
  }

  return (
    <PromptDialog
      icon="lock"
      title={i18n.translate('global.updatePassword')}
      text={i18n.translate('global.securityNote')}
      answers={[{ text: i18n.translate('global.changePassword'), onPress: () => void changePassword() }]}
      testId="updatePasswordPrompt"
    />
  )
}
