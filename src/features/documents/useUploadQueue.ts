/*
 * Creates one `UploadQueue` for the life of a form and connects it to the rest of the application.
 * The queue reads the documents on file through the shared query cache and reports expiry, arrival
 * and its end through callbacks, which turn into store actions, cache invalidation and snackbars.
 */
import { useEffect, useState } from 'react'
import { i18n } from '../../i18n/i18n'
import { documentsApi } from '../../services/documentsApi'
import { queryClient } from '../../services/queryClient'
import { useQueryScope } from '../../shell/useQueryScope'
import { appStateStore, useAppDispatch } from '../../state/appStateStore'
import { AuthActions } from '../../state/member/authActions'
import { errorActions } from '../../state/messages/errorActions'
import { snackbarStore } from '../../state/messages/snackbarStore'
import { useSecrecy } from '../../ui/useSecrecy'
import { UploadQueue } from './UploadQueue'

/** The service notices uploaded documents a few seconds late. */
const NOTICED_AFTER = 5000

/** The documents that a form collects and sends; gone with the form. */
export function useUploadQueue() {
  const dispatch = useAppDispatch()
  const { queryKey } = useQueryScope('documents')
  useSecrecy('secret')
  // The initializer runs once per mount, so the queue keeps the site and member of that moment
  // even if the store changes later.
  const [queue] = useState(() => {
    const { auth, siteConfig: site } = appStateStore.getState()
    const memberId = auth.user?.isAuthenticated ? auth.user.memberId : undefined
    return new UploadQueue({
      site,
      memberId,
      async readOnFile() {
        // One that was asked for earlier may not know the latest document.
        await queryClient.cancelQueries({ queryKey })
        // A `staleTime` of 0 forces a request even when the cache holds an answer.
        return queryClient.fetchQuery({ queryKey, queryFn: () => documentsApi.getDocuments(memberId ?? 0), staleTime: 0 })
      },
      onExpired: () => void dispatch(errorActions.handle401Error()),
      onArrived() {
        void queryClient.invalidateQueries({ queryKey: ['documents'] })
        if (!memberId || !site.enableMds) return
        // Closing the form does not cancel this timer, so the alerts are still read afterwards.
        setTimeout(() => void dispatch(AuthActions.getAccountAlerts()), NOTICED_AFTER)
      },
      onLeft(failure) {
        if (failure) snackbarStore.showError(failure)
        else snackbarStore.showSuccess(i18n.translate('global.licenseUploadSuccess'))
      },
    })
  })
  // `close` is handed over unbound and therefore has to work without `this`.
  useEffect(() => queue.close, [queue])
  return queue
}
