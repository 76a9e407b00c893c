import { commonUtils } from '../i18n/commonUtils'
import { dateTimeUtils } from '../i18n/dateTimeUtils'
import { getBuildSettings } from '../site/buildSettings'
import type { SiteDefinition } from '../site/siteDefinition'
import { rowsOf } from './answerRows'
import { auctionsConverter, type AuctionSchedule } from './auctionsConverter'
import { cacheBuster } from './cacheBuster'
import { cadApi } from './cadApi'
import { finderDataConverter, type FinderOption } from './finderDataConverter'
import { converted, httpClient, outsideClient, path } from './httpClient'
import type { MaxBid } from './liveLotConverter'
import { lotDetailsConverter } from './lotDetailsConverter'
import type { BuildSheet } from './lotReports'
import { searchApi } from './searchApi'
import { site } from './serviceSite'
import { sprocGateway } from './sprocGateway'

const { get, post, put } = httpClient
const sproc = sprocGateway.executeSproc

/** Reference lists are the same for everybody at a site, so the server may keep them under its code. */
const sprocList = (key: Parameters<typeof sproc>[0], values: unknown[] = []) => sproc(key, values, {}, site.siteCode)

const isBritish = () => commonUtils.isUKCompany(site)

const getReferences = (kind: 'makes' | 'models', filter: Record<string, unknown>) =>
  get(path`/gsreference/${site.defaultCountryCode?.toLowerCase()}/api/v1/references/${kind}`, {
    query: { skip_pagination: true, ...filter },
  })

/** Sales of today and the night after it: the service counts a day from five o'clock, universal time. */
const todaysSales = (companyCode: string | undefined) => {
  const today = dateTimeUtils.getCurrentDateByFormat('YYYY-MM-DD')
  const tomorrow = dateTimeUtils.getPastDaysByFormat(-1, 'YYYY-MM-DD')
  return path`/g2/api/v1/sales?siteCode=${companyCode}&fromDateTimeUTC=${today}:0500&toDateTimeUTC=${tomorrow}:0459`
}

type UserNumber = number | string

/** How the live auction tells its users apart: number and token, either of which a guest lacks. */
const as = (userNumber: UserNumber = '', token = '') =>
  ({ headers: { 'X-CUSTOM-AC-WEB-CLIENT-COOKIE': `${userNumber}-${token}` } })

/** The code by which the live auction knows a site's company. */
const auctionCompany = ({ isGlobalStack, companyCode, company }: SiteDefinition) =>
  isGlobalStack ? companyCode : company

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
  prelimBidLimits?: PrelimBidLimits
  buyer?: { buyerNumber?: number | string }
}

interface AuctionEntry {
  auctionToken?: string
  saleMessages?: { countDownTime?: number | string }
}

interface MaxBids {
  myMaxBids?: MaxBid[]
}

interface LiveIncrement {
  highPrice: number
  incrementAmount: number
}

interface LiveIncrements {
  bidIncrements?: LiveIncrement[]
  bidIncrementsByCountry?: Record<string, LiveIncrement[] | undefined>
}

/** Answers of the live auction stand under one more `data`. */
interface Wrapped<T> {
  data: T
}

/** Lots that stand elsewhere than their yard. */
/** An Irish place outside of the yards, and the file that tells about it. */
export interface SublotDocument {
  name: string
  file: string
}

/** Two texts with commas, whose parts belong together by their places. */
function readSublotDocuments({ subLots, pdfNames }: { subLots?: string; pdfNames?: string }): SublotDocument[] {
  if (!subLots || !pdfNames) return []
  const files = pdfNames.split(',')
  return subLots.split(',').flatMap((name, index) => (files[index] ? [{ name: name.trim(), file: files[index].trim() }] : []))
}

/** Versions of the application, whether it asks for a rating, and what its store sells. */
export type VersionAnswer = [
  versions?: { need?: number; must?: number },
  review?: { reviewFlag?: string },
  digitalMembership?: Readonly<Record<string, unknown>>,
]

/** Switches of a site, such as `ENABLE_WESTERN_UNION_ALERT`. */
export type ClientConfigs = Readonly<Record<string, any>>

/** Reference data, auctions, access to the live auction, and what the application asks at its start. */
/** What a playlist of the video platform tells of a film. */
export interface PlaylistItem {
  snippet?: { title?: string; resourceId?: { videoId?: string }; thumbnails?: { default?: { url?: string } } }
}

export const commonApi = {
  // Vehicle finder and forms
  getVehicleTypes: () =>
    converted(
      site.isGlobalStack ? get('/gsreference/lot_types?doc_type=vehicletype')
      : isBritish() ? sprocList('UK643SQL')
      : sprocList('MBRWBGLTCDSQL', [site.siteCode]),
      (answer) => finderDataConverter.convertVehicleTypes(answer, site),
    ),
  getVehicleTypesAndMakes: (typeCode = '') =>
    converted(
      site.isGlobalStack ? getReferences('makes', { lot_type_cd: typeCode })
      : isBritish() ? sprocList('WB776SQL', [typeCode])
      : sprocList('MBRWBMKMSTSQL', [site.siteCode]),
      (answer) => finderDataConverter.convertMakes(answer, site, typeCode),
    ),
  getMakeModels: (makeId: number | string = '') =>
    converted(
      site.isGlobalStack ? getReferences('models', { make_id: makeId })
      : isBritish() ? sprocList('UKWB891SQL')
      : sprocList('MBRWBMKMDLSQL', [site.siteCode]),
      (answer) => finderDataConverter.convertModels(answer, site, makeId),
    ),
  /** The global stack has no such list. */
  getInventoryList: async (): Promise<{ data: FinderOption[] }> =>
    site.isGlobalStack
      ? { data: [] }
      : converted(sproc('C2617SQL', [site.companyCode, site.territory]), finderDataConverter.convertInventoryList),
  getCategoryDefinitions: () => converted(sproc('C3009SQL', [site.siteCode]), rowsOf),
  getCategoryItemDefinitions: () => converted(sproc('C3010SQL', [site.siteCode]), rowsOf),
  getCountryList: () => sprocList('WB886SQL'),
  getStatesList: () => sprocList('WB895SQL'),
  getGSCountryList: () => get('/gsapi/reference-ws/reference/countries'),
  getGSStatesList: (countryCode: string) => get('/gsapi/reference-ws/reference/states', { query: { countryCode } }),
  getGeoData: (zip: string) => get<{ latitude: number; longitude: number; stateCode?: string }[]>(path`/geocode/zip/${zip}`),

  // Yards and lots
  getFacilities: () =>
    converted<FinderOption[]>(
      site.isGlobalStack ? searchApi.getGSFacilities() : searchApi.getFacilitiesForInventory(),
      (yards) => finderDataConverter.convertFacilities(yards, site),
    ),
  getYardsBySiteCode: () =>
    converted(
      sproc('MBRWBYRDBSSQL', [site.siteCode], { siteCode: site.siteCode, company: site.company }, site.siteCode),
      (answer): number[] => rowsOf(answer).map(({ YDYRDNBR }) => YDYRDNBR),
    ),
  getIrelandSublots: () => converted(get('/irelandSublots'), readSublotDocuments),
  getLotDetails: async (query: { lotNumber: number }) => (site.isGlobalStack ? searchApi.getSolrLotDetails(query) : {}),
  getSprocLotImages: (lotNumber: number) =>
    converted(sproc(isBritish() ? 'MBRWBLTIMGSQL' : 'LX906SQL', [lotNumber]), lotDetailsConverter.convertSprocLotImages),
  getSprocOffsiteSaleInfo: (lotNumber: number) =>
    converted(sproc('WB369SQL', [lotNumber]), (answer) => lotDetailsConverter.convertSprocOffsiteInfo(answer, lotNumber)),
  getSprocAdditionalInfoNotes: (lotNumber: number) =>
    converted(sproc('UK628SQL', [lotNumber]), (answer) => lotDetailsConverter.convertSprocLotAdditionalInfoNotes(answer, lotNumber)),
  getAdditionInfoGstack: (lotNumber: number) =>
    get<Wrapped<{ addInfo?: string } | undefined>>(path`/auction_api/${site.auctionTrack}/data/lots/addInfo/${lotNumber}`),
  getBuildSheets: (vin: string, languageCode: string) => get<BuildSheet | undefined>(path`/data/buildsheets/${vin}/${languageCode}`),

  // Auctions. The global stack keeps sales and calendar apart, so there it is two requests
  async getAuctions(): Promise<AuctionSchedule> {
    if (!site.isGlobalStack) return auctionsConverter.convertCadAuctions((await cadApi.getAuctions()).data, site)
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
    return auctionsConverter.convertGsAuctions(today.data, calendar.data, site)
  },
  getG2SaleList: ({ companyCode }: SiteDefinition) => get<Wrapped<any[]>>(`${todaysSales(companyCode)}/`),

  // Access to a live auction
  getLotList(yardNumber: number, lane: string, userNumber: UserNumber = 0, auctionSite: SiteDefinition = site) {
    const yard = auctionSite.isGlobalStack ? yardNumber : String(yardNumber).padStart(3, '0')
    return get(path`/g2/api/v1/lot/${auctionCompany(auctionSite)}${yard}${lane}/false`, as(userNumber, 'JUSTTEMP'))
  },
  getBuyerToken: () => get<Wrapped<{ buyerToken: string }>>('/acs/api/v1/buyerToken'),
  getG2Login: (user: { userNumber?: UserNumber } = {}, buyerToken?: string) =>
    get<Wrapped<{ buyerNumber: string }>>('/g2/api/v1/buyerNumber/get', as(user.userNumber, buyerToken)),
  getG2LoginWithToken: (buyerNumber: UserNumber, token?: string) =>
    token
      ? put<Wrapped<AuctionLogin>>(path`/g2/api/v1/login/${buyerNumber}/${token}`, undefined, as(buyerNumber, token))
      : put<Wrapped<AuctionLogin>>(path`/g2/api/v1/login/${buyerNumber}`, undefined, as(buyerNumber, 'TEMP')),
  /** Answers 412 with an `errorCode` while something keeps the member out. */
  auctionUserLogin: ({ auctionKey, userNumber }: { auctionKey: string; userNumber?: UserNumber }, buyerToken?: string) =>
    get<Wrapped<AuctionEntry | undefined>>(path`/g2/api/v1/buyer/login/${auctionKey}/false?siteCode=${site.siteCode}`, as(userNumber, buyerToken)),
  getUserMaxBids: (
    userNumber: UserNumber | undefined, yardNumber: number, lane: string, buyerToken?: string, auctionId?: number | string,
  ) =>
    site.isGlobalStack
      ? get<Wrapped<MaxBids | undefined>>(path`/g2/api/v1/myMaxBids/get/${site.siteCode}/${auctionId}/${lane}`, as(userNumber, buyerToken))
      : get<Wrapped<MaxBids | undefined>>(path`/g2/api/v1/myMaxBids/get/${site.company}/${yardNumber}/${lane}`, as(userNumber, buyerToken)),
  getUserWatchList: (userNumber: UserNumber | undefined, yardNumber: number, auctionSite: SiteDefinition = site) =>
    get(path`/g2/api/v1/watchlist/get/${auctionCompany(auctionSite)}/${yardNumber}`, as(userNumber, 'JUSTTEMP')),
  getPrelimBidLimits: () => get<Wrapped<{ prelimBidLimits?: PrelimBidLimits }>>('/g2/api/v1/prebidLimits'),
  liveBidIncrementModel: () => get<Wrapped<LiveIncrements>>('/g2/api/v1/config'),
  /** Makes the global stack check the member's right to bid; nobody waits for the answer. */
  loginToNirvana: ({ auctionKey, userNumber, buyerNumber, sessionBuyerToken }: AuctionUser) =>
    get(path`/g2/api/v1/trigger/eligibility/${auctionKey}?language=en`, as(userNumber ?? buyerNumber, sessionBuyerToken)),
  /** Addresses of the messaging service, with commas between. */
  getNiravanRealms: () => get<string>('/nirvana/realms/'),

  // The application itself
  getAppVersionsToUpdate: (platform: 'ios' | 'android') => get<VersionAnswer>(path`/latestVersion/${platform}`),
  getClientConfigs: (request: { siteCode?: string }) => post<ClientConfigs>('/member-startup-api/v1/client-configs', request),
  /** The page's path goes out unchanged. */
  getCmsPage: (pagePath: string) => get(pagePath),
  postReview: (review: { rating: number; review?: string }) => post('/review/', review),

  // Outside companies
  getTutotrials() {
    const { videoApiHost, videoApiKey } = getBuildSettings()
    return outsideClient.get<{ items?: readonly PlaylistItem[] }>(`${videoApiHost}/youtube/v3/playlistItems`, {
      query: { part: 'snippet', maxResults: 50, playlistId: site.tutorialsPlaylistId, key: videoApiKey },
    })
  },
  getGeoIP: () =>
    outsideClient.get<{ countryCode: string; region: string }>(getBuildSettings().geoIpAddress, { timeout: 5000 }),
}
