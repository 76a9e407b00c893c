import { useContext } from 'react'
import type { AppState } from '../state/appState'
import { useAppState } from '../state/appStateStore'
import { ScreenInSight } from '../ui/screenInSight'

/** Whoever asks and what else an answer depends on: another member, site, language or time zone is another question. */
const askerOf = ({ auth, siteConfig, settings }: AppState) =>
  [
    auth.user?.isAuthenticated ? auth.user.memberId : 'nobody',
    siteConfig.siteCode,
    settings.userLanguageCode,
    settings.useLocalTime ? 'local time' : settings.userTimeZone,
  ].join(' ')

/**
 * What every query of a component begins with: a key, and rest while another screen covers this one.
 *
 *     const report = useQuery({ ...useQueryScope('conditionReport', lotNumber), queryFn: () => loadReport(lotNumber) })
 *
 *     if (report.isPending) return <BusyWheel />
 *     if (report.isError) return <ErrorState failure={report.error} onRetry={report.refetch} />
 *     return <Report report={report.data} />
 *
 * The name says what is asked for; everything that the request is made of follows it. The function loads and converts:
 * it gives a record, never a raw answer, and never `undefined`. A list shows a query by `usePagedQuery`.
 */
export function useQueryScope(name: string, ...request: readonly unknown[]) {
  const asker = useAppState(askerOf)
  const subscribed = useContext(ScreenInSight)
  return { queryKey: [name, asker, ...request], subscribed }
}
