import { commonUtils } from '../../i18n/commonUtils'
import type { TransferAnswer } from '../../platform/fileTransfer'
import type { ServiceRow, Wrapped } from '../answerRows'
import type { AuctionEntry, LiveIncrements, UserNumber } from '../auctionAccess'
import type { AuctionSchedule } from '../auctionsConverter'
import type { CounterBidType } from '../cadApi'
import type { DocumentType, MemberDocument } from '../documentConverters'
import type { FinderOption } from '../finderDataConverter'
import type { HttpAnswer, PlannedRequest } from '../httpClient'
import type { DynamicLotDetails } from '../lotBiddingConverter'
import type { LotListItem, LotListResult, OfferListItem } from '../lotListRecords'
import type { MemberDetails, SecurityAnswer } from '../memberRecords'
import type { FacetRequest } from '../searchApi'
import type { SignIn } from '../secureMds'

/** What all lists of a member are asked for with. */
export interface MemberListRequest {
  memberId?: number
  filter?: { from?: string; to?: string; forDays?: number | string }
  justCount?: boolean
  pageNumber?: number
  sort?: string
  sortReverse?: boolean | string
}

interface PreliminaryBid {
  memberId: number
  lotNumber: number
  lotCountry?: string
  currentBid: number
  maxBid: number
  startingBid?: number
  /** The member's highest bid on the lot so far. */
  myCurrentMaxBid?: number
  yardNumber?: number
  auctionId?: number | string
  /** 1 lets the service bid in steps up to the maximum. */
  incrementBid?: number
}

interface Purchase {
  lotNumber: number
  /** The price at which the lot is offered. */
  maxBid: number
  memberId: number
  yardNumber?: number
  lotCountry?: string
}

interface Offer {
  lotNumber: number
  memberId: number
  /** The lot came in through the sellers' own application. */
  kivoAppLot?: boolean | string
}

interface AcceptedOffer extends Offer {
  /** What the seller wants. */
  offerAmt: number
}

interface NewOffer extends Offer {
  maxBid: number
  currentBid?: number
  yardNumber?: number
  lotCountry?: string
  /** The member offers more than before. */
  isRaisedOffer?: boolean
}

interface CounterOffer {
  lotNumber: number
  memberId: number
  bidAmount: number
  bidType: CounterBidType
}

export interface WatchedLot {
  lotNumber: number
  /** Only where a site chooses among the yards itself. */
  yardNumber?: number
}

export interface WatchlistChange {
  /** A lot on which the member's high bid stands cannot be watched: it has not been added. */
  hasHighBid?: boolean
}

/** A search as the services keep it; the text is JSON. */
export interface StoredSearch {
  searchKey: string | number
  searchName: string
  searchString: unknown
}

export interface NewSearch {
  searchName: string
  searchString: string
}

interface SearchSaved {
  /** Why the search has not been kept. */
  refusal?: string
}

export const storedSearch = (searchKey: unknown, searchName: unknown, searchString: unknown): StoredSearch => ({
  searchKey: commonUtils.safeTrim(searchKey as string),
  searchName: commonUtils.safeTrim(searchName as string) ?? '',
  searchString,
})

/** How the bids on a row of a list stand now. */
export type BidUpdate = Partial<LotListItem> & Pick<LotListItem, 'lotNumber'>

/** The services' number for somebody who is not signed in. */
export const VISITOR = 1

/** The name and address under which a member pays value added tax. */
export interface VatPayer {
  vatName: string
  /** Left out where it is the member's own. */
  address?: { line1: string; line2: string; city: string; postalCode: string; countryCode: string; stateCode: string }
}

/** A document on its way to the service. */
export interface DocumentUpload {
  /** The picture; some numbers go without one. */
  fileUri?: string
  type?: DocumentType
  country?: { code: string; twoCharCountryCode?: string }
  state?: string
  number?: string
  /** 01/24/2029 */
  expiry?: string
  vat?: VatPayer
  /** The document whose picture this one takes the place of. */
  replaced?: MemberDocument
  /** Of whoever registers and has no account to sign in to yet. */
  referenceId?: string
}

export type OnProgress = (share: number) => void

/** What a list is made of; some of them come from more than one answer. */
type List = Promise<{ data?: LotListResult }>

/**
 * What the services of a site do, each family of them in its own way. A file in this folder speaks to one of them, and
 * `servingBackEnd` puts together those that serve a site.
 */
export interface BackEnd {
  // Choices of the vehicle finder; one converter reads the answers of all sites
  getVehicleTypes(): Promise<HttpAnswer>
  getVehicleTypesAndMakes(typeCode: string): Promise<HttpAnswer>
  getMakeModels(makeId: number | string): Promise<HttpAnswer>
  getInventoryList(): Promise<{ data: FinderOption[] }>
  getFacilities(): Promise<HttpAnswer>
  /** How the numbers of a search are grouped, and what each of them means. */
  getQuickPicksCategory(request: FacetRequest): Promise<HttpAnswer<ServiceRow[]>>
  getQuickPicksItems(request: FacetRequest): Promise<HttpAnswer<ServiceRow[]>>

  // Session and account
  /** Completes with the answer as it came: the site's rules read it. */
  login(signIn: SignIn, signal?: AbortSignal): Promise<HttpAnswer>
  logoutRequest(): PlannedRequest
  acceptTermsAndConditions(memberId: number): Promise<unknown>
  getBuyerInfo(memberId: number): Promise<HttpAnswer<MemberDetails>>
  /** Only the global stack asks such questions. */
  saveSecurityQuestions(answers: readonly SecurityAnswer[]): Promise<unknown>
  getMemberLicenses(memberId: number): Promise<HttpAnswer<MemberDocument[]>>
  getDocumentTypes(countryCode: string): Promise<{ data: DocumentType[] }>
  uploadLicense(upload: DocumentUpload, memberId: number, onProgress?: OnProgress): Promise<TransferAnswer>

  // Watched lots and saved searches
  addToWatchlist(lotNumber: number, memberId: number): Promise<HttpAnswer<WatchlistChange>>
  removeFromWatchlist(lotNumber: number, memberId: number): Promise<HttpAnswer>
  getWatchlistLots(memberId: number): Promise<HttpAnswer<WatchedLot[]>>
  getSavedSearches(memberId: number): Promise<HttpAnswer<StoredSearch[]>>
  saveSearch(search: NewSearch, memberId: number): Promise<HttpAnswer<SearchSaved>>
  deleteSavedSearch(searchId: number | string, memberId: number): Promise<HttpAnswer>

  // Bids and offers
  submitBid(bid: PreliminaryBid): Promise<HttpAnswer>
  submitBuyItNow(purchase: Purchase): Promise<HttpAnswer>
  submitMakeAnOffer(offer: NewOffer): Promise<HttpAnswer>
  submitCounterBid(counter: CounterOffer): Promise<HttpAnswer>
  acceptOffer(offer: AcceptedOffer): Promise<HttpAnswer>
  /** What the member has offered for a lot himself. */
  getOfferForLot(lotNumber: number, memberId: number): Promise<HttpAnswer<{ offerAmount?: number } | undefined>>
  /** Where a lot stands in its sale, for the member or for a visitor. */
  getDynamicLotDetails(memberId: number, lotNumber: number): Promise<HttpAnswer<DynamicLotDetails | null>>
  getUpdatedBidInfo(lotNumbers: readonly number[], memberId: number): Promise<{ data?: BidUpdate[] }>
  /** The bid steps of a country, where a service tells them: [from, to, step]. */
  getBidIncrementsFromApi(countryCode: string): Promise<{ data: unknown }>

  // Lists
  getMyBids(request: MemberListRequest): List
  getLotsWon(request: MemberListRequest): List
  getLotsLost(request: MemberListRequest): List
  getMyOffers(memberId: number): Promise<HttpAnswer<LotListResult<OfferListItem>>>

  // Auctions
  /** Some sales are for members alone. */
  getAuctions(isSignedIn: boolean): Promise<AuctionSchedule>
  getBuyerToken(memberId: number): Promise<string>
  /** Some services want to know who enters a sale. */
  sprocToLogBuyerToSale(yardNumber: number, lane: string, memberId: number): Promise<unknown>
  getLotList(yardNumber: number, lane: string, userNumber?: UserNumber): Promise<HttpAnswer>
  /** Answers 412 with an `errorCode` while something keeps the member out. */
  auctionUserLogin(user: { auctionKey: string; userNumber?: UserNumber }, buyerToken?: string): Promise<HttpAnswer<Wrapped<AuctionEntry | undefined>>>
  liveBidIncrementModel(): Promise<HttpAnswer<Wrapped<LiveIncrements>>>
}
