/*
 * Shows a vehicle's history report in a web view; the VIN is percent-encoded so that it stays one
 * segment of the path.
 */
import { i18n } from '../../../i18n/i18n'
import { WebViewWrapper } from '../../../platform/WebViewWrapper'
import type { ScreenProps } from '../../../shell/screenProperties'
import { ENDPOINT_CONFIG } from '../../../site/buildSettings'

/**
 * Gives ScreenProps<'AUTOCHECK'> its VIN.
 */
declare module '../../../shell/screenProperties' {
  interface ScreenProperties {
    AUTOCHECK: { VIN: string }
  }
}

/** The history report of a vehicle. */
export const AutoCheck = ({ VIN }: ScreenProps<'AUTOCHECK'>) => (
  <WebViewWrapper
    url={`${ENDPOINT_CONFIG.C3_API_HOST}/autocheck/${encodeURIComponent(VIN)}`}
    startInLoadingState
    title={i18n.translate('global.autoCheck')}
  />
)
