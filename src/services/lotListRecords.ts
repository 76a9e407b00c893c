import type { SearchContext } from './searchContext'
import type { BidStatusFlags } from './statusMapper'

/** A page of a list with its count; a count asked for alone comes without rows. */
export interface LotListResult<Row = LotListItem> {
  results?: Row[]
  resultCount?: number
  searchContext?: SearchContext
  /** Yards of a search with their numbers of lots. */
  mapMarkers?: MapMarker[]
  /** One of the answers that make up the list did not come. */
  isIncomplete?: boolean
}

interface MapMarker {
  physical_yard_number: number
  count: number
  latitude: number
  longitude: number
}

/** A row of every lot list: searches, watch list, bids, lots won and lost. Each source fills its own share. */
export interface LotListItem {
  lotNumber: number
  key?: number
  lotDescription?: string
  titleDescription?: string
  year?: number | string
  make?: string
  model?: string
  vin?: string
  lotImageSmall?: string
  lotItemNumber?: number | string
  auctionAssignmentNumber?: number | string
  yardName?: string
  yardNumber?: number
  yardTimeZone?: string
  locationCountry?: string
  saleDate?: string | number
  saleTime?: string | number
  saleType?: string
  /** Time left to the sale, as a text such as "2d 3h 4m". */
  timer?: string
  auctionTimeLeft?: string
  auctionDateType?: string
  currencyCode?: string
  displayBidAmount?: number
  userMaxBid?: number
  awardedHighBid?: number
  reservePrice?: number
  buyTodayBid?: number
  isBuyTodayLot?: boolean
  isBuyerHighBiddder?: boolean
  isUserOutBid?: boolean
  /** The same as `isUserOutBid`, as the refresh of a single lot names it. */
  isBuyerOutBid?: boolean
  isLiveBid?: boolean
  isClosed?: boolean
  isSoldLot?: boolean
  isSealedBid?: boolean
  /** "Y" or "N" on the member's own lists. */
  isSealed?: string
  isWatched?: boolean
  lotBidStatus?: string
  lotStatus?: string
  bidStatus?: Partial<BidStatusFlags> & { isSold?: boolean }
  bidStatusDesc?: string
  vat?: string
  /** 1 pay now, 2 paid, 3 payment pending */
  paymentStatus?: number
  totalAmount?: number
  totalAmountDue?: number
  lotsWonSalePrice?: number
  invoiceAmount?: number
  estRetailValue?: number
  primaryDamage?: string
  odometer?: number | string
  odometer_reading_desc?: string
  odometer_reading_received?: number | string
  odometer_uom?: string
  conditionReporting?: string
  condition_report_grade?: string
  announcements?: string
  runLights?: string[] | string
  qarvelSelectCode?: string
  toZip?: string
  deliveryOrdered?: boolean
  vehicleCategory?: string
  vehicleType?: string
  lotLeftYard?: boolean
  kivoAppUser?: string
  /** Global stack only, from here on. */
  entity?: string
  invoice_number?: number
  paidFlag?: boolean
  saleDocStatus?: string
  postSaleDocStatus?: string
  lot_left_yard_date_utc?: string
  coeStatus?: string
  coeSentDate?: string
  coeReceivedDate?: string
  coeCancelledDate?: string
  coeSentUrl?: string
  coeReceivedUrl?: string
}

export interface PaymentListResult extends LotListResult<PaymentListItem> {
  totalBalanceDue?: number
  currency?: string
}

/** A row of the payments due or of the payment history. */
/** A document of one sale. */
export interface InvoiceListEntry {
  docName?: string
  docId?: string | number
  /** Of a document that has nothing else. */
  number?: string | number
  url: string
}

export interface PaymentListItem {
  lotNumber: number
  billId?: number | string
  entity?: string
  invoice_number?: number
  total_bill_amount?: number
  bill_due_amount?: number
  high_bid_amount?: number
  facility_id?: number | string
  facility_name?: string
  currency_code?: string
  bill_desc?: string
  sale_date_utc?: string
  saleDate?: string
  yardName?: string
  last_invoice_paid_date_utc?: string
  lot_left_yard_date_utc?: string
  lotImageSmall?: string
  currency?: string
  totalBalanceDue?: number
  is_lot_assigned?: boolean
  gate_pass_pin?: string
  isLotNumber?: boolean
  invoiceNumber?: number | string
  invoiceAmount?: number
  invoiceDate?: string
  datePaid?: string
  /** Date on which the lot left the yard, 0 while it stands there. */
  lotLeftYard?: string | number
  /** The same dates as numbers such as 20260329, which can be compared. */
  invoiceDay?: number
  paidDay?: number
  leftYardDay?: number
  currencyCode?: string
  lotItemNumber?: number | string
  year?: number | string
  make?: string
  model?: string
  lotDescription?: string
  titleDescription?: string
  vin?: string
  lotOrInvoice?: string
  buyerName?: string
  buyerStatus?: string
  hazardDocFlag?: string
  pickupStatus?: string
  transporterEmail?: string
  memberPickUpEnabled?: boolean
  runLights?: string[] | string
  deliveryOrdered?: boolean
}

/** A lot for which the member has offered a price. */
export interface OfferListItem {
  lotNumber: number
  entity: 'lot'
  lotDesc?: string
  vin?: string
  encryptedVIN?: string
  make?: string
  model?: string
  currentBid?: number
  /** What the member has offered. */
  offerAmt?: number
  /** What the seller wants; the member may accept it. */
  minBid?: number
  currencyCode?: string
  kivoAppLot?: boolean | string
  /** The check of the title is not done yet. */
  disableAcceptOffer?: boolean
}

/** Whatever the member's lists hold. */
export type MemberListRow = LotListItem | PaymentListItem | OfferListItem

/** A card of the popular-lots strip. */
export interface PopularLot {
  lotNumber: number
  title: string
  location: string
  currentBid?: number
  currencyCode?: string
  /** Absent when the lot has no picture. */
  illustration?: { uri: string }
  mltFlag?: boolean
  iconCodes?: string[]
}
