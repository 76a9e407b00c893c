/*
 * Loads the vehicle finder's lists into the app state. Each action calls its service and
 * dispatches the answer as `response` under the action type of its list; a failure goes to the
 * error actions instead.
 */
import { commonApi } from '../../services/commonApi'
import { finderDataConverter, type FinderOption } from '../../services/finderDataConverter'
import { ACTION_TYPES } from '../../state/actionTypes'
import type { DeferredAction } from '../../state/appState'
import { errorActions } from '../../state/messages/errorActions'
import { createRequestTickets } from '../../state/requestTickets'

/** Loads one of the finder's lists; a list that cannot be loaded stays as it was. */
function listLoader<Args extends unknown[]>(type: string, load: (...args: Args) => Promise<{ data: FinderOption[] }>) {
  // Made once per list, not per call: two requests for models compete with each other, but never
  // with one for makes.
  const tickets = createRequestTickets()
  return (...args: Args): DeferredAction<Promise<void>> =>
    async (dispatch) => {
      // Has to be taken before the wait. If models are asked for make 1 and then for make 2, a
      // late answer for make 1 is no longer the newest and is dropped.
      const isNewest = tickets.take()
      try {
        const { data: response } = await load(...args)
        if (isNewest()) dispatch({ type, response })
      } catch (error) {
        // An overtaken request fails silently, since its list is no longer wanted.
        if (isNewest()) dispatch(errorActions.handleError(error))
      }
    }
}

/** The choices that the vehicle finder offers. */
export const vehicleFinderActions = {
  getVehicleTypes: listLoader(ACTION_TYPES.LOAD_VEHICLE_TYPES, commonApi.getVehicleTypes),
  getVehicleTypesAndMakes: listLoader(ACTION_TYPES.LOAD_VEHICLE_TYPES_MAKES, commonApi.getVehicleTypesAndMakes),
  getMakeModels: listLoader(ACTION_TYPES.LOAD_MAKE_MODELS, commonApi.getMakeModels),
  getCategories: listLoader(ACTION_TYPES.LOAD_CATEGORIES, commonApi.getInventoryList),
  getConditionReport: listLoader(ACTION_TYPES.LOAD_CONDITION_RATING, async () => ({
    data: finderDataConverter.convertConditionReport((await commonApi.getCategoryItemDefinitions()).data),
  })),
  getFacilities: listLoader(ACTION_TYPES.LOAD_FACILITIES, commonApi.getFacilities),
}
