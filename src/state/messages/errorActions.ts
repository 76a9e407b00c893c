import { i18n } from '../../i18n/i18n'
import { logFailure } from '../../platform/logFailure'
import type { HttpFailure } from '../../services/httpClient'
import { ACTION_TYPES } from '../actionTypes'
import type { DeferredAction } from '../appState'
import { forgetMember } from '../member/memberSession'
import { snackbarActions } from './snackbarActions'

/** What a service answered; nothing for a fault of our own. */
const answerOf = (error: unknown): HttpFailure | undefined => (error instanceof Error ? undefined : (error ?? {}))

function errorText(errorId: HttpFailure['errorId']): string {
  return typeof errorId === 'string' && errorId
    ? i18n.translate('global.requestFailedReported').replace('{0}', () => errorId)
    : i18n.translate('global.requestFailed')
}

/** Nobody has answered. */
export function isConnectionLost(error: unknown): boolean {
  const answer = answerOf(error)
  return !!answer && !answer.status
}

/** The number under which a service has noted its fault. */
export const faultNumber = (error: unknown) => answerOf(error)?.errorId

/** For a list that tells itself why it is empty. */
export const describeFailure = (error: unknown): string =>
  isConnectionLost(error) ? i18n.translate('global.noConnection') : errorText(faultNumber(error))

/** However many requests find the session ended, the member hears of it once. */
const handle401Error = (): DeferredAction => (dispatch, getState) => {
  if (!getState().auth.user?.isAuthenticated) return
  void dispatch(forgetMember())
  dispatch(snackbarActions.showError(i18n.translate('global.sessionExpiredError')))
}

const handleError =
  (error: unknown, text = describeFailure(error)): DeferredAction =>
  (dispatch) => {
    const answer = answerOf(error)
    // The http client has told the member, unless the session was an earlier one, of which nobody need hear.
    if (answer?.status === 401) return
    logFailure('A request failed', error)
    dispatch({ type: ACTION_TYPES.SHOW_SNACKBAR, response: { type: 'error', errorId: answer?.errorId, displayText: text } })
  }

export const errorActions = {
  /** Reports a failed request, in the caller's words where it has some. */
  handleError,
  handle401Error,
}
