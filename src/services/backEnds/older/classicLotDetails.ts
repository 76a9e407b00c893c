/*
 * Reads one row into the flags and amounts that describe the bidding on a lot. The member's
 * standing and the state of the sale are worked out first, and ownership, pending payment and the
 * counter bid view are then combined from the two.
 */
import { rowsOf } from '../../answerRows'
import type { DynamicLotDetails } from '../../lotBiddingConverter'
import { statusMapper } from '../../statusMapper'

const PURE_SALE = 5

/** The bidding half of a lot, out of the first row of the stored procedure. */
export function convertSprocLotDetails(answer: unknown): DynamicLotDetails | null {
  const [row] = rowsOf(answer)
  if (!row) return null
  const { WBDSPBID: currentBid, SELLERMINIMUM: sellerMinimum, LIVEBID, MAXBID, CURRENTAMOUNTDUE: currentAmountDue } = row
  const bidStatus = statusMapper.getBidStatus(row.BIDSTATUS)
  // A missing or unreadable status becomes NaN, which equals no number, so no sale status is
  // matched below.
  const status = Number.parseInt(row.SALESSTATUS, 10)
  // What the seller wants has been bid.
  const isMinimumMet = status === 2 && Boolean(sellerMinimum && currentBid) && Number(sellerMinimum) <= Number(currentBid)
  // Flags and description both take this number, so they cannot disagree. Status 2 with a minimum
  // of 500 and a bid of 600 becomes 5; with a minimum of 700 it stays 2. A minimum of 0 does not
  // count as met.
  const sale = isMinimumMet ? PURE_SALE : status
  const saleStatus = statusMapper.saleStatusFlags((_word, number) => number === sale)
  const isSoldLot = LIVEBID === 'S'
  // Both halves are needed: the member's own standing and a sale that is sold or paid. Payment is
  // pending only if LIVEBID is also "S" and the amount due is above 0, so 1200 is pending and 0 is
  // not.
  const isLotOwner = (bidStatus.highBidder || bidStatus.paymentDue || bidStatus.paid) && (saleStatus.sold || saleStatus.paid)
  return {
    currentBid,
    displayBidAmount: currentBid,
    bidIncrement: row.BIDINCREMENT,
    bidState: { isPrelimBid: LIVEBID === 'N', isLiveBid: LIVEBID === 'Y', isSoldLot },
    bidStatus,
    bidStatusDesc: statusMapper.getBidStatusDesc(row.BIDSTATUS),
    saleStatus,
    saleStatusDesc: statusMapper.getSaleStatusDescription(sale),
    myBid: MAXBID,
    myMaxBid: MAXBID,
    isBuyerHighBiddder: row.HIGHBIDDER === 'Y',
    isBuyerOutBid: bidStatus.outBid,
    isBuyTodayLot: row.BUYTODAY_FLAG === 'Y' || row.BUYTODAY_FLAG === 'R',
    buyTodayBid: row.BUYTODAY_BID,
    originalBid: row.ORIGINALBID,
    isLotOwner,
    isLotPendingPayment: currentAmountDue > 0 && isSoldLot && isLotOwner,
    isCounterBidViewEnabled: isSoldLot && (bidStatus.awaitingSellerResponse || bidStatus.sellerCountered || bidStatus.sellerDeclined),
    sellerMinimum,
    currentAmountDue,
    autoCheckIncBid: row.AUTOCHECK_INCREMENT_CHECKBOX,
    allowStartingBidAmount: row.FIRSTBID === 'Y',
    isLotWatched: row.WATCHSTATUS === 'Y',
    isSealedBid: row.SEALEDBID === 'Y' || row.SEALEDBID === 'R',
    isMakeAnOfferLot: row.MAKEANOFFER_FLAG === 'Y',
  }
}
