import type { InvoiceDocumentRequest } from '../../../services/billingRequests'

/** By what the document of an invoice is found. */
export interface DocumentOfInvoice {
  number: string
  lotNumber?: number
  yardNumber?: number
}

/** The service keeps some documents under the lot alone; under it the towing and storage of a vehicle are not found. */
export async function askForInvoice<Answer>(
  { number, lotNumber, yardNumber }: DocumentOfInvoice, currencyCode: string, ask: (request: InvoiceDocumentRequest) => Promise<Answer>,
): Promise<Answer> {
  const first = ask({ currencyCode, invoiceNumber: number, yardNumber })
  if (!lotNumber) return first
  const byLot = () => ask({ currencyCode, invoiceNumber: String(lotNumber), yardNumber })
  return first.then((answer) => answer || byLot(), (failure) => (failure?.status ? byLot() : Promise.reject(failure)))
}
