import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { PdfView } from '../../platform/PdfView'
import { memberApi } from '../../services/memberApi'
import { BusyWheel } from '../../ui/BusyWheel'
import type { ScreenProps } from '../screenProperties'
import { DocumentMissing } from './DocumentMissing'

declare module '../screenProperties' {
  interface ScreenProperties {
    PDFVIEW_NEW: PDFViewOpening
  }
}

interface PDFViewOpening {
  /** "GTPASS" for a gate pass. */
  docType?: string
  invoiceNumber?: number | string
  /** The document itself, where the opener has it; `sourceType` says in which form. */
  source?: string
  sourceType?: 'localFile' | 'base64' | 'url'
}

const addressOf = (source: string | undefined, sourceType: PDFViewOpening['sourceType']) =>
  source && sourceType === 'base64' ? `data:application/pdf;base64,${source}` : source

/** An invoice or a gate pass. */
export function PDFViewNew({ docType, invoiceNumber, source, sourceType }: ScreenProps<'PDFVIEW_NEW'>) {
  const isLoaded = source || !docType || !invoiceNumber
  /** Undefined while it loads; there is no such document when it has no address. */
  const [pdf, setPdf] = useState<{ address?: string } | undefined>(isLoaded ? { address: addressOf(source, sourceType) } : undefined)
  useEffect(() => {
    if (isLoaded) return
    memberApi.getGInvoice(docType, invoiceNumber).then((address) => setPdf({ address }), () => setPdf({}))
  }, [isLoaded, docType, invoiceNumber])

  if (!pdf) return <BusyWheel style={styles.busy} />
  if (!pdf.address) return <DocumentMissing textKey={docType === 'GTPASS' ? 'no.gatepasses' : 'no.invoices'} />
  return <PdfView address={pdf.address} onError={() => setPdf({})} />
}

const styles = StyleSheet.create({
  busy: { flex: 1 },
})
