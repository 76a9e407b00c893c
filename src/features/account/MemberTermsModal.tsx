/*
 * Puts the member terms to the member, who accepts them or is signed out. No `onClose` is passed,
 * so the dialog offers no third way. Accepting just dispatches the action, while declining also
 * closes the screen underneath.
 */
import { i18n } from '../../i18n/i18n'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { AuthActions } from '../../state/member/authActions'
import { ExternalLink } from '../../ui/ExternalLink'
import { PromptDialog, type PromptProps } from './PromptDialog'

export function MemberTermsModal({ leave }: PromptProps) {
  const dispatch = useAppDispatch()
  // Without an address the link is left out, but the question is still asked.
  const address = useAppState((state) => state.settings.externalLinks?.memberTermsAndCondition)

  function decline() {
    // The sign-out is not awaited, so `leave` runs straight away.
    void dispatch(AuthActions.logout())
    leave()
  }

  return (
    <PromptDialog
      icon="document"
      title={i18n.translate('settings.memberTermsAndConditionTitle')}
      text={i18n.translate('registration.acceptTerms')}
      answers={[
        { text: i18n.translate('global.decline'), onPress: decline },
        { text: i18n.translate('global.accept'), onPress: () => void dispatch(AuthActions.acceptTermsAndConditions()) },
      ]}
      testId="memberTermsPrompt"
    >
      {address && (
        <ExternalLink displayText={i18n.translate('settings.memberTermsAndCondition')} url={address} style={{ textAlign: 'center' }} />
      )}
    </PromptDialog>
  )
}
