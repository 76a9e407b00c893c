import { memberApi } from '../../services/memberApi'
import type { DeferredAction } from '../appState'
import { watchSession } from '../member/memberSession'
import { errorActions } from '../messages/errorActions'

/**
 * Asks how the bids on some lots stand and hands it to the list whose action type is given. The global stack tells
 * everybody, the other sites members only.
 */
export const refreshBidInfo =
  (lotNumbers: readonly number[] = [], type: string): DeferredAction<Promise<void>> =>
  async (dispatch, getState) => {
    const { siteConfig, auth } = getState()
    const memberId = auth.user?.memberId
    if (!lotNumbers.length || !(siteConfig.isGlobalStack || memberId)) return
    const isSameSession = watchSession()
    try {
      const { data: updatedBids } = await memberApi.getUpdatedBidInfo(lotNumbers, memberId)
      if (updatedBids && isSameSession()) dispatch({ type, response: { lotNumbers, updatedBids } })
    } catch (error) {
      if (isSameSession()) dispatch(errorActions.handleError(error))
    }
  }
