import { i18n } from '../../i18n/i18n'
import type { HttpFailure } from '../../services/httpClient'
import { ACTION_TYPES } from '../actionTypes'
import type { DeferredAction } from '../appState'
import { forgetMember } from '../member/memberSession'
import { snackbarActions } from './snackbarActions'

type ErrorId = string | number | null | undefined

/** What a service answered; nothing for a fault of our own, which goes to the log with its trace. */
function answerOf(error: unknown): HttpFailure | undefined {
  if (!(error instanceof Error)) return error ?? {}
  console.error(error)
}

/** The number under which a service has noted its failure; of several the last one. */
function getErrorId(answer?: HttpFailure): ErrorId {
  const data = answer?.data
  if (!Array.isArray(data)) return data ? data.errorId : null
  return data.map((entry) => entry?.data?.errorId).findLast(Boolean) ?? null
}

function errorText(errorId: ErrorId): string {
  return typeof errorId === 'string' && errorId
    ? i18n.translate('global.requestFailedReported').replace('{0}', () => errorId)
    : i18n.translate('global.requestFailed')
}

/** For a list that tells itself why it is empty. */
export function describeFailure(error: unknown): string {
  const answer = answerOf(error)
  return answer && !answer.status ? i18n.translate('global.noConnection') : errorText(getErrorId(answer))
}

/** However many requests find the session ended, the member hears of it once. */
const handle401Error = (): DeferredAction => (dispatch, getState) => {
  if (!getState().auth.user?.isAuthenticated) return
  dispatch(forgetMember())
  dispatch(snackbarActions.showError(i18n.translate('global.sessionExpiredError')))
}

const handleError =
  (error?: unknown, text?: string): DeferredAction =>
  (dispatch) => {
    const answer = answerOf(error)
    // The http client has told the member, unless the session was an earlier one, of which nobody need hear.
    if (answer?.status === 401) return
    console.log('A request failed', answer?.status)
    const errorId = getErrorId(answer)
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
