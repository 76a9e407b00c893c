/*
 * Reads, saves and deletes a member's searches through memberApi and brings the outcome into the
 * store. A successful save raises the count and then reads the list again, while a delete lowers
 * the count and leaves the list as it is. Failures of the service do not reject: reading puts them
 * into the store, and the other two resolve to false.
 */
import { i18n } from '../../i18n/i18n'
import { logFailure } from '../../platform/logFailure'
import type { HttpFailure } from '../../services/httpClient'
import { memberApi } from '../../services/memberApi'
import { searchResultConverter } from '../../services/searchResultConverter'
import { ACTION_TYPES } from '../../state/actionTypes'
import type { AppState, DeferredAction } from '../../state/appState'
import { watchSession } from '../../state/member/memberSession'
import { describeFailure, errorActions } from '../../state/messages/errorActions'
import { snackbarActions } from '../../state/messages/snackbarActions'
import { savedSearchConverter } from './savedSearchConverter'
import type { SearchQuery } from './searchQuery'

/**
 * Without a signed-in member the request still goes out, with 0 as the number.
 */
const memberNumber = ({ auth }: AppState) => auth.user?.memberId ?? 0

/** The stored procedure reports a refusal in an answer that otherwise succeeds. */
const refusalOf = (answer: any): string => String(answer?.outParams?.[0]?.paramValue ?? '').trim()

/**
 * Only these codes have a text under saveSearchResponse; any other code gets the general
 * search.saveFailed, so a new code needs its text before it is added here.
 */
const REFUSALS = ['MBRWBCRSDS04', 'MBRWBCRSDS99']

const refusalText = (code: string) => i18n.translate(REFUSALS.includes(code) ? `saveSearchResponse.${code}` : 'search.saveFailed')

/** The searches that a member keeps with the member service. */
export const savedSearchActions = {
  /** Silent: the list shown stays until the new one is there. */
  getSavedSearches:
    (silent = false): DeferredAction<Promise<void>> =>
    async (dispatch, getState) => {
      // Has to start before the first await, so that it watches the session that asked. If the
      // member changes meanwhile, neither the list nor the failure reaches the store.
      const isSameMember = watchSession()
      const { siteConfig } = getState()
      // Silent leaves out only this loader; a failure is stored in both modes.
      if (!silent) dispatch({ type: ACTION_TYPES.SET_LOADER_SAVEDSEARCHES })
      try {
        const { data } = await memberApi.getSavedSearches(memberNumber(getState()))
        const { gsConvert, mdsconvert, convert } = savedSearchConverter
        // The global stack wins over enableMds. The converters are called detached from their
        // object, so they must not rely on this.
        const response = (siteConfig.isGlobalStack ? gsConvert : siteConfig.enableMds ? mdsconvert : convert)(data)
        if (isSameMember()) dispatch({ type: ACTION_TYPES.LOAD_SAVED_SEARCHES, response })
      } catch (error) {
        logFailure('The saved searches could not be read', error)
        if (!isSameMember()) return
        const failure = describeFailure(error)
        dispatch({ type: ACTION_TYPES.SET_LOADER_SAVEDSEARCHES, response: false, failure })
      }
    },

  /** Whether the search has been saved; the member is told either way. */
  saveSearch:
    (searchName: string, query: SearchQuery): DeferredAction<Promise<boolean>> =>
    async (dispatch, getState) => {
      // Returns false so that a caller can report and leave in one statement; the text goes both
      // to the store and to the snackbar.
      const fail = (text: string) => {
        dispatch({ type: ACTION_TYPES.SAVE_SEARCH_FAILED, response: text })
        dispatch(snackbarActions.showError(text))
        return false
      }
      try {
        const search = { searchName, searchString: savedSearchConverter.parseQuery(query) }
        const { data } = await memberApi.saveSearch(search, memberNumber(getState()))
        const refusal = refusalOf(data)
        // A missing or blank parameter has been trimmed to an empty string and counts as saved.
        if (refusal) return fail(refusalText(refusal))
      } catch (error) {
        const { status, data } = error as HttpFailure
        // Every request tells by itself that the session has ended.
        if (status === 401) return false
        // A text found in the answer's data goes first; the general one steps in when there is
        // none.
        return fail(searchResultConverter.getSaveSearchError(data) ?? i18n.translate('search.saveFailed'))
      }
      dispatch(snackbarActions.showSuccess(i18n.translate('search.saveSuccess')))
      dispatch({ type: ACTION_TYPES.SAVE_SEARCH_SUCCESS })
      dispatch({ type: ACTION_TYPES.INCREMENT_SAVEDSEARCH_COUNT, searchName })
      // Not awaited: the caller learns of the save at once, and the reading deals with its own
      // failures.
      void dispatch(savedSearchActions.getSavedSearches())
      return true
    },

  /** Whether the search is gone; a list that has hidden it already shows it again if not. */
  deleteSavedSearch:
    (searchKey: string | number): DeferredAction<Promise<boolean>> =>
    async (dispatch, getState) => {
      try {
        await memberApi.deleteSavedSearch(searchKey, memberNumber(getState()))
        // Lowered only once the service has answered, so a failed delete leaves the count
        // untouched.
        dispatch({ type: ACTION_TYPES.DECREMENT_SAVEDSEARCH_COUNT })
        return true
      } catch (error) {
        dispatch(errorActions.handleError(error))
        return false
      }
    },
}
