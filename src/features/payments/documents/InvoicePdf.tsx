import { useEffect } from 'react'
import type { ScreenProps } from '../../../shell/screenProperties'
import { fillText } from '../fillText'
import { InvoiceDocument } from './InvoiceDocument'

declare module '../../../shell/screenProperties' {
  interface ScreenProperties {
    INVOICE_PDF: { lotOrInvoiceNumber: string; yardNumber?: number; invoiceStatus?: string }
  }
}

export function InvoicePdf({ navigator, lotOrInvoiceNumber, yardNumber, invoiceStatus }: ScreenProps<'INVOICE_PDF'>) {
  useEffect(() => navigator.setTitle({ title: fillText('payments.invoiceNumber', { number: lotOrInvoiceNumber }) }), [navigator, lotOrInvoiceNumber])
  return <InvoiceDocument number={lotOrInvoiceNumber} yardNumber={yardNumber} status={invoiceStatus} />
}
