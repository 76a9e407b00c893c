/*
 * Loads the member's invoices page by page and hands them out as one flat list. The filter is put
 * into the form the service expects, each answer is read into rows with a total, and the rows
 * loaded so far are held against that total to find out whether to ask for more.
 */
import { useInfiniteQuery } from '@tanstack/react-query'
import type { BillingInvoice } from '../../../services/billingRecords'
import { billingService } from '../../../services/billingService'
import { dateRange, type DateRangeKey } from '../dateRange'
import { useMoneyQuery, type MoneyAccount } from '../useMoneyQuery'
import { readInvoice, type Invoice } from './readInvoice'

const PAGE_SIZE = 20

interface InvoiceFilter {
  type: 'OPEN' | 'PASTDUE' | 'CLOSED'
  isPaid?: boolean
  range?: DateRangeKey
}

interface InvoicePage {
  rows: readonly Invoice[]
  total: number
}

function filterOf({ type, isPaid, range }: InvoiceFilter) {
  const INVTYP = [`invoiceType:"${type}"`]
  // Closed invoices are narrowed by date alone; isPaid has no effect on them.
  if (type === 'CLOSED') return { INVTYP, DTRNG: [`dateRange:${dateRange(range)}`] }
  return { INVTYP, INVSTS: [`invoiceStatus:"${isPaid ? 'PD' : ''}"`], INVDT: [`invoiceDate:${dateRange(range)}`] }
}

async function loadInvoices(payer: MoneyAccount, filter: InvoiceFilter, pageNumber: number): Promise<InvoicePage> {
  const { data } = await billingService.unpaidInvoiceSummary({
    ...payer, pageNumber, pageSize: PAGE_SIZE, filter: filterOf(filter),
    sort: [filter.type === 'CLOSED' ? 'invoiceDate desc' : 'invoiceDate asc'],
    groupView: true,
  })
  // An answer without data counts as an empty page with a total of 0, which also ends the list.
  const records: BillingInvoice[] = data?.invoiceSummary ?? []
  return { rows: records.map(readInvoice), total: data?.totalCount ?? 0 }
}

/** The member's invoices, open or closed, page by page. */
export function useInvoices(filter: InvoiceFilter) {
  const { payer, scope } = useMoneyQuery('invoices', filter)
  return useInfiniteQuery({
    ...scope,
    queryFn: ({ pageParam }) => loadInvoices(payer, filter, pageParam),
    initialPageParam: 1,
    // With 45 invoices, 20 loaded rows lead to page 2, 40 to page 3 and 45 to none. An empty page
    // ends the list even if the total promises more; otherwise the same question could be repeated
    // without end.
    getNextPageParam: (last, pages) =>
      last.rows.length && pages.reduce((count, { rows }) => count + rows.length, 0) < last.total ? pages.length + 1 : undefined,
    select: ({ pages }) => pages.flatMap(({ rows }) => rows),
  })
}
