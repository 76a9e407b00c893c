import type { TextKey } from '../../../i18n/textKey'
import type { Member } from '../../../state/appState'
import { firstStep } from '../registration/firstStep'

/** What the page of a member's membership shows. */
type MembershipFace =
  /** Bought in the App Store. Another membership is paid for in the registration, as long as that waits for a payment. */
  | { is: 'digital'; isRegistering: boolean }
  | { is: 'unfinished'; hasTransfer: boolean }
  | { is: 'guest' }
  | { is: 'member'; nameKey: TextKey }

const PREMIER = ['ROLE_PREMIUM', 'ROLE_BROKER', 'ROLE_MASTER']

export function membershipFace(member: Member): MembershipFace {
  const { isRoleDigital, isRoleGuest, wireTransferPaymentInitiated, details } = member
  if (isRoleDigital) return { is: 'digital', isRegistering: firstStep(member) === 'membership' }
  if (details?.accountAlert?.memberRegistration?.isRegistrationComplete === false) return { is: 'unfinished', hasTransfer: !!wireTransferPaymentInitiated }
  if (isRoleGuest) return { is: 'guest' }
  return { is: 'member', nameKey: details?.roles?.some((role) => PREMIER.includes(role)) ? 'membership.premier' : 'membership.basic' }
}
