import { i18n } from '../../i18n/i18n'
import { WebViewWrapper } from '../../platform/WebViewWrapper'
import { useAppState } from '../../state/appStateStore'

/** The registration of the web site, in place of the sign-in form. */
export function Registration() {
  const address = useAppState((state) => state.settings.externalLinks?.register)
  return address ? <WebViewWrapper url={address} title={i18n.translate('sidebar.register')} startInLoadingState /> : null
}
