import type { BidStatusFlags } from './statusMapper'

/** Where the lot is in its sale. */
export interface BidState {
  isPrelimBid: boolean
  isLiveBid: boolean
  isSoldLot: boolean
}

export interface SaleStatusFlags {
  notOnSale: boolean
  minimumBid: boolean
  onApproval: boolean
  sold: boolean
  pureSale: boolean
  soldPendingTitle: boolean
  paid: boolean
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
    isLoading?: boolean
  }
}
