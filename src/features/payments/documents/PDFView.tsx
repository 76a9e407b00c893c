import { useCallback, useEffect } from 'react'
import { downloadDocument } from '../../../platform/downloadDocument'
import { openLink } from '../../../platform/openLink'
import { memberApi, type InvoiceFacts } from '../../../services/memberApi'
import { PdfPage } from '../../../shell/pages/PdfPage'
import type { ScreenProps } from '../../../shell/screenProperties'

declare module '../../../shell/screenProperties' {
  interface ScreenProperties {
    PDFVIEW: {
      /** Facts of the invoice, or the link of a page that carries them in its query. */
      url?: { link: string } | InvoiceFacts
      isObject?: boolean
      /** The page on the member web site that shows the same. */
      paymentsUrl?: string
    }
  }
}

/** Documents are never fetched in the clear, unless an address says somewhere that it is secure. */
const secure = (address: string) => (address.includes('https') ? address : address.replace('http', 'https'))

async function loadInvoice(request: string): Promise<string | undefined> {
  const { data } = await memberApi.getInvoicePDFURL(JSON.parse(request))
  return data?.url && downloadDocument(secure(data.url))
}

/** One invoice as a document: a screen of its own, or the pane beside the member's payment history. */
export function PDFView({ navigator, url, paymentsUrl }: ScreenProps<'PDFVIEW'>) {
  useEffect(() => {
    if (paymentsUrl) return navigator.addOnNavigatorEvent((event) => (event.id === 'openBrowser' ? void openLink(paymentsUrl) : navigator.leaveToLayout(event)))
  }, [navigator, paymentsUrl])
  // A pane is handed the same invoice in a new record each time its list is drawn.
  const request = JSON.stringify(url && 'link' in url ? url.link : url)
  const load = useCallback(async () => (request ? loadInvoice(request) : undefined), [request])
  return <PdfPage load={load} />
}
