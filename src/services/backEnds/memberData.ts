/*
 * Handles sign-in, documents, watched lots and saved searches through `secureMds`. Many members
 * are that module's functions themselves; the others rearrange arguments or convert answers into
 * the shared shapes.
 */
import { listOf } from '../answerRows'
import { converted, httpClient } from '../httpClient'
import { secureMds } from '../secureMds'
import { storedSearch, type BackEnd } from './backEnd'
import { searchSaved } from './procedures'

/** The member-data service, on sites with `enableMds`. */
export const memberData = {
  getQuickPicksCategory: secureMds.getQuickPicksCategory,
  getQuickPicksItems: secureMds.getQuickPicksItems,

  login: secureMds.login,
  // Returns a plan and sends nothing itself.
  logoutRequest: () => httpClient.plan('/mds-api/v1/member/logout'),
  acceptTermsAndConditions: secureMds.acceptTermsAndConditions,
  getMemberLicenses: secureMds.getDocument,
  getDocumentTypes: secureMds.getDocumentCategoryNames,
  // A missing type gives an empty category code. The picture and the progress callback travel
  // beside the record, and `referenceId` goes inside it.
  uploadLicense: ({ fileUri, type, country, state, number, expiry, referenceId }, _memberId, onProgress) =>
    secureMds.uploadDocumentNew(
      {
        documentCategoryCode: type?.documentCategoryCode ?? '',
        documentCountry: country?.code,
        documentState: state,
        documentNumber: number,
        documentExpiry: expiry,
        referenceId,
      },
      fileUri,
      onProgress,
    ),

  // The answer's content is dropped: an empty object reports a plain success.
  addToWatchlist: (lotNumber) => converted(secureMds.addToWatchlist(lotNumber), () => ({})),
  removeFromWatchlist: secureMds.removeFromWatchlist,
  // This answer holds bare lot numbers rather than rows, so each is wrapped as a watched lot.
  getWatchlistLots: () =>
    converted(secureMds.getWatchlistLots(), (answer) => listOf(answer?.lotNumbers).map((lotNumber) => ({ lotNumber: Number(lotNumber) }))),
  getSavedSearches: () =>
    converted(secureMds.getSavedSearches(), (answer) =>
      listOf(answer).map((row) => storedSearch(row.savedSearchId, row.searchName, row.searchString))),
  // `searchSaved` turns the answer into the result that may carry a refusal.
  saveSearch: (search) => converted(secureMds.saveSearch(search), searchSaved),
  deleteSavedSearch: secureMds.deleteSavedSearch,
} satisfies Partial<BackEnd>
