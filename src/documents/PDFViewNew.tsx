/*
 * Shows a PDF that the opener hands over, or else asks the service for it by type and invoice
 * number. One state holds the address, the word `loading`, or nothing when there is no document.
 */
import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { PdfView } from '../platform/PdfView'
import { memberApi } from '../services/memberApi'
import { BusyWheel } from '../ui/BusyWheel'
import { DocumentMissing } from './DocumentMissing'

interface PDFViewNewProps {
  /** "GTPASS" for a gate pass. */
  docType?: string
  invoiceNumber?: number | string
  /** The document itself, where the opener has it; `sourceType` says in which form. */
  source?: string
  sourceType?: 'localFile' | 'base64' | 'url'
}

/**
 * Base64 text `QUJD` becomes `data:application/pdf;base64,QUJD`; other forms pass unchanged.
 */
const addressOf = (source: string | undefined, sourceType: PDFViewNewProps['sourceType']) =>
  source && sourceType === 'base64' ? `data:application/pdf;base64,${source}` : source

/** An invoice or a gate pass. */
export function PDFViewNew({ docType, invoiceNumber, source, sourceType }: PDFViewNewProps) {
  // Also true when type or number is absent: there is nothing to ask for, so the missing notice
  // shows at once.
  const isLoaded = source || !docType || !invoiceNumber
  const [address, setAddress] = useState(isLoaded ? addressOf(source, sourceType) : 'loading')
  useEffect(() => {
    // A failed request ends in the same notice as an absent document.
    if (!isLoaded) memberApi.getGInvoice(docType, invoiceNumber).then(setAddress, () => setAddress(undefined))
  }, [isLoaded, docType, invoiceNumber])

  if (address === 'loading') return <BusyWheel style={styles.busy} />
  if (!address) return <DocumentMissing textKey={docType === 'GTPASS' ? 'no.gatepasses' : 'no.invoices'} />
  return <PdfView address={address} onError={() => setAddress(undefined)} />
}

const styles = StyleSheet.create({
  busy: { flex: 1 },
})
