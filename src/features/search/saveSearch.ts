import { i18n } from '../../i18n/i18n'
import type { TextKey } from '../../i18n/textKey'
import { logFailure } from '../../platform/logFailure'
import type { HttpFailure } from '../../services/httpClient'
import { memberApi } from '../../services/memberApi'
import { queryClient } from '../../services/queryClient'
import { refusalOf } from '../../services/refusal'
import type { DeferredAction } from '../../state/appState'
import { snackbarActions } from '../../state/messages/snackbarActions'
import { savedSearchConverter } from './savedSearchConverter'
import type { SearchQuery } from './searchQuery'

/** Refusals that have a text of their own. */
const REFUSALS: Record<string, TextKey | undefined> = {
  MBRWBCRSDS04: 'saveSearchResponse.MBRWBCRSDS04',
  MBRWBCRSDS99: 'saveSearchResponse.MBRWBCRSDS99',
  SS09: 'saveSearch.SS09',
}

/** Keeps a search under a name. Tells whether it has been saved; the member is told either way. */
export const saveSearch =
  (searchName: string, query: SearchQuery): DeferredAction<Promise<boolean>> =>
  async (dispatch, getState) => {
    const refuse = (code: string | number = '') => {
      dispatch(snackbarActions.showError(i18n.translate(REFUSALS[code] ?? 'search.saveFailed')))
      return false
    }
    try {
      const search = { searchName, searchString: savedSearchConverter.parseQuery(query) }
      const { data } = await memberApi.saveSearch(search, getState().auth.user?.memberId ?? 0)
      if (data.refusal) return refuse(data.refusal)
    } catch (error) {
      logFailure('A search could not be saved', error)
      // Every request tells by itself that the session has ended.
      return (error as HttpFailure).status !== 401 && refuse(refusalOf(error as HttpFailure).code)
    }
    dispatch(snackbarActions.showSuccess(i18n.translate('search.saveSuccess')))
    void queryClient.invalidateQueries({ queryKey: ['savedSearches'] })
    return true
  }
