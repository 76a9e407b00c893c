import { commonApi } from '../../services/commonApi'
import { ACTION_TYPES } from '../actionTypes'
import type { DeferredAction } from '../appState'
import { describeFailure, errorActions } from '../messages/errorActions'
import { createRequestTickets } from '../requestTickets'

const tickets = createRequestTickets()

export const auctionActions = {
  /**
   * Loads the sales; `countOnly` keeps the schedule on screen and refreshes just the number of live ones. The answer is
   * what went wrong, for a page that tells it itself.
   */
  getAuctions:
    (showErrors = true, countOnly = false): DeferredAction<Promise<string | undefined>> =>
    async (dispatch, getState) => {
      const isNewest = tickets.take()
      dispatch({ type: ACTION_TYPES.SET_LOADER_AUCTIONS })
      try {
        const schedule = await commonApi.getAuctions(!!getState().auth.user?.isAuthenticated)
        if (!isNewest()) return
        dispatch({ type: countOnly ? ACTION_TYPES.LOAD_AUCTIONS_COUNT : ACTION_TYPES.LOAD_AUCTIONS, response: schedule })
      } catch (failure) {
        if (!isNewest()) return
        dispatch({ type: ACTION_TYPES.SET_LOADER_AUCTIONS, response: false })
        if (showErrors) dispatch(errorActions.handleError(failure))
        return describeFailure(failure)
      }
    },
}
