/*
 * Shows a bought condition report as a web page within the app and hands its address to openLink
 * when the navigator reports openBrowser.
 */
import { useEffect } from 'react'
import { i18n } from '../../../i18n/i18n'
import { openLink } from '../../../platform/openLink'
import { MemberWebPage } from '../../../shell/pages/MemberWebPage'
import type { ScreenProps } from '../../../shell/screenProperties'

declare module '../../../shell/screenProperties' {
  interface ScreenProperties {
    CRVIEW: { url: string }
  }
}

/** The condition report that a member has bought. */
export function CRView({ url, navigator }: ScreenProps<'CRVIEW'>) {
  useEffect(() => {
    // Events with any other id are ignored here.
    navigator.setOnNavigatorEvent(({ id }) => id === 'openBrowser' && void openLink(url))
  }, [navigator, url])
  return <MemberWebPage address={url} title={i18n.translate('lotdetails.lotInfo.CR')} />
}
