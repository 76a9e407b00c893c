/*
 * Gathers the choices of the vehicle finder, each list through a query of its own. Makes hang on
 * the chosen type and models on the chosen make, so a new choice in the form asks for other lists,
 * while the remaining ones depend on the site alone.
 */
import { commonApi } from '../../services/commonApi'
import { finderDataConverter } from '../../services/finderDataConverter'
import type { SiteDefinition } from '../../site/siteDefinition'
import { fieldsOf, type FinderForm, type FinderLists } from './finderForm'
import { useFinderList, type FinderLoad } from './useFinderList'

const loadRatings: FinderLoad = async () => ({
  data: finderDataConverter.convertConditionReport((await commonApi.getCategoryItemDefinitions()).data),
})

/** The choices that the vehicle finder offers, as far as they are known. */
export function useFinderLists(site: SiteDefinition, { typeCodeSelected: type, makeCodeSelected: make }: FinderForm): FinderLists {
  const fields = fieldsOf(site)
  // React needs the same hooks on every render, so a list without use is switched off by `enabled`
  // instead of being skipped. Make 0 means none is chosen, and no models are asked for.
  return {
    vehicleTypes: useFinderList('vehicleTypes', commonApi.getVehicleTypes),
    makes: useFinderList('makes', () => commonApi.getVehicleTypesAndMakes(String(type)), { of: type }),
    models: useFinderList('models', () => commonApi.getMakeModels(make), { of: make, enabled: make !== 0 }),
    categories: useFinderList('categories', commonApi.getInventoryList, { enabled: fields.includes('categories') }),
    conditionReporting: useFinderList('conditionRatings', loadRatings, { enabled: fields.includes('conditionReporting') }),
    facilities: useFinderList('finderYards', commonApi.getFacilities),
  }
}
