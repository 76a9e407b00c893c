import type { TextKey } from '../../i18n/textKey'
import type { SiteDefinition } from '../../site/siteDefinition'
import type { Member } from '../../state/appState'
import type { TextRule } from '../../ui/validation/textFault'

/** The terms are settled on the sign-in screen, except by guests of a site on which registration goes on from there. */
export const isSignInComplete = (member: Member | null | undefined, { enableNewRegistration }: SiteDefinition): boolean =>
  Boolean(member?.isAuthenticated && member.details && (member.details.termsAccepted || (enableNewRegistration && member.isRoleGuest)))

interface SignInFields {
  nameLabel: TextKey
  nameLimit: number
  passwordRules: readonly TextRule[]
}

/** The global stack knows its members by their e-mail address and has password rules of its own. */
export const signInFields = ({ isGlobalStack }: SiteDefinition): SignInFields =>
  isGlobalStack
    ? { nameLabel: 'signin.emailIDGStack', nameLimit: 80, passwordRules: ['isMinLength:8', 'isMaxLength:12'] }
    : { nameLabel: 'signin.emailID', nameLimit: 40, passwordRules: ['isMinLength:5', 'isMaxLength:25'] }
