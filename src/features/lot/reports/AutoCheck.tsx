import { i18n } from '../../../i18n/i18n'
import { WebViewWrapper } from '../../../platform/WebViewWrapper'
import { ENDPOINT_CONFIG } from '../../../site/buildSettings'

/** The history report of a vehicle. */
export const AutoCheck = ({ VIN }: { VIN: string }) => (
  <WebViewWrapper
    url={`${ENDPOINT_CONFIG.C3_API_HOST}/autocheck/${encodeURIComponent(VIN)}`}
    startInLoadingState
    title={i18n.translate('global.autoCheck')}
  />
)
