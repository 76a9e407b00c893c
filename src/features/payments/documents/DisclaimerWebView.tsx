import { i18n } from '../../../i18n/i18n'
import { WebViewWrapper } from '../../../platform/WebViewWrapper'
import { DocumentMissing } from '../../../shell/pages/DocumentMissing'
import { useAppState } from '../../../state/appStateStore'

/** The terms are binding in English; the site takes its language from a cookie, and a second load. */
const IN_ENGLISH = `if (!document.cookie.includes('userLang=en')) { document.cookie = 'userLang=en; path=/'; if (document.cookie.includes('userLang=en')) location.reload() } true`

/** The member terms, to which a lot's details refer. */
export function DisclaimerWebView() {
  const address = useAppState(({ siteConfig: { memberTerms }, settings }) => memberTerms && settings.externalLinks?.[memberTerms])
  if (!address) return <DocumentMissing textKey="global.requestFailed" />
  return <WebViewWrapper url={address} title={i18n.translate('global.disclaimer')} startInLoadingState injectedJavaScript={IN_ENGLISH} />
}
