import { SITE_CODES } from '../../site/appConstants'
import type { SiteCode } from '../../site/siteDefinition'
import { lotStanding, type LotStanding, type StandingFacts } from '../../state/lots/lotStanding'
import type { LotBidStatus, LotRecord } from './lotRecord'

/** For the member who bought the lot, or would have if the seller agreed. */
const AFTER_SALE: Partial<Record<LotBidStatus, StandingFacts['stage']>> = {
  'PAYMENT DUE': 'awarded',
  PAID: 'paid',
  'SELLER COUNTERED': 'countered',
  'AWAITING SELLER RESPONSE': 'awaitingSeller',
  'SELLER DECLINED': 'declined',
  'AWAITING APPROVAL': 'awaitingApproval',
  'PENDING APPROVAL': 'awaitingApproval',
}

/** The standing as the record of a lot's own page knows it. */
export function standingOfLot(lot: LotRecord, siteCode: SiteCode | undefined): LotStanding | undefined {
  const { bidState, bidStatus, soldFlag, isSealedBid, isLotOwner, isBuyerHighBiddder, isLotPendingPayment } = lot
  if (!bidStatus) return undefined
  const isSold = bidState === 'SOLDLOT' || soldFlag
  const isBuyer = isLotOwner || isBuyerHighBiddder
  // Finns who did not bid read that of a sold lot too.
  const toldNoBid = bidStatus === 'NEVERBID' && (!isSold || siteCode === SITE_CODES.QXVLFI)
  return lotStanding({
    isSealed: isSealedBid,
    isSold,
    isHighBidder: bidStatus === 'WINNING' || (isBuyer && bidStatus !== 'OUTBID'),
    isOutbid: bidStatus === 'OUTBID',
    stage: toldNoBid && !(isSold && isBuyer) ? 'neverBid'
      : isSold && isBuyer ? (isLotPendingPayment ? 'awarded' : AFTER_SALE[bidStatus])
      : undefined,
  })
}
