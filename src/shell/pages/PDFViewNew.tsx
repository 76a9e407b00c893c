import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { PdfView } from '../../platform/PdfView'
import { memberApi } from '../../services/memberApi'
import { BusyWheel } from '../../ui/BusyWheel'
import type { ScreenProps } from '../screenProperties'
import { useQueryScope } from '../useQueryScope'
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
  const isAskedFor = !source && !!docType && !!invoiceNumber
  const document = useQuery({
    ...useQueryScope('document', docType, invoiceNumber),
    queryFn: async () => (await memberApi.getGInvoice(docType!, invoiceNumber!)) ?? null,
    enabled: isAskedFor,
    // A document does not change, and another answer would turn the page back to the first.
    staleTime: Infinity,
  })
  const [isUnreadable, setUnreadable] = useState(false)
  const address = isAskedFor ? document.data : addressOf(source, sourceType)

  if (isAskedFor && document.isPending) return <BusyWheel style={styles.busy} />
  if (!address || isUnreadable) return <DocumentMissing textKey={docType === 'GTPASS' ? 'no.gatepasses' : 'no.invoices'} />
  return <PdfView address={address} onError={() => setUnreadable(true)} />
}

const styles = StyleSheet.create({
  busy: { flex: 1 },
})
