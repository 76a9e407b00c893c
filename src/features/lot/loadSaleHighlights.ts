import { logFailure } from '../../platform/logFailure'
import { lotDetailsConverter } from '../../services/lotDetailsConverter'
import { memberApi } from '../../services/memberApi'
import { searchApi } from '../../services/searchApi'
import { ACTION_TYPES } from '../../state/actionTypes'
import type { DeferredAction } from '../../state/appState'

/** Loads all highlights that lots of the site can have, with their explanations. */
export const loadSaleHighlights = (): DeferredAction<Promise<void>> => async (dispatch, getState) => {
  const { isGlobalStack, company } = getState().siteConfig
  try {
    const highlights = isGlobalStack
      ? lotDetailsConverter.convertGSSaleHighLights((await searchApi.getHighLightIcons()).data)
      : lotDetailsConverter.convertSaleHighLights((await memberApi.getAllIcons(company)).data)
    dispatch({ type: ACTION_TYPES.LOAD_SALE_HIGHLIGHTS, response: highlights ?? [] })
  } catch (error) {
    logFailure('Lots show no highlights', error)
  }
}
