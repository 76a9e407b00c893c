import type { StyleProp, ViewStyle } from 'react-native'
import { i18n } from '../i18n/i18n'
import { faultNumber, isConnectionLost } from '../state/messages/errorActions'
import { EmptyState } from './EmptyState'
import { useOwnOfflineNews, useWasOffline } from './offlineNews'

interface ErrorStateProps {
  /** What the request failed with: it names itself, and its number below. */
  failure?: unknown
  /** What happened, in words for the reader, where no failure tells it. */
  title?: string
  onRetry?: () => void
  style?: StyleProp<ViewStyle>
}

/** Stands where content would be when it could not be loaded. */
export function ErrorState({ failure, title, onRetry, ...rest }: ErrorStateProps) {
  const wasOffline = useWasOffline()
  const isOffline = failure ? isConnectionLost(failure) : wasOffline
  useOwnOfflineNews(isOffline)
  return (
    <EmptyState
      icon={isOffline ? 'wifi-off' : 'alert-circle'}
      title={isOffline ? i18n.translate('global.noConnection') : ((!failure && title) || i18n.translate('global.requestFailed'))}
      code={faultNumber(failure)?.toString()}
      actionText={i18n.translate('epay.tryAgain')}
      onAction={onRetry}
      testId="errorState"
      {...rest}
    />
  )
}
