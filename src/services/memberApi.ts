import { commonUtils } from '../i18n/commonUtils'
import { device } from '../platform/device'
import { documentsFolder } from '../platform/documentsFolder'
import { fileTransfer, type FormPart } from '../platform/fileTransfer'
import { cadApi, type CounterBidType } from './cadApi'
import { asMember, httpClient, path, type HttpAnswer } from './httpClient'
import { lotListConverter } from './lotListConverter'
import type { LotListResult } from './lotListRecords'
import { memberConverter } from './memberConverter'
import { searchApi } from './searchApi'
import { secureMds, type SignIn } from './secureMds'
import { apiHost, site } from './serviceSite'
import { sprocGateway } from './sprocGateway'

const { get, post, put, delete: remove } = httpClient
const sproc = sprocGateway.executeSproc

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

export interface LicenseUpload {
  category: string
  fileUri?: string
  memberId: number
  country: string
  /** What the global stack keeps with the file; `replace` puts the file in place of an earlier one. */
  document?: { replace?: boolean; [field: string]: unknown }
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

const MEMBER_TERMS = [{ content: null, legalType: 'TermsAndConditions', url: null, version: null }]

function uploadGlobalStackDocument({ fileUri, document = {} }: LicenseUpload) {
  const file: FormPart = { name: 'file', fileUri }
  const json = (content: unknown): FormPart => ({ name: 'json', text: JSON.stringify(content) })
  if (document.replace) {
    const positions = [{ fileName: 'sample.png', filePos: 0 }]
    return fileTransfer.upload(`${apiHost()}/members-ws/members/attachments/`, [file, json([positions, document])])
  }
  const parts = fileUri ? [file, json(document)] : [json(document)]
  return fileTransfer.upload(`${apiHost()}/members-ws/members/v2/documents/`, parts)
}

/** Everything that a member does with the business outside search, whichever back end serves the site. */
export const memberApi = {
  getApiHost: apiHost,

  // Session and account
  login: ({ keepSession, username, password }: SignIn) =>
    site.isGlobalStack ? post('/gslogin', { username, password }, { isSignIn: true })
    : site.enableMds ? secureMds.login({ keepSession, username, password })
    : post('/login', { username, password }, { isSignIn: true }),
  logout: () =>
    site.isGlobalStack ? get('/gslogout', { headers: { countryCode: 'es' } })
    : site.enableMds ? secureMds.logout()
    : get('/logout'),
  acceptTermsAndConditions: (memberId: number) =>
    site.isGlobalStack ? post('/gsapipost/members-ws/legal/acceptance', MEMBER_TERMS).catch(memberConverter.gsConvertAcceptTerms)
    : site.enableMds ? secureMds.acceptTermsAndConditions()
    : sproc('C2710SQL', [memberId]),
  getBuyerInfo: (memberId: number): Promise<HttpAnswer> =>
    site.isGlobalStack ? get('/gsapi/members-ws/members/me') : sproc('C2350SQL', [memberId], asMember, site.siteCode),
  getSecurityQuestions: () => get('/data/gs/v1/security-questions'),
  saveSecurityQuestions: async (answers: unknown) =>
    site.isGlobalStack ? post('/gsapipost/members-ws/v1/members/security/questions', answers, asMember) : undefined,
  updateBidderEmailData: ({ bidderNumber, bidderEmail }: { bidderNumber: number; bidderEmail: string }) =>
    sproc('C2022SQL', [bidderNumber, bidderEmail]),
  getBrokerDetails: ({ bidderNumber }: { bidderNumber: number }) => sproc('C2033SQL', [bidderNumber]),
  updateBidderAccount: (bidderNumber: number, masterReseller: string) =>
    sproc('C2034SQL', [parseInt(masterReseller, 10), bidderNumber]),
  updateSubscription: (preferences: object) => post('/member/uk/subscriptions/marketing', preferences),
  generateSSOHandShakeToken: (request: object) => post<{ token: string }>('/sso/handshake/initiate', request, asMember),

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
    post('/bid-eligibility/', request, { ...asMember, timeout: 30_000 }),
  getBidIncrementsFromApi: cadApi.getBidIncrements,
  getDynamicLotDetails: (memberId: number, lotNumber: number) =>
    site.isGlobalStack
      ? get('/gsauctions/acs/api/v1/dynamic-lot-details', { query: { buyerNumber: memberId, lotId: lotNumber } })
      : cadApi.getDynamicLotDetails(lotNumber),
  /** Nothing to ask for a guest or without lots. */
  getUpdatedBidInfo: async (lotNumbers: readonly number[], memberId: number): Promise<Partial<HttpAnswer>> =>
    memberId <= 0 || lotNumbers.length === 0 ? {}
    : site.isGlobalStack ? searchApi.getSolrPublicBidInfoDetails({ lotNumber: lotNumbers.join(' ') })
    : cadApi.getBidsForLots(lotNumbers.join(',')),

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

  addToWatchlist: (lotNumber: number, memberId: number): Promise<HttpAnswer> =>
    site.isGlobalStack ? post(path`/secure/mcs/api/v1/member/add/watch-list/${lotNumber}`, undefined, asMember)
    : site.enableMds ? secureMds.addToWatchlist(lotNumber)
    : sproc('WB948SQL', [memberId, lotNumber], asMember),
  removeFromWatchlist: (lotNumber: number, memberId: number): Promise<HttpAnswer> =>
    site.isGlobalStack ? remove(path`/secure/mcs/api/v1/member/remove/watch-list/${lotNumber}`, undefined, asMember)
    : site.enableMds ? secureMds.removeFromWatchlist(lotNumber)
    : sproc('WB949SQL', [memberId, lotNumber], asMember),
  getWatchlistLots: (memberId: number): Promise<HttpAnswer> =>
    site.isGlobalStack ? get('/secure/mcs/api/v1/member/watchList', asMember)
    : site.enableMds ? secureMds.getWatchlistLots()
    : sproc('WB925SQL', [memberId], asMember),

  getSavedSearches: (memberId: number): Promise<HttpAnswer> =>
    site.isGlobalStack ? get('/secure/mcs/api/v1/member/saved-searches')
    : site.enableMds ? secureMds.getSavedSearches()
    : sproc('MBRWBSSRCHSQL', [site.siteCode, memberId], asMember),
  /** The search string is JSON on the global stack, which keeps its fields beside the name. */
  async saveSearch(search: { searchName: string; searchString: string }, memberId: number): Promise<HttpAnswer> {
    const { searchName, searchString } = search
    return site.isGlobalStack
      ? post('/secure/mcs/api/v1/member/save-search', { searchName, ...JSON.parse(searchString) }, asMember)
      : site.enableMds ? secureMds.saveSearch(search)
      : sproc('MBRWBCRSDSSQL', [site.siteCode, memberId, 0, searchName, searchString], asMember)
  },
  deleteSavedSearch: (searchId: number | string, memberId: number): Promise<HttpAnswer> =>
    site.isGlobalStack ? remove(path`/secure/mcs/api/v1/member/delete/saved-searches/${searchId}`, undefined, asMember)
    : site.enableMds ? secureMds.deleteSavedSearch(searchId)
    : sproc('MBRWBDLSSRSQL', [site.siteCode, memberId, searchId], asMember),

  // What else is known of a lot
  getAllIcons: (company: string | undefined) => sproc('WB390SQL', [company]),
  getMemberCRDetails: (lotNumber: number, memberId?: number) =>
    post<{ isPurchased?: boolean }>('/member/conditionreport/details/', { memberId, lotNumber }),
  getMoreInformation: (lotNumber: number, language?: string) =>
    get(path`/V2/data/conditionreport/${lotNumber}`, language ? { headers: { language } } : {}),
  getBuildSheets: (vin: string, country: string) => get(path`/data/gbuildsheetdetail/${vin}/${country}`, asMember),
  getSprocAutoCheckInfo: (lotNumber: number, memberId?: number) =>
    post('/validateForAutoCheck/', { memberId, lotNumber }, asMember),
  getCOEDetails: (lotNumber: number) => get(path`/data/gs/coedetails/${lotNumber}`, asMember),
  getSublotLocationDetails: (sublotKey: string) => get(path`/data/gs/sublot/location/${sublotKey}`),
  getPopularLots: ({ latitude, longitude }: { latitude: number; longitude: number }) =>
    get('/popular-lots', { query: { latitude, longitude } }),
  getRecommendedAuctions: ({ memberId }: { memberId?: number }) =>
    get(path`/g2/api/v1/recommendations/QARVEL/${memberId}`),

  // Documents and identity
  getMemberLicenses: (memberId: number): Promise<HttpAnswer> =>
    site.isGlobalStack ? get('/members-ws/members/documents')
    : site.enableMds ? secureMds.getDocument()
    : sproc('WB096SQL', [memberId]),
  uploadLicense: (upload: LicenseUpload) =>
    site.isGlobalStack ? uploadGlobalStackDocument(upload)
    : site.enableMds ? secureMds.uploadDocument(upload.category, upload.fileUri)
    : fileTransfer.upload(`${apiHost()}/csidsupload`, [{ name: 'file', fileUri: upload.fileUri }], {
        headers: { memberId: String(upload.memberId), country: upload.country },
      }),
  approveGSMemberLicense: (documentId: number | string) =>
    put<{ status: string; description?: string }>('/members-ws/members/document/approve', { documentId }, asMember),
  getIdentificationMethodDetails: () => get<{ results: any[] }>('/g2/ext/api/v1/public/identify/methods'),
  processIdentification: (request: object) =>
    post<{ results: string }>('/g2/ext/api/v1/public/identify/process', request),
  getIdentificationStatus: (identificationId: string) =>
    get<{ results: { status: string } }>(path`/g2/ext/api/v1/public/identify/${identificationId}`, asMember),

  // Push notifications; the values stand in the procedures' own order
  registerDeviceSproc: (values: unknown[]) => sproc('EM141SQL', values),
  setNotificationPreferenceSproc: (values: unknown[]) => sproc('EM155SQL', values),
  checkNotificationPreferencesSproc: (values: unknown[]) => sproc('EM156SQL', values),

  // Payments, invoices and gate passes
  generateTokenForPaymentType: (request: object) => post('/payment-api/v1/generate-token', request),
  getPayInvoiceMethodsList: (request: object) => post('/data/gs/invoice/paymentMethods', request, asMember),
  /** Takes the facts of an invoice, or the link that carries them in its query. */
  getInvoicePDFURL(invoice: object | string) {
    const facts = typeof invoice === 'string' ? commonUtils.queryStringToJSON(invoice) : invoice
    return post<{ url: string }>('/invoice/pdf/url', facts)
  },
  getGInvoicesList: (docType: string, entityType: string, invoiceNumber: number | string) =>
    get(path`/data/gs/invoices/list/${docType}/${entityType}/${invoiceNumber}`, {
      ...asMember, convert: lotListConverter.convertGInvoicesList,
    }),
  /** Address of the invoice's PDF; nothing when there is no such document. */
  async getGInvoice(docType: string, invoiceNumber: number | string): Promise<string | undefined> {
    const { data } = await get(path`/data/gs/invoice/${docType}/${invoiceNumber}`, asMember)
    const bytes: number[] | undefined = data?.results?.data
    return bytes && documentsFolder.write('paymentHistoryInvoice.pdf', Uint8Array.from(bytes))
  },
  getGSGatePassPin: (request: object) => post('/data/gs/gatepass/generate-pin', request, asMember),
  emailGatePass: async (email: string, lotNumber: number) =>
    site.isGlobalStack ? undefined : post('/buyer_pickup/email_gate_passes', { email, lotNumber }),
  cancelBuyerPickup: async (lotNumber: number) =>
    site.isGlobalStack ? undefined : remove('/buyer_pickup/cancel', { lotNumber }, asMember),
  getLotPickUpEventLog: (lotNumber: number) => get(path`/lot/pickup/events/${lotNumber}`, asMember),

  // Delivery; two services whose names differ by a letter
  getQuote: (quote: object) => post('/g2mext/getQuote', quote),
  getDeliveryQuoteUK: (zipCode: string, lotNumber: number, yardNumber: number, changeAddress = true) =>
    get('/member-payment-api/v1/delivery-estimate', { query: { zipCode, lotNumber, yardNumber, changeAddress } }),
  validateAddress: (city: string, zip: string) =>
    get('/member-payment-api/v1/validate-address', { query: { city, state: 'UK', zip, extension: '', country: 'GBR' } }),
  addNewDeliveryAddress: (address: object) => post('/member-payment-api/v1/delivery-address', address),
  cancelDelivery: (userId: number | string, lotNumber: number, buyerNumber: number, zone: string) =>
    get('/member-payment-api/v1/cancel-delivery', { query: { userId, lotNumber, buyerNumber, zone } }),
  getDeliveryLocations: (lotNumber: number, yardNumber: number) =>
    get('/member-payments-api/v1/delivery-locations', {
      query: { lotNumber, yardNumber, deliveryOrdered: 'N', countryCode: 'GBR' },
    }),
  orderDelivery: (order: object) => post('/member-payments-api/v1/order-delivery', order),

  // Live auction and the App Store's memberships
  saveAucDetails: (join: AuctionJoin) => post('/g2/api/v1/saveAucJoinDetails', join),
  /** Keeps the sounds of a language where the live auction looks for them: "de/sold.mp3". */
  async downloadSounds(languageCode: string): Promise<void> {
    const archive = await fileTransfer.download(apiHost() + path`/sounds/${languageCode}`)
    const { unzipSync } = await import('fflate')
    const isSound = (name: string) => /^[^/\\]+\/[^/\\]+\.mp3$/.test(name) && !name.includes('..')
    const sounds = unzipSync(archive, { filter: ({ name }) => name.startsWith(`${languageCode}/`) && isSound(name) })
    for (const [name, content] of Object.entries(sounds)) documentsFolder.write(name, content)
  },
  getDigitalMembershipProducts: (platform: string, productType: string) =>
    get(path`/in-app-purchase/products/${platform}/${productType}`),
  validateInAppPurchaseReceipt: (receipt: object) => post('/in-app-purchase/receipt/validate', receipt),
}
