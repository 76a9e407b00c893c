import type { TextKey } from '../i18n/textKey'
import type { LotListItem } from '../services/lotListRecords'
import type { LotBidStatus } from '../services/statusMapper'
import { isSold } from './isSold'
import type { LotRecord } from './lotRecord'

/** How the signed-in member stands on a lot. */
export type LotStanding =
  | 'neverBid'
  | 'winning'
  | 'outbid'
  | 'awaitingSeller'
  | 'countered'
  | 'declined'
  | 'awaitingApproval'
  | 'awarded'
  | 'paid'
  | 'sold'

/** What it goes by; each record of a lot has these facts under names of its own. */
interface StandingFacts {
  /** How a sealed bid stands is a secret, for the member as well; what follows the sale is none. */
  isSealed?: boolean
  isSold?: boolean
  isHighBidder?: boolean
  isOutbid?: boolean
  /** What the services say beyond the bids themselves. */
  stage?: Exclude<LotStanding, 'winning' | 'outbid' | 'sold'>
}

/** The one answer for rows, lists and the lot's own page. */
function lotStanding({ isSealed, isSold, isHighBidder, isOutbid, stage }: StandingFacts): LotStanding | undefined {
  if (isOutbid && !isHighBidder && !isSealed) return 'outbid'
  if (stage && stage !== 'neverBid') return stage
  if (isSold) return 'sold'
  if (isSealed) return undefined
  return isHighBidder ? 'winning' : stage
}

/** Green is good news, red wants something done now, blue waits. */
export const STANDING_LOOKS: Record<LotStanding, { key: TextKey; tone: 'success' | 'danger' | 'info' | 'neutral' }> = {
  neverBid: { key: 'bidStatus.A', tone: 'neutral' },
  winning: { key: 'bidStatus.B', tone: 'success' },
  outbid: { key: 'bidStatus.C', tone: 'danger' },
  awaitingSeller: { key: 'bidStatus.D', tone: 'info' },
  countered: { key: 'bidStatus.F', tone: 'danger' },
  declined: { key: 'bidStatus.J', tone: 'neutral' },
  awaitingApproval: { key: 'bidStatus.E', tone: 'info' },
  awarded: { key: 'bidStatus.awarded', tone: 'success' },
  paid: { key: 'bidStatus.K', tone: 'success' },
  sold: { key: 'bidStatus.N', tone: 'neutral' },
}

type RowFacts = Pick<
  LotListItem,
  'isSealed' | 'isSealedBid' | 'isSoldLot' | 'isClosed' | 'isBuyerHighBiddder' | 'isBuyerOutBid' | 'isUserOutBid' | 'bidStatus'
>

export const isUnderSeal = ({ isSealedBid, isSealed }: RowFacts) => isSealedBid || isSealed === 'Y'

/** The standing as the row of a list knows it. */
export function standingOfRow(row: RowFacts): LotStanding | undefined {
  const { paid, paymentDue, awaitingApproval, pendingApproval, awaitingSellerResponse, sellerCountered, sellerDeclined, isSold } = row.bidStatus ?? {}
  return lotStanding({
    isSealed: isUnderSeal(row),
    isSold: row.isSoldLot || row.isClosed || isSold,
    isHighBidder: row.isBuyerHighBiddder,
    isOutbid: row.isBuyerOutBid ?? row.isUserOutBid,
    stage: paid ? 'paid'
      : paymentDue ? 'awarded'
      : sellerDeclined ? 'declined'
      : awaitingSellerResponse ? 'awaitingSeller'
      : sellerCountered ? 'countered'
      : awaitingApproval || pendingApproval ? 'awaitingApproval'
      : undefined,
  })
}

/** Whether the sale is on its way, as far as the row of a list tells; one that names no time has it before it. */
export function isBeforeSale(row: RowFacts & Pick<LotListItem, 'timer' | 'auctionTimeLeft' | 'auctionDateType'>): boolean {
  const standing = standingOfRow(row)
  const isOver = row.isSoldLot || row.isClosed || row.timer === '' || row.auctionTimeLeft === ''
  return !isOver && row.auctionDateType !== 'E' && (!standing || standing === 'winning' || standing === 'outbid')
}

/** How the bids stand, as far as the member may know. */
export const toldBidStatus = ({ bidStatus, isSealedBid }: LotRecord): LotBidStatus | undefined => (isSealedBid ? undefined : bidStatus)

/** It is the seller's turn; a bid that was kept shows by this alone. */
export const awaitsSeller = ({ bidStatus }: LotRecord) => bidStatus === 'AWAITING SELLER RESPONSE'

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
export function standingOfLot(lot: LotRecord): LotStanding | undefined {
  const { bidStatus, isSealedBid, isLotOwner, isBuyerHighBiddder, isLotPendingPayment } = lot
  if (!bidStatus) return undefined
  const isOver = isSold(lot)
  const isBuyer = isLotOwner || isBuyerHighBiddder
  return lotStanding({
    isSealed: isSealedBid,
    isSold: isOver,
    isHighBidder: bidStatus === 'WINNING' || (isBuyer && bidStatus !== 'OUTBID'),
    isOutbid: bidStatus === 'OUTBID',
    stage: isOver ? (isBuyer ? (isLotPendingPayment ? 'awarded' : AFTER_SALE[bidStatus]) : undefined)
      : bidStatus === 'NEVERBID' ? 'neverBid'
      : undefined,
  })
}
