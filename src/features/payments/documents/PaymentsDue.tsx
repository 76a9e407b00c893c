/*
 * Shows the member web site's payments page inside the application and steps in when an invoice is
 * opened there. The address from the settings serves three times: for the page, for the browser
 * button, and handed on to PDFVIEW.
 */
import { useEffect } from 'react'
import { i18n } from '../../../i18n/i18n'
import { device } from '../../../platform/device'
import { openLink } from '../../../platform/openLink'
import { MemberWebPage } from '../../../shell/pages/MemberWebPage'
import type { ScreenProps } from '../../../shell/screenProperties'
import { useAppState } from '../../../state/appStateStore'

/** The member web site's own page of what is due; its invoices open in the application. */
export function PaymentsDue({ navigator }: ScreenProps<'PAYMENTS_DUE'>) {
  const paymentsUrl = useAppState((state) => state.settings.externalLinks?.payments ?? '')
  // What addOnNavigatorEvent returns goes to React as the effect's clean-up, run before a new
  // address is bound.
  useEffect(() => navigator.addOnNavigatorEvent((event) => (event.id === 'openBrowser' ? void openLink(paymentsUrl) : navigator.leaveToLayout(event))), [navigator, paymentsUrl])

  // True only for addresses with "/invoice/pdf", after PDFVIEW has been pushed.
  function openInvoice(address: string) {
    if (!address.includes('/invoice/pdf')) return false
    navigator.push('PDFVIEW', { url: { link: address, isPDF: true }, paymentsUrl })
    return true
  }
  const campaign = device.platformName === 'ios' ? 'ios' : 'android'
  return <MemberWebPage address={`${paymentsUrl}?cid=mobileapp_${campaign}_webview_paymentsdue`} title={i18n.translate('global.payments')} takesOver={openInvoice} />
}
