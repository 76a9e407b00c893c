/*
 * Loads the quick picks into the store in two steps: the counts first, then their grouping by
 * loadFacetGroups, which needs those counts. Requests can overlap, so each takes a ticket and may
 * report its result or failure only while that ticket is the newest.
 */
import { dateTimeUtils } from '../../i18n/dateTimeUtils'
import { searchApi } from '../../services/searchApi'
import { ACTION_TYPES } from '../../state/actionTypes'
import type { DeferredAction } from '../../state/appState'
import { describeFailure } from '../../state/messages/errorActions'
import { createRequestTickets } from '../../state/requestTickets'
import { loadFacetGroups } from './loadFacetGroups'

const tickets = createRequestTickets()

/** Ready-made searches, grouped, with the number of lots that each finds today. */
export const quickPickActions = {
  getQuickPicks: (): DeferredAction<Promise<void>> => async (dispatch, getState) => {
    // Taken before the first await, so that a later call outdates this one even while its counts
    // are loading.
    const isNewest = tickets.take()
    dispatch({ type: ACTION_TYPES.SET_LOADER_QUICKPICKS })
    try {
      const { data } = await searchApi.getQuickPicks({ userStartUtcDatetime: dateTimeUtils.getSolrUserCurrentDayinUTC() })
      const response = await loadFacetGroups(data.facet_counts, getState().siteConfig, 'VEHF')
      if (isNewest()) dispatch({ type: ACTION_TYPES.LOAD_QUICKPICKS, response })
    } catch (error) {
      // An outdated request stays silent, or its failure would end the loader of the newer one.
      if (!isNewest()) return
      dispatch({ type: ACTION_TYPES.SET_LOADER_QUICKPICKS, response: false, failure: describeFailure(error) })
    }
  },

  /** Their numbers are old by the next visit. */
  removeQuickPicks: (): DeferredAction => (dispatch) => {
    // Comes with the removal so that an answer still on its way does not fill the emptied store
    // again.
    tickets.invalidate()
    dispatch({ type: ACTION_TYPES.REMOVE_QUICKPICKS })
  },
}
