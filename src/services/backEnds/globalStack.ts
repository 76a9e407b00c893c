/*
 * Serves searches, accounts, bids, lists and auctions for global-stack sites, with offers and
 * documents spread in from two neighbouring modules. A call goes out through `httpClient` or
 * `searchApi`, and converters then bring most answers into the shapes that `BackEnd` promises.
 * Requests made for a member pass `asMember` as an option. Where a site has no such service, the
 * member completes with an empty result, so callers need no special case.
 */
import { dateTimeUtils } from '../../i18n/dateTimeUtils'
import { listOf, recordOf, type Wrapped } from '../answerRows'
import { auctionsConverter } from '../auctionsConverter'
import { cacheBuster } from '../cacheBuster'
import { asMember, changesSession, converted, httpClient, path } from '../httpClient'
import { lotBiddingConverter } from '../lotBiddingConverter'
import { lotListConverter } from '../lotListConverter'
import type { LotListResult } from '../lotListRecords'
import { memberConverter } from '../memberConverter'
import { searchApi } from '../searchApi'
import { searchResultConverter } from '../searchResultConverter'
import { site } from '../serviceSite'
import { todaysSales } from '../todaysSales'
import { storedSearch, VISITOR, type BackEnd, type MemberListRequest } from './backEnd'
import { globalStackDocuments } from './globalStackDocuments'
import { memberOffers } from './memberOffers'

/**
 * `delete` is a reserved word and cannot name a variable, hence `remove`.
 */
const { get, post, delete: remove } = httpClient

/**
 * Accepting the terms posts this fixed list, whichever member asks.
 */
const MEMBER_TERMS = [{ content: null, legalType: 'TermsAndConditions', url: null, version: null }]

/** A page of lots won, lost or bid on. */
const listAt =
  (address: string) =>
  ({ memberId, filter: { from, to } = {}, justCount = false, pageNumber, sort, sortReverse: sortDirection }: MemberListRequest) =>
    get<LotListResult>(address, {
      ...asMember,
      query: { justCount, pageNumber, from, to, sort, sortDirection },
      // The converter gets `justCount` and the member's number as well, since the answer alone
      // does not tell it what was asked.
      convert: (answer) => lotListConverter.convertGsMasterLots(answer, justCount, memberId, site),
    })

/**
 * For a site whose default country is US, 'makes' leads to
 * `/gsreference/us/api/v1/references/makes`. The filter is spread last, so a key of the same name
 * in it would override `skip_pagination`.
 */
const getReferences = (kind: 'makes' | 'models', filter: Record<string, unknown>) =>
  get(path`/gsreference/${site.defaultCountryCode?.toLowerCase()}/api/v1/references/${kind}`, {
    query: { skip_pagination: true, ...filter },
  })

/**
 * A function rather than a constant, so the site's codes are read at each bid and not once at
 * load. Each caller spreads the result into its own body.
 */
const bidder = () => ({ companyCode: site.companyCode, site: site.siteCode, country: site.defaultCountryCode })

/** The services of the sites with `isGlobalStack`. They report refusals in `data.metadata.errorCode` of a successful answer. */
export const globalStack = {
  ...memberOffers,
  ...globalStackDocuments,
  getVehicleTypes: () => get('/gsreference/lot_types?doc_type=vehicletype'),
  getVehicleTypesAndMakes: (typeCode) => getReferences('makes', { lot_type_cd: typeCode }),
  getMakeModels: (makeId) => getReferences('models', { make_id: makeId }),
  // Completes with no choices and sends nothing.
  getInventoryList: async () => ({ data: [] }),
  getFacilities: searchApi.getGSFacilities,
  getQuickPicksCategory: searchApi.getQuickPicksCategory,
  getQuickPicksItems: searchApi.getQuickPicksItems,

  // The signal is joined to the session options, so the caller can abort a sign-in that is still
  // running.
  login: ({ username, password }, signal) => post('/gslogin', { username, password }, { ...changesSession, signal }),
  // Only plans the request; whoever calls this has to send it.
  logoutRequest: () => httpClient.plan('/gslogout', { countryCode: 'es' }),
  // A failed request goes to the converter, and what that returns or throws decides how the
  // promise ends. A successful answer passes through unchanged.
  acceptTermsAndConditions: () =>
    post('/gsapipost/members-ws/legal/acceptance', MEMBER_TERMS).catch(memberConverter.gsConvertAcceptTerms),
  getBuyerInfo: () => converted(get('/gsapi/members-ws/members/me'), memberConverter.gsConvertBuyerInfo),
  saveSecurityQuestions: (answers) => post('/gsapipost/members-ws/v1/members/security/questions', answers, asMember),

  // The undefined body keeps `asMember` in third place, where the options belong. The answer is
  // replaced by an empty object, so `hasHighBid` is never set here.
  addToWatchlist: (lotNumber) =>
    converted(post(path`/secure/mcs/api/v1/member/add/watch-list/${lotNumber}`, undefined, asMember), () => ({})),
  removeFromWatchlist: (lotNumber) => remove(path`/secure/mcs/api/v1/member/remove/watch-list/${lotNumber}`, undefined, asMember),
  // The rows name the lot `lotId`; it is turned into a number because `WatchedLot` promises one.
  // No yard is given.
  getWatchlistLots: () =>
    converted(get('/secure/mcs/api/v1/member/watchList', asMember), (answer) =>
      listOf(recordOf(answer).watchList).map(({ lotId }) => ({ lotNumber: Number(lotId) }))),
  // The rows lie one level down, under `data`, and `storedSearch` trims key and name while leaving
  // the search text as it came.
  getSavedSearches: () =>
    converted(get('/secure/mcs/api/v1/member/saved-searches'), (answer) =>
      listOf(answer?.data).map((row) => storedSearch(row.searchId, row.searchName, row.searchCriteriaAsString))),
  /** The search string is JSON, whose fields are kept beside the name. */
  saveSearch: async ({ searchName, searchString }) =>
    converted(post('/secure/mcs/api/v1/member/save-search', { searchName, ...JSON.parse(searchString) }, asMember), () => ({})),
  // The member's number is not part of the address; `asMember` goes in as an option instead, after
  // an undefined body.
  deleteSavedSearch: (searchId) => remove(path`/secure/mcs/api/v1/member/delete/saved-searches/${searchId}`, undefined, asMember),

  /** A lowered maximum is checked apart, because it is mostly a slip of the finger. */
  submitBid({ lotNumber, currentBid, maxBid, myCurrentMaxBid, incrementBid: wanted }) {
    // Exactly 1 asks for bidding in steps; any other value, or none, gives 'N'. Both addresses
    // below send it.
    const incrementBid = wanted === 1 ? 'Y' : 'N'
    const isMistyped = !!myCurrentMaxBid && !!maxBid && currentBid < maxBid && currentBid <= myCurrentMaxBid
    return isMistyped
      ? post('/gssubmitbid/acs/api/v1/lot/mistypedbid', { lotNumber, bidAmount: maxBid, incrementBid, ...bidder() }, asMember)
      : post('/gssubmitbid/acs/api/v1/lot/prelimbid', { lotNumber, currentBid, incrementBid, maxBid, ...bidder() }, asMember)
  },
  // The price arrives as `maxBid` and is sent as `bidAmount`, the member's number as
  // `buyerNumber`.
  submitBuyItNow: ({ lotNumber, maxBid: bidAmount, memberId: buyerNumber }) =>
    post('/gsauctions/acs/api/v1/lot/buyitnow', { lotNumber, bidAmount, buyerNumber, ...bidder() }, asMember),
  submitMakeAnOffer: (offer) => post('/submitmakeanoffer/', offer, asMember),
  submitCounterBid: (counter) => post('/submitcounterbid/', counter, asMember),

  // Only the number 1 leads to the public search data, whose converter also needs the site and is
  // therefore wrapped. Every other number, 0 included, asks the auction service. The two answers
  // differ in shape, so each branch has a converter of its own.
  getDynamicLotDetails: (buyerNumber, lotId) =>
    buyerNumber === VISITOR
      ? converted(searchApi.getSolrPublicBidInfoDetails({ lotNumber: lotId }), (answer) => lotBiddingConverter.getGsDynamicLotDetails(answer, site))
      : converted(get('/gsauctions/acs/api/v1/dynamic-lot-details', { query: { buyerNumber, lotId } }), lotBiddingConverter.GsDynamicLotDetails),
  /** Everybody is told, guests too. */
  getUpdatedBidInfo: (lotNumbers, memberId) =>
    converted(searchApi.getSolrPublicBidInfoDetails({ lotNumber: lotNumbers.join(' ') }), (answer) =>
      searchResultConverter.convertUpdateDynamicResult(answer, site, memberId)),
  // An empty list means that the service tells no steps; no request is made.
  getBidIncrementsFromApi: async () => ({ data: [] }),

  getMyBids: listAt('/data/gs/v1/my-bids'),
  getLotsWon: listAt('/data/gs/v1/lots-won'),
  getLotsLost: listAt('/data/gs/v1/lots-lost'),

  /** Sales and calendar are kept apart. */
  async getAuctions() {
    // Both requests run side by side, and if either fails the whole call fails. The names on the
    // left follow the order of the array, so the two must be changed together. The calendar is
    // asked for 42 days from the start of the user's current day.
    const [today, calendar] = await Promise.all([
      get(`${todaysSales(site.companyCode)}&${cacheBuster()}`),
      get(`/gsauctions/acs/api/v1/auction/calendar?${cacheBuster()}`, {
        query: {
          companyCode: site.companyCode,
          numberOfDays: 42,
          startTimestamp: dateTimeUtils.getSolrUserCurrentDayinEPOCH(),
        },
      }),
    ])
    // The sales go in first and the calendar second; the converter joins them into one schedule.
    return auctionsConverter.convertGsAuctions(today.data, calendar.data, site)
  },
  // The first `data` is the body of the answer, the second the wrapper inside it. A body without
  // that wrapper makes the call reject.
  getBuyerToken: async () => (await get<Wrapped<{ buyerToken: string }>>('/acs/api/v1/buyerToken')).data.data.buyerToken,
  sprocToLogBuyerToSale: async () => {},
} satisfies Partial<BackEnd>
