/*
 * Fetches the highlights from the service that fits the site's stack and puts them into the store.
 */
import { logFailure } from '../../platform/logFailure'
import { memberApi } from '../../services/memberApi'
import { searchApi } from '../../services/searchApi'
import { ACTION_TYPES } from '../../state/actionTypes'
import type { DeferredAction } from '../../state/appState'

/** Loads all highlights that lots of the site can have, with their explanations. */
export const loadSaleHighlights = (): DeferredAction<Promise<void>> => async (dispatch, getState) => {
  const { isGlobalStack, company } = getState().siteConfig
  try {
    const { data: highlights } = await (isGlobalStack ? searchApi.getHighLightIcons() : memberApi.getAllIcons(company))
    // An answer without data is stored as an empty list.
    dispatch({ type: ACTION_TYPES.LOAD_SALE_HIGHLIGHTS, response: highlights ?? [] })
  } catch (error) {
    // The failure ends here: the promise still resolves, and the store keeps what it had.
    logFailure('Lots show no highlights', error)
  }
}
