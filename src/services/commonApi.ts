/*
 * Gives the application one object for calls that go by three routes. `served(name)` yields the
 * operation as the current market's back end offers it, `sproc` runs a stored procedure by its
 * key, and plain `get`, `post` and `put` go to fixed addresses. Where a converter is named,
 * `converted` reshapes the answer before the caller sees it; elsewhere it arrives as sent, and
 * `Wrapped` in the type means that the caller still has to unwrap it. Methods that depend on the
 * market read `site` when they are called, so the site must be set first.
 */
import { getBuildSettings } from '../site/buildSettings'
import type { SiteDefinition } from '../site/siteDefinition'
import { recordOf, rowsOf, type Wrapped } from './answerRows'
import { asAuctionUser, type UserNumber } from './auctionAccess'
import { auctionCompany } from './backEnds/g2Auction'
import { served } from './backEnds/servingBackEnd'
import { finderDataConverter } from './finderDataConverter'
import { converted, httpClient, outsideClient, path } from './httpClient'
import type { MaxBid } from './liveLotConverter'
import { lotDetailsConverter } from './lotDetailsConverter'
import type { BuildSheet } from './lotReports'
import { site } from './serviceSite'
import { sprocGateway, sprocList } from './sprocGateway'
import { todaysSales } from './todaysSales'

/**
 * Taken off their object, so they are called without `this`.
 */
const { get, post, put } = httpClient
const sproc = sprocGateway.executeSproc

interface AuctionUser {
  auctionKey: string
  userNumber?: UserNumber
  buyerNumber?: UserNumber
  sessionBuyerToken?: string
}

/** How much a member may commit by maximum bids, and has. */
export interface PrelimBidLimits {
  maxPrebidCount: number
  maxPrebidAmount: number
  usedPrebidCount: number
  usedPrebidAmount: number
}

interface AuctionLogin {
  /** "GUEST" for a member whose account may only watch. */
  sessionBuyerToken: string
  /**
   * Any of the four limits may be absent, so each needs a check or a default before it is used.
   */
  prelimBidLimits?: Partial<PrelimBidLimits>
  buyer?: { buyerNumber?: number | string }
}

interface MaxBids {
  myMaxBids?: MaxBid[]
}

/** An Irish place outside of the yards, and the file that tells about it. */
export interface SublotDocument {
  name: string
  file: string
}

/** Two texts with commas, whose parts belong together by their places. */
function readSublotDocuments(answer: unknown): SublotDocument[] {
  // With "A, B" and "a.pdf" the result is A alone, since the second place has no file. If either
  // text is missing the list is empty. Names and files are trimmed after splitting, so spaces
  // around the commas do no harm.
  const { subLots, pdfNames } = recordOf(answer)
  if (!subLots || !pdfNames) return []
  const files = pdfNames.split(',')
  return String(subLots).split(',').flatMap((name, index) => (files[index] ? [{ name: name.trim(), file: files[index].trim() }] : []))
}

/** Versions of the application, whether it asks for a rating, and what its store sells. */
type VersionAnswer = [
  versions?: { need?: number; must?: number },
  review?: { reviewFlag?: string },
  digitalMembership?: Readonly<Record<string, unknown>>,
]

/** Switches of a site, such as `ENABLE_WESTERN_UNION_ALERT`. */
type ClientConfigs = Readonly<Record<string, any>>

/** What a playlist of the video platform tells of a film. */
export interface PlaylistItem {
  /**
   * Each level is optional, so a reader has to allow for an entry without a title, a film or a
   * picture.
   */
  snippet?: { title?: string; resourceId?: { videoId?: string }; thumbnails?: Partial<Record<'default' | 'high', { url?: string }>> }
}

/** Reference data, auctions, access to the live auction, and what the application asks at its start. */
export const commonApi = {
  // Vehicle finder and forms
  getVehicleTypes: () => converted(served('getVehicleTypes')(), (answer) => finderDataConverter.convertVehicleTypes(answer, site)),
  // The code goes into the request and again to the converter, so both work with the same type, or
  // with the same default when none is given.
  getVehicleTypesAndMakes: (typeCode = '') =>
    converted(served('getVehicleTypesAndMakes')(typeCode), (answer) => finderDataConverter.convertMakes(answer, site, typeCode)),
  getMakeModels: (makeId: number | string = '') =>
    converted(served('getMakeModels')(makeId), (answer) => finderDataConverter.convertModels(answer, site, makeId)),
  getInventoryList: served('getInventoryList'),
  getCategoryItemDefinitions: () => converted(sproc('C3010SQL', [site.siteCode]), rowsOf),
  getCountryList: () => sprocList('WB886SQL'),
  getStatesList: () => sprocList('WB895SQL'),
  getGSCountryList: () => get('/gsapi/reference-ws/reference/countries'),
  getGSStatesList: (countryCode: string) => get('/gsapi/reference-ws/reference/states', { query: { countryCode } }),
  // `path` encodes the values put into it: "SW1A 1AA" goes out as `SW1A%201AA`. The answer is a
  // list, so check for a first entry before reading it.
  getGeoData: (zip: string) => get<{ latitude: number; longitude: number; stateCode?: string }[]>(path`/geocode/zip/${zip}`),

  // Yards and lots
  getFacilities: () => converted(served('getFacilities')(), (yards) => finderDataConverter.convertFacilities(yards, site)),
  // The site code serves both as the procedure's value and among the options from which the schema
  // is chosen. Rows are reduced to bare numbers: a row with `YDYRDNBR` 7 becomes 7.
  getYardsBySiteCode: () =>
    converted(
      sproc('MBRWBYRDBSSQL', [site.siteCode], { siteCode: site.siteCode, hasBritishProcedures: site.hasBritishProcedures }, site.siteCode),
      (answer): number[] => rowsOf(answer).map(({ YDYRDNBR }) => YDYRDNBR),
    ),
  getIrelandSublots: () => converted(get('/irelandSublots'), readSublotDocuments),
  // Markets differ in the procedure but share one converter, so both answers must be readable by
  // it.
  getSprocLotImages: (lotNumber: number) =>
    converted(sproc(site.hasBritishProcedures ? 'MBRWBLTIMGSQL' : 'LX906SQL', [lotNumber]), lotDetailsConverter.convertSprocLotImages),
  // The lot number is passed on to the converter too, beside its use as the procedure's value.
  getSprocOffsiteSaleInfo: (lotNumber: number) =>
    converted(sproc('WB369SQL', [lotNumber]), (answer) => lotDetailsConverter.convertSprocOffsiteInfo(answer, lotNumber)),
  getSprocAdditionalInfoNotes: (lotNumber: number) =>
    converted(sproc('UK628SQL', [lotNumber]), (answer) => lotDetailsConverter.convertSprocLotAdditionalInfoNotes(answer, lotNumber)),
  getAdditionInfoGstack: (lotNumber: number) =>
    get<Wrapped<{ addInfo?: string } | undefined>>(path`/auction_api/${site.auctionTrack}/data/lots/addInfo/${lotNumber}`),
  getBuildSheets: (vin: string, languageCode: string) => get<BuildSheet | undefined>(path`/data/buildsheets/${vin}/${languageCode}`),

  // Auctions
  getAuctions: served('getAuctions'),
  // Uses the company of the site it is given, which need not be the current one. The address is an
  // ordinary template because `path` would encode the slashes inside it.
  getG2SaleList: ({ companyCode }: SiteDefinition) => get<Wrapped<any[]>>(`${todaysSales(companyCode)}/`),

  // Access to a live auction
  getLotList: served('getLotList'),
  getBuyerToken: served('getBuyerToken'),
  sprocToLogBuyerToSale: served('sprocToLogBuyerToSale'),
  // A guest passes nothing: the default object prevents a read from undefined, and the header then
  // carries only a hyphen.
  getG2Login: (user: { userNumber?: UserNumber } = {}, buyerToken?: string) =>
    get<Wrapped<{ buyerNumber: string }>>('/g2/api/v1/buyerNumber/get', asAuctionUser(user.userNumber, buyerToken)),
  // With a token, it is part of both the address and the header. Without one the address ends at
  // the buyer number and the header says TEMP, as in `123456-TEMP`. The undefined argument means
  // that no body is sent.
  getG2LoginWithToken: (buyerNumber: UserNumber, token?: string) =>
    token
      ? put<Wrapped<AuctionLogin>>(path`/g2/api/v1/login/${buyerNumber}/${token}`, undefined, asAuctionUser(buyerNumber, token))
      : put<Wrapped<AuctionLogin>>(path`/g2/api/v1/login/${buyerNumber}`, undefined, asAuctionUser(buyerNumber, 'TEMP')),
  auctionUserLogin: served('auctionUserLogin'),
  getUserMaxBids: (
    userNumber: UserNumber | undefined, yardNumber: number, lane: string, buyerToken?: string, auctionId?: number | string,
  ) => {
    // The global stack names a sale by site code and `auctionId`, the other sites by company and
    // yard. `auctionId` is optional in the signature, yet a global stack site needs it for a
    // meaningful address.
    const [company, sale] = site.isGlobalStack ? [site.siteCode, auctionId] : [site.company, yardNumber]
    return get<Wrapped<MaxBids | undefined>>(path`/g2/api/v1/myMaxBids/get/${company}/${sale}/${lane}`, asAuctionUser(userNumber, buyerToken))
  },
  // The default site is evaluated at each call, so it is the one current then. There is no token
  // parameter: the header has the fixed JUSTTEMP beside the user's number.
  getUserWatchList: (userNumber: UserNumber | undefined, yardNumber: number, auctionSite: SiteDefinition = site) =>
    get(path`/g2/api/v1/watchlist/get/${auctionCompany(auctionSite)}/${yardNumber}`, asAuctionUser(userNumber, 'JUSTTEMP')),
  // Takes no user and sets no auction header of its own, unlike its neighbours.
  getPrelimBidLimits: () => get<Wrapped<{ prelimBidLimits?: Partial<PrelimBidLimits> }>>('/g2/api/v1/prebidLimits'),
  liveBidIncrementModel: served('liveBidIncrementModel'),
  /** Makes the global stack check the member's right to bid; nobody waits for the answer. */
  loginToNirvana: ({ auctionKey, userNumber, buyerNumber, sessionBuyerToken }: AuctionUser) =>
    get(path`/g2/api/v1/trigger/eligibility/${auctionKey}?language=en`, asAuctionUser(userNumber ?? buyerNumber, sessionBuyerToken)),
  /** Addresses of the messaging service, with commas between. */
  getNiravanRealms: () => get<string>('/nirvana/realms/'),

  // The application itself
  getAppVersionsToUpdate: (platform: 'ios' | 'android') => get<VersionAnswer>(path`/latestVersion/${platform}`),
  getClientConfigs: (request: { siteCode?: string }) => post<ClientConfigs>('/member-startup-api/v1/client-configs', request),
  /** The page's path goes out unchanged. */
  getCmsPage: (pagePath: string) => get(pagePath, { isPage: true }),
  postReview: (review: { rating: number; review?: string }) => post('/review/', review),

  // Outside companies
  getTutotrials() {
    // Read at the call and not when the module loads, because the settings are installed later
    // than that.
    const { videoApiHost, videoApiKey } = getBuildSettings()
    return outsideClient.get<{ items?: readonly PlaylistItem[] }>(`${videoApiHost}/youtube/v3/playlistItems`, {
      query: { part: 'snippet', maxResults: 50, playlistId: site.tutorialsPlaylistId, key: videoApiKey },
    })
  },
  // Gives up after 5 seconds, and the answer may be undefined, so callers need a country to fall
  // back on.
  getGeoIP: () =>
    outsideClient.get<{ countryCode: string; region: string } | undefined>(getBuildSettings().geoIpAddress, { timeout: 5000 }),
}
