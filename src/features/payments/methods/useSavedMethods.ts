/*
 * Reads the member's saved payment methods with React Query, under the scope that `useMoneyQuery`
 * builds for money queries.
 */
import { useQuery } from '@tanstack/react-query'
import { secureMds } from '../../../services/secureMds'
import { useAppState } from '../../../state/appStateStore'
import { useMoneyQuery } from '../useMoneyQuery'

/** Methods that the member has on file. */
export function useSavedMethods() {
  const { scope } = useMoneyQuery('methods')
  const isSignedIn = useAppState((state) => Boolean(state.auth.user?.isAuthenticated))
  // While nobody is signed in, the query does not fetch by itself.
  return useQuery({ ...scope, enabled: isSignedIn, queryFn: async () => (await secureMds.getPaymentMethods()).data })
}
