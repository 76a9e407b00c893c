import { commonUtils } from '../i18n/commonUtils'
import { documentCache } from '../platform/documentCache'
import { documentsFolder } from '../platform/documentsFolder'
import { fileTransfer } from '../platform/fileTransfer'
import { listOf, rowsOf } from './answerRows'
import { auctionsConverter } from './auctionsConverter'
import type { BidUpdate, MemberListRequest, WatchlistChange } from './backEnds/backEnd'
import { served } from './backEnds/servingBackEnd'
import { bidEligibleMapper } from './bidEligibleMapper'
import type { PaymentKey } from './billingRecords'
import {
  convertDeliveryLocations, deliveryOrder, newDeliveryLocation, type DeliveryAnswer, type DeliveryOrder, type NewDeliveryLocation,
} from './deliveryRecords'
import { asMember, changesSession, converted, httpClient, path, type HttpAnswer, type HttpFailure, type PlannedRequest } from './httpClient'
import { locationsConverter } from './locationsConverter'
import { lotBiddingConverter } from './lotBiddingConverter'
import { lotDetailsConverter } from './lotDetailsConverter'
import { lotListConverter } from './lotListConverter'
import type { BuildSheet, MoreInformationReport } from './lotReports'
import { memberConverter } from './memberConverter'
import type { SignIn } from './secureMds'
import { apiHost, site } from './serviceSite'
import { quoteRequest, type ShippedLot, type ShippingPort, type ShippingQuote } from './shippingRecords'
import { readSignIn, type SignInOutcome } from './signInAnswer'
import { outParam, sprocGateway, type SprocResult } from './sprocGateway'

const { get, post, put, delete: remove } = httpClient
const sproc = sprocGateway.executeSproc

const MARKETING_CHANNELS = ['email', 'text', 'phone', 'targetedAds'] as const
export type MarketingChannel = (typeof MARKETING_CHANNELS)[number]
export type MarketingStatus = 'SUBSCRIBED' | 'NOT_SUBSCRIBED' | 'SUBSCRIPTION_PENDING'

/** The record of a member's entry into a live auction. */
interface AuctionJoin {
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

interface GatePassPinAnswer {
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

/** The notifications that a member can switch, as the service names them. */
export type NotificationKind = 'Counterbids' | 'Outbid' | 'Lots Won' | 'Lots Lost'

type NotificationPreferences = Readonly<Record<NotificationKind, boolean>>

/** Asks an outside company to confirm who the member is. */
export interface Identification {
  buyerNumber: number
  ssn: string
  ssnDocId: number | string
  identificationMethod: string
  /** Where its page leads afterwards. */
  tupasIdentifyRedirectUrl: string
}

/** Some procedures tell their own errors in an answer that otherwise succeeds. */
function acceptedOnly(answer: SprocResult | undefined): void {
  if (outParam(answer, 'Out_Error_Code')) throw { status: 200, data: answer } satisfies HttpFailure
}

/** Unpacked; a language has a few hundred kilobytes. */
const MOST_SOUND_BYTES = 20_000_000

/** Everything that a member does with the business outside search, whichever back end serves the site. */
export const memberApi = {
  getApiHost: apiHost,

  // Session and account
  /** What a refusal means `explainRefusal` tells. */
  login: (signIn: SignIn, signal?: AbortSignal): Promise<HttpAnswer<SignInOutcome>> =>
    converted(served('login')(signIn, signal), (answer) => readSignIn(site, answer, signIn.username)),
  /** The end of the session as a request that may have to go out more than once. */
  logoutRequest: served('logoutRequest'),
  logout: ({ address, headers }: PlannedRequest, timeout?: number) => get(address, { headers, timeout, ...changesSession }),
  acceptTermsAndConditions: served('acceptTermsAndConditions'),
  getBuyerInfo: served('getBuyerInfo'),
  getSecurityQuestions: () => converted(get('/data/gs/v1/security-questions'), memberConverter.gsSecurityQuestions),
  saveSecurityQuestions: served('saveSecurityQuestions'),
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

  // Bids and offers
  submitBid: served('submitBid'),
  submitBuyItNow: served('submitBuyItNow'),
  submitMakeAnOffer: served('submitMakeAnOffer'),
  submitCounterBid: served('submitCounterBid'),
  acceptOffer: served('acceptOffer'),
  getOfferForLot: served('getOfferForLot'),
  getMyOffers: served('getMyOffers'),

  // A lot's bidding
  getBidEligibility: (request: { lotNumber: number; memberId: number; lotCountry?: string }) =>
    converted(post('/bid-eligibility/', request, { ...asMember, timeout: 30_000 }), bidEligibleMapper),
  getBidIncrementsFromApi: served('getBidIncrementsFromApi'),
  getDynamicLotDetails: served('getDynamicLotDetails'),
  getUpdatedBidInfo: async (lotNumbers: readonly number[], memberId = 0): Promise<{ data?: BidUpdate[] }> =>
    lotNumbers.length ? served('getUpdatedBidInfo')(lotNumbers, memberId) : {},

  // Lists
  getMyBids: served('getMyBids'),
  getLotsWon: served('getLotsWon'),
  getLotsLost: served('getLotsLost'),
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

  addToWatchlist: served('addToWatchlist'),
  removeFromWatchlist: (lotNumber: number, memberId: number) =>
    converted(served('removeFromWatchlist')(lotNumber, memberId), (): WatchlistChange => ({})),
  getWatchlistLots: served('getWatchlistLots'),

  getSavedSearches: served('getSavedSearches'),
  saveSearch: served('saveSearch'),
  deleteSavedSearch: served('deleteSavedSearch'),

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
  getMemberLicenses: served('getMemberLicenses'),
  getDocumentTypes: served('getDocumentTypes'),
  uploadLicense: served('uploadLicense'),
  approveGSMemberLicense: (documentId: number | string) =>
    put<{ status: string; description?: string }>('/members-ws/members/document/approve', { documentId }, asMember),
  getIdentificationMethodDetails: () => get<{ results: Provider[] }>('/g2/ext/api/v1/public/identify/methods'),
  /** Nothing in the answer for a number that is no social security number. */
  processIdentification: (request: Identification) =>
    post<{ results?: { location: string } } | undefined>('/g2/ext/api/v1/public/identify/process', request),
  getIdentificationStatus: (identificationId: string) =>
    get<{ results?: { status?: string } } | undefined>(path`/g2/ext/api/v1/public/identify/${identificationId}`, asMember),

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
  getLotPickUpEventLog: (lotNumber: number) => get<{ data?: PickupEvent[] } | undefined>(path`/lot/pickup/events/${lotNumber}`, asMember),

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
