import type { StyleProp, ViewStyle } from 'react-native'
import { i18n } from '../i18n/i18n'
import { EmptyState } from './EmptyState'

interface ErrorStateProps {
  /** What happened, in words for the reader. */
  title: string
  text?: string
  code?: string
  onRetry?: () => void
  style?: StyleProp<ViewStyle>
}

/** Stands where content would be when it could not be loaded. */
export function ErrorState({ onRetry, ...rest }: ErrorStateProps) {
  return (
    <EmptyState
      icon="wifi-off"
      actionText={i18n.translate('epay.tryAgain')}
      onAction={onRetry}
      testId="errorState"
      {...rest}
    />
  )
}
