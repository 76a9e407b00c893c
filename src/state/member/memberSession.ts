import { alertQueue } from '../../platform/alert'
import { documentCache } from '../../platform/documentCache'
import type { HttpFailure } from '../../services/httpClient'
import { memberApi } from '../../services/memberApi'
import { ACTION_TYPES } from '../actionTypes'
import type { AppState, DeferredAction } from '../appState'
import { repeats } from '../requests/repeats'
import { hostSessions } from './hostSessions'
import { ownSession } from './ownSession'
import { putOffPrompts } from './putOffPrompts'
import { signInCredential } from './signInCredential'

const emptiers = new Set<() => void>()
let session = 0

/** Registers what has to be emptied when the member leaves: an observable store, a cache, the tickets of a member's list. */
export function onMemberLeft(empty: () => void): void {
  emptiers.add(empty)
}

/** Taken before a request about the member; tells afterwards whether it is still the same session. */
export function watchSession(): () => boolean {
  const own = session
  return () => own === session
}

/**
 * For a request that others follow. Rejects, like one without an answer, once the member has left: what is left to do must
 * not go out in the next one's session.
 */
export async function withinSession<Answer>(request: Promise<Answer>): Promise<Answer> {
  const isSameSession = watchSession()
  const answer = await request
  if (!isSameSession()) throw {} satisfies HttpFailure
  return answer
}

/**
 * The member's only way out, at sign-out, at the end of the session and at a change of site. Nothing that a service
 * can give again stays, in any store; a new site takes the rest of the state with it. All of it is done at once, whatever
 * the services make of the sign-out; completes when they have answered.
 */
export const forgetMember =
  (nextSite?: AppState['siteConfig']): DeferredAction<Promise<void>> =>
  async (dispatch, getState) => {
    session += 1
    void signInCredential.remove()
    documentCache.empty()
    alertQueue.forgetMember()
    void repeats.removeAll()
    // Another tab may have signed in somebody else, who stays.
    const isShown = ownSession.isShown(getState())
    const owes = getState().auth.user?.isAuthenticated && !ownSession.isReplaced(getState())
    // Before anybody hears that he has left: what is asked then is a guest's.
    const answered = owes && hostSessions.end(memberApi.logoutRequest())
    dispatch(
      nextSite
        ? { type: ACTION_TYPES.RESET_STATE, response: nextSite }
        : { type: ACTION_TYPES.DELETE_USER_AUTH_INFO },
    )
    if (isShown) ownSession.claim(getState())
    for (const empty of emptiers) empty()
    void putOffPrompts.forget()
    await answered
  }
