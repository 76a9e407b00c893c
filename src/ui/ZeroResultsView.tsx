import { i18n } from '../i18n/i18n'
import { EmptyState } from './EmptyState'
import type { IconName } from './iconPaths'
import { splitMessage } from './splitMessage'

interface ZeroResultsViewProps {
  icon?: IconName
  /** "Title : what to do next", or one line. */
  displayText?: string
  buttonText?: string
  buttonAction?: () => void
  page?: string
}

const PAGES_WITHOUT_BUTTON = ['PAYMENTHISTORY', 'GS_PAYMENT_HISTORY', 'GS_PAYMENTS_DUE']

/** What a list without rows says, from one of the texts written for it. */
export function ZeroResultsView({ icon, displayText, buttonText, buttonAction, page = '' }: ZeroResultsViewProps) {
  const { title, body } = splitMessage(displayText || i18n.translate('finder.zeroSearchResults'))
  return (
    <EmptyState
      icon={icon}
      title={title}
      text={body}
      actionText={PAGES_WITHOUT_BUTTON.includes(page) ? undefined : buttonText}
      onAction={buttonAction}
    />
  )
}
