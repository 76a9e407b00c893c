import type { Member } from '../../../state/appState'

/** What the page of a member's membership shows. */
export type MembershipFace =
  /** Bought in the App Store; `isEnded`: whose rights have lapsed since. */
  | { is: 'digital'; isEnded: boolean }
  | { is: 'unfinished'; hasTransfer: boolean }
  | { is: 'guest' }
  | { is: 'member'; nameKey: string }

const PREMIER = ['ROLE_PREMIUM', 'ROLE_BROKER', 'ROLE_MASTER']

export function membershipFace({ isRoleDigital, isRoleGuest, isRoleDowngraded, wireTransferPaymentInitiated, details }: Member): MembershipFace {
  if (isRoleDigital) return { is: 'digital', isEnded: !!isRoleDowngraded }
  if (details?.accountAlert?.memberRegistration?.isRegistrationComplete === false) return { is: 'unfinished', hasTransfer: !!wireTransferPaymentInitiated }
  if (isRoleGuest) return { is: 'guest' }
  return { is: 'member', nameKey: details?.roles?.some((role) => PREMIER.includes(role)) ? 'membership.premier' : 'membership.basic' }
}
