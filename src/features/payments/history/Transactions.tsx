/*
 * Loads the payment history in pages, shows it by month and opens single payments. Pages are
 * joined into one flat list of rows, from which headings, row places and the open payment are
 * worked out. On a tablet the payment opens in the second pane; on a phone the whole payment is
 * handed to a screen of its own. As payments carry no number, their contents serve to recognise
 * them.
 */
import { useInfiniteQuery } from '@tanstack/react-query'
import { countText } from '../../../i18n/countText'
import { i18n } from '../../../i18n/i18n'
import type { HistorySummary } from '../../../services/billingRecords'
import { billingService } from '../../../services/billingService'
import type { Navigator } from '../../../shell/Navigator'
import { usePagedQuery } from '../../../shell/usePagedQuery'
import { isTablet } from '../../../site/buildSettings'
import { PagedList } from '../../../ui/PagedList'
import { ScenePage } from '../../../ui/ScenePage'
import { SkeletonLines } from '../../../ui/Skeleton'
import { TwoPanes } from '../../../ui/TwoPanes'
import { amounts } from '../amounts'
import { dateRange, type DateRangeKey } from '../dateRange'
import { dayText, monthOf } from '../dayText'
import { MoneyRow, placeInMonth } from '../MoneyRow'
import { MonthHeading } from '../MonthHeading'
import { paymentMethodText } from '../paymentMethodText'
import { useMoneyQuery, type MoneyAccount } from '../useMoneyQuery'
import { useOpenRow } from '../useOpenRow'
import { TransactionSummary } from './TransactionSummary'

/**
 * Serves both as the size asked for and as the measure of a full page, so the two cannot drift
 * apart.
 */
const PAGE_SIZE = 20

async function loadTransactions(payer: MoneyAccount, range: DateRangeKey | undefined, pageNumber: number): Promise<readonly HistorySummary[]> {
  // The payer's fields are spread first, so the paging and filter fields after them win if a name
  // occurs twice.
  const { data } = await billingService.paymentHistory({
    ...payer, pageNumber, pageSize: PAGE_SIZE, groupView: true, filter: { DTRNG: [`dateRange:${dateRange(range)}`] }, sort: ['invoiceDate desc'],
  })
  return data
}

/**
 * The first detail gives the date of the whole payment; without details it is undefined.
 */
const paidOn = ({ paymentDetails }: HistorySummary) => paymentDetails?.[0]?.paymentDate

/** Payments have no number. */
const factsOf = (payment: HistorySummary) => JSON.stringify([paidOn(payment), payment.paymentAmount, payment.paymentDistributions])

interface TransactionsProps {
  navigator: Navigator
  range?: DateRangeKey
}

/** Payments by month, each with the invoices that it went into. */
export function Transactions({ navigator, range }: TransactionsProps) {
  const { payer, scope } = useMoneyQuery('payments', range)
  const list = usePagedQuery(
    useInfiniteQuery({
      ...scope,
      // Pages count from 1. A full page asks for the next and a shorter one ends the list: after
      // 20 and 13 rows it stops, while after 20 and 20 it asks for page 3, gets an empty page and
      // stops there.
      queryFn: ({ pageParam }) => loadTransactions(payer, range, pageParam),
      initialPageParam: 1,
      // The service does not tell how many there are.
      getNextPageParam: (last, pages) => (last.length < PAGE_SIZE ? undefined : pages.length + 1),
      // Changes only what the component sees. The cache keeps the separate pages, on whose number
      // the next page number rests.
      select: ({ pages }) => pages.flat(),
    }),
  )
  // Date, amount and distributions together stand in for a number, so a payment can be recognised
  // after a reload has made new objects. Two payments alike in all three would count as the same
  // one.
  const [opened, open] = useOpenRow(list.rows, factsOf)
  const hasPane = isTablet()

  // Rows are keyed by position, since payments alike in their contents would otherwise share a
  // key. The place within the month is passed only without a pane.
  const listView = (
    <PagedList
      {...list}
      bones={<SkeletonLines hasNote />}
      key={range}
      rowKey={(_, index) => String(index)}
      sectionOf={(payment) => monthOf(paidOn(payment))}
      renderSection={(month) => <MonthHeading month={month} />}
      renderRow={(payment, index) => (
        <MoneyRow
          title={paymentMethodText(payment.paymentDetails?.[0]?.paymentTypeDescription ?? payment.paymentTypeDescription)}
          note={`${dayText(paidOn(payment))} · ${countText('payments.countedInvoices', payment.paymentDistributions?.length ?? 0)}`}
          amount={amounts.text(amounts.cents(payment.paymentAmount), payment.paymentCurrencyCode ?? payer.currency)}
          place={hasPane ? undefined : placeInMonth(list.rows, index, (row) => monthOf(paidOn(row)))}
          selected={hasPane && payment === opened}
          onPress={() => (hasPane ? open(payment) : navigator.push('VIEW_TRANSACTION', { data: payment }))}
          testId={`transaction_${index}`}
        />
      )}
      empty={<ScenePage scene="empty" title={i18n.translate('unpaid.noRecordsFound')} />}
      testId="transactions"
    />
  )
  // The key is made of the same facts as the open row, so another payment gets a fresh summary.
  return hasPane ? <TwoPanes master={listView}>{opened && <TransactionSummary key={factsOf(opened)} payment={opened} navigator={navigator} />}</TwoPanes> : listView
}
