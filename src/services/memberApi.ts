import { commonUtils } from '../i18n/commonUtils'
import { device } from '../platform/device'
import { documentCache } from '../platform/documentCache'
import { documentsFolder } from '../platform/documentsFolder'
import { fileTransfer, type FormPart } from '../platform/fileTransfer'
import { listOf, rowsOf } from './answerRows'
import { auctionsConverter } from './auctionsConverter'
import { bidEligibleMapper } from './bidEligibleMapper'
import type { PaymentKey } from './billingRecords'
import { cadApi, type CounterBidType } from './cadApi'
import {
  convertDeliveryLocations, deliveryOrder, newDeliveryLocation, type DeliveryAnswer, type DeliveryOrder, type NewDeliveryLocation,
} from './deliveryRecords'
import { documentConverters, type MemberDocument } from './documentConverters'
import { asMember, changesSession, converted, httpClient, path, type HttpAnswer, type HttpFailure } from './httpClient'
import { locationsConverter } from './locationsConverter'
import { lotBiddingConverter, type DynamicLotDetails } from './lotBiddingConverter'
import { lotDetailsConverter } from './lotDetailsConverter'
import { lotListConverter } from './lotListConverter'
import type { LotListItem, LotListResult } from './lotListRecords'
import type { BuildSheet, MoreInformationReport } from './lotReports'
import { memberConverter } from './memberConverter'
import type { MemberDetails, SecurityAnswer } from './memberRecords'
import { searchApi } from './searchApi'
import { searchResultConverter } from './searchResultConverter'
import { secureMds, type SignIn } from './secureMds'
import { apiHost, site } from './serviceSite'
import { quoteRequest, type ShippedLot, type ShippingPort, type ShippingQuote } from './shippingRecords'
import { readSignIn, type SignInOutcome } from './signInAnswer'
import { outParam, sprocGateway, type SprocResult } from './sprocGateway'

const { get, post, put, delete: remove } = httpClient
const sproc = sprocGateway.executeSproc

const MARKETING_CHANNELS = ['email', 'text', 'phone', 'targetedAds'] as const
export type MarketingChannel = (typeof MARKETING_CHANNELS)[number]
export type MarketingStatus = 'SUBSCRIBED' | 'NOT_SUBSCRIBED' | 'SUBSCRIPTION_PENDING'

const deviceName = device.model || device.platformName

/** What all lists of a member are asked for with. */
export interface MemberListRequest {
  memberId?: number
  filter?: { from?: string; to?: string; pageNumber?: number; forDays?: number | string }
  justCount?: boolean
  pageNumber?: number
  sort?: string
  sortReverse?: boolean | string
}

export interface PreliminaryBid {
  lotNumber: number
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

export interface Purchase {
  lotNumber: number
  /** The price at which the lot is offered. */
  maxBid: number
  memberId: number
}

export interface Offer {
  lotNumber: number
  /** The lot came in through the sellers' own application. */
  kivoAppLot?: boolean | string
}

export interface NewOffer extends Offer {
  memberId: number
  maxBid: number
  currentBid?: number
  yardNumber?: number
  lotCountry?: string
  /** The member offers more than before. */
  isRaisedOffer?: boolean
}

export interface CounterOffer {
  lotNumber: number
  memberId: number
  bidAmount: number
  bidType: CounterBidType
}

/** The record of a member's entry into a live auction. */
export interface AuctionJoin {
  auctionId?: number | string
  auctionKey?: string
  auctionToken?: string
  buyerNumber?: number | string
  buyerToken?: string
  clientType?: string
  compCode?: string
  confLang?: string
  deviceName?: string
  laneCode?: string
  saleStartTime?: number | string
  siteCode?: string
  yardNumber?: number
  appMode?: string
}

/** What a member asks of a lot's gate pass: a PIN, and perhaps whom to send it to. */
export interface GatePassPinRequest {
  lotNumber: number
  regeneratePin: boolean
  sendToTransporter?: boolean
  email?: string
  phone?: string
}

export interface GatePassPinResults {
  status?: string
  gate_pin_cd: string
  /** "SENT" when the text message went out. */
  message?: string
  /** "SENT" when the e-mail went out. */
  email?: string
}

export interface GatePassPinAnswer {
  results: GatePassPinResults
}

/** When the certificate of export of a lot went from hand to hand. */
export interface CoeDetails {
  coeSentDateUTC?: string | null
  coeSentDocumentUrl?: string
  coeReceivedDateUTC?: string | null
  coeReceivedDocumentUrl?: string
  coeReversedDateUTC?: string | null
}

export interface PickupEvent {
  updated_at: string
  event_name: string
  event_notes: string
}

/** An outside company that identifies members or takes their payments. */
export interface Provider {
  image?: string
  icon?: string
  /** A name, or the key of one. */
  name: string
  group?: string
  readonly [field: string]: unknown
}

/** Finnish invoices that are to be paid by one of the providers; amounts are in cents. */
export interface InvoicePayment {
  stamp: string
  reference: string
  amount: number
  currency: string
  language: string
  items: readonly {
    unitPrice: number
    units: number
    vatPercentage: number
    productCode?: number
    deliveryDate: string
    description: string
  }[]
  customer: { email?: string }
}

/** What the document of an invoice is asked for by. */
export interface InvoiceFacts {
  paymentType: string
  outputType: string
  currencyCode?: string
  hazardDocFlag?: string
  /** Of the lot where the invoice is for one. */
  invoiceNumber?: number | string
  isPDF: boolean
}

interface SsoMember {
  first_name?: string
  last_name?: string
  email?: string
  member_id: number
}

/** How the bids on a row of a list stand now. */
export type BidUpdate = Partial<LotListItem> & Pick<LotListItem, 'lotNumber'>

/** The notifications that a member can switch, as the service names them. */
export type NotificationKind = 'Counterbids' | 'Outbid' | 'Lots Won' | 'Lots Lost'

export type NotificationPreferences = Readonly<Record<NotificationKind, boolean>>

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

/** Asks an outside company to confirm who the member is. */
export interface Identification {
  buyerNumber: number
  ssn: string
  ssnDocId: number | string
  identificationMethod: string
  /** Where its page leads afterwards. */
  tupasIdentifyRedirectUrl: string
}

export interface LicenseUpload {
  category: string
  fileUri?: string
  memberId: number
  country: string
  /** What the global stack keeps with the file; `replace` puts the file in place of an earlier one. */
  document?: object & { replace?: boolean }
  onProgress?: (share: number) => void
}

/** A page of lots won, lost or bid on as the global stack tells it. */
function globalStackLots(address: string, request: MemberListRequest) {
  const { memberId, filter = {}, justCount = false, sort, sortReverse: sortDirection } = request
  const { from, to, pageNumber = request.pageNumber } = filter
  return get<LotListResult>(address, {
    ...asMember,
    query: { justCount, pageNumber, from, to, sort, sortDirection },
    convert: (answer) => lotListConverter.convertGsMasterLots(answer, justCount, memberId, site),
  })
}

const cadLots = ({ data }: HttpAnswer) => lotListConverter.getCADLotInfoDetails(data)

/** The global stack checks a lowered maximum apart, because it is mostly a slip of the finger. */
function submitGlobalStackBid({ lotNumber, currentBid, maxBid, myCurrentMaxBid }: PreliminaryBid, incrementBid: string) {
  const where = { companyCode: site.companyCode, site: site.siteCode, country: site.defaultCountryCode }
  const isMistyped = !!myCurrentMaxBid && !!maxBid && currentBid < maxBid && currentBid <= myCurrentMaxBid
  return isMistyped
    ? post('/gssubmitbid/acs/api/v1/lot/mistypedbid', { lotNumber, bidAmount: maxBid, incrementBid, ...where }, asMember)
    : post('/gssubmitbid/acs/api/v1/lot/prelimbid', { lotNumber, currentBid, incrementBid, maxBid, ...where }, asMember)
}

/** The services' number for somebody who is not signed in. */
export const VISITOR = 1

/** How the procedure calls a lot that cannot be watched; it says so in a good answer. */
const HAS_HIGH_BID = 'WB94806'

const storedSearch = (searchKey: unknown, searchName: unknown, searchString: unknown): StoredSearch => ({
  searchKey: commonUtils.safeTrim(searchKey as string),
  searchName: commonUtils.safeTrim(searchName as string) ?? '',
  searchString,
})

const storedSearches = {
  ofGlobalStack: (answer: any) =>
    listOf(answer?.data).map((row) => storedSearch(row.searchId, row.searchName, row.searchCriteriaAsString)),
  ofMemberData: (answer: any) => listOf(answer).map((row) => storedSearch(row.savedSearchId, row.searchName, row.searchString)),
  ofProcedure: (answer: any) => rowsOf(answer).map((row) => storedSearch(row.SEARCHKEY, row.SEARCHNAME, row.SEARCHSTRING)),
}

/** Some procedures tell their own errors in an answer that otherwise succeeds. */
function acceptedOnly(answer: SprocResult | undefined): void {
  if (outParam(answer, 'Out_Error_Code')) throw { status: 200, data: answer } satisfies HttpFailure
}

/** Unpacked; a language has a few hundred kilobytes. */
const MOST_SOUND_BYTES = 20_000_000

const MEMBER_TERMS = [{ content: null, legalType: 'TermsAndConditions', url: null, version: null }]

function uploadGlobalStackDocument({ fileUri, document = {}, onProgress }: LicenseUpload) {
  const file: FormPart = { name: 'file', fileUri }
  const json = (content: unknown): FormPart => ({ name: 'json', text: JSON.stringify(content) })
  if (document.replace) {
    const positions = [{ fileName: 'sample.png', filePos: 0 }]
    return fileTransfer.upload(`${apiHost()}/members-ws/members/attachments/`, [file, json([positions, document])], { onProgress })
  }
  const parts = fileUri ? [file, json(document)] : [json(document)]
  return fileTransfer.upload(`${apiHost()}/members-ws/members/v2/documents/`, parts, { onProgress })
}

/** Everything that a member does with the business outside search, whichever back end serves the site. */
export const memberApi = {
  getApiHost: apiHost,

  // Session and account
  /** What a refusal means `explainRefusal` tells. */
  login: ({ keepSession, username, password }: SignIn): Promise<HttpAnswer<SignInOutcome>> =>
    converted(
      site.isGlobalStack ? post('/gslogin', { username, password }, { isSignIn: true })
      : site.enableMds ? secureMds.login({ keepSession, username, password })
      : post('/login', { username, password }, { isSignIn: true }),
      (answer) => readSignIn(site, answer, username),
    ),
  logout: () =>
    site.isGlobalStack ? get('/gslogout', { headers: { countryCode: 'es' }, ...changesSession })
    : site.enableMds ? secureMds.logout()
    : get('/logout', changesSession),
  acceptTermsAndConditions: (memberId: number) =>
    site.isGlobalStack ? post('/gsapipost/members-ws/legal/acceptance', MEMBER_TERMS).catch(memberConverter.gsConvertAcceptTerms)
    : site.enableMds ? secureMds.acceptTermsAndConditions()
    : sproc('C2710SQL', [memberId]),
  getBuyerInfo: (memberId: number): Promise<HttpAnswer<MemberDetails>> =>
    site.isGlobalStack
      ? converted(get('/gsapi/members-ws/members/me'), memberConverter.gsConvertBuyerInfo)
      : converted(sproc('C2350SQL', [memberId], asMember, site.siteCode), memberConverter.convertBuyerInfo),
  getSecurityQuestions: () => converted(get('/data/gs/v1/security-questions'), memberConverter.gsSecurityQuestions),
  saveSecurityQuestions: async (answers: readonly SecurityAnswer[]) =>
    site.isGlobalStack ? post('/gsapipost/members-ws/v1/members/security/questions', answers, asMember) : undefined,
  updateBidderEmailData: ({ bidderNumber, bidderEmail }: { bidderNumber: number; bidderEmail: string }) =>
    sproc('C2022SQL', [bidderNumber, bidderEmail]),
  getBrokerDetails: ({ bidderNumber }: { bidderNumber: number }) => sproc('C2033SQL', [bidderNumber]),
  updateBidderAccount: (bidderNumber: number, masterReseller: string) =>
    sproc('C2034SQL', [parseInt(masterReseller, 10), bidderNumber]),
  updateSubscription: (status: MarketingStatus, channels: readonly MarketingChannel[]) =>
    post('/member/uk/subscriptions/marketing', {
      ...Object.fromEntries(MARKETING_CHANNELS.map((channel) => [`${channel}SubscriptionStatus`, channels.includes(channel)])),
      selectAllSubscriptions: channels.length === MARKETING_CHANNELS.length,
      subscriptionStatus: status,
    }),
  generateSSOHandShakeToken: (request: { ssoMemberOXUVO: SsoMember }) => post<{ token: string }>('/sso/handshake/initiate', request, asMember),

  // Bids and offers. The global stack reports refusals in `data.metadata.errorCode` of a successful answer
  submitBid(bid: PreliminaryBid) {
    const incrementBid = bid.incrementBid === 1 ? 'Y' : 'N'
    if (site.isGlobalStack) return submitGlobalStackBid(bid, incrementBid)
    const { lotNumber, currentBid, maxBid, startingBid, yardNumber: facilityId, auctionId } = bid
    return cadApi.submitBid({
      lotNumber, currentBid, maxBid, startingBid, facilityId, auctionId, incrementBid,
      siteCode: site.siteCode, deviceName, bidSource: 'MBL',
    })
  },
  submitBuyItNow: ({ lotNumber, maxBid: bidAmount, memberId }: Purchase) =>
    site.isGlobalStack
      ? post('/gsauctions/acs/api/v1/lot/buyitnow', {
          lotNumber, bidAmount, buyerNumber: memberId,
          companyCode: site.companyCode, site: site.siteCode, country: site.defaultCountryCode,
        }, asMember)
      : cadApi.submitBuyItNow({ bidAmount, countryGroupCode: site.countryGroupCode, deviceName, lotNumber }),
  submitMakeAnOffer({ lotNumber, kivoAppLot, maxBid, isRaisedOffer, ...where }: NewOffer) {
    return site.isGlobalStack
      ? post('/submitmakeanoffer/', { lotNumber, kivoAppLot, maxBid, isRaisedOffer, ...where }, asMember)
      : cadApi.makeAnOffer({ lotNumber, kivoLot: kivoAppLot, offerAmt: maxBid }, isRaisedOffer)
  },
  submitCounterBid: ({ lotNumber, memberId, bidAmount, bidType }: CounterOffer) =>
    site.isGlobalStack
      ? post('/submitcounterbid/', { memberId, lotNumber, bidAmount, bidType }, asMember)
      : cadApi.counterBid({ lotNumber, bidAmount, deviceName, bidSource: 'MBL' }, bidType),
  acceptOffer: ({ lotNumber, kivoAppLot, offerAmt }: Offer & { offerAmt: number }) =>
    cadApi.acceptOffer({ kivoLot: kivoAppLot, offerAmt, lotNumber, bidSource: 'MBL' }),
  getOfferForLot: cadApi.getOffersForLot,
  getMyOffers: async () => lotListConverter.convertMyOffers((await cadApi.getMyOffers()).data),

  // A lot's bidding
  getBidEligibility: (request: { lotNumber: number; memberId: number; lotCountry?: string }) =>
    converted(post('/bid-eligibility/', request, { ...asMember, timeout: 30_000 }), bidEligibleMapper),
  getBidIncrementsFromApi: cadApi.getBidIncrements,
  /** Where a lot stands in its sale, for the member or for a visitor; each back end tells it in its own way. */
  getDynamicLotDetails: (memberId: number, lotNumber: number): Promise<HttpAnswer<DynamicLotDetails | null>> =>
    !site.isGlobalStack ? converted(cadApi.getDynamicLotDetails(lotNumber), lotBiddingConverter.convertCADDynamicLotDetails)
    : memberId === VISITOR
      ? converted(searchApi.getSolrPublicBidInfoDetails({ lotNumber }), (answer) => lotBiddingConverter.getGsDynamicLotDetails(answer, site))
    : converted(
        get('/gsauctions/acs/api/v1/dynamic-lot-details', { query: { buyerNumber: memberId, lotId: lotNumber } }),
        lotBiddingConverter.GsDynamicLotDetails,
      ),
  /** Nothing without lots, nor for a guest: but the global stack tells everybody. */
  getUpdatedBidInfo: async (lotNumbers: readonly number[], memberId = 0): Promise<{ data?: BidUpdate[] }> =>
    lotNumbers.length === 0 ? {}
    : site.isGlobalStack
      ? converted(searchApi.getSolrPublicBidInfoDetails({ lotNumber: lotNumbers.join(' ') }), (answer) =>
          searchResultConverter.convertUpdateDynamicResult(answer, site, memberId))
    : memberId > 0 ? converted(cadApi.getBidsForLots(lotNumbers.join(',')), (bids) => listOf(bids) as BidUpdate[])
    : {},

  // Lists
  /** Two requests off the global stack, whose results belong together; the open bids may be missing. */
  getMyBids: (request: MemberListRequest): Promise<Pick<HttpAnswer<LotListResult>, 'data'>>[] =>
    site.isGlobalStack
      ? [globalStackLots('/data/gs/v1/my-bids', request)]
      : [
          sproc<LotListResult>('WB954ASQL', [request.memberId, 0], {
            ...asMember, convert: lotListConverter.convertMyBidsOpenSprocs,
          }).catch(() => ({ data: { results: [], isIncomplete: true } })),
          sproc('MBRWBGCBIDSQL', [site.siteCode, request.memberId, 0], {
            ...asMember, convert: lotListConverter.convertMyBidsCurrentSprocs,
          }),
        ],
  getLotsWon: (request: MemberListRequest): Promise<{ data?: LotListResult }> =>
    site.isGlobalStack
      ? globalStackLots('/data/gs/v1/lots-won', request)
      : cadApi.getLotsWon(request.filter?.from, request.filter?.to).then(cadLots),
  getLotsLost: (request: MemberListRequest): Promise<{ data?: LotListResult }> =>
    site.isGlobalStack
      ? globalStackLots('/data/gs/v1/lots-lost', request)
      : cadApi.getLotsLost(request.filter?.from, request.filter?.to).then(cadLots),
  getPaymentsHistory: ({ filter }: MemberListRequest) =>
    post('/my/payments/history', { currencyCode: site.defaultCurrencyCode, forDays: filter?.forDays }, {
      convert: (answer) => lotListConverter.convertPaymentHistorySprocs(answer, site),
    }),
  getGSPaymentsHistory: () =>
    get('/data/gs/payment-history', {
      ...asMember, convert: (answer) => lotListConverter.convertGSPaymentHistoryData(answer, site),
    }),
  getGSPaymentsDue: () =>
    get('/data/gs/payments-due', {
      ...asMember, convert: (answer) => lotListConverter.convertGSPaymentsDue(answer, site),
    }),

  addToWatchlist: (lotNumber: number, memberId: number): Promise<HttpAnswer<WatchlistChange>> =>
    converted(
      site.isGlobalStack ? post(path`/secure/mcs/api/v1/member/add/watch-list/${lotNumber}`, undefined, asMember)
      : site.enableMds ? secureMds.addToWatchlist(lotNumber)
      : sproc('WB948SQL', [memberId, lotNumber], asMember),
      (answer) => ({ hasHighBid: answer?.outParams?.[0]?.paramValue === HAS_HIGH_BID }),
    ),
  removeFromWatchlist: (lotNumber: number, memberId: number): Promise<HttpAnswer<WatchlistChange>> =>
    converted(
      site.isGlobalStack ? remove(path`/secure/mcs/api/v1/member/remove/watch-list/${lotNumber}`, undefined, asMember)
      : site.enableMds ? secureMds.removeFromWatchlist(lotNumber)
      : sproc('WB949SQL', [memberId, lotNumber], asMember),
      () => ({}),
    ),
  getWatchlistLots: (memberId: number): Promise<HttpAnswer<WatchedLot[]>> => {
    if (site.isGlobalStack) {
      return converted(get('/secure/mcs/api/v1/member/watchList', asMember), (answer) =>
        listOf(answer?.watchList).map(({ lotId }) => ({ lotNumber: Number(lotId) })))
    }
    if (site.enableMds) {
      return converted(secureMds.getWatchlistLots(), (answer) =>
        listOf(answer?.lotNumbers).map((lotNumber) => ({ lotNumber: Number(lotNumber) })))
    }
    return converted(sproc('WB925SQL', [memberId], asMember), (answer) =>
      rowsOf(answer).map(({ SLLOTNBR, SLYRDNBR }) => ({ lotNumber: Number(SLLOTNBR), yardNumber: SLYRDNBR })))
  },

  getSavedSearches: (memberId: number): Promise<HttpAnswer<StoredSearch[]>> =>
    site.isGlobalStack ? converted(get('/secure/mcs/api/v1/member/saved-searches'), storedSearches.ofGlobalStack)
    : site.enableMds ? converted(secureMds.getSavedSearches(), storedSearches.ofMemberData)
    : converted(sproc('MBRWBSSRCHSQL', [site.siteCode, memberId], asMember), storedSearches.ofProcedure),
  /** The search string is JSON on the global stack, which keeps its fields beside the name. */
  async saveSearch(search: { searchName: string; searchString: string }, memberId: number): Promise<HttpAnswer<{ refusal?: string }>> {
    const { searchName, searchString } = search
    return converted(
      site.isGlobalStack ? post('/secure/mcs/api/v1/member/save-search', { searchName, ...JSON.parse(searchString) }, asMember)
      : site.enableMds ? secureMds.saveSearch(search)
      : sproc('MBRWBCRSDSSQL', [site.siteCode, memberId, 0, searchName, searchString], asMember),
      // The procedure reports a refusal in an answer that otherwise succeeds.
      (answer) => ({ refusal: String(answer?.outParams?.[0]?.paramValue ?? '').trim() || undefined }),
    )
  },
  deleteSavedSearch: (searchId: number | string, memberId: number): Promise<HttpAnswer> =>
    site.isGlobalStack ? remove(path`/secure/mcs/api/v1/member/delete/saved-searches/${searchId}`, undefined, asMember)
    : site.enableMds ? secureMds.deleteSavedSearch(searchId)
    : sproc('MBRWBDLSSRSQL', [site.siteCode, memberId, searchId], asMember),

  // What else is known of a lot
  getAllIcons: (company: string | undefined) => converted(sproc('WB390SQL', [company]), lotDetailsConverter.convertSaleHighLights),
  getMemberCRDetails: (lotNumber: number, memberId?: number) =>
    post<{ isPurchased?: boolean }>('/member/conditionreport/details/', { memberId, lotNumber }),
  getMoreInformation: (lotNumber: number, language?: string) =>
    get<MoreInformationReport | undefined>(path`/V2/data/conditionreport/${lotNumber}`, language ? { headers: { language } } : {}),
  getBuildSheets: (vin: string, country: string) => get<BuildSheet | undefined>(path`/data/gbuildsheetdetail/${vin}/${country}`, asMember),
  getSprocAutoCheckInfo: (lotNumber: number, memberId?: number) =>
    post('/validateForAutoCheck/', { memberId, lotNumber }, asMember),
  getCOEDetails: (lotNumber: number) => get<CoeDetails[]>(path`/data/gs/coedetails/${lotNumber}`, asMember),
  getSublotLocationDetails: (sublotKey: string) =>
    converted(get(path`/data/gs/sublot/location/${sublotKey}`), locationsConverter.convertSublot),
  getPopularLots: ({ latitude, longitude }: { latitude: number; longitude: number }) =>
    converted(get('/popular-lots', { query: { latitude, longitude } }), (lots) => lotListConverter.convertPopularLots({ data: lots })),
  /** Sales that run now. */
  getRecommendedAuctions: ({ memberId }: { memberId?: number }) =>
    converted(get(path`/g2/api/v1/recommendations/QARVEL/${memberId}`), (sales) => auctionsConverter.convertRecommended(sales, site)),

  // Documents and identity
  getMemberLicenses: (memberId: number): Promise<HttpAnswer<MemberDocument[]>> =>
    site.isGlobalStack ? converted(get('/members-ws/members/documents'), documentConverters.convertDocumentResponse)
    : site.enableMds ? secureMds.getDocument()
    : converted(sproc('WB096SQL', [memberId]), documentConverters.convertMemberLicenses),
  uploadLicense: (upload: LicenseUpload) =>
    site.isGlobalStack ? uploadGlobalStackDocument(upload)
    : site.enableMds ? secureMds.uploadDocument(upload.category, upload.fileUri)
    : fileTransfer.upload(`${apiHost()}/csidsupload`, [{ name: 'file', fileUri: upload.fileUri }], {
        headers: { memberId: String(upload.memberId), country: upload.country },
        onProgress: upload.onProgress,
      }),
  approveGSMemberLicense: (documentId: number | string) =>
    put<{ status: string; description?: string }>('/members-ws/members/document/approve', { documentId }, asMember),
  getIdentificationMethodDetails: () => get<{ results: Provider[] }>('/g2/ext/api/v1/public/identify/methods'),
  /** Nothing in the answer for a number that is no social security number. */
  processIdentification: (request: Identification) =>
    post<{ results?: { location: string } }>('/g2/ext/api/v1/public/identify/process', request),
  getIdentificationStatus: (identificationId: string) =>
    get<{ results?: { status?: string } }>(path`/g2/ext/api/v1/public/identify/${identificationId}`, asMember),

  // Push notifications; the values stand in the procedures' own order
  registerDeviceSproc: (device: [memberId: number, token: string, model: string, platform: string]) =>
    converted(sproc('EM141SQL', device), acceptedOnly),
  setNotificationPreferenceSproc: (change: [memberId: number, token: string, kind: NotificationKind, isWanted: 'Y' | 'N']) =>
    converted(sproc('EM155SQL', change), acceptedOnly),
  /** What the service does not know of a device, it does not send. */
  checkNotificationPreferencesSproc: (device: [memberId: number, token: string]) =>
    converted(sproc('EM156SQL', device), (answer): NotificationPreferences => {
      const included = new Map(rowsOf(answer).map(({ EMAIL_GROUP, INCLUDED }) => [String(EMAIL_GROUP).trim(), INCLUDED]))
      const isWanted = (kind: NotificationKind) => included.get(kind) === 'Y' || included.get(kind) === true
      return { Counterbids: isWanted('Counterbids'), Outbid: isWanted('Outbid'), 'Lots Won': isWanted('Lots Won'), 'Lots Lost': isWanted('Lots Lost') }
    }),

  // Payments, invoices and gate passes
  generateTokenForPaymentType: (request: { paymentMethod: string; referenceId?: string }) => post<PaymentKey | undefined>('/payment-api/v1/generate-token', request),
  getPayInvoiceMethodsList: (request: InvoicePayment) =>
    post<{ results?: { providers?: Provider[] } }>('/data/gs/invoice/paymentMethods', request, asMember),
  /** Takes the facts of an invoice, or the link that carries them in its query. */
  getInvoicePDFURL(invoice: InvoiceFacts | string) {
    const facts = typeof invoice === 'string' ? commonUtils.queryStringToJSON(invoice) : invoice
    return post<{ url: string }>('/invoice/pdf/url', facts)
  },
  getGInvoicesList: (docType: string, entityType: string = '', invoiceNumber: number | string) =>
    get(path`/data/gs/invoices/list/${docType}/${entityType}/${invoiceNumber}`, {
      ...asMember, convert: lotListConverter.convertGInvoicesList,
    }),
  /** Address of the invoice's PDF; nothing when there is no such document. */
  async getGInvoice(docType: string, invoiceNumber: number | string): Promise<string | undefined> {
    const { data } = await get<{ results?: { data?: number[] } }>(path`/data/gs/invoice/${docType}/${invoiceNumber}`, asMember)
    const bytes = data?.results?.data
    return bytes?.length ? documentCache.keep('paymentHistoryInvoice.pdf', Uint8Array.from(bytes)) : undefined
  },
  getGSGatePassPin: (request: GatePassPinRequest) => post<GatePassPinAnswer>('/data/gs/gatepass/generate-pin', request, asMember),
  /** Whoever gets the gate pass gets the vehicle. */
  emailGatePass: (email: string, lotNumber: number) => post('/buyer_pickup/email_gate_passes', { email, lotNumber }, asMember),
  cancelBuyerPickup: (lotNumber: number) => remove('/buyer_pickup/cancel', { lotNumber }, asMember),
  getLotPickUpEventLog: (lotNumber: number) => get<{ data?: PickupEvent[] }>(path`/lot/pickup/events/${lotNumber}`, asMember),

  // Delivery; two services whose names differ by a letter
  getQuote: (lot: ShippedLot, port: ShippingPort) =>
    converted(post('/g2mext/getQuote', quoteRequest(lot, port, site.defaultBaseURL)), (answer) => listOf(answer) as ShippingQuote[]),
  getDeliveryQuoteUK: (zipCode: string, lotNumber: number, yardNumber: number, changeAddress = true) =>
    converted(get('/member-payment-api/v1/delivery-estimate', { query: { zipCode, lotNumber, yardNumber, changeAddress } }), (answer) =>
      lotBiddingConverter.convertDeliveryEstimates(answer, zipCode)),
  /** Of a postcode the first half. */
  validateAddress: (city: string, zip: string) =>
    get<{ isValidAddress?: boolean }>('/member-payment-api/v1/validate-address', {
      query: { city, state: 'UK', zip, extension: '', country: 'GBR' },
    }),
  addNewDeliveryAddress: (location: NewDeliveryLocation) =>
    post<DeliveryAnswer>('/member-payment-api/v1/delivery-address', newDeliveryLocation(location)),
  cancelDelivery: (userId: string, lotNumber: number, buyerNumber: number | undefined, zone: number | string | undefined) =>
    get<DeliveryAnswer>('/member-payment-api/v1/cancel-delivery', { query: { userId, lotNumber, buyerNumber, zone } }),
  getDeliveryLocations: (lotNumber: number, yardNumber: number) =>
    converted(
      get('/member-payments-api/v1/delivery-locations', {
        query: { lotNumber, yardNumber, deliveryOrdered: 'N', countryCode: 'GBR' },
      }),
      (answer) => convertDeliveryLocations(listOf(answer?.deliveryLocations)),
    ),
  orderDelivery: (order: DeliveryOrder) => post<DeliveryAnswer>('/member-payments-api/v1/order-delivery', deliveryOrder(order)),

  // Live auction and the App Store's memberships
  saveAucDetails: (join: AuctionJoin) => post('/g2/api/v1/saveAucJoinDetails', join),
  /** Keeps the sounds of a language where the live auction looks for them: "de/sold.mp3". */
  async downloadSounds(languageCode: string): Promise<void> {
    const archive = await fileTransfer.download(apiHost() + path`/sounds/${languageCode}`)
    const { unzipSync } = await import('fflate')
    const isSound = (name: string) => /^[^/\\]+\/[^/\\]+\.mp3$/.test(name) && !name.includes('..')
    let room = MOST_SOUND_BYTES
    const sounds = unzipSync(archive, {
      filter: ({ name, originalSize }) => name.startsWith(`${languageCode}/`) && isSound(name) && (room -= originalSize) >= 0,
    })
    for (const [name, content] of Object.entries(sounds)) documentsFolder.write(name, content)
  },
  getDigitalMembershipProducts: (platform: string, productType: string) =>
    get(path`/in-app-purchase/products/${platform}/${productType}`),
  validateInAppPurchaseReceipt: (request: { transactionReceipt: string }) =>
    post<{ receipt?: unknown } | undefined>('/in-app-purchase/receipt/validate', request),
}
