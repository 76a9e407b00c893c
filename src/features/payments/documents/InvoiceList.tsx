/*
 * Lists the documents that memberApi returns for one sale, either invoices or gate passes, and
 * hands the pressed entry to the caller through rowPressed. The same three values form the query's
 * scope and its request. What opens after a press is up to the caller.
 */
import { useQuery } from '@tanstack/react-query'
import { i18n } from '../../../i18n/i18n'
import type { InvoiceListEntry } from '../../../services/lotListRecords'
import { memberApi } from '../../../services/memberApi'
import { DocumentMissing } from '../../../shell/pages/DocumentMissing'
import type { ScreenProps } from '../../../shell/screenProperties'
import { usePagedQuery } from '../../../shell/usePagedQuery'
import { useQueryScope } from '../../../shell/useQueryScope'
import { LineItem } from '../../../ui/LineItem'
import { PagedList } from '../../../ui/PagedList'
import { SkeletonLines } from '../../../ui/Skeleton'

declare module '../../../shell/screenProperties' {
  // Merged into the shared interface, from which ScreenProps<'INVOICELIST'> takes the types of the
  // component's properties.
  interface ScreenProperties {
    INVOICELIST: {
      /** "MBRINV" for invoices, "GTPASS" for gate passes. */
      docType: string
      entityType?: string
      invoiceNumber?: number | string
      rowPressed: (entry: InvoiceListEntry) => void
    }
  }
}

/** The documents of one sale. */
export function InvoiceList({ docType, entityType, invoiceNumber, rowPressed }: ScreenProps<'INVOICELIST'>) {
  const list = usePagedQuery(
    useQuery({
      ...useQueryScope('saleDocuments', docType, entityType, invoiceNumber),
      queryFn: async () => (await memberApi.getGInvoicesList(docType, entityType, invoiceNumber ?? '')).data,
    }),
  )
  // Only "GTPASS" changes the wording; for any other docType the rows and the empty list speak of
  // invoices.
  const isGatePass = docType === 'GTPASS'
  const kind = i18n.translate(isGatePass ? 'gatepass' : 'invoice')
  // Takes the first name that is not empty or zero. An entry with just the number 7200123 ends in
  // "_7200123", and the third entry with nothing at all ends in " 3", as index starts at 0.
  const nameOf = ({ docName, docId, number }: InvoiceListEntry, index: number) =>
    String(docName || docId || (number ? `${kind}_${number}` : `${kind} ${index + 1}`))
  return (
    <PagedList
      {...list}
      bones={<SkeletonLines />}
      rowKey={({ url }, index) => `${url} ${index}`}
      renderRow={(entry, index) => <LineItem icon="pdf" text={nameOf(entry, index)} onPress={() => rowPressed(entry)} testId={`document_${index}`} />}
      empty={<DocumentMissing textKey={isGatePass ? 'no.gatepasses' : 'no.invoices'} />}
      testId="invoiceList"
    />
  )
}
