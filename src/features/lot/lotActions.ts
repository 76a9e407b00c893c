import { dateTimeUtils } from '../../i18n/dateTimeUtils'
import { isSold } from '../../lots/isSold'
import type { LotRecord } from '../../lots/lotRecord'
import type { SiteDefinition } from '../../site/siteDefinition'

export type LotAction = 'watch' | 'eligibility' | 'calculator' | 'calendar' | 'share' | 'delivery'

const UNDECIDED = [
  'AWAITING APPROVAL', 'PENDING APPROVAL', 'AWAITING SELLER RESPONSE', 'NEVERBID', 'OUTBID', 'SELLER COUNTERED',
]

/** Only who may come to own the lot has it moved. */
function isDeliverable(lot: LotRecord, site: SiteDefinition): boolean {
  const { saleStatus, bidState, bidStatus = '', lotCountry, kivoAppUser } = lot
  if (!site.offersDelivery) return false
  if (saleStatus === 'ONAPPROVAL' && bidState === 'SOLDLOT' && UNDECIDED.includes(bidStatus)) return false
  if (saleStatus === 'SOLDLOT' && bidStatus !== 'PAID' && bidStatus !== 'PAYMENT DUE') return false
  return !site.checkForVehicleType || (lotCountry === site.defaultCountryCode && !kivoAppUser)
}

/** On a lot that nobody can bid on any more, or not yet, there is nothing to ask. */
function isOpenToBids(lot: LotRecord): boolean {
  const { saleDateString, bidStatus } = lot
  const isUndecided = bidStatus === 'AWAITING SELLER RESPONSE' || bidStatus === 'PENDING APPROVAL'
  return Boolean(saleDateString) && (!isSold(lot) || isUndecided)
}

/** Sales of today are too near for an entry, and those without a date have nothing to enter. */
const isForCalendar = ({ saleDate, auctionDateType, bidState }: LotRecord): boolean =>
  Boolean(saleDate) && bidState !== 'SOLDLOT' && auctionDateType !== 'E' && dateTimeUtils.isAfterTodayUTC(saleDate)

/** What a member can do with the lot besides bidding, in the order of the row. */
export function lotActions(lot: LotRecord, site: SiteDefinition, isSignedIn: boolean): LotAction[] {
  const { bidState, saleDateString } = lot
  const actions: [LotAction, boolean][] = [
    ['watch', true],
    ['eligibility', Boolean(site.checksEligibility && isOpenToBids(lot))],
    ['calculator', Boolean(site.hasPricingCalculator && isSignedIn && bidState === 'PRELIMBID' && saleDateString)],
    ['calendar', isForCalendar(lot)],
    ['share', true],
    ['delivery', isDeliverable(lot, site)],
  ]
  return actions.filter(([, isShown]) => isShown).map(([action]) => action)
}
