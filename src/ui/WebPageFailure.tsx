import { i18n } from '../i18n/i18n'
import { useWasOffline } from './offlineNews'
import { FailedPage } from './ScenePage'

/** Says that a web page inside the application did not load. */
export const WebPageFailure = ({ onRetry }: { onRetry: () => void }) => (
  <FailedPage text={useWasOffline() ? i18n.translate('global.noConnection') : undefined} onRetry={onRetry} />
)
