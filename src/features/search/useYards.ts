import { useQuery } from '@tanstack/react-query'
import { searchApi } from '../../services/searchApi'
import { useQueryScope } from '../../shell/useQueryScope'

const getFacilitiesForLocations = async () => (await searchApi.getFacilities()).data

/** All yards of the site, by state or country and as points of a map; `locationsConverter.getUKLocations` picks the British ones. */
export const useYards = () => useQuery({ ...useQueryScope('yards'), queryFn: getFacilitiesForLocations })
