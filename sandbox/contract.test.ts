/*
 * Runs the app's service clients against a live sandbox and compares what comes out of them with
 * the sandbox's own world, then calls the operations of each client to see that none goes
 * unanswered. One sandbox serves all tests. Build settings, current site and cookie header are
 * shared by the clients, so a market has to be installed and a member signed in before other
 * calls. The sandbox's log lines collect in `refusals`, which the closing sweep empties before an
 * operation and searches after it.
 */
import { afterAll, beforeAll, describe, expect, test } from 'vitest'
import { billingService } from '../src/services/billingService'
import { cadApi } from '../src/services/cadApi'
import { commonApi } from '../src/services/commonApi'
import { httpClient } from '../src/services/httpClient'
import { mcs } from '../src/services/mcs'
import { memberApi } from '../src/services/memberApi'
import { searchApi } from '../src/services/searchApi'
import { secureMds } from '../src/services/secureMds'
import { setServiceSite, site } from '../src/services/serviceSite'
import { ycsService } from '../src/services/ycsService'
import { installBuildSettings } from '../src/site/buildSettings'
import { siteRegistry } from '../src/site/siteRegistry'
import { OLDER_SITES, sandboxSettings } from './buildSettings'
import type { Lot } from './data/lots'
import { PASSWORD, type Member } from './data/members'
import { siteOf, type SiteCode } from './data/sites'
import { startSandbox, type Sandbox } from './startSandbox'

let sandbox: Sandbox
let anna: Member
/**
 * The log callback pushes into this very array for as long as the sandbox runs, so it is emptied
 * in place and never replaced.
 */
const refusals: string[] = []

beforeAll(async () => {
  sandbox = await startSandbox({ log: (line) => refusals.push(line) })
  // The settings need the sandbox's address, which is known only once it has started.
  installBuildSettings(sandboxSettings(sandbox.address, 'QXVLUS'), () => true)
  anna = sandbox.world().members.find(({ user }) => user === 'anna')!
})

afterAll(() => sandbox.close())

/**
 * A site, and optionally the mark that its older services are to be used. Both `describe.each` and
 * `test.each` spread the tuple into two arguments, which is why callers put it together again for
 * `installMarket`.
 */
type Market = [site: SiteCode, services?: 'older']

/**
 * The settings are made for QXVLUS whatever the market; the market's own site is set later, in
 * `signIn`. Without 'older', `services && OLDER_SITES` is undefined, and as it comes after the
 * spread it also replaces any `siteFields` from there.
 */
const installMarket = ([, services]: Market) =>
  installBuildSettings({ ...sandboxSettings(sandbox.address, 'QXVLUS'), siteFields: services && OLDER_SITES }, () => true)

/** Signs in and keeps the session's cookie, as browsers and phones do by themselves. */
async function signIn(siteCode: string) {
  // Has to come before the login, so that the login already runs under the chosen site.
  setServiceSite(siteRegistry.getSiteBySiteCode(siteCode))
  const { data, headers } = await memberApi.login({ username: anna.user, password: PASSWORD })
  // The header may be one string or a list of them; wrapping and flattening turns both into a
  // list, of which the first cookie is taken.
  const [cookie] = [headers['set-cookie']].flat()
  // Kept in the client's common headers, so later calls need not pass it. A new sign-in overwrites
  // the cookie of the one before.
  httpClient.setCommonHeaders({ cookie: cookie.split(';')[0] })
  // Gives undefined for any result but 'signedIn', so that the comparison in the sign-in test
  // fails instead of reading a member that is not there.
  return data.result === 'signedIn' ? data.member : undefined
}

/** Each speaks the dialect of other services; behind the converters nobody can tell. */
describe.each<Market>([['QXVLUS'], ['QXVLMEA'], ['QXVLDE'], ['QXVLUS', 'older'], ['QXVLMEA', 'older']])('%s %s', (code, services) => {
  // Runs once for the market's tests. The first test then signs in, and the ones after it rely on
  // the site and cookie that it leaves behind, so their order matters.
  beforeAll(() => installMarket([code, services]))

  // A function because the body of `describe` runs while tests are being collected, before
  // `beforeAll` has assigned `sandbox`. It also reads the world afresh at each call.
  const world = () => sandbox.world()
  const home = siteOf(code)!
  // `sort()` without a comparator orders numbers as text. That is enough here, because the list it
  // is compared with goes through `toSorted()`, which follows the same order.
  const numbers = (rows: { lotNumber: number }[] = []) => rows.map(({ lotNumber }) => lotNumber).sort()

  test('a member signs in', async () => {
    expect(await signIn(code)).toMatchObject({
      isAuthenticated: true,
      memberId: anna.number,
      details: {
        firstName: anna.firstName, lastName: anna.lastName, country: home.countryCode, membershipType: anna.membership, termsAccepted: true,
      },
    })
  })

  test('a lot that the member leads is opened', async () => {
    // The lot must be one that anna leads, as the bid status expected further down is that of the
    // highest bidder.
    const lot = world().openBids(anna, home).find(({ highBidder }) => highBidder === anna.number)!
    // Only the first 11 of the VIN's characters must be there, so an answer that hides the rest
    // passes too. Spreading `false` adds nothing: on global stack sites the country and the closed
    // flag are simply not compared.
    expect((await searchApi.getSolrLotDetails({ lotNumber: lot.number })).data).toMatchObject({
      lotNumber: lot.number,
      lotYear: lot.year,
      vin: expect.stringContaining(lot.vin.slice(0, 11)),
      odometer: lot.odometer,
      estRetailValue: lot.value,
      primaryDamage: lot.damage.name,
      color: lot.colour.name,
      currencyCode: home.currency,
      yardNumber: lot.yard.number,
      auctionAssignmentNumber: lot.item,
      ...(!site.isGlobalStack && { lotCountry: home.countryCode, isLotClosed: false }),
    })
    // The second answer depends on the member, so the number goes along with the lot. The
    // increment only has to be a number, while the current bid and anna's own maximum must equal
    // the world's figures.
    expect((await memberApi.getDynamicLotDetails(anna.number, lot.number)).data).toMatchObject({
      currentBid: lot.currentBid,
      displayBidAmount: lot.currentBid,
      bidIncrement: expect.any(Number),
      bidState: { isPrelimBid: true, isLiveBid: false, isSoldLot: false },
      bidStatus: { highBidder: true, outBid: false, neverBid: false },
      bidStatusDesc: 'bidStatus.B',
      myMaxBid: lot.maxBids.get(anna.number),
      isBuyerHighBiddder: true,
      isBuyerOutBid: false,
      isLotOwner: false,
    })
  })

  // Builds the row expected for a lot that anna has won: the final price shows up both as the
  // displayed bid and as the awarded one. The yard's name may be part of a longer text and in any
  // case of letters.
  const asRow = (lot: Lot) => ({
    lotNumber: lot.number,
    year: lot.year,
    make: lot.model.make,
    model: lot.model.model,
    vin: lot.vin,
    // One yard has a name of its own, but not in every answer.
    yardName: expect.stringMatching(new RegExp(lot.yard.name, 'i')),
    yardNumber: lot.yard.number,
    lotItemNumber: lot.item,
    currencyCode: home.currency,
    displayBidAmount: lot.outcome?.price,
    awardedHighBid: lot.outcome?.price,
    isBuyerHighBiddder: true,
    isUserOutBid: false,
  })

  test('lots won are listed', async () => {
    const won = world().won(anna, home)
    const { data } = await memberApi.getLotsWon({ memberId: anna.number, filter: { from: '20200101', to: '20991231' }, pageNumber: 0 })
    // The count covers all lots won, while `results` may hold just a page of them. Rows are
    // therefore checked one by one against the lot they name, not against `won` by position.
    expect(data?.resultCount).toBe(won.length)
    // Together with the check on `rows`, this keeps the test from passing on empty lists, where
    // the loop would compare nothing.
    expect(won.length).toBeGreaterThan(0)
    const rows = data?.results ?? []
    expect(rows.length).toBeGreaterThan(0)
    for (const row of rows) expect(row).toMatchObject(asRow(world().lot(row.lotNumber)!))
    // The context's lot ids must be those of the returned rows, in whatever order they come.
    expect(data?.searchContext?.lotIds.toSorted()).toEqual(numbers(rows))
  })

  test('payments are listed', async () => {
    // Global stack sites have a payment history call of their own that takes no filter. The others
    // look back 3650 days, about ten years, so that old payments are included.
    const { data } = await (site.isGlobalStack ? memberApi.getGSPaymentsHistory() : memberApi.getPaymentsHistory({ filter: { forDays: 3650 } }))
    expect(data.results).not.toHaveLength(0)
    for (const row of data.results ?? []) {
      const { number, outcome } = world().lot(row.lotNumber)!
      // On global stack sites other than QXVLFI the invoice goes by the lot's number. For a lot
      // 123 with invoice 900, QXVLFI must show 900 and another global stack site 123.
      const ownNumbers = !site.isGlobalStack || site.siteCode === 'QXVLFI'
      expect(outcome?.buyer).toBe(anna.number)
      // The two kinds of history name their fields differently, so each value is read under either
      // name. Dates are reduced to paid or not, which makes a missing date comparable with the
      // world's `paidAt`.
      expect({
        lot: row.lotNumber,
        invoice: Number(row.invoice_number ?? row.invoiceNumber),
        currency: row.currency ?? row.currencyCode,
        isPaid: Boolean(row.last_invoice_paid_date_utc ?? row.datePaid),
        picture: row.lotImageSmall,
      }).toEqual({
        lot: number, invoice: ownNumbers ? outcome?.invoice : number, currency: home.currency, isPaid: Boolean(outcome?.paidAt), picture: expect.stringMatching(/^http/),
      })
    }
  })
})

/** A request may lack fields: the services answer that too. */
type Sketch<Value> = Value extends object ? Partial<Value> : Value

/**
 * Maps each operation of a client to the list of its parameters, each loosened by `Sketch`. Names
 * given in `Without` drop out; all others are required keys, so an operation added to a client
 * fails the type check until it gets its arguments here. Members that are no functions become
 * `never`.
 */
type Arguments<Client, Without extends keyof Client = never> = {
  [Name in Exclude<keyof Client, Without>]: Client[Name] extends (...values: infer Values) => unknown ? { [Place in keyof Values]: Sketch<Values[Place]> } : never
}

/** Something to call every operation with; the types see to it that none is missing. */
function everyOperation({ number: lotNumber, vin, yard: { number: yardNumber } }: Lot, auctionKey: string) {
  const memberId = anna.number
  // Two are needed because both member clients delete one: `memberApi` takes the first and
  // `secureMds` the second, so neither asks for a search that the other has already removed.
  const [first, second] = sandbox.world().savedSearches(anna, siteOf(site.siteCode!)!)
  const documentId = sandbox.world().record(anna).documents[0].id
  // One request for several lists: it carries a date range as well as a number of days, and so
  // suits operations that filter by either.
  const list = { memberId, filter: { from: '20200101', to: '20991231', forDays: 90 }, pageNumber: 0 }
  const search = { searchName: 'Sweep', searchString: '{"query":["*"]}' }
  // A request with all its fields missing, for operations that must cope with that.
  const record = {}
  const where = { lotNumber, yardNumber, lotCountry: 'USA' }
  const open = { userStartUtcDatetime: '2020-01-01T00:00:00Z' }

  // The auction key comes from a sale that the sandbox itself has listed, and is used here for
  // both kinds of auction login.
  const common: Arguments<typeof commonApi> = {
    getVehicleTypes: [], getVehicleTypesAndMakes: ['V'], getMakeModels: ['1'], getInventoryList: [],
    getCategoryItemDefinitions: [], getCountryList: [], getStatesList: [], getGSCountryList: [], getGSStatesList: ['DEU'],
    getGeoData: ['75001'], getFacilities: [], getYardsBySiteCode: [], getIrelandSublots: [],
    getSprocLotImages: [lotNumber], getSprocOffsiteSaleInfo: [lotNumber], getSprocAdditionalInfoNotes: [lotNumber],
    getAdditionInfoGstack: [lotNumber], getBuildSheets: [vin, 'en'], getAuctions: [true], getG2SaleList: [site],
    getLotList: [yardNumber, 'A'], getBuyerToken: [memberId], sprocToLogBuyerToSale: [yardNumber, 'A', memberId], getG2Login: [], getG2LoginWithToken: [memberId],
    auctionUserLogin: [{ auctionKey, userNumber: memberId }], getUserMaxBids: [memberId, yardNumber, 'A', 'token', 1],
    getUserWatchList: [memberId, yardNumber], getPrelimBidLimits: [], liveBidIncrementModel: [], loginToNirvana: [{ auctionKey }],
    getNiravanRealms: [], getAppVersionsToUpdate: ['ios'], getClientConfigs: [{ siteCode: site.siteCode }], getCmsPage: ['/CMS/en/content/memmob/us/en/promotions'],
    postReview: [{ rating: 5 }], getTutotrials: [], getGeoIP: [],
  }
  const publicData: Arguments<typeof mcs> = {
    getSearchKeywords: [], getCRGradeReport: [lotNumber], getvehicleTestReport: [lotNumber],
    getLotDeliveryEstimate: ['75001', lotNumber, yardNumber], getBidIncrements: [], getGlobalCountryList: [], getDocCategories: [],
    getFileTypes: ['USA'], getStates: ['USA'],
  }
  const index: Arguments<typeof searchApi> = {
    getSolrResults: [open], getSolrWatchlist: [[lotNumber], record], getAutoSearchSuggestions: ['for', open], getQuickPicks: [open],
    getQuickPicksCategory: [{ isUK: false }], getQuickPicksItems: [{ isUK: false }], getFacilities: [], getGSFacilities: [], getFacilitiesForInventory: [],
    getFacilityInfo: [yardNumber], getSolrLotDetails: [{ lotNumber }], getLotSummaries: [[lotNumber]], getLotImages: [lotNumber], getSolrLotVideo: [{ lotNumber }],
    getSolrPublicBidInfoDetails: [{ lotNumber }], getHighLightIcons: [],
  }
  // Amounts of 1 need not make an acceptable bid. A refusal still counts as an answer, as long as
  // its log line does not match the pattern for faults in the sweep.
  const cad: Arguments<typeof cadApi> = {
    getAuctions: [], getAuctionToken: [], getBuyerToken: [], getDynamicLotDetails: [lotNumber], getBidIncrements: ['USA'],
    getBidsForLots: [String(lotNumber)], getLotsWon: ['20200101', '20991231'], getLotsLost: ['20200101', '20991231'],
    submitBid: [{ lotNumber, maxBid: 1 }], submitBuyItNow: [{ lotNumber, bidAmount: 1 }], counterBid: [{ lotNumber, bidAmount: 1 }, record],
    getMyOffers: [], getOffersForLot: [lotNumber], makeAnOffer: [{ lotNumber, offerAmt: 1 }], acceptOffer: [{ lotNumber, offerAmt: 1 }],
  }
  // The routing number has a valid check digit: weighted 3, 7, 1 in turn, its digits give 14 + 1 +
  // 14 + 1 = 30, a multiple of ten. Payments are tried with empty lists of details and invoices.
  const billing: Arguments<typeof billingService> = {
    calculatePrice: [{ yardNumber, salePrice: 1000, countryCode: 'GBR' }], balanceSummary: [record], unpaidInvoiceSummary: [record],
    paymentHistory: [record], depositFunds: [record], paymentFunds: [record], viewInvoice: [{ invoiceNumber: '1' }], emailInvoice: [{ invoiceNumber: '1' }],
    paymentRefund: [{ amount: 1 }], validateEPayRoutingNumber: [{ routingNo: '021000021' }], getPaymentModes: [record],
    getSelectedInvoiceSummary: [{ invoices: [] }], getSecuredFundDiscount: [{ invoices: [] }],
    generateTokenForPaymentType: [{ paymentMethod: 'CARD' }], initializePayment: [{ payment: { paymentDetails: [], currencyCode: 'USD', paymentAmount: 0 }, invoices: [] }],
    submitPayment: [{ payment: { paymentDetails: [] }, invoices: [] }], estimateDeliveryCost: [{ lotNumber }], orderDelivery: [{ lotNumber }],
    cancelDelivery: [{ lotNumber }], updateDelivery: [{ lotNumber }], orderDeliveryDetails: [lotNumber, 1, yardNumber],
  }
  // `setRolesWatcher` is exempted through the type's second argument and so is not called. Adding
  // to the watchlist stands before removing from it, so the removal has a lot to take off.
  const memberData: Arguments<typeof secureMds, 'setRolesWatcher'> = {
    login: [{ username: anna.user, password: PASSWORD }], getAccountInfo: [], updateAccount: [record], updateSitePreferences: [record],
    acceptTermsAndConditions: [], getAccountAlert: [], updateAccountAlert: [{ actionStatus: 'COMPLETED' }],
    updatePhnNumTextSub: [{ phoneNumber: '4695550101', intlDialCode: 1, isoTwoCharCntryCode: 'US' }], register: [record],
    getAuthKey: ['R-1'], createPassword: [record], getMemberChoices: [], getCountries: [], getCountryStates: [], searchPostalCode: ['Elm St'],
    getPricingDetailsFromApi: ['USD'], getUpgradePricingDetailsFromApi: ['USD'], getWalletQuestions: [record], validateWalletQuestions: [{ walletQuestions: [] }],
    postDigitalMembershipPayment: [record], postDigitalMembershipRefund: [record], getWatchlistLots: [], addToWatchlist: [lotNumber],
    removeFromWatchlist: [lotNumber], getSavedSearches: [], saveSearch: [search], deleteSavedSearch: [second.id], getQuickPicksCategory: [],
    getQuickPicksItems: [], getDocument: [], getDocumentCategoryNames: [],
    uploadDocumentNew: [{ documentCategoryCode: 'LICENSE' }], submitPayment: [record], postPaymentEvent: [record], getPaymentMethods: [],
    savePaymentMethod: [record], deletePaymentMethod: [1], updateDefaultPayMethod: [1], postSubscriptions: [record],
    getRefundEligibilityDetails: ['P'], getRefundReasons: [], submitRefund: ['P', 'R'], getBidLimits: [], ePayAddAccountSetup: [{ bankName: 'A', routingNumber: '021000021', accountNumber: '1' }],
    ePayPennyTest: [{ memberPaymentMethodId: 1, paymentAccountType: 'EPAY', pennyAmount1: '.1', pennyAmount2: '.2' }], getPortsCountries: [], saveQuoteDetails: [record], getAutomaticDelivery: [], updateAutomaticDelivery: ['', []],
    getDeliveryAddress: [], postDeliveryAddress: [{ addressLine1: '4800 Elm Street', ignoreValidation: true }],
    postDeliveryAddressInstructions: [1, 'Ring at the gate'],
    callBackFromVendorApi: [site.defaultBaseURL!, 'shipping/done'],
  }
  // `logoutRequest` is not swept but called right here to build the argument of `logout`, so a
  // member must be signed in when the table is made. `logout` stands last: placed earlier, it
  // would end the session under the operations that follow.
  const member: Arguments<typeof memberApi, 'getApiHost' | 'logoutRequest'> = {
    login: [{ username: anna.user, password: PASSWORD }], acceptTermsAndConditions: [memberId], getBuyerInfo: [memberId],
    getSecurityQuestions: [], saveSecurityQuestions: [[]], updateBidderEmailData: [{ bidderNumber: memberId, bidderEmail: anna.email }],
    getBrokerDetails: [{ bidderNumber: memberId }], updateBidderAccount: [memberId, '1'], updateSubscription: ['SUBSCRIBED', ['email']],
    generateSSOHandShakeToken: [{ ssoMemberOXUVO: { member_id: memberId } }], submitBid: [{ ...where, memberId, auctionId: 1, currentBid: 0, maxBid: 1 }], submitBuyItNow: [{ ...where, maxBid: 1, memberId }],
    submitMakeAnOffer: [{ lotNumber, memberId, maxBid: 1 }], submitCounterBid: [{ lotNumber, memberId, bidAmount: 1, bidType: { acceptSellerMinimum: false, keepCurrentBid: false, increaseBid: true } }],
    acceptOffer: [{ lotNumber, memberId, offerAmt: 1 }], getOfferForLot: [lotNumber, memberId], getMyOffers: [memberId], getBidEligibility: [{ lotNumber, memberId }],
    getBidIncrementsFromApi: ['USA'], getDynamicLotDetails: [memberId, lotNumber], getUpdatedBidInfo: [[lotNumber], memberId],
    getMyBids: [list], getLotsWon: [list], getLotsLost: [list], getPaymentsHistory: [list], getGSPaymentsHistory: [], getGSPaymentsDue: [],
    addToWatchlist: [lotNumber, memberId], getWatchlistLots: [memberId], removeFromWatchlist: [lotNumber, memberId],
    getSavedSearches: [memberId], saveSearch: [search, memberId], deleteSavedSearch: [first.id, memberId], getAllIcons: [site.company],
    getMemberCRDetails: [lotNumber], getMoreInformation: [lotNumber, 'en'], getBuildSheets: [vin, 'DEU'],
    getSprocAutoCheckInfo: [lotNumber], getCOEDetails: [lotNumber], getSublotLocationDetails: [String(lotNumber)],
    getPopularLots: [{ latitude: 40, longitude: -74 }], getRecommendedAuctions: [{ memberId }], getMemberLicenses: [memberId],
    getDocumentTypes: ['USA'], uploadLicense: [{}, memberId], approveGSMemberLicense: [documentId], getIdentificationMethodDetails: [],
    processIdentification: [{ buyerNumber: memberId, ssn: '131052-308T', ssnDocId: documentId, identificationMethod: 'method-1', tupasIdentifyRedirectUrl: 'rareveroz://mydocuments?' }], getIdentificationStatus: ['1'], registerDeviceSproc: [[memberId, 'token', 'Phone', 'IOS']],
    setNotificationPreferenceSproc: [[memberId, 'token', 'Outbid', 'Y']], checkNotificationPreferencesSproc: [[memberId, 'token']],
    generateTokenForPaymentType: [{ paymentMethod: 'CARD' }], getPayInvoiceMethodsList: [record], getInvoicePDFURL: [{ invoiceNumber: 1 }],
    getGInvoicesList: ['invoice', 'lot', lotNumber], getGInvoice: ['invoice', lotNumber], getGSGatePassPin: [{ lotNumber, regeneratePin: false }],
    emailGatePass: ['driver@example.com', lotNumber], cancelBuyerPickup: [lotNumber], getLotPickUpEventLog: [lotNumber], getQuote: [{ lotNumber }, { portCode: 'DEBRV', countryCode: 'DEU' }],
    getDeliveryQuoteUK: ['SW1A 1AA', lotNumber, yardNumber], validateAddress: ['London', 'SW1A'],
    addNewDeliveryAddress: [{ user: 'Becker', lotNumber, companyLocationName: 'Yard', addressLine1: '5 High St', addressLine2: '', city: 'York', postCode: 'YO1 9TX', phoneNumber: '01904555555' }],
    cancelDelivery: ['Becker', lotNumber, memberId, 1], getDeliveryLocations: [lotNumber, yardNumber], orderDelivery: [{ user: 'Becker', lotNumber, locationKey: 1, price: 125 }],
    saveAucDetails: [{
      auctionId: 1, auctionKey, buyerNumber: memberId, buyerToken: 'token', compCode: 'QARVEL', deviceName: 'phone', laneCode: 'A',
      saleStartTime: '2027-01-05T15:00:00Z', siteCode: 'QXVLUS', yardNumber, clientType: 'micro',
    }], downloadSounds: ['en-us'], getDigitalMembershipProducts: ['ios', 'subscription'],
    validateInAppPurchaseReceipt: [{ transactionReceipt: 'receipt' }], logout: [memberApi.logoutRequest()],
  }
  // The visit must exist before the sweep starts. Its summary is asked for before it is removed
  // from the queue, as both use the same id.
  const visit = sandbox.world().queue.of(anna)[0]!
  const queue: Arguments<typeof ycsService> = {
    stateList: [], reasonList: [], closestYard: [{ latitude: 40, longitude: -74 }], saveWalkIn: [{ yardNumber: visit.gate.number }],
    getSummary: [visit.id], removeFromQueue: [visit.id], getRequests: [anna.email],
  }
  // The cast gives up the separate client types, so that the loop can call operations by name. By
  // then the annotations above have already checked the arguments.
  return [[commonApi, common], [mcs, publicData], [searchApi, index], [cadApi, cad], [billingService, billing], [memberApi, member],
    [secureMds, memberData], [ycsService, queue]] as unknown as [client: Record<string, (...values: unknown[]) => unknown>, Record<string, unknown[]>][]
}

test.each<Market>([
  ['QXVLUS'], ['QXVLUK'], ['QXVLMEA'], ['QXVLDE'], ['QXVLUS', 'older'], ['QXVLMEA', 'older'], ['QXVLUK', 'older'], ['QXVLCA', 'older'], ['QXVLDE', 'older'],
])('the sandbox answers every operation of every client on %s %s', async (code, services) => {
  // These cases stand outside the `describe` blocks and so install their market themselves.
  // Installing comes before signing in, as it does there.
  installMarket([code, services])
  await signIn(code)
  // A won lot of the same market, so that one lot can serve for bidding, invoices, pickup and
  // delivery alike.
  const lot = sandbox.world().won(anna, siteOf(code)!)[0]
  const [sale] = (await commonApi.getG2SaleList(site)).data.data
  const unanswered: string[] = []
  for (const [client, operations] of everyOperation(lot, sale.auctionKey)) {
    // Signs in anew for each client, because the operations of the one before may have ended the
    // session. `memberApi` finishes with `logout`, and `secureMds` comes right after it.
    await signIn(code)
    for (const [name, values] of Object.entries(operations)) {
      // Whatever earlier calls or the sign-in have logged must not be charged to this operation.
      refusals.length = 0
      // An operation may return one promise or a list of them; `flat` makes both a list.
      // Rejections are swallowed on purpose, since only the log decides, but an operation that
      // throws before it returns still fails the test.
      await Promise.allSettled([client[name](...values)].flat())
      // The `^` belongs to the status codes alone: a line that starts with '404 ' or '503 ' is a
      // fault, one with '401 ' is not. The two error codes count wherever they stand in the line.
      const faults = refusals.filter((line) => /^(404|5\d\d) |BAD_REQUEST|NOT_JSON/.test(line))
      unanswered.push(...faults.map((line) => `${name}: ${line}`))
    }
  }
  // Compared only after the last client, so that one run names all faults together with their
  // operations.
  expect(unanswered).toEqual([])
})
