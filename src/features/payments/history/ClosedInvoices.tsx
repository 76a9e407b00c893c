/*
 * Lists closed invoices page by page and lets the member open one. On a tablet a press puts the
 * invoice into the second pane. On a phone there is no such pane, so a press leads to the lot, and
 * facts and document are reached by unfolding the row. Both layouts share the same list and the
 * same way of drawing a row.
 */
import { i18n } from '../../../i18n/i18n'
import type { Navigator } from '../../../shell/Navigator'
import { usePagedQuery } from '../../../shell/usePagedQuery'
import { isTablet } from '../../../site/buildSettings'
import { BillRow } from '../../../ui/BillRow'
import { BrandButton } from '../../../ui/BrandButton'
import { FactPairs } from '../../../ui/FactPairs'
import { PagedList } from '../../../ui/PagedList'
import { ScenePage } from '../../../ui/ScenePage'
import { SkeletonRows } from '../../../ui/Skeleton'
import { TwoPanes } from '../../../ui/TwoPanes'
import { amounts } from '../amounts'
import type { DateRangeKey } from '../dateRange'
import { dayText } from '../dayText'
import { openInvoiceDocument } from '../invoices/InvoiceDetails'
import { closedInvoiceFacts, invoiceNumberText } from '../invoices/invoiceFacts'
import type { Invoice } from '../invoices/readInvoice'
import { useInvoices } from '../invoices/useInvoices'
import { useMoneyQuery } from '../useMoneyQuery'
import { useOpenRow } from '../useOpenRow'
import { useUnfolded } from '../useUnfolded'
import { ClosedInvoicePane } from './ClosedInvoicePane'

interface ClosedInvoicesProps {
  navigator: Navigator
  range?: DateRangeKey
}

/** Invoices that are paid, the newest first; beside them, on a tablet, the open one's document. */
export function ClosedInvoices({ navigator, range }: ClosedInvoicesProps) {
  const { payer: { currency } } = useMoneyQuery('invoices')
  const list = usePagedQuery(useInvoices({ type: 'CLOSED', range }))
  // The invoice number tells rows apart. The selected mark compares objects, so what comes back
  // here has to be the very object that stands in list.rows.
  const [opened, open] = useOpenRow(list.rows, ({ number }) => number)
  const hasPane = isTablet()
  const { isUnfolded, toggle } = useUnfolded()

  // The row's handlers depend on the layout: with a pane it can be selected but not unfolded,
  // without one it unfolds. On a phone an invoice without a lot gets no press handler, since there
  // is no lot page to go to.
  const drawRow = (invoice: Invoice) => (
    <BillRow
      title={invoice.title}
      number={invoiceNumberText(invoice)}
      amount={amounts.text(invoice.total, currency)}
      standing={{ note: dayText(invoice.record.invoiceDate) }}
      picture={invoice.record.thumbnail}
      hasPicture={invoice.lotNumber !== undefined}
      testId={`closed_${invoice.number}`}
      {...(hasPane
        ? { onPress: () => open(invoice), selected: invoice === opened }
        : {
            onPress: invoice.lotNumber ? () => navigator.push('LOTDETAILS', { id: invoice.lotNumber! }) : undefined,
            unfolded: isUnfolded(invoice.number),
            onUnfold: () => toggle(invoice.number),
          })}
    >
      <FactPairs facts={closedInvoiceFacts(invoice)} />
      <BrandButton kind="quiet" small icon="attachment" text={i18n.translate('unpaid.viewInvoice')} onSubmit={() => openInvoiceDocument(navigator, invoice)} testId="viewInvoice" />
    </BillRow>
  )

  // The range is the key, so another range mounts a new list instead of keeping the state of the
  // old one.
  const listView = (
    <PagedList
      {...list}
      bones={<SkeletonRows areBills />}
      key={range}
      rowKey={({ number }) => number}
      renderRow={drawRow}
      empty={<ScenePage scene="empty" title={i18n.translate('unpaid.noRecordsFound')} />}
      testId="closedInvoices"
    />
  )
  if (!hasPane) return listView
  // The key gives another invoice a fresh pane, so nothing held inside the pane carries over from
  // the one before.
  return (
    <TwoPanes master={listView}>
      {opened && <ClosedInvoicePane key={opened.number} invoice={opened} navigator={navigator} />}
    </TwoPanes>
  )
}
