import { i18n } from '../i18n/i18n'
import type { HttpFailure } from '../services/httpClient'
import { ACTION_TYPES } from './actionTypes'
import type { DeferredAction } from './appState'
import { forgetMember } from './memberSession'
import { snackbarActions } from './snackbarActions'

type ErrorId = string | number | null | undefined

/** The number under which a service has noted its failure; of several the last one. */
function getErrorId(error?: HttpFailure | null): ErrorId {
  const data = error?.data
  if (!Array.isArray(data)) return data ? data.errorId : null
  return data.map((entry) => entry?.data?.errorId).findLast(Boolean) ?? null
}

function errorText(errorId: ErrorId): string {
  return typeof errorId === 'string' && errorId
    ? i18n.translate('global.requestFailedReported').replace('{0}', () => errorId)
    : i18n.translate('global.requestFailed')
}

/** For a list that tells itself why it is empty. */
export const describeFailure = (error?: HttpFailure | null): string =>
  error?.status ? errorText(getErrorId(error)) : i18n.translate('global.noConnection')

/** However many requests find the session ended, the member hears of it once. */
const handle401Error = (): DeferredAction => (dispatch, getState) => {
  if (!getState().auth.user?.isAuthenticated) return
  dispatch(forgetMember())
  dispatch(snackbarActions.showError(i18n.translate('global.sessionExpiredError')))
}

const handleError =
  (error?: HttpFailure | null, text?: string): DeferredAction =>
  (dispatch) => {
    // The http client has told the member, unless the session was an earlier one, of which nobody need hear.
    if (error?.status === 401) return
    console.log('A request failed', error?.status)
    const errorId = getErrorId(error)
    dispatch({
      type: ACTION_TYPES.SHOW_SNACKBAR,
      response: { type: 'error', errorId, displayText: text || errorText(errorId) },
    })
  }

export const errorActions = {
  /** Reports a failed request, in the caller's words where it has some. */
  handleError,
  handle401Error,
}
