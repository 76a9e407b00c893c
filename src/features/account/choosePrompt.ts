import type { RouteKey } from '../../shell/routes'
import type { AppState, Member } from '../../state/appState'
import { isFullMember } from '../../state/member/memberRoles'
import { identityNeed } from '../documents/identity/identityNeed'
import { openAction } from './bankpayment/openAction'

export type AccountPrompt =
  | 'expiredPassword'
  | 'memberTerms'
  | 'missingEmail'
  | 'securityQuestions'
  | 'biometricSignIn'
  | 'identity'
  | 'textMessages'
  | 'marketing'
  | 'bankSetup'
  | 'bankTerms'
  | 'moneyTransfer'

type PromptState = Pick<AppState, 'auth' | 'settings' | 'siteConfig'>

interface Facts extends PromptState {
  details: NonNullable<Member['details']>
  /** The member has just come in, or stands on the home screen. */
  isAtTheDoor: boolean
}

/** The service's number for the question whether the member takes text messages; an answer names it. */
export const textMessageAction = ({ accountAlert }: Facts['details']) =>
  accountAlert?.memberCommunication?.userActivity?.accountAlerts?.[0]?.userActionId

/** "nothing" ends the list: what follows would only add to a matter that is open. */
type Rule = readonly [prompt: AccountPrompt | 'nothing', isDue: (facts: Facts) => unknown]

/** What a signed-in member must settle, in this order. */
const DUTIES: readonly Rule[] = [
  ['memberTerms', ({ details, isAtTheDoor }) => isAtTheDoor && !details.termsAccepted && !details.isLoading],
  ['missingEmail', ({ details }) => details.memberMissingEmail],
  [
    'securityQuestions',
    ({ details, auth, siteConfig }) =>
      siteConfig.isGlobalStack && details.securityQuestionsPresent === false && auth.securityQuestions?.length,
  ],
]

/** What the home screen asks once nothing else is pending, in this order. */
const OFFERS: readonly Rule[] = [
  ['biometricSignIn', ({ settings }) => settings.showBioMetricEnroll && !settings.biometricEnroll],
  ['identity', ({ details, auth, siteConfig }) => !auth.isIdentitySettled && identityNeed(details, siteConfig)],
  [
    'textMessages',
    ({ details, auth }) => {
      const { memberCommunication, memberRegistration } = details.accountAlert ?? {}
      return (
        !memberCommunication?.isTextSubscriptionCompleted &&
        Boolean(textMessageAction(details)) &&
        (!memberRegistration || memberRegistration.isRegistrationComplete) &&
        details.phoneType !== 'MOBILE' &&
        isFullMember(details.roles) &&
        !details.isLoading &&
        !auth.isTextConsentPutOff
      )
    },
  ],
  ['marketing', ({ details, siteConfig }) => siteConfig.asksMarketingConsent && details.showSubscription],
  [
    'bankSetup',
    ({ details: { accountAlert: { ePay } = {} }, auth }) =>
      ePay?.enableEpaySetup && openAction(ePay.userActivity?.accountAlerts, 'EPAY_SETUP') && !auth.putOffPrompts?.includes('bankSetup'),
  ],
  ['nothing', ({ details }) => details.accountAlert?.ePay?.enableEpaySetup],
  [
    'bankTerms',
    ({ details, auth }) =>
      openAction(details.accountAlert?.ePayTnc?.accountAlerts, 'EPAY_TNC') && !auth.putOffPrompts?.includes('bankTerms'),
  ],
  ['nothing', ({ details }) => details.accountAlert?.ePayTnc],
  [
    'moneyTransfer',
    ({ details, settings }) =>
      settings.clientConfigs?.ENABLE_WESTERN_UNION_ALERT &&
      settings.showWesternUnionPaymentAlert &&
      !settings.westernUnionPaymentAlert &&
      isFullMember(details.roles),
  ],
]

const DOORS: readonly (RouteKey | undefined)[] = ['HOME', 'SIGN_IN', 'SIGN_IN_2', 'SIGN_IN_MODAL']

/** The one thing to ask the member on a screen now; nothing while all is settled. */
export function choosePrompt(state: PromptState, screen?: RouteKey): AccountPrompt | undefined {
  const { auth, siteConfig } = state
  const isAtTheDoor = DOORS.includes(screen)
  // Nobody is signed in with an expired password.
  if (auth.isUpdatePassword) return isAtTheDoor ? 'expiredPassword' : undefined
  const details = auth.user?.isAuthenticated && auth.user.details
  if (!details) return undefined

  const firstDue = (rules: readonly Rule[]) => rules.find(([, isDue]) => isDue({ ...state, details, isAtTheDoor }))?.[0]
  // The account's alerts arrive a moment after the sign-in, and no offer may take another's place.
  const hasAlerts = auth.isAccountAlertCompleted || !siteConfig.enableMds
  const prompt = firstDue(DUTIES) ?? (screen === 'HOME' && hasAlerts ? firstDue(OFFERS) : undefined)
  return prompt === 'nothing' ? undefined : prompt
}
