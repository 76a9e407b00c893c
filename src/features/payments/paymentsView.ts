import type { TextKey } from '../../i18n/textKey'
import type { DateRangeKey } from './dateRange'

export type PaymentsTab = 'unpaid' | 'history' | 'deposits'

/** Which list the member looks at, and what narrows it. */
export interface PaymentsView {
  tab: PaymentsTab
  invoiceType: 'OPEN' | 'PASTDUE'
  /** Wins over the type: invoices with nothing left to pay. */
  isPaid: boolean
  showsTransactions: boolean
  showsFunds: boolean
  range?: DateRangeKey
}

export const firstView = (tab: PaymentsTab): PaymentsView => ({
  tab, invoiceType: 'OPEN', isPaid: false, showsTransactions: false, showsFunds: false,
})

/** Another tab, or the same once more, shows its whole first list; only the kind of open invoices stays. */
export const openTab = ({ invoiceType, isPaid }: PaymentsView, tab: PaymentsTab): PaymentsView => ({ ...firstView(tab), invoiceType, isPaid })

type TypeOption = { key: string; text: TextKey; change: Partial<PaymentsView>; isChosen: (view: PaymentsView) => boolean }

/** What the filter of each tab offers; texts are keys. */
export const TYPE_OPTIONS: Record<PaymentsTab, readonly TypeOption[]> = {
  unpaid: [
    { key: 'OPEN', text: 'payments.filter.all', change: { invoiceType: 'OPEN', isPaid: false }, isChosen: (view) => !view.isPaid && view.invoiceType === 'OPEN' },
    { key: 'PASTDUE', text: 'payments.filter.overdue', change: { invoiceType: 'PASTDUE', isPaid: false }, isChosen: (view) => !view.isPaid && view.invoiceType === 'PASTDUE' },
    { key: 'PD', text: 'payments.filter.noBalanceDue', change: { isPaid: true }, isChosen: (view) => view.isPaid },
  ],
  history: [
    { key: 'transactions', text: 'payment.transactionType', change: { showsTransactions: true }, isChosen: (view) => view.showsTransactions },
    { key: 'invoices', text: 'payment.invoiceType', change: { showsTransactions: false }, isChosen: (view) => !view.showsTransactions },
  ],
  deposits: [
    { key: 'deposits', text: 'payments.filter.deposit', change: { showsFunds: false }, isChosen: (view) => !view.showsFunds },
    { key: 'funds', text: 'payments.filter.funds', change: { showsFunds: true }, isChosen: (view) => view.showsFunds },
  ],
}

export const RANGE_OPTIONS: readonly { key: DateRangeKey; text: TextKey }[] = [
  { key: 'M', text: 'payments.range.30' },
  { key: '2M', text: 'payments.range.60' },
  { key: '3M', text: 'payments.range.90' },
  { key: '6M', text: 'payments.range.180' },
  { key: '12M', text: 'payments.range.360' },
]
