import { commonApi } from '../../services/commonApi'
import { finderDataConverter, type FinderOption } from '../../services/finderDataConverter'
import { searchApi } from '../../services/searchApi'
import type { SiteDefinition } from '../../site/siteDefinition'
import { ACTION_TYPES } from '../../state/actionTypes'
import type { DeferredAction } from '../../state/appState'
import { errorActions } from '../../state/messages/errorActions'
import { createRequestTickets } from '../../state/requestTickets'

/** Loads one of the finder's lists; a list that cannot be loaded stays as it was. */
function listLoader<Args extends unknown[]>(type: string, load: (site: SiteDefinition, ...args: Args) => Promise<FinderOption[]>) {
  const tickets = createRequestTickets()
  return (...args: Args): DeferredAction<Promise<void>> =>
    async (dispatch, getState) => {
      const isNewest = tickets.take()
      try {
        const response = await load(getState().siteConfig, ...args)
        if (isNewest()) dispatch({ type, response })
      } catch (error) {
        if (isNewest()) dispatch(errorActions.handleError(error))
      }
    }
}

const convert = finderDataConverter

/** The choices that the vehicle finder offers. */
export const vehicleFinderActions = {
  getVehicleTypes: listLoader(ACTION_TYPES.LOAD_VEHICLE_TYPES, async (site) =>
    convert.convertVehicleTypes((await commonApi.getVehicleTypes()).data, site)),

  getVehicleTypesAndMakes: listLoader(ACTION_TYPES.LOAD_VEHICLE_TYPES_MAKES, async (site, typeCode: string) =>
    convert.convertMakes((await commonApi.getVehicleTypesAndMakes(typeCode)).data, site, typeCode)),

  getMakeModels: listLoader(ACTION_TYPES.LOAD_MAKE_MODELS, async (site, makeCode: string | number) =>
    convert.convertModels((await commonApi.getMakeModels(makeCode)).data, site, makeCode)),

  getCategories: listLoader(ACTION_TYPES.LOAD_CATEGORIES, async () =>
    convert.convertInventoryList((await commonApi.getInventoryList()).data)),

  getConditionReport: listLoader(ACTION_TYPES.LOAD_CONDITION_RATING, async () =>
    convert.convertConditionReport((await commonApi.getCategoryItemDefinitions()).data)),

  getFacilities: listLoader(ACTION_TYPES.LOAD_FACILITIES, async (site) => {
    const { data } = await (site.isGlobalStack ? commonApi.getFacilities() : searchApi.getFacilitiesForInventory())
    return convert.convertFacilities(data, site)
  }),
}
