/*
 * Loads a member's licences into the state, or puts documents there that the caller already has,
 * converted first; both end in the same action type. A ticket taken at the start of a load decides
 * whether its outcome, good or bad, may still be dispatched.
 */
import { documentConverters } from '../../services/documentConverters'
import { memberApi } from '../../services/memberApi'
import { ACTION_TYPES } from '../actionTypes'
import type { DeferredAction } from '../appState'
import { createRequestTickets } from '../requestTickets'
import { onMemberLeft } from './memberSession'

const tickets = createRequestTickets()
onMemberLeft(tickets.invalidate)

export const licenseActions = {
  getMemberLicenses:
    (memberId: number): DeferredAction<Promise<void>> =>
    async (dispatch) => {
      const isNewest = tickets.take()
      dispatch({ type: ACTION_TYPES.LOADING_MEMBER_LICENSES })
      try {
        const { data: response } = await memberApi.getMemberLicenses(memberId)
        if (isNewest()) dispatch({ type: ACTION_TYPES.GET_MEMBER_LICENSES, response })
      } catch {
        // The error is swallowed, so the promise fulfils either way.
        if (isNewest()) dispatch({ type: ACTION_TYPES.LOADING_MEMBER_LICENSES, response: false })
      }
    },

  /** Takes over documents that another screen has loaded from the member-data service. */
  setMemberLicenses: (documents?: readonly object[]) => ({
    type: ACTION_TYPES.GET_MEMBER_LICENSES,
    response: documentConverters.convertMdsLicenses(documents),
  }),
}
