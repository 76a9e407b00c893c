import type { TextKey } from '../i18n/textKey'
import type { AuthUser } from '../services/memberRecords'
import type { SiteDefinition } from '../site/siteDefinition'
import { isFullMember } from '../state/member/memberRoles'

/** Why a member cannot bid on a lot, whatever the amount. */
export type BidBarrier =
  | 'signedOut'
  | 'registrationUnfinished'
  | 'membershipDowngraded'
  | 'membershipInactive'
  | 'notKnownYet'
  | 'notAllowed'
  | 'notEligible'
  | 'bidLimitReached'
  | 'limitsSpent'
  | 'accountInactive'
  | 'refused'

/** Said where the bidding would be. The first four are told by a button in its place, and a sale gives no reason for the last. */
export const BARRIER_TEXTS: Record<BidBarrier, TextKey | undefined> = {
  signedOut: undefined,
  registrationUnfinished: undefined,
  membershipDowngraded: undefined,
  membershipInactive: undefined,
  notKnownYet: 'liveBid.waitingForBidEligibility',
  notAllowed: 'liveBid.doesNotAllowBid',
  notEligible: 'liveBid.notEligible',
  bidLimitReached: 'liveBid.memberBidLimitExceeded',
  limitsSpent: 'liveBid.bidExceedLimits',
  accountInactive: 'liveBid.inactiveAccountStatus',
  refused: undefined,
}

/** What a live sale has said about the member who joined it. */
interface SaleVerdict {
  /** A letter or two. */
  eligibleToBid?: string
  /** Lots that the member cannot buy. */
  invalidLots?: readonly number[]
  /** Members of the newer stack whose account is not active. */
  isInactive?: boolean
}

interface LotToBidOn {
  lotNumber?: number
  bidState?: string
  /** Once the member has joined its sale. */
  sale?: SaleVerdict
}

const SALE_BARRIERS: Partial<Record<string, BidBarrier>> = {
  '': 'notAllowed', N: 'notAllowed', L: 'bidLimitReached', LE: 'notEligible', EB: 'limitsSpent',
}

function barrierOfSale(site: SiteDefinition, lotNumber = 0, { eligibleToBid, invalidLots, isInactive }: SaleVerdict): BidBarrier | undefined {
  const verdict = eligibleToBid?.trim()
  if (verdict === undefined) return 'notKnownYet'
  if (verdict !== 'Y') return SALE_BARRIERS[verdict] ?? (site.isGlobalStack && isInactive ? 'accountInactive' : 'refused')
  if (!invalidLots) return 'notKnownYet'
  return invalidLots.includes(lotNumber) ? 'notAllowed' : undefined
}

/** Until the account has been read the service decides. */
function isInactive({ details }: AuthUser): boolean {
  const status = details?.membershipStatus
  const code = typeof status === 'object' ? status.code : status
  return Boolean(code) && code !== 'A'
}

function isRegistered({ details }: AuthUser): boolean {
  return isFullMember(details?.roles) || Boolean(details?.accountAlert?.memberRegistration?.isRegistrationComplete)
}

/** Whatever commits a member, an answer to the seller after the sale too, waits until the terms are accepted. */
export const hasOpenTerms = ({ enableMds }: SiteDefinition, { details }: AuthUser): boolean => !!enableMds && details?.termsAccepted === false

/** Guests who may bid buy nothing at once. */
export const mayBuyAtOnce = ({ isRoleGuest }: AuthUser): boolean => !isRoleGuest

/** The one rule for the lot page, for a live sale and for maximum bids on the lots to come; nothing where the member may bid. */
export function mayBid(site: SiteDefinition, member: AuthUser, { lotNumber, bidState, sale }: LotToBidOn): BidBarrier | undefined {
  if (!member.isAuthenticated) return 'signedOut'
  if (sale) return barrierOfSale(site, lotNumber, sale)
  if (bidState === 'LIVEBID') return site.admitsActiveMembersOnly && isInactive(member) ? 'membershipInactive' : undefined
  if (!site.enableNewRegistration) return undefined
  if (!isRegistered(member)) return 'registrationUnfinished'
  return member.isRoleGuest && member.isRoleDowngraded ? 'membershipDowngraded' : undefined
}
