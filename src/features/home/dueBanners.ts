/*
 * Turns the signed-in member, the site definition and the documents on file into the banners of
 * the home screen. dueBanners collects these facts once and passes them to the rules in RULES,
 * each of which answers with one banner or with nothing. Within a rule the first matching case
 * wins, so the order of the checks is part of the behaviour. The membership rule merges the
 * results of renewal and expiry, while awaitsDocuments is a separate question that shares no state
 * with the rules.
 */
import { dateTimeUtils } from '../../i18n/dateTimeUtils'
import type { TextKey, TextName } from '../../i18n/textKey'
import type { MemberDocument } from '../../services/documentConverters'
import { licensesRoute } from '../../shell/licensesRoute'
import type { RouteKey } from '../../shell/routes'
import type { AppState, Member } from '../../state/appState'
import type { Tone } from '../../ui/theme'
import { areUnderReview } from '../documents/areUnderReview'

export interface HomeBanner {
  name: 'suspended' | 'pending' | 'documents' | 'registration' | 'renewal' | 'expiry'
  tone: Tone
  /** Translation keys; the classic member service sends a text of its own. */
  title?: TextKey
  text: string
  /** The number of days that the text is about. */
  days?: number
  /** What a press leads to. */
  opens?: RouteKey | 'EARLY_BIRD_DISCOUNT'
}

interface Surroundings extends Pick<AppState, 'auth' | 'siteConfig'> {
  /** The member's documents on file, once they are known. */
  documents?: readonly Pick<MemberDocument, 'documentStatus'>[]
}

type Facts = Omit<Surroundings, 'auth'> & { member: Member; details: NonNullable<Member['details']> }
/**
 * False and undefined both mean no banner, which lets a rule end in a plain && expression.
 */
type Rule = (facts: Facts) => HomeBanner | false | undefined

const BIDDER_ROLES = ['ROLE_BROKER_BIDDER', 'ROLE_BIDDER', 'ROLE_MASTER_BIDDER']

const account: Rule = ({ member, details, siteConfig, documents }) => {
  // Goes before the suspension, so a member who is both pending and suspended sees only the
  // pending banner.
  if (member.isPendingMemberStatus) {
    const pending = { name: 'pending', title: 'global.registrationPendingHeader', opens: licensesRoute(siteConfig) } as const
    return areUnderReview(documents)
      ? { ...pending, tone: 'info', text: 'payment.uploadedDocuments' }
      : { ...pending, tone: 'warning', text: 'global.registrationPendingMessage' }
  }
  return (
    details.suspended && { name: 'suspended', tone: 'danger', title: 'home.suspended.header', text: 'home.suspended.text', opens: 'CONTACTUS' }
  )
}

const missingDocuments: Rule = ({ member, details, siteConfig, documents }) => {
  // A pending member already has a banner from the account rule that leads to the same screen.
  if (!siteConfig.documents?.docCheck || member.isPendingMemberStatus) return
  // Only a known, empty list goes on; undefined, while the documents are not known, stops here as
  // well as a list with entries.
  if (documents?.length !== 0) return
  const { roles = [], accountAlert } = details
  // A guest is asked only after a downgrade. Others need at least one role, none of them a bidder
  // role, must not be digital members, and must not have an unfinished registration, which gets
  // its own banner.
  const needsThem = member.isRoleGuest
    ? member.isRoleDowngraded
    : !member.isRoleDigital &&
      roles.length > 0 &&
      !roles.some((role) => BIDDER_ROLES.includes(role)) &&
      accountAlert?.memberRegistration?.isRegistrationComplete !== false
  return (
    needsThem && { name: 'documents', tone: 'info', text: 'registration.uploadLicenseMessage', opens: licensesRoute(siteConfig) }
  )
}

/**
 * Names the ending of the translation key for the first open step, checking step 2 before step 3.
 * With step 2 done and step 3 open, a site with membership levels gives step2Alert. Undefined
 * means that both steps are done.
 */
function registrationStep({ member, details, siteConfig }: Facts): TextName<'home.registration.banner'> | undefined {
  const { isStep2Completed, isStep3Completed } = details.accountAlert?.memberRegistration ?? {}
  if (!isStep2Completed) return member.isRoleDigital ? 'step4Alert' : 'step3Alert'
  if (isStep3Completed) return undefined
  return siteConfig.hasMembershipLevels ? 'step2Alert' : 'step2Alert.UK'
}

const registration: Rule = (facts) => {
  const { details, siteConfig } = facts
  const state = details.accountAlert?.memberRegistration
  // A registration state without isRegistrationComplete goes on here as unfinished; a member
  // without any state gets no banner.
  if (!siteConfig.enableNewRegistration || !state || state.isRegistrationComplete) return
  const step = registrationStep(facts)
  const header = 'home.registration.banner.header'
  // When both steps are done the header moves into the text and the title stays empty, so the
  // banner still says something.
  return {
    name: 'registration',
    tone: 'warning',
    title: step ? header : undefined,
    text: step ? `home.registration.banner.${step}` : header,
    opens: 'REGISTRATION_NEW',
  }
}

const renewal: Rule = ({ details, siteConfig }) => {
  const { membershipStatus, accountAlert, expiredMember } = details
  // The status is not always an object; a plain string yields no code, and the next check is then
  // skipped.
  const status = typeof membershipStatus === 'object' ? membershipStatus.code : undefined
  // On the global stack any code but A means an unpaid renewal: P gives this banner, which opens
  // nothing.
  if (siteConfig.isGlobalStack && status && status !== 'A') {
    return { name: 'renewal', tone: 'danger', text: 'home.renewal.banner' }
  }
  if (accountAlert?.membershipExpiry?.alerts?.length) {
    return { name: 'renewal', tone: 'warning', text: 'accountAlert.membershipExpiryIn60', opens: 'UPGRADE_MEMBERSHIP' }
  }
  if (expiredMember) {
    // Without enableNewRegistration the banner still shows, but a press has no target.
    const opens = siteConfig.enableNewRegistration ? 'UPGRADE_MEMBERSHIP' : undefined
    return { name: 'renewal', tone: 'danger', text: 'loginResponse.ERROR_MEMBERSHIP_EXPIRED', opens }
  }
  const { userActivity, isMembershipRenewalEarlyBirdDiscount } = accountAlert?.membershipRenewal ?? {}
  return (
    isMembershipRenewalEarlyBirdDiscount &&
    userActivity?.accountAlerts?.length > 0 && {
      name: 'renewal',
      tone: 'warning',
      text: 'accountAlert.membershipRenewal.earlyBirdDiscount',
      opens: 'EARLY_BIRD_DISCOUNT',
    }
  )
}

/**
 * Tries the message of the service first, then the end date on the global stack, then the expiring
 * flag with its days. An end date 29 days ahead gives the banner; one just over 30 days ahead does
 * not.
 */
const expiry: Rule = ({ details, siteConfig: { isGlobalStack } }) => {
  const { membershipEndDate, expiringMember, daysToMembershipExpiry: days, requiresRenewal, renewalMessage } = details
  const soon = { name: 'expiry', tone: 'warning' } as const
  const now = { name: 'expiry', tone: 'danger' } as const
  if (requiresRenewal && renewalMessage) return { ...now, text: renewalMessage }
  if (isGlobalStack && membershipEndDate && dateTimeUtils.isDateDiffBtw(membershipEndDate, 0, 30)) {
    return { ...soon, text: 'home.expiry.banner' }
  }
  if (!expiringMember) return
  // Zero is compared explicitly, since the last day has a text and a tone of its own.
  if (days === 0) return { ...now, text: isGlobalStack ? 'home.expiry.banner' : 'loginResponse.expiryMembershipMessageToday' }
  return { ...soon, text: 'loginResponse.expiryMembershipMessageDays', days }
}

/** One alarm for one fact: the day on which the membership ends, with the way to renew behind it. */
const membership: Rule = (facts) => {
  const way = renewal(facts)
  // The expiry is consulted beside the renewal only when there are expiry alerts; otherwise a
  // renewal banner stands as it is.
  const end = facts.details.accountAlert?.membershipExpiry?.alerts?.length && expiry(facts)
  // With an alert and 12 days left, the expiry banner keeps its text and days but takes
  // UPGRADE_MEMBERSHIP from the renewal. If just one of the two exists, that one is used
  // unchanged.
  return way && end ? { ...end, opens: way.opens } : way || expiry(facts)
}

/**
 * Sets the order on the screen. Renewal and expiry are missing here because membership calls them;
 * listing them too would show the same fact twice.
 */
const RULES = [account, missingDocuments, registration, membership]

/** Holds the whole home screen until the member has decided about the missing documents. */
export const awaitsDocuments = ({ auth, siteConfig }: Pick<AppState, 'auth' | 'siteConfig'>): boolean => {
  const { isPendingMemberStatus, details } = auth.user ?? {}
  // Boolean turns a missing user or missing details into false.
  return Boolean(siteConfig.enableMds && isPendingMemberStatus && details?.suspended && details.termsAccepted)
}

/** What stands between a member and bidding, the most pressing first. */
export function dueBanners({ auth, siteConfig, documents }: Surroundings): HomeBanner[] {
  const member = auth.user
  if (!member?.isAuthenticated || !member.details) return []
  const facts = { member, details: member.details, siteConfig, documents }
  // The fallback to an empty array makes flatMap leave out rules without a banner.
  return RULES.flatMap((rule) => rule(facts) || [])
}
