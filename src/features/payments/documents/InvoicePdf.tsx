import { useEffect } from 'react'
import type { ScreenProps } from '../../../shell/screenProperties'
import { InvoiceDocument } from './InvoiceDocument'

declare module '../../../shell/screenProperties' {
  interface ScreenProperties {
    INVOICE_PDF: {
      /** "Lot # 41210205", or "Invoice # 7200123" for what has nothing to do with a vehicle. */
      title: string
      /** Its own number comes first. */
      lotOrInvoiceNumber: string
      lotNumber?: number
      yardNumber?: number
      invoiceStatus?: string
    }
  }
}

export function InvoicePdf({ navigator, title, lotOrInvoiceNumber: number, lotNumber, yardNumber, invoiceStatus }: ScreenProps<'INVOICE_PDF'>) {
  useEffect(() => navigator.setTitle({ title }), [navigator, title])
  return <InvoiceDocument invoice={{ number, lotNumber, yardNumber }} status={invoiceStatus} />
}
