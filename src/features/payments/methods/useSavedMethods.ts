import { useQuery } from '@tanstack/react-query'
import { secureMds } from '../../../services/secureMds'
import { useMoneyQuery } from '../useMoneyQuery'

/** Methods that the member has on file. */
export function useSavedMethods() {
  const { scope } = useMoneyQuery('methods')
  return useQuery({ ...scope, queryFn: async () => (await secureMds.getPaymentMethods()).data })
}
