import type { ThunkAction, ThunkDispatch } from 'redux-thunk'
import type { AuctionRow, AuctionSchedule } from '../services/auctionsConverter'
import type { FacetGroup } from '../services/facetGroupConverter'
import type { SaleHighlight } from '../services/lotDetailsRecords'
import type { LotListItem, MemberListRow, OfferListItem, PaymentListItem } from '../services/lotListRecords'
import type { SearchKeywords } from '../services/mcs'
import type { AuthUser, MemberDetails } from '../services/memberRecords'
import type { SearchContext } from '../services/searchContext'
import type { SiteDefinition } from '../site/siteDefinition'
import type { PutOffPrompt } from './member/putOffPrompts'

/** A service's record that is kept as it came; its readers know its fields. */
export type ServiceRecord = Readonly<Record<string, any>>

export interface SnackbarMessage {
  type: 'error' | 'success' | 'warning' | 'message'
  displayText?: string
  errorId?: string | number | null
}

/** Rows loaded so far of a list that comes in pages. */
export interface PagedRows {
  data: readonly LotListItem[]
  resultCount?: number | null
  isLoading: boolean
  pageNumber: number
  isBidInfoUpdated?: boolean
  /** What went wrong with the last load, in words for the reader. */
  failure?: string
}

/** What the home screen offers to search for again. */
export interface LastSearch {
  /** The words, cut short, or the name of a quick pick or of a saved search; or what the vehicle finder had chosen. */
  searchText: string | { vehicleTypeDesc?: string; makeDesc?: string; yearFromSelected?: number; yearToSelected?: number }
  queryParams: string
}

export interface SearchResultsState extends PagedRows {
  searchContext?: SearchContext | Record<string, never>
  /** The query that these rows answer; each search screen knows its own. */
  request?: object
  /** Empty until somebody has searched. */
  lastSearch: Partial<LastSearch>
  recentSearches: readonly string[]
  autoSuggestions?: readonly string[]
}

export interface Position {
  latitude: number
  longitude: number
}

interface AuctionsState {
  data?: AuctionSchedule
  isLoading?: boolean
  /** Read more often than the whole schedule. */
  salesLive?: readonly AuctionRow[]
  salesLiveCount?: number
}

/** An order as the search index takes it: "0" for the normal direction, "1" for the reverse. */
export interface WatchlistOrder {
  sort: readonly string[]
  sortReverse: '0' | '1'
}

/** What the pages of the watch list are asked with. */
export interface WatchlistRequest extends WatchlistOrder {
  lotNumbers: readonly number[]
}

/** Rows of lots that are not watched any more are still among the data; `getWatchedRows` leaves them out. */
export interface WatchlistState extends Partial<PagedRows> {
  /** All watched lots, also those whose rows are not loaded. */
  lotNumbers?: readonly number[]
  request?: WatchlistRequest
}

/** Days before today; the dates follow at each request, because the application may run for days. */
export interface DateRange {
  forDays: number
  untilDaysAgo: number
  /** The range whose number of rows is the list's badge. */
  isDefault?: boolean
}

/** What the rows of a member's list answer. */
export interface ListState {
  filterParams: DateRange
  sortBy?: string
  /** "0" for the descending order, "1" for the reverse. */
  sortReverse?: '0' | '1'
}

export interface MemberList<Row = LotListItem> {
  /** Absent until they have been loaded once. */
  results?: readonly Row[]
  /** Rows of the whole list, also those whose pages are not loaded. */
  resultCount?: number
  /** Rows of the usual range, whatever the list shows. */
  badgeCount?: number
  listState?: ListState
  /** Counts from 0. */
  pageNumber?: number
  /** The page under way; rows that are there stay meanwhile. */
  loading?: 'first' | 'more' | false
  /** Why a page did not come, in words for the reader. */
  failure?: string
}

export interface PaymentList extends MemberList<PaymentListItem> {
  currency?: string | null
  totalBalanceDue?: number
}

export interface LotlistState {
  mybids?: MemberList
  myOffers: MemberList<OfferListItem>
  lotswon?: MemberList
  lotslost?: MemberList
  paymenthistory?: PaymentList
  paymentsdue: PaymentList
  /** Won lots that have a delivery ordered. */
  deliveryOrderedLots?: readonly number[]
}

/** One of them, whichever it is. */
export type AnyMemberList = MemberList<MemberListRow>

export type MemberListName = 'mybids' | 'myOffers' | 'lotswon' | 'lotslost' | 'paymenthistory' | 'paymentsdue'

/** The signed-in member with the marks that the account actions leave on the record. */
export interface Member extends AuthUser {
  details?: MemberDetails & {
    /** An answer to a prompt is on its way. */
    isLoading?: boolean
    isBidderLoading?: boolean
  }
}

export interface AuthState {
  /** The member while signed in; an empty record when signed out; null while a sign-in runs or after it failed. */
  user?: Member | null
  isLoading?: boolean
  hasError?: boolean
  /** The password has expired and must be changed first. */
  isUpdatePassword?: boolean
  isAccountLocked?: boolean
  /** What the services want of the member is known. */
  isAccountAlertCompleted?: boolean
  /** The consent to text messages was put off or failed; it is not asked for again in this session. */
  isTextConsentPutOff?: boolean
  isIdentitySettled?: boolean
  /** Not asked for again before the next sign-in. */
  putOffPrompts?: readonly PutOffPrompt[]
  securityQuestions?: readonly { code: string; desc: string }[]
}

interface RegistrationState {
  response?: unknown
  isLoading?: boolean
  hasError?: boolean
  countryList?: readonly ServiceRecord[]
  statesList?: readonly ServiceRecord[]
}

interface SettingsState {
  useLocalTime: boolean
  userLanguageCode?: string
  userTimeZone?: string
  userTooltips?: boolean
  tooltipHiddenPages?: readonly string[]
  userDefaultZipCode?: string
  /** The account of the member who chose it; nobody's where a guest did. */
  zipCodeTypedBy?: string
  userDefaultMiles?: number | string
  /** Link key to absolute web address, for the current site and language. */
  externalLinks?: Readonly<Record<string, string>>
  siteYards?: readonly number[]
  userLocation?: Position
  versions?: { need?: number; must?: number }
  showReview?: boolean
  /** The membership that the App Store sells, as the version service names it. */
  digitalMembershipProductType?: ServiceRecord
  lastAlertShownTime?: number
  /** Switches of the site, such as `ENABLE_ADOBE_ANALYTICS`. */
  clientConfigs?: ServiceRecord
  countries?: readonly ServiceRecord[]
  states?: readonly ServiceRecord[]
  /** The user name of the last sign-in. */
  user?: string | number
  biometricEnroll?: boolean
  showBioMetricEnroll?: boolean
  westernUnionPaymentAlert?: boolean
  showWesternUnionPaymentAlert?: boolean
  isMounted?: boolean
}

/** The state tree: one branch per field, each changed by its own reducer in `branches/`. */
export interface AppState {
  searchResults: SearchResultsState
  /** Where the member wants to see popular lots, if not where the device is. */
  userLocation: { chosenPlace?: Position }
  searchFilters: { data?: readonly FacetGroup[]; isLoading?: boolean; failure?: string }
  auctions: AuctionsState
  /** Transporters' addresses that the member with this number has typed. */
  buyerpickup: { savedTransporters: readonly string[]; memberId?: number; ofOthers?: Record<number, readonly string[]> }
  appData: { saleHighLights?: readonly SaleHighlight[]; searchKeywords?: SearchKeywords }
  watchlist: WatchlistState
  lotlist: LotlistState
  auth: AuthState
  registration: RegistrationState
  /** Right after a change of site only `siteCode` and `languageCode`. */
  siteConfig: SiteDefinition & { languageCode?: string }
  settings: SettingsState
  /** The token under which the member's service reaches this device. */
  notifications: { deviceToken?: string }
  snackBar: { message?: SnackbarMessage | null }
  nativeRoutes: { currentRoute?: string }
  network: { hasNetworkConnection?: boolean }
}

export interface AppStateAction {
  type: string
  /** The payload; the few actions that carry more put it in fields of their own. */
  response?: unknown
  [field: string]: unknown
}

export type AppDispatch = ThunkDispatch<AppState, undefined, AppStateAction>
export type DeferredAction<Result = void> = ThunkAction<Result, AppState, undefined, AppStateAction>
