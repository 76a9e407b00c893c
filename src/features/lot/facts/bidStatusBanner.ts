import { SITE_CODES } from '../../../site/appConstants'
import type { SiteCode } from '../../../site/siteDefinition'
import type { Tone } from '../../../ui/theme'
import type { LotBidStatus, LotRecord } from '../lotRecord'

export interface BidStatusBanner {
  textKey: string
  tone: Tone
  /** White on full colour; what asks for nothing stays pale. */
  isLoud: boolean
}

const loud = (textKey: string, tone: Tone): BidStatusBanner => ({ textKey, tone, isLoud: true })

const SOLD = loud('bidStatus.N', 'neutral')
const NOT_BID_YET: BidStatusBanner = { textKey: 'bidStatus.A', tone: 'info', isLoud: false }

/** For the member who bought the lot, or would have if the seller agreed. */
const AFTER_SALE: Partial<Record<LotBidStatus, BidStatusBanner>> = {
  PAID: loud('bidStatus.K', 'success'),
  'SELLER COUNTERED': loud('bidStatus.F', 'warning'),
  'AWAITING SELLER RESPONSE': loud('bidStatus.D', 'warning'),
  'SELLER DECLINED': loud('bidStatus.J', 'warning'),
  'AWAITING APPROVAL': loud('bidStatus.E', 'info'),
  'PENDING APPROVAL': loud('bidStatus.E', 'info'),
}

function afterSale({ bidStatus, isLotPendingPayment }: LotRecord, siteCode: SiteCode | undefined) {
  if (bidStatus === 'PAYMENT DUE' || isLotPendingPayment) return loud('bidStatus.awarded', 'success')
  if (bidStatus === 'PENDING APPROVAL' && siteCode === SITE_CODES.QXVLFI) return loud('bidStatus.L', 'info')
  return AFTER_SALE[bidStatus!] ?? SOLD
}

/** How the member stands on a lot; nothing on sealed bids, whose standing is a secret. */
export function getBidStatusObject(lot: LotRecord, siteCode: SiteCode | undefined): BidStatusBanner | undefined {
  const { bidState, bidStatus, soldFlag, isSealedBid, isLotOwner, isBuyerHighBiddder } = lot
  if (isSealedBid || !bidStatus) return undefined
  if (bidStatus === 'OUTBID') return loud('bidStatus.C', 'danger')
  if (bidState === 'SOLDLOT' || soldFlag) {
    if (isLotOwner || isBuyerHighBiddder) return afterSale(lot, siteCode)
    return bidStatus === 'NEVERBID' && siteCode === SITE_CODES.QXVLFI ? NOT_BID_YET : SOLD
  }
  if (bidStatus === 'NEVERBID') return NOT_BID_YET
  return bidStatus === 'WINNING' || isBuyerHighBiddder ? loud('bidStatus.B', 'success') : undefined
}
