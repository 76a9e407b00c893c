import { useQuery } from '@tanstack/react-query'
import { commonApi } from '../../services/commonApi'
import { finderDataConverter, type FinderOption } from '../../services/finderDataConverter'
import { useQueryScope } from '../../shell/useQueryScope'
import { useTellFailure } from '../../shell/useTellFailure'
import type { SiteDefinition } from '../../site/siteDefinition'
import { fieldsOf, type FinderForm, type FinderLists } from './finderForm'

/** Makes and yards come and go by the month. */
const STAYS_GOOD = 60 * 60_000

type Load = () => Promise<{ data: FinderOption[] }>

function useList(name: string, load: Load, { of, enabled }: { of?: FinderOption['code']; enabled?: boolean } = {}) {
  const { data, error } = useQuery({
    ...useQueryScope(name, of),
    queryFn: async () => (await load()).data,
    enabled,
    staleTime: STAYS_GOOD,
  })
  // Its field stays closed and cannot say why.
  useTellFailure(error)
  return data
}

const loadRatings: Load = async () => ({
  data: finderDataConverter.convertConditionReport((await commonApi.getCategoryItemDefinitions()).data),
})

/** The choices that the vehicle finder offers, as far as they are known. */
export function useFinderLists(site: SiteDefinition, { typeCodeSelected: type, makeCodeSelected: make }: FinderForm): FinderLists {
  const fields = fieldsOf(site)
  return {
    vehicleTypes: useList('vehicleTypes', commonApi.getVehicleTypes),
    makes: useList('makes', () => commonApi.getVehicleTypesAndMakes(String(type)), { of: type }),
    models: useList('models', () => commonApi.getMakeModels(make), { of: make, enabled: make !== 0 }),
    categories: useList('categories', commonApi.getInventoryList, { enabled: fields.includes('categories') }),
    conditionReporting: useList('conditionRatings', loadRatings, { enabled: fields.includes('conditionReporting') }),
    facilities: useList('finderYards', commonApi.getFacilities),
  }
}
