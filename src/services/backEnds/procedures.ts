/*
 * Carries out the operations of a site mainly by calling stored procedures by name, with
 * parameters in a fixed order, and converting their rows. Login, logout and the upload of a
 * licence go to plain addresses instead. The site is read inside each operation, so its codes are
 * those of the moment of the call. In servingBackEnd this object is spread first, and families
 * spread after it replace operations of the same name.
 */
import { fileTransfer } from '../../platform/fileTransfer'
import { rowsOf } from '../answerRows'
import { documentConverters } from '../documentConverters'
import { finderDataConverter } from '../finderDataConverter'
import { asMember, changesSession, converted, httpClient } from '../httpClient'
import { lotListConverter } from '../lotListConverter'
import type { LotListResult } from '../lotListRecords'
import { memberConverter } from '../memberConverter'
import { searchApi } from '../searchApi'
import { apiHost, site } from '../serviceSite'
import { readProcedure, sprocGateway, sprocList } from '../sprocGateway'
import { storedSearch, type BackEnd } from './backEnd'

const { post } = httpClient
const sproc = sprocGateway.executeSproc

/** How the procedure calls a lot that cannot be watched; it says so in a good answer. */
const HAS_HIGH_BID = 'WB94806'

/**
 * Gives the trimmed value of the first out parameter. Missing, null and blank all become
 * undefined, which searchSaved passes on as no refusal.
 */
const firstOutParam = (answer: any) => String(answer?.outParams?.[0]?.paramValue ?? '').trim() || undefined

/** A search that is not kept is reported in an answer that otherwise succeeds. */
export const searchSaved = (answer: unknown) => ({ refusal: firstOutParam(answer) })

/** The oldest services, mostly stored procedures: what no other service does for a site off the global stack, they do. */
export const procedures = {
  getVehicleTypes: () => (site.hasBritishProcedures ? sprocList('UK643SQL') : sprocList('MBRWBGLTCDSQL', [site.siteCode])),
  // Only the British procedure receives typeCode; the other is asked by site code alone, whatever
  // type was chosen.
  getVehicleTypesAndMakes: (typeCode) => (site.hasBritishProcedures ? sprocList('WB776SQL', [typeCode]) : sprocList('MBRWBMKMSTSQL', [site.siteCode])),
  getMakeModels: () => (site.hasBritishProcedures ? sprocList('UKWB891SQL') : sprocList('MBRWBMKMDLSQL', [site.siteCode])),
  getInventoryList: () => converted(sproc('C2617SQL', [site.companyCode, site.territory]), finderDataConverter.convertInventoryList),
  getFacilities: searchApi.getFacilitiesForInventory,
  getQuickPicksCategory: () => converted(sproc('C3009SQL', [site.siteCode]), rowsOf),
  getQuickPicksItems: () => converted(sproc('C3010SQL', [site.siteCode]), rowsOf),

  // signal stands after the spread, so the caller's own signal is the one that is used.
  login: ({ username, password }, signal) => post('/login', { username, password }, { ...changesSession, signal }),
  logoutRequest: () => httpClient.plan('/logout'),
  acceptTermsAndConditions: (memberId) => sproc('C2710SQL', [memberId]),
  getBuyerInfo: (memberId) => converted(sproc('C2350SQL', [memberId], asMember, site.siteCode), memberConverter.convertBuyerInfo),
  // Resolves without a request, so callers can await it as they would on any back end.
  saveSecurityQuestions: async () => {},
  getMemberLicenses: (memberId) => converted(sproc('WB096SQL', [memberId]), documentConverters.convertMemberLicenses),
  // Answers with an empty list without a request; uploadLicense below takes nothing but the file
  // from its first argument.
  getDocumentTypes: async () => ({ data: [] }),
  /** A picture alone; somebody there sees what it is. */
  uploadLicense: ({ fileUri }, memberId, onProgress) =>
    fileTransfer.upload(`${apiHost()}/csidsupload`, [{ name: 'file', fileUri }], {
      headers: { memberId: String(memberId), country: site.contentCountryCode ?? '' },
      onProgress,
    }),

  // Success of the call does not mean that the lot is now watched. An out parameter of "WB94806"
  // gives hasHighBid true; any other value, or none, gives false.
  addToWatchlist: (lotNumber, memberId) =>
    converted(sproc('WB948SQL', [memberId, lotNumber], asMember), (answer) => ({ hasHighBid: firstOutParam(answer) === HAS_HIGH_BID })),
  removeFromWatchlist: (lotNumber, memberId) => sproc('WB949SQL', [memberId, lotNumber], asMember),
  // The lot number is made a number, while the yard number is handed on as it came.
  getWatchlistLots: (memberId) =>
    converted(sproc('WB925SQL', [memberId], asMember), (answer) =>
      rowsOf(answer).map(({ SLLOTNBR, SLYRDNBR }) => ({ lotNumber: Number(SLLOTNBR), yardNumber: SLYRDNBR }))),
  getSavedSearches: (memberId) =>
    converted(sproc('MBRWBSSRCHSQL', [site.siteCode, memberId], asMember), (answer) =>
      rowsOf(answer).map((row) => storedSearch(row.SEARCHKEY, row.SEARCHNAME, row.SEARCHSTRING))),
  // Parameters are told apart by position alone, so their order must not change. The answer goes
  // through searchSaved, and callers have to look at refusal even when the call succeeds.
  saveSearch: ({ searchName, searchString }, memberId) =>
    converted(sproc('MBRWBCRSDSSQL', [site.siteCode, memberId, 0, searchName, searchString], asMember), searchSaved),
  deleteSavedSearch: (searchId, memberId) => sproc('MBRWBDLSSRSQL', [site.siteCode, memberId, searchId], asMember),

  /** Open and current bids come apart; the open ones may be missing. */
  async getMyBids({ memberId }) {
    // Both requests run side by side. Only the open bids have a catch: their failure becomes an
    // empty list marked isIncomplete. A failure of the current bids rejects the whole operation.
    const [open, current] = await Promise.all([
      converted(readProcedure('WB954ASQL', [memberId, 0], asMember), lotListConverter.convertMyBidsOpenSprocs)
        .catch(() => ({ data: { results: [], isIncomplete: true } as LotListResult })),
      converted(readProcedure('MBRWBGCBIDSQL', [site.siteCode, memberId, 0], asMember), lotListConverter.convertMyBidsCurrentSprocs),
    ])
    // Open bids come before current ones, and an answer without results adds nothing.
    const results = [open, current].flatMap(({ data }) => data.results ?? [])
    // The list comes whole, so its length is the count: two open and three current bids give 5. If
    // the open ones failed, the count is 3 and isIncomplete is true.
    return { data: { results, resultCount: results.length, isIncomplete: open.data.isIncomplete } }
  },
} satisfies Partial<BackEnd>
