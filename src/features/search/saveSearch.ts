import { i18n } from '../../i18n/i18n'
import type { TextKey } from '../../i18n/textKey'
import { logFailure } from '../../platform/logFailure'
import type { HttpFailure } from '../../services/httpClient'
import type { NewSearch } from '../../services/backEnds/backEnd'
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

/** A connection that breaks can send a request twice: the second one is refused because the first was carried out. */
async function isKept({ searchName, searchString }: NewSearch, memberId: number): Promise<boolean> {
  const [wanted] = savedSearchConverter.convert([{ searchKey: '', searchName: searchName.trim(), searchString }])
  const answer = await memberApi.getSavedSearches(memberId).catch(() => undefined)
  return savedSearchConverter.convert(answer?.data ?? []).some((kept) => kept.searchName === wanted.searchName && kept.searchQuery === wanted.searchQuery)
}

/** Keeps a search under a name. Tells whether it has been saved; the member is told either way. */
export const saveSearch =
  (searchName: string, query: SearchQuery): DeferredAction<Promise<boolean>> =>
  async (dispatch, getState) => {
    const refuse = (code: string | number = '') => {
      dispatch(snackbarActions.showError(i18n.translate(REFUSALS[code] ?? 'search.saveFailed')))
      return false
    }
    const search = { searchName, searchString: savedSearchConverter.parseQuery(query) }
    const memberId = getState().auth.user?.memberId ?? 0
    try {
      const { data } = await memberApi.saveSearch(search, memberId)
      if (data.refusal && !(await isKept(search, memberId))) return refuse(data.refusal)
    } catch (error) {
      logFailure('A search could not be saved', error)
      // Every request tells by itself that the session has ended.
      if ((error as HttpFailure).status === 401) return false
      if (!(await isKept(search, memberId))) return refuse(refusalOf(error as HttpFailure).code)
    }
    dispatch(snackbarActions.showSuccess(i18n.translate('search.saveSuccess')))
    void queryClient.invalidateQueries({ queryKey: ['savedSearches'] })
    return true
  }
