import { useQuery } from '@tanstack/react-query'
import type { FinderOption } from '../../services/finderDataConverter'
import { useQueryScope } from '../../shell/useQueryScope'
import { useTellFailure } from '../../shell/useTellFailure'

/** Makes and yards come and go by the month. */
const STAYS_GOOD = 60 * 60_000

export type FinderLoad = () => Promise<{ data: FinderOption[] }>

/** Choices of the vehicle finder that a service knows. */
export function useFinderList(name: string, load: FinderLoad, { of, enabled }: { of?: FinderOption['code']; enabled?: boolean } = {}) {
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
