/*
 * Fetches the documents of the signed-in member through a query that stays idle until there is a
 * member id.
 */
import { useQuery } from '@tanstack/react-query'
import { documentsApi } from '../../services/documentsApi'
import { useQueryScope } from '../../shell/useQueryScope'
import { useAppState } from '../../state/appStateStore'

/** The signed-in member's documents on file. Whatever changes them invalidates `documents`. */
export function useMemberDocuments({ enabled = true } = {}) {
  const memberId = useAppState(({ auth: { user } }) => (user?.isAuthenticated ? user.memberId : undefined))
  return useQuery({
    ...useQueryScope('documents'),
    // The 0 satisfies the type: `enabled` keeps the query from fetching by itself without an id.
    queryFn: () => documentsApi.getDocuments(memberId ?? 0),
    enabled: enabled && !!memberId,
  })
}
