import { commonApi } from '../../services/commonApi'
import { memberApi } from '../../services/memberApi'
import { ACTION_TYPES } from '../actionTypes'
import type { DeferredAction, Member } from '../appState'
import { watchSession } from '../member/memberSession'
import { errorActions } from '../messages/errorActions'
import { createRequestTickets } from '../requestTickets'

const tickets = createRequestTickets()

export const auctionActions = {
  /** Loads the sales; `countOnly` keeps the schedule on screen and refreshes just the number of live ones. */
  getAuctions:
    (showErrors = true, countOnly = false): DeferredAction<Promise<void>> =>
    async (dispatch) => {
      const isNewest = tickets.take()
      dispatch({ type: ACTION_TYPES.SET_LOADER_AUCTIONS })
      try {
        const schedule = await commonApi.getAuctions()
        if (!isNewest()) return
        dispatch({ type: countOnly ? ACTION_TYPES.LOAD_AUCTIONS_COUNT : ACTION_TYPES.LOAD_AUCTIONS, response: schedule })
      } catch (failure) {
        if (!isNewest()) return
        dispatch({ type: ACTION_TYPES.SET_LOADER_AUCTIONS, response: false })
        if (showErrors) dispatch(errorActions.handleError(failure))
      }
    },

  getRecommendedAuctions:
    ({ memberId }: Member): DeferredAction<Promise<{ isLoading: false } | undefined>> =>
    async (dispatch) => {
      if (!memberId) return
      const isSameSession = watchSession()
      try {
        const { data } = await memberApi.getRecommendedAuctions({ memberId })
        if (isSameSession()) dispatch({ type: ACTION_TYPES.LOAD_RECOMMENDED_AUCTIONS, response: data })
        return { isLoading: false }
      } catch (failure) {
        if (isSameSession()) dispatch(errorActions.handleError(failure))
      }
    },
}
