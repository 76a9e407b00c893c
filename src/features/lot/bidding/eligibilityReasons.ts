import type { TextKey, TextName } from '../../../i18n/textKey'
import type { BidEligibility } from '../../../services/bidEligibleMapper'
import type { AuthUser } from '../../../services/memberRecords'
import type { ExternalLinkKey } from '../../../site/externalLinks'

/** Where a member can put right what keeps him from bidding: his documents, or a page of the web site. */
export type EligibilityLink = 'documents' | ExternalLinkKey

/** Words of a paragraph by their translation key; some lead on. */
export interface ReasonPart {
  text: TextKey
  link?: EligibilityLink
}

export type Reason = ReasonPart[][]

const text = (name: TextName<'bidEligible'>): ReasonPart => ({ text: `bidEligible.${name}` })
const link = (name: TextName<'bidEligible'>, target: EligibilityLink): ReasonPart => ({ text: `bidEligible.${name}`, link: target })

const broker = link('contactBroker', 'brokersmarketmakers')
const documents = link('accountInfo', 'documents')

/** For who may not bid without any other reason that the service has given. */
export const MEMBERSHIP: Reason = [[text('memberInactive1')], [link('memberServices', 'contactUs'), text('memberInactive2')]]

const FAILED_CHECKS: [check: keyof BidEligibility, reason: Reason][] = [
  ['islotEligible', [[text('lotStatusDesc')]]],
  ['isbuyerHasValidPhotoId', [[text('photoDesc1'), documents, text('moreDetails')]]],
  [
    'isbuyerLicenseToBid',
    [
      [text('noLicense1')],
      [text('noLicense2'), documents, text('moreDetails')],
      [text('noLicense3'), broker, text('noLicense4')],
    ],
  ],
  ['isBrokerEligible', [[text('brokerInactive')]]],
  ['brokerRestriction', [[text('brokerRestriction')]]],
  ['isInternationTitle', [[text('intlRestrict1'), broker, text('intlRestrict2')]]],
  [
    'hasPurchaceLimit',
    [
      [text('purchaseLimit1'), link('depositInAccInfo', 'deposits'), text('or'), link('upgrdPreMemShip', 'premierMemberShip')],
    ],
  ],
]

/**
 * Why a member may not bid on a lot; nothing where the service gives no reason that he could understand. While his
 * membership does not stand, nothing else matters.
 */
export function eligibilityReasons({ memberActive, isPendingMemberStatus }: AuthUser, eligibility: BidEligibility = {}): Reason[] {
  if (memberActive === false || isPendingMemberStatus) return [MEMBERSHIP]
  return FAILED_CHECKS.filter(([check]) => eligibility[check] === false).map(([, reason]) => reason)
}
