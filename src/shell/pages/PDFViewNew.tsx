import { useCallback } from 'react'
import { downloadDocument } from '../../platform/downloadDocument'
import { memberApi } from '../../services/memberApi'
import type { ScreenProps } from '../screenProperties'
import { DocumentMissing } from './DocumentMissing'
import { PdfPage } from './PdfPage'

declare module '../screenProperties' {
  interface ScreenProperties {
    PDFVIEW_NEW: PDFViewOpening
  }
}

interface PDFViewOpening {
  /** "GTPASS" for a gate pass. */
  docType?: string
  invoiceNumber?: number | string
  /** The document itself or its address, where the opener has it. */
  source?: string
  sourceType?: 'base64' | 'url'
}

/** An invoice or a gate pass. */
export function PDFViewNew({ docType, invoiceNumber, source, sourceType }: ScreenProps<'PDFVIEW_NEW'>) {
  const load = useCallback(async () => {
    if (source) return sourceType === 'base64' ? `data:application/pdf;base64,${source}` : downloadDocument(source)
    return docType && invoiceNumber ? memberApi.getGInvoice(docType, invoiceNumber) : undefined
  }, [docType, invoiceNumber, source, sourceType])
  return <PdfPage load={load} missing={<DocumentMissing textKey={docType === 'GTPASS' ? 'no.gatepasses' : 'no.invoices'} />} />
}
