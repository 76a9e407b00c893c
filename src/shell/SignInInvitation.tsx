import { i18n } from '../i18n/i18n'
import { EmptyState } from '../ui/EmptyState'
import type { Navigator } from './Navigator'

interface SignInInvitationProps {
  navigator: Navigator
  /** What the member gets to see by it. */
  text: string
}

/** Stands in place of a member's own data while nobody is signed in: an empty list would tell him that he has nothing. */
export const SignInInvitation = ({ navigator, text }: SignInInvitationProps) => (
  <EmptyState
    icon="account"
    title={text}
    actionText={i18n.translate('sidebar.signIn')}
    onAction={() => navigator.showModal('SIGN_IN_MODAL')}
    testId="signInInvitation"
  />
)
