/*
 * Runs the service clients against a local HTTP server and checks what they send and how they read
 * the replies. `beforeAll` maps the main and the German host to `/main` and `/de` of that server,
 * so the start of a recorded path shows which host a call chose. The server pushes what it
 * receives into `seen` and replies with whatever `answer` holds; `beforeEach` resets both. The
 * current site is state shared by the services, so tests that depend on a market call `use` before
 * they call a client. The tables cover addresses, headers and bodies, and the later tests set
 * `answer` to check conversion and failures.
 */
import { createServer, type Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { zipSync } from 'fflate'
import { afterAll, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest'
import { testSettings } from '../../scripts/vitestSetup'
import { documentsFolder } from '../platform/documentsFolder'
import { installBuildSettings } from '../site/buildSettings'
import type { SiteDefinition } from '../site/siteDefinition'
import { siteRegistry } from '../site/siteRegistry'
import { billingService } from './billingService'
import { commonApi } from './commonApi'
import { loadFacetGroups } from './loadFacetGroups'
import { mcs } from './mcs'
import { memberApi } from './memberApi'
import { searchApi } from './searchApi'
import { secureMds } from './secureMds'
import { setServiceSite, site } from './serviceSite'
import { sprocGateway } from './sprocGateway'

interface Seen {
  /**
   * Method and address as received, still percent-encoded: "41,42" in a query shows up as
   * `41%2C42`.
   */
  request: string
  headers: Record<string, unknown>
  /**
   * A parsed value for JSON and the raw text for anything else, which lets the upload test match a
   * multipart body with a pattern.
   */
  body: any
}

let server: Server
/**
 * In order of arrival. Tests count the entries as well, so an extra request makes them fail.
 */
let seen: Seen[] = []

/**
 * The body may be bytes, which the sound archive needs.
 */
interface Answer {
  status: number
  body: string | Uint8Array
}
/**
 * A function is for tests where one call sends several requests that must be answered differently.
 */
let answer: Answer | ((request: Seen) => Answer)

beforeAll(async () => {
  server = createServer(async (request, response) => {
    const chunks: Buffer[] = []
    for await (const chunk of request) chunks.push(chunk as Buffer)
    // The chunks are joined before decoding, because a character of several bytes may be split
    // between two of them.
    const text = Buffer.concat(chunks).toString()
    // A request without a content type is left as text; one without a body has nothing that could
    // be parsed.
    const isJson = request.headers['content-type']?.includes('json')
    seen.push({ request: `${request.method} ${request.url}`, headers: request.headers, body: isJson ? JSON.parse(text) : text })
    // The last entry is the request just pushed: nothing is awaited in between, so a parallel
    // request cannot slip in.
    const { status, body } = typeof answer === 'function' ? answer(seen.at(-1)!) : answer
    // Every reply claims to be JSON, the zip archive too, so a client has to know by itself what
    // it asked for.
    response.writeHead(status, { 'content-type': 'application/json' }).end(body)
  })
  // Port 0 lets the system pick a free one, and the port can be read only once the server listens.
  await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready))
  const address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`
  // Only these two hosts lead to the test server; the others keep the addresses from the test
  // settings.
  const apiHosts = { ...testSettings.apiHosts, C3_API_HOST: `${address}/main`, G1_DE_API_HOST: `${address}/de` }
  installBuildSettings({ ...testSettings, apiHosts }, () => false)
})

afterAll(() => {
  // Connections that clients keep alive could otherwise hold up the closing of the server.
  server.closeAllConnections()
  server.close()
})

// The default answer is an empty search result, enough for the table cases, which look at the
// request and not at the outcome.
beforeEach(() => {
  seen = []
  answer = { status: 200, body: '{"response":{"docs":[],"numFound":0}}' }
})

/**
 * Looks among the local names first and then in the registry. `OLDER` is declared further down,
 * which works because this runs only once the tests do.
 */
const use = (siteCode: string) => setServiceSite(OLDER[siteCode] ?? siteRegistry.getSiteBySiteCode(siteCode))

/**
 * Expected where a call is made in a member's name. Header names are in lower case because Node's
 * server reports them so.
 */
const member = { isauthrequired: 'true' }
/**
 * Exactly one flag is true. The German service receives the whole record, whereas `cadApi` turns
 * it into a path.
 */
const STAYS = { acceptSellerMinimum: false, keepCurrentBid: true, increaseBid: false }
/**
 * The value joins a buyer number and a token with a hyphen: `0-JUSTTEMP` for number 0,
 * `123456-TEMP` for an entry without a token of its own, and a bare `-` where neither is known.
 */
const cookie = (value: string) => ({ 'x-custom-ac-web-client-cookie': value })
/**
 * One input for several markets, so the tables show how each service renames it: yard 7 becomes
 * `facilityId` 7 in the US, and `incrementBid` 1 becomes 'Y'.
 */
const bid = { memberId: 5, lotNumber: 41, lotCountry: 'USA', currentBid: 500, maxBid: 700, startingBid: 100, yardNumber: 7, incrementBid: 1, auctionId: 3 }
/**
 * Typed carelessly on purpose for the British format: "ls1 4dy" must arrive as "LS1" and "4DY".
 * The telephone number loses its space and its leading zero, and 7911123456 is then cut after
 * three digits into "791" and "1123456".
 */
const deliveryLocation = {
  user: 'Lee', lotNumber: 41, yardNumber: 7, companyLocationName: 'Workshop', addressLine1: '18 Park Row', addressLine2: '', city: 'Leeds',
  postCode: 'ls1 4dy', phoneNumber: '07911 123456',
}

/** Markets on older services, by a name of their own here. */
const OLDER: Record<string, SiteDefinition | undefined> = {
  'older US': { ...siteRegistry.getSiteBySiteCode('QXVLUS'), enableCad: false, isG2Auction: false },
  'older DE': { ...siteRegistry.getSiteBySiteCode('QXVLDE'), isG2Auction: false },
  'paged CA': { ...siteRegistry.getSiteBySiteCode('QXVLCA'), enableMemConnect: true },
}

/**
 * `request` is compared in full, while `sent` names only the headers and fields that matter to the
 * row; others may be present without failing it.
 */
type Case = [siteCode: string, name: string, call: () => unknown, request: string, sent?: { headers?: object; body?: object }]

/**
 * The keys become the first part of the test titles. A row's call is wrapped in a function because
 * it may run only after `use` has set the site.
 */
const cases: Record<string, Case[]> = {
  memberApi: [
    ['QXVLDE', 'a bid', () => memberApi.submitBid(bid), 'POST /de/gssubmitbid/acs/api/v1/lot/prelimbid', {
      headers: member,
      body: { lotNumber: 41, currentBid: 500, incrementBid: 'Y', maxBid: 700, companyCode: 'QARVELDE', site: 'QXVLDE', country: 'DEU' },
    }],
    ['QXVLDE', 'a lowered maximum', () => memberApi.submitBid({ ...bid, myCurrentMaxBid: 800, incrementBid: 0 }),
      'POST /de/gssubmitbid/acs/api/v1/lot/mistypedbid', { body: { bidAmount: 700, incrementBid: 'N' } }],
    ['QXVLUS', 'a bid', () => memberApi.submitBid(bid), 'POST /main/cad-api/v1/bidding/prelim-bid', {
      body: { lotNumber: 41, currentBid: 500, maxBid: 700, startingBid: 100, siteCode: 'QXVLUS', facilityId: 7, bidSource: 'MBL', auctionId: 3, incrementBid: 'Y' },
    }],
    ['QXVLUS', 'a purchase', () => memberApi.submitBuyItNow({ lotNumber: 41, maxBid: 900, memberId: 5 }),
      'POST /main/cad-api/v1/bidding/buy-it-now', { body: { lotNumber: 41, bidAmount: 900, countryGroupCode: 'RUDAVA' } }],
    ['QXVLDE', 'a purchase', () => memberApi.submitBuyItNow({ lotNumber: 41, maxBid: 900, memberId: 5 }),
      'POST /de/gsauctions/acs/api/v1/lot/buyitnow', { headers: member, body: { lotNumber: 41, bidAmount: 900, buyerNumber: 5 } }],
    ['QXVLUS', 'the seller\'s minimum', () =>
      memberApi.submitCounterBid({ lotNumber: 41, memberId: 5, bidAmount: 9, bidType: { acceptSellerMinimum: true, keepCurrentBid: false, increaseBid: false } }),
      'POST /main/cad-api/v1/bidding/accept-counter-offer', { body: { bidAmount: 9, bidSource: 'MBL' } }],
    ['QXVLDE', 'the same bid again', () => memberApi.submitCounterBid({ lotNumber: 41, memberId: 5, bidAmount: 9, bidType: STAYS }),
      'POST /de/submitcounterbid/', { headers: member, body: { memberId: 5, bidAmount: 9, bidType: STAYS } }],
    ['QXVLUS', 'a raised offer', () => memberApi.submitMakeAnOffer({ lotNumber: 41, memberId: 5, maxBid: 9, isRaisedOffer: true, kivoAppLot: false }),
      'POST /main/cad-api/v1/offer/raise', { body: { lotNumber: 41, kivoLot: false, offerAmt: 9 } }],
    ['QXVLDE', 'an offer', () => memberApi.submitMakeAnOffer({ lotNumber: 41, memberId: 5, maxBid: 9, currentBid: 7 }),
      'POST /de/submitmakeanoffer/', { headers: member, body: { lotNumber: 41, memberId: 5, maxBid: 9, currentBid: 7 } }],
    ['QXVLDE', 'bids of several lots', () => memberApi.getUpdatedBidInfo([41, 42], 5), 'POST /de/solrpublicbiddetails/', { body: { lotNumber: '41 42' } }],
    ['QXVLMEA', 'bids of several lots', () => memberApi.getUpdatedBidInfo([41, 42], 5), 'GET /main/cad-api/v1/bids/lots-list?lotNumbers=41%2C42'],
    ['QXVLDE', 'watching', () => memberApi.addToWatchlist(41, 5), 'POST /de/secure/mcs/api/v1/member/add/watch-list/41', { headers: member }],
    ['QXVLUS', 'watching', () => memberApi.addToWatchlist(41, 5), 'POST /main/mds-api/v1/member/watchlist/', { body: { lotNumber: 41 } }],
    ['QXVLUS', 'no longer watching', () => memberApi.removeFromWatchlist(41, 5), 'DELETE /main/mds-api/v1/member/watchlist', { body: { lotNumber: 41 } }],
    ['QXVLMEA', 'watching', () => memberApi.addToWatchlist(41, 5), 'PUT /main/sprocs/WB948SQL', { headers: member }],
    ['QXVLDE', 'saving a search', () => memberApi.saveSearch({ searchName: 'A', searchString: '{"make":"X"}' }, 5),
      'POST /de/secure/mcs/api/v1/member/save-search', { body: { searchName: 'A', make: 'X' } }],
    ['QXVLDE', 'lots won', () => memberApi.getLotsWon({ filter: { from: '2026-01-01', to: '2026-02-01' }, justCount: false, pageNumber: 2 }),
      'GET /de/data/gs/v1/lots-won?justCount=false&pageNumber=2&from=2026-01-01&to=2026-02-01', { headers: member }],
    ['QXVLUK', 'a new place of delivery', () => memberApi.addNewDeliveryAddress(deliveryLocation), 'POST /main/member-payment-api/v1/delivery-address',
      { body: { locationZip1: 'LS1', locationZip2: '4DY', phoneAreaCode: '791', phoneNumber: '1123456', locationAddr2: '', lotnumber: 41, yard: 7, locationKey: 0 } }],
    ['QXVLUK', 'a delivery', () => memberApi.orderDelivery({ user: 'Lee', lotNumber: 41, locationKey: 3, price: 125.5, quoteId: 'D-1' }),
      'POST /main/member-payments-api/v1/order-delivery', { body: { deliveryQuote: '125.5', deliveryRate: '0', quoteId: 'D-1', subhaulerId: '', userId: 'Lee' } }],
    ['QXVLDE', 'signing in', () => memberApi.login({ username: 'a', password: 'b' }), 'POST /de/gslogin', { body: { username: 'a', password: 'b' } }],
    ['QXVLUS', 'signing in', () => memberApi.login({ username: 'a', password: 'b', keepSession: true }), 'POST /main/mds-api/v1/member/login',
      { body: { username: 'a', password: 'b', keepSession: true, deviceId: 'NO ID - ERROR', ip: '', deviceType: 'Handset', OS: 'android' } }],
  ],
  'memberApi on older services': [
    ['older US', 'a bid', () => memberApi.submitBid(bid), 'POST /main/submitbid/', {
      headers: member,
      body: { memberId: 5, lotNumber: 41, startingBid: 100, maxBid: 700, yardNumber: 7, lotCountry: 'USA', currentBid: 500, auctionId: 3, isAutoBiddingRequired: 'Y' },
    }],
    ['older US', 'a purchase', () => memberApi.submitBuyItNow({ memberId: 5, lotNumber: 41, maxBid: 900, yardNumber: 7, lotCountry: 'USA' }),
      'POST /main/submitbuyitnow/', { headers: member, body: { memberId: 5, lotNumber: 41, maxBid: 900, yardNumber: 7, lotCountry: 'USA' } }],
    ['older US', 'an accepted offer', () => memberApi.acceptOffer({ memberId: 5, lotNumber: 41, offerAmt: 9, kivoAppLot: 'Y' }),
      'PUT /main/member/offer/accept', { body: { memberId: 5, lotNumber: 41, offerAmt: 9, kivoAppLot: 'Y' } }],
    ['QXVLDE', 'an accepted offer', () => memberApi.acceptOffer({ memberId: 5, lotNumber: 41, offerAmt: 9 }), 'PUT /de/member/offer/accept'],
    ['QXVLDE', 'an offer on a lot', () => memberApi.getOfferForLot(41, 5), 'GET /de/member/offer/lot/41/5'],
    ['older US', 'bids of several lots', () => memberApi.getUpdatedBidInfo([41, 42], 5), 'PUT /main/sprocs/MBRWBGWSSRSQL'],
    ['older US', 'lots won', () => memberApi.getLotsWon({ memberId: 5, filter: { from: '20260101', to: '20260201' } }),
      'PUT /main/sprocs/MBRWBLTSWNSQL', { headers: member }],
    ['paged CA', 'lots won', () => memberApi.getLotsWon({ memberId: 5, filter: { from: '20260101' }, pageNumber: 2, sort: 'sd', sortReverse: '0' }),
      'GET /main/mc-api/v1/member/lots-won?justCount=false&pageNumber=2&sort=sd&sortDirection=0'],
    ['paged CA', 'lots lost', () => memberApi.getLotsLost({ memberId: 5, filter: { from: '20260101' } }), 'GET /main/cad-api/v1/bids/lost?fromDate=20260101'],
  ],
  commonApi: [
    ['older US', 'a sale\'s lots', () => commonApi.getLotList(5, 'A'), 'GET /main/auction_api/c3/data/lots/futurelots/5/A/false', { headers: cookie('0-JUSTTEMP') }],
    ['older DE', 'a sale\'s lots', () => commonApi.getLotList(5, 'A'), 'GET /de/auction_api/g1/data/lots/futurelots/5/A/false'],
    ['older US', 'who enters a sale', () => commonApi.sprocToLogBuyerToSale(5, 'A', 1), 'PUT /main/sprocs/LX742SQL'],
    ['QXVLUS', 'a sale\'s lots', () => commonApi.getLotList(5, 'A'), 'GET /main/g2/api/v1/lot/QARVEL005A/false', { headers: cookie('0-JUSTTEMP') }],
    ['QXVLDE', 'a sale\'s lots', () => commonApi.getLotList(5, 'A'), 'GET /de/g2/api/v1/lot/QARVELDE5A/false'],
    ['QXVLUS', 'a guest\'s number', () => commonApi.getG2Login(), 'GET /main/g2/api/v1/buyerNumber/get', { headers: cookie('-') }],
    ['QXVLUS', 'entry without a token', () => commonApi.getG2LoginWithToken(123456), 'PUT /main/g2/api/v1/login/123456', { headers: cookie('123456-TEMP') }],
    ['QXVLUK', 'a typed postcode', () => commonApi.getGeoData('SW1A 1AA'), 'GET /main/geocode/zip/SW1A%201AA'],
    ['QXVLUK', 'models', () => commonApi.getMakeModels(), 'PUT /main/sprocs/UKWB891SQL',
      { body: { sprocName: 'WB891SQL', schemaName: 'GBRPRDOBJ', cacheKey: 'QXVLUK' } }],
  ],
  'the other clients': [
    ['DEZUVI', 'a graded report', () => mcs.getCRGradeReport(41), 'GET /main/mcs/public/data/lotDetails/conditionalReport/41'
      + '?lotNumber=41&objectType=VEHICLE&fileType=DOCUMENT&country=us&documentType=VGLK_CONDITION_REPORT'],
    ['QXVLDE', 'billing, which knows one host only', () => billingService.getPaymentModes({ currencyCode: 'EUR', invoices: [] }),
      'POST /main/billing-api/v1/payment/payment-modes', { body: { currencyCode: 'EUR', invoices: [] } }],
    ['QXVLUS', 'watched lots in the index', () => searchApi.getSolrWatchlist([41], { pageNumber: 1 }), 'POST /main/solrwatchlist/', { body: { pageNumber: 1, lotNumbers: [41] } }],
    ['QXVLUS', 'a refund', () => secureMds.submitRefund('P', 'R'), 'POST /main/mds-api/v1/member/submit-refund',
      { body: { productCode: 'P', eventCode: 'REFUND_SUBMIT', reasonCode: 'R', reasonDescription: '' } }],
    ['QXVLUS', 'a typed address', () => secureMds.searchPostalCode('1/2 Elm'), 'GET /main/mds-api/v1/member/address-suggestions/1%2F2%20Elm'],
  ],
}

// Each table becomes its own series of tests.
for (const [client, table] of Object.entries(cases)) {
  // The template puts the client's name in at once, and `test.each` fills the two `%s` from the
  // first two entries of the row, giving "memberApi, QXVLDE: a bid". The default for `sent` serves
  // rows that end with the request.
  test.each(table)(`${client}, %s: %s`, async (siteCode, _name, call, request, sent = {}) => {
    use(siteCode)
    await call()
    // One operation must cost one request, so a call that also tried a second service would fail
    // here.
    expect(seen).toHaveLength(1)
    expect(seen[0].request).toBe(request)
    // The code comes from `site` and not from the row, since a name such as 'older US' exists only
    // in this test and the record behind it carries the real code.
    expect(seen[0].headers).toMatchObject({ sitecode: site.siteCode, ...sent.headers })
    // Rows that name no body leave it unchecked.
    if (sent.body) expect(seen[0].body).toMatchObject(sent.body)
  })
}

/**
 * Two parallel texts, as the Irish service sends them; here each has a single part.
 */
const sublots = { subLots: 'Port Compound', pdfNames: 'Port.pdf' }
/**
 * The lot number is text in the answer, and the test expects the number 41.
 */
const watched = { returnCode: 1, watchList: [{ lotId: '41' }] }

// Each row holds a site, a title, the call, the bare record and the rows expected from it.
// `toEqual` compares whole rows, so an additional field with a value would fail as well.
test.each<[string, string, () => Promise<{ data: unknown }>, object, unknown]>([
  ['QXVLDE', 'watched lots', () => memberApi.getWatchlistLots(5), watched, [{ lotNumber: 41 }]],
  ['QXVLIE', 'places outside of the yards', () => commonApi.getIrelandSublots(), sublots, [{ name: 'Port Compound', file: 'Port.pdf' }]],
  ['QXVLDE', 'documents of a sale', () => memberApi.getGInvoicesList('MBRINV', 'lot', 41), { results: [7100058] }, [{ url: '7100058', number: 7100058 }]],
])('%s: %s are read in a record that is wrapped once more, too', async (siteCode, _name, ask, record, rows) => {
  use(siteCode)
  // The same record is served bare and then inside `data`; both must give the same rows.
  for (const body of [record, { data: record }]) {
    answer = { status: 200, body: JSON.stringify(body) }
    expect((await ask()).data).toEqual(rows)
  }
})

// A vehicle finder page sends the time it started, which differs in each run, so any text passes
// there. The search page sends `isUK` instead.
test.each([['VEHF', { userStartUtcDatetime: expect.any(String) }], ['SRCH', { isUK: false }]] as const)('the groups of %s are asked for in its own way', async (page, body) => {
  use('QXVLDE')
  await loadFacetGroups(undefined, site, page)
  // Two requests go out for the groups, and both must carry the same body.
  expect(seen.map((request) => request.body)).toEqual([body, body])
})

describe('stored procedures', () => {
  // These checks build request bodies only, so they need neither a site nor the server.
  test('values fill the IN parameters in order and leave the definition alone', () => {
    const { params, ...rest } = sprocGateway.createSprocRequestBody('UT462SQL', [77])
    expect(rest).toEqual({ sprocName: 'UT462SQL', schemaName: 'MISPRDOBJ' })
    // One value for three parameters: 77 fills the first, and the others keep what the definition
    // gives them.
    expect(params.map((param) => param.paramValue)).toEqual([77, '0.0.0.0', undefined])
    // The first parameter no longer holds 77, which proves that the earlier request did not write
    // into the shared definition.
    expect(sprocGateway.createSprocRequestBody('UT462SQL').params[0].paramValue).toBe('')
  })

  // The schema depends on the procedure as well as on the options. The British flag or the British
  // site code moves the first procedure to `MDSOBJUK`, while the last one stays in `MDSOBJUS` even
  // for that site.
  test.each([
    ['MBRWBSLAUCSQL', undefined, 'MDSOBJUS'],
    ['MBRWBSLAUCSQL', { hasBritishProcedures: true }, 'MDSOBJUK'],
    ['MBRWBSLAUCSQL', { siteCode: 'QXVLUK' }, 'MDSOBJUK'],
    ['MBRWBYRDBSSQL', { siteCode: 'QXVLUK' }, 'MDSOBJUS'],
  ] as const)('%s with %j goes to %s', (key, options, schemaName) => {
    // The values are left empty because only the choice of schema is examined.
    expect(sprocGateway.createSprocRequestBody(key, [], options).schemaName).toBe(schemaName)
  })
})

describe('the roles that come with an answer', () => {
  const roles = { buyerNumber: 5, memberId: 6 }

  // The last entry of a row brings both outcomes into one form: a success passes through, and a
  // failure is caught and returned as a value, so the same expectations serve both.
  test.each([
    ['a success', 200, [1, 2], (request: Promise<any>) => request],
    ['a failure', 400, [{ code: 'MISSING_FIELD' }], (request: Promise<any>) => request.catch((failure) => failure)],
  ])('are handed on before %s is told', async (_name, status, result, settled) => {
    use('QXVLUS')
    const refreshed = vi.fn()
    // The watcher is a function that returns the actual receiver, so the spy stands one level
    // deeper.
    secureMds.setRolesWatcher(() => refreshed)
    // Roles and result travel side by side in one answer, and the caller must get the result alone
    // as `data`.
    answer = { status, body: JSON.stringify({ appRoles: roles, result }) }
    expect(await settled(secureMds.getSavedSearches())).toMatchObject({ status, data: result })
    // Checked directly after the call has settled, so roles that were handed on later would be
    // missed and fail the test.
    expect(refreshed).toHaveBeenCalledExactlyOnceWith(roles)
  })
})

// `getMyBids` combines several procedures here, and they do not weigh the same: the current bids
// are required, the rest is optional.
test('open bids that fail are missing from the list, without the current ones there is none', async () => {
  use('QXVLMEA')
  // Column names come in capitals, and `LOTNUMBER` has to end up as `lotNumber`.
  const current = { resultList: [{ LOTNUMBER: 41 }], resultSize: 1 }
  // Only the current bids succeed. Their lot is still returned, and `isIncomplete` tells that the
  // list lacks something.
  answer = ({ request }) => (request.endsWith('MBRWBGCBIDSQL') ? { status: 200, body: JSON.stringify(current) } : { status: 500, body: '' })
  expect((await memberApi.getMyBids({ memberId: 5 })).data).toMatchObject({ results: [{ lotNumber: 41 }], isIncomplete: true })
  // Now the reverse: another procedure succeeds and the current bids fail, which must reject
  // instead of giving an empty list.
  answer = ({ request }) => (request.endsWith('WB954ASQL') ? { status: 200, body: '{"resultList":[]}' } : { status: 500, body: '' })
  await expect(memberApi.getMyBids({ memberId: 5 })).rejects.toMatchObject({ status: 500 })
})

// The member is number 5 throughout. The status is read without regard to case, and 'Winning' is
// enough to lead; with 'Unknown' the text '5' in `high_bidder` decides. A master broker numbered 5
// leads even though the status says OUTBID, and then `broker_bid` 650 is the maximum. For the
// outbid member the amount comes from a field whose name starts with the member's number,
// `5_member_bid`. An amount with spaces, ' 900 ', becomes 900.
test.each([
  ['leads', { bid_status: 'Winning', max_bid: 700, member_bid: 600 }, { isBuyerHighBiddder: true, isUserOutBid: false, userMaxBid: 700 }],
  ['leads by number', { bid_status: 'Unknown', high_bidder: '5', max_bid: 700 }, { isBuyerHighBiddder: true, isUserOutBid: false, userMaxBid: 700 }],
  ['leads through a broker', { bid_status: 'OUTBID', high_bidder: 9, highbidder_masterbroker_id: 5, broker_bid: 650 },
    { isBuyerHighBiddder: true, isUserOutBid: false, userMaxBid: 650 }],
  ['is outbid', { bid_status: 'outbid', high_bidder: 9, '5_member_bid': 550 }, { isBuyerHighBiddder: false, isUserOutBid: true, userMaxBid: 550 }],
  ['has never bid', { bid_status: 'UNKNOWN', high_bidder: 9 }, { isBuyerHighBiddder: false, isUserOutBid: false, bidStatus: { neverBid: true } }],
  ['has paid', { member_lot_status: 'Paid', invoice_amount: ' 900 ' }, { paymentStatus: 2, invoiceAmount: 900 }],
])('in lists that come in pages a member who %s', async (_, document, row) => {
  use('paged CA')
  answer = { status: 200, body: JSON.stringify({ response: { docs: [{ lot_number: 41, ...document }], numFound: 21 } }) }
  // One document but `numFound` 21: the count covers the whole result and not just the page at
  // hand.
  expect((await memberApi.getMyBids({ memberId: 5 })).data).toMatchObject({ results: [{ lotNumber: 41, ...row }], resultCount: 21 })
})

test('a lot that the procedure gives no bid for stands at 0', async () => {
  use('older US')
  // The first lot has a null bid and must show 0, not NaN or a gap. The second has the text
  // "750.00", which must become the number 750.
  answer = { status: 200, body: '{"resultList":[{"LOTNBR":"41","CURRENTBID":null},{"LOTNBR":"42","CURRENTBID":"750.00"}]}' }
  expect((await memberApi.getUpdatedBidInfo([41, 42], 5)).data).toMatchObject([{ lotNumber: 41, displayBidAmount: 0 }, { lotNumber: 42, displayBidAmount: 750 }])
})

// The status is 200 in both halves, so the error code among the output parameters alone decides.
test('a procedure that tells its failure in a good answer has failed', async () => {
  use('older US')
  // The code is padded with a space, as in fixed-width columns.
  const outParams = [{ paramName: 'OUT_ERROR_CODE', paramValue: 'WB99999 ' }]
  answer = { status: 200, body: JSON.stringify({ resultList: [], outParams }) }
  // The failure carries the answer as `data`, so a caller can still read the output parameters.
  await expect(memberApi.getLotsWon({ memberId: 5 })).rejects.toMatchObject({ data: { outParams } })
  // A code of nothing but spaces means no error, and the empty list is then a valid result.
  answer = { status: 200, body: JSON.stringify({ resultList: [], outParams: [{ ...outParams[0], paramValue: ' ' }] }) }
  expect((await memberApi.getLotsWon({ memberId: 5 })).data?.results).toEqual([])
})

test('terms that were accepted before count as accepted, another refusal does not', async () => {
  use('QXVLDE')
  // A repeated acceptance is recognised by the exception's name within the message, because the
  // status is 400 for other refusals too.
  answer = { status: 400, body: '[{"message":"org.ConstraintViolationException: twice"}]' }
  await expect(memberApi.acceptTermsAndConditions(5)).resolves.toEqual({})
  // Same status with another message: this one has to reach the caller.
  answer = { status: 400, body: '[{"message":"closed"}]' }
  await expect(memberApi.acceptTermsAndConditions(5)).rejects.toMatchObject({ status: 400 })
})

// Unlike the other calls tested here, an upload resolves on a refusal too, so its caller must look
// at `respInfo.status`.
test('an upload carries the file and its facts, and its answer whatever the status', async () => {
  use('QXVLUS')
  answer = { status: 413, body: '{"code":"TOO_LARGE"}' }
  const result = await secureMds.uploadDocumentNew({ documentCategoryCode: 'LICENSE' }, 'data:image/png;base64,aGVsbG8=')
  // `data` is the unparsed text of the answer, even though it holds JSON.
  expect(result).toEqual({ respInfo: { status: 413 }, data: '{"code":"TOO_LARGE"}' })
  expect(seen[0].headers['content-type']).toMatch(/^multipart\/form-data; boundary/)
  // The base64 content must arrive decoded, as "hello", ahead of the facts. `[^]*` also matches
  // line breaks, which separate the parts. The field `documentCategoryCode` goes out as
  // `documentCategory`.
  expect(seen[0].body).toMatch(/name="file"; filename="sample.png"[^]*hello[^]*name="json"[^]*{"documentCategory":"LICENSE"}/)
})

test('only the sounds of the language are unpacked, and no endless one', async () => {
  use('QXVLDE')
  const content = new Uint8Array([1])
  // The spy records the names and still lets the writing happen.
  const written = vi.spyOn(documentsFolder, 'write')
  // The first name alone is acceptable. The others each break a rule: they climb out of the
  // folder, lie a level too deep, lie outside of the language, belong to another language or have
  // a different extension.
  const names = ['de-de/sold.mp3', 'de-de/../../evil.mp3', 'de-de/deep/evil.mp3', '../evil.mp3', 'en/sold.mp3', 'de-de/evil.js']
  // 21 million zero bytes pack into very little, so the size of the archive does not reveal them;
  // the unpacked size has to be limited.
  const endless = new Uint8Array(21_000_000)
  answer = { status: 200, body: zipSync({ ...Object.fromEntries(names.map((name) => [name, content])), 'de-de/endless.mp3': endless }, { level: 1 }) }
  await memberApi.downloadSounds('de-de')
  // The first argument of a write is the name, so this shows what was stored, and that the valid
  // sound was kept despite its neighbours.
  expect(written.mock.calls.map(([name]) => name)).toEqual(['de-de/sold.mp3'])
})
