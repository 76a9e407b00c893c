import type { TextKey } from '../../../i18n/textKey'
import type { BidEligibility } from '../../../services/bidEligibleMapper'
import type { AuthUser } from '../../../services/memberRecords'
import type { ExternalLinkKey } from '../../../site/externalLinks'

/** Where a member can put right what keeps him from bidding: his documents, or a page of the web site. */
export type EligibilityLink = 'documents' | ExternalLinkKey

/** Words within a reason that lead on, by the gap that they fill. */
export const REASON_LINKS: Readonly<Record<string, { text: TextKey; target: EligibilityLink } | undefined>> = {
  '#{broker}': { text: 'bidEligible.contactBroker', target: 'brokersmarketmakers' },
  '#{deposit}': { text: 'bidEligible.addDeposit', target: 'deposits' },
  '#{documents}': { text: 'bidEligible.documents', target: 'documents' },
  '#{memberServices}': { text: 'bidEligible.memberServices', target: 'contactUs' },
  '#{premier}': { text: 'bidEligible.upgrdPreMemShip', target: 'premierMemberShip' },
}

/** Its paragraphs. */
export type Reason = readonly TextKey[]

/** For who may not bid without any other reason that the service has given. */
export const MEMBERSHIP: Reason = ['bidEligible.memberInactive1', 'bidEligible.memberInactive2']

const FAILED_CHECKS: [check: keyof BidEligibility, reason: Reason][] = [
  ['islotEligible', ['bidEligible.lotStatusDesc']],
  ['isBidderEligible', MEMBERSHIP],
  ['isbuyerHasValidPhotoId', ['bidEligible.photoDesc1']],
  ['isbuyerLicenseToBid', ['bidEligible.noLicense1', 'bidEligible.noLicense2', 'bidEligible.noLicense3']],
  ['isBrokerEligible', ['bidEligible.brokerInactive']],
  ['brokerRestriction', ['bidEligible.brokerRestriction']],
  ['isInternationTitle', ['bidEligible.intlRestrict1']],
  ['hasPurchaceLimit', ['bidEligible.purchaseLimit1']],
]

/**
 * Why a member may not bid on a lot; nothing where the service gives no reason that he could understand. While his
 * membership does not stand, nothing else matters.
 */
export function whyNotEligible({ memberActive, isPendingMemberStatus }: AuthUser, eligibility: BidEligibility = {}): Reason[] {
  if (memberActive === false || isPendingMemberStatus) return [MEMBERSHIP]
  return FAILED_CHECKS.filter(([check]) => eligibility[check] === false).map(([, reason]) => reason)
}
