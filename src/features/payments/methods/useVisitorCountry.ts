import { useQuery } from '@tanstack/react-query'
import { commonApi } from '../../../services/commonApi'
import { useQueryScope } from '../../../shell/useQueryScope'

/** The country from which somebody visits, as "GB"; empty while nobody knows. */
export function useVisitorCountry(isAsked: boolean): string {
  const { data } = useQuery({
    ...useQueryScope('visitorCountry'),
    queryFn: async () => (await commonApi.getGeoIP()).data?.countryCode ?? '',
    enabled: isAsked,
    retry: false,
  })
  return (isAsked && data) || ''
}
