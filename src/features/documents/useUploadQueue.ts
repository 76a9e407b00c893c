import { useEffect, useState } from 'react'
import { documentsApi } from '../../services/documentsApi'
import { queryClient } from '../../services/queryClient'
import { useQueryScope } from '../../shell/useQueryScope'
import { appStateStore, useAppDispatch } from '../../state/appStateStore'
import { AuthActions } from '../../state/member/authActions'
import { errorActions } from '../../state/messages/errorActions'
import { UploadQueue } from './UploadQueue'

/** The service notices uploaded documents a few seconds late. */
const NOTICED_AFTER = 5000

/** The documents that a form collects and sends; gone with the form. */
export function useUploadQueue() {
  const dispatch = useAppDispatch()
  const { queryKey } = useQueryScope('documents')
  const [queue] = useState(() => {
    const { auth, siteConfig: site } = appStateStore.getState()
    const memberId = auth.user?.isAuthenticated ? auth.user.memberId : undefined
    const request = { queryKey, queryFn: () => documentsApi.getDocuments(memberId ?? 0) }
    return new UploadQueue({
      site,
      memberId,
      known: () => queryClient.ensureQueryData(request),
      readAgain: () => queryClient.fetchQuery({ ...request, staleTime: 0 }),
      onExpired: () => void dispatch(errorActions.handle401Error()),
      onArrived() {
        void queryClient.invalidateQueries({ queryKey: ['documents'] })
        if (!memberId || !site.enableMds) return
        setTimeout(() => void dispatch(AuthActions.getAccountAlerts()), NOTICED_AFTER)
      },
    })
  })
  useEffect(() => queue.clear, [queue])
  return queue
}
