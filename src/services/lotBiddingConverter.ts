/*
 * Normalises the bidding answers of several back ends into one record, DynamicLotDetails, and also
 * flattens delivery estimates. Each bidding converter reads its own service's codes, derives the
 * lot's phase and the member's standing from them, and leaves the wording of statuses to
 * statusMapper. No state is kept, so the converters can be called in any order. A missing lot
 * gives null from the CAD converter but an empty record from the two global-stack ones.
 */
import type { SiteDefinition } from '../site/siteDefinition'
import { resultSetOf } from './answerRows'
import { statusMapper, type BidStatusFlags, type SaleStatusFlags } from './statusMapper'

/** Where the lot is in its sale. */
interface BidState {
  /**
   * At most one of the three flags is set, whichever converter fills them. For guests all three
   * can be false, when the lot's code is none of those known here.
   */
  isPrelimBid: boolean
  isLiveBid: boolean
  isSoldLot: boolean
}

/** The bidding half of a tablet's open lot; each back end fills its own share. */
export interface DynamicLotDetails {
  currentBid?: number
  displayBidAmount?: number
  bidIncrement?: number
  bidState?: BidState
  bidStatus?: Partial<BidStatusFlags>
  /** Translation key of the member's standing. */
  bidStatusDesc?: string
  saleStatus?: Partial<SaleStatusFlags>
  saleStatusDesc?: string
  lotStatus?: string
  /**
   * Empty text instead of a number when a guest's lot has no bid amount.
   */
  myBid?: number | string
  myMaxBid?: number
  isBuyerHighBiddder?: boolean
  isBuyerOutBid?: boolean
  isBuyTodayLot?: boolean
  buyTodayBid?: number
  originalBid?: number
  isLotOwner?: boolean
  isLotPendingPayment?: boolean
  isCounterBidViewEnabled?: boolean
  sellerMinimum?: number
  currentAmountDue?: number
  awardedHighBid?: number
  /**
   * Set by GsDynamicLotDetails, where it is false unless the service confirms eligibility.
   */
  canBid?: boolean
  autoCheckIncBid?: number
  futureSale?: boolean
  allowStartingBidAmount?: boolean
  firstBid?: boolean
  isLotWatched?: boolean
  isSealedBid?: boolean
  isMakeAnOfferLot?: boolean
  reserveFlag?: boolean
  reserveAmount?: number
  defaultBid?: number
  hasBid?: boolean
  auctionId?: number | string
  saleDate?: Date | string
}

export interface DeliveryEstimate {
  estimates: {
    amount?: number
    /** The service's message or record, or "invalidzip". */
    errorObject?: unknown
    markupPrice?: number
    quoteId?: number | string
    selectedZipCode?: string
    inputZip?: string
    subhaulerId?: number | string
    status?: string
    transportationOrderStatus?: string
    towZone?: number
  }
}

/**
 * Compared with the parsed sale status in GsDynamicLotDetails, so these have to stay numbers.
 */
const SOLD = 4
const PAID = 7

/** Turns the bidding answers of the back ends into the bidding half of the tablet's open lot. */
export const lotBiddingConverter = {
  convertCADDynamicLotDetails(lot: any): DynamicLotDetails | null {
    if (!lot) return null
    // The raw lot is spread first, so that the mapped fields below replace the service's strings
    // of the same name; spread last, it would undo them.
    return {
      ...lot,
      bidState: {
        isPrelimBid: lot.bidState === 'PRELIMBID',
        isLiveBid: lot.bidState === 'LIVEBID',
        isSoldLot: lot.bidState === 'SOLDLOT',
      },
      bidStatus: statusMapper.getCADBidStatus(lot.bidStatus),
      bidStatusDesc: statusMapper.getCADBidStatusDesc(lot.bidStatus),
      saleStatus: statusMapper.saleStatusFlags((word) => word === lot.saleStatus),
      saleStatusDesc: statusMapper.getCADSaleStatusDesc(lot.saleStatus),
    }
  },

  /** Global stack, for a signed-in member. */
  GsDynamicLotDetails(answer: any): DynamicLotDetails {
    const lot = answer?.data
    if (!lot) return {}
    // The service may send "4" or 4, and parsing makes both match SOLD. A missing status becomes
    // NaN, which equals no number, so no sale flag is set.
    const sale = Number.parseInt(lot.saleStatus, 10)
    const isHighBidder = lot.buyerHighBidder === true
    // Bid statuses G and K count as the buyer too, even without the high-bidder flag. That widens
    // isLotOwner but not isLotPendingPayment.
    const isBuyer = isHighBidder || lot.bidStatus === 'G' || lot.bidStatus === 'K'
    const saleStatusDesc = statusMapper.getSaleStatusDescription(sale, isHighBidder)
    // A member is outbid when he has bid, does not lead and the lot is not yet sold: maxBid 300
    // with auction status "Y" and no high-bidder flag gives true, while a missing maxBid gives
    // false. For a high bidder, sale status 4 means owner with payment pending, and 7 means owner
    // only.
    return {
      currentBid: lot.currentBid,
      displayBidAmount: lot.currentBid,
      bidIncrement: lot.bidIncrement,
      bidState: {
        isPrelimBid: lot.lotAuctionStatus !== 'Y' && lot.lotAuctionStatus !== 'S',
        isLiveBid: lot.lotAuctionStatus === 'Y',
        isSoldLot: lot.lotAuctionStatus === 'S',
      },
      bidStatus: statusMapper.getBidStatus(lot.bidStatus),
      bidStatusDesc: statusMapper.getBidStatusDesc(lot.bidStatus),
      saleStatus: statusMapper.saleStatusFlags((_word, number) => number === sale),
      saleStatusDesc,
      lotStatus: saleStatusDesc,
      myBid: lot.maxBid,
      myMaxBid: lot.maxBid,
      isBuyerHighBiddder: lot.buyerHighBidder,
      isBuyerOutBid: lot.lotAuctionStatus !== 'S' && !isHighBidder && lot.maxBid > 0,
      isBuyTodayLot: lot.buyTodayFlag,
      buyTodayBid: lot.buyTodayBid,
      originalBid: lot.originalBid,
      isLotOwner: isBuyer && (sale === SOLD || sale === PAID),
      isLotPendingPayment: isHighBidder && sale === SOLD,
      canBid: lot.eligibility?.eligibility ?? false,
      futureSale: lot.futureSaleFlag,
      firstBid: lot.firstBid,
      reserveFlag: lot.reserveFlag,
      reserveAmount: lot.reserveAmount,
      defaultBid: lot.defaultBid,
      hasBid: lot.hasBid,
      saleDate: lot.saleDate ? new Date(lot.saleDate) : undefined,
    }
  },

  /** Global stack, for a guest: all that is public of the first lot. */
  getGsDynamicLotDetails(answer: any, site: SiteDefinition): DynamicLotDetails {
    const [lot] = resultSetOf(answer)
    if (!lot) return {}
    const isOpen = lot.lot_status_code === 'O'
    // The sale's state outranks the lot's: an open lot in a sale with status "I" is live and not
    // preliminary, and a closed one is not yet sold.
    const isLiveBid = lot.sale_status_code === 'I'
    // A number, of which 2, 3 and 5 each switch on one flag below; any other value leaves all
    // three false.
    const saleStatus = statusMapper.getGsSaleStatus(lot, site)
    return {
      currentBid: lot.current_bid_amount || 0,
      // Zero where nobody has bid: the least that could be bid is no bid.
      displayBidAmount: lot.current_high_bid ?? 0,
      bidIncrement: lot.bid_increment ? lot.bid_increment_amount : 0,
      bidState: {
        isPrelimBid: isOpen && !isLiveBid,
        isLiveBid,
        isSoldLot: !isLiveBid && (lot.lot_status_code === 'C' || lot.lot_status_code === 'Y'),
      },
      bidStatus: lot.lot_status_code ? statusMapper.getGsBidStatus(lot.lot_status_code) : {},
      bidStatusDesc: statusMapper.getGSBidStatusDesc(lot.lot_status_code),
      saleStatus: { minimumBid: saleStatus === 2, onApproval: saleStatus === 3, pureSale: saleStatus === 5 },
      saleStatusDesc: statusMapper.getGsSaleStatusDescription(lot, site),
      lotStatus: '',
      myBid: lot.max_bid_amount || '',
      isBuyTodayLot: lot.buy_it_now_price > 0,
      buyTodayBid: lot.buy_it_now_price,
    }
  },

  convertDeliveryEstimates(answer: any, postcode?: string): DeliveryEstimate | null {
    if (!answer) return null
    // Two status texts or tow zone 99 mark the postcode as unusable. This is only the last resort
    // for errorObject: the service's own errorObject comes first, then its errorMsg, so zone 99
    // with the message "Closed" reports "Closed".
    const isInvalidZip =
      answer.status === 'Invalid Zip' || answer.status === 'ZipCode is Unavailable' || answer.towZone === 99
    // inputZip is always the postcode the caller asked with, while selectedZipCode prefers the one
    // in the answer.
    return {
      estimates: {
        amount: answer.amount,
        errorObject: answer.errorObject || answer.errorMsg || (isInvalidZip ? 'invalidzip' : undefined),
        markupPrice: answer.markupPrice ?? answer.markUpPrice,
        quoteId: answer.quoteId,
        selectedZipCode: answer.selectedZipCode || postcode,
        inputZip: postcode,
        subhaulerId: answer.subhaulerId,
        status: answer.status,
        transportationOrderStatus: answer.transportationOrderStatus,
        towZone: answer.towZone,
      },
    }
  },
}
