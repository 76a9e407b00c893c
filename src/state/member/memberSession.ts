import { alertQueue } from '../../platform/alert'
import { documentCache } from '../../platform/documentCache'
import { ACTION_TYPES } from '../actionTypes'
import type { AppState, DeferredAction } from '../appState'
import { repeats } from '../requests/repeats'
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
 * The member's only way out, at sign-out, at the end of the session and at a change of site. Nothing that a service
 * can give again stays, in any store; a new site takes the rest of the state with it.
 */
export const forgetMember =
  (nextSite?: AppState['siteConfig']): DeferredAction =>
  (dispatch, getState) => {
    session += 1
    // The owner's finger or face is asked before it is used again; nobody asks for anything else that needs it.
    if (!getState().settings.biometricEnroll) void signInCredential.remove()
    documentCache.empty()
    alertQueue.forgetMember()
    void repeats.removeAll()
    const isShown = ownSession.isShown(getState())
    dispatch(
      nextSite
        ? { type: ACTION_TYPES.RESET_STATE, response: nextSite }
        : { type: ACTION_TYPES.DELETE_USER_AUTH_INFO },
    )
    // Another tab may have signed in somebody else, who stays.
    if (isShown) ownSession.claim(getState())
    for (const empty of emptiers) empty()
    void putOffPrompts.forget()
  }
