import { useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { Navigator } from '../../../shell/Navigator'
import { usePagedQuery } from '../../../shell/usePagedQuery'
import { isTablet } from '../../../site/buildSettings'
import { BillRow } from '../../../ui/BillRow'
import { EmptyState } from '../../../ui/EmptyState'
import { PagedList } from '../../../ui/PagedList'
import { TwoPanes } from '../../../ui/TwoPanes'
import { amounts } from '../amounts'
import { BalanceCard } from '../balance/BalanceCard'
import { useBalance } from '../balance/useBalance'
import { CheckoutSheet } from '../checkout/CheckoutSheet'
import { CheckoutStore } from '../checkout/CheckoutStore'
import { useCheckoutAccount } from '../checkout/useCheckoutAccount'
import type { PaymentsView } from '../paymentsView'
import { useMoneyQuery } from '../useMoneyQuery'
import { useUnfolded } from '../useUnfolded'
import { AddOverdue } from './AddOverdue'
import { InvoiceDetails } from './InvoiceDetails'
import { invoiceNumberText, standingOf } from './invoiceFacts'
import { InvoicePane } from './InvoicePane'
import { PayBar } from './PayBar'
import { canPay, leavesOverdue, NOTHING_CHOSEN, sumUp, toggleInvoice, type PayChoice } from './payChoice'
import type { Invoice } from './readInvoice'
import { useInvoices } from './useInvoices'

const { translate } = i18n

interface UnpaidInvoicesProps {
  navigator: Navigator
  view: PaymentsView
  onShowHistory: () => void
}

/** What the member still has to pay, with the choice of what is paid now. */
export function UnpaidInvoices({ navigator, view, onShowHistory }: UnpaidInvoicesProps) {
  const { invoiceType, isPaid, range } = view
  const { payer: { currency } } = useMoneyQuery('invoices')
  const list = usePagedQuery(useInvoices({ type: invoiceType, isPaid, range }))
  const balance = useBalance()
  const [choice, setChoice] = useState<PayChoice>(NOTHING_CHOSEN)
  const { isUnfolded, toggle } = useUnfolded()
  const [openNumber, setOpenNumber] = useState<string>()
  const [asksForOverdue, setAsksForOverdue] = useState(false)
  const [checkout, setCheckout] = useState<CheckoutStore>()
  const account = useCheckoutAccount(balance.data)

  const clearChoice = useCallback(() => setChoice(NOTHING_CHOSEN), [])
  const rows = list.rows ?? []
  const chosen = sumUp(choice, rows, balance.data)
  const hasPane = isTablet()
  const opened = rows.find(({ number }) => number === openNumber) ?? rows[0]

  const isTicked = ({ number }: Invoice) => choice !== 'all' && choice.has(number)
  const tick = ({ number }: Invoice) => setChoice(toggleInvoice(choice, number))
  const payAll = () => setChoice('all')
  const payAlone = ({ number }: Invoice) => setChoice(new Set([number]))
  function openCheckout() {
    setAsksForOverdue(false)
    const store = new CheckoutStore(account, { kind: 'invoices', invoices: [] })
    void store.openInvoices(choice, chosen?.invoices ?? [])
    setCheckout(store)
  }
  const pay = () => (chosen && leavesOverdue(chosen, balance.data) ? setAsksForOverdue(true) : openCheckout())
  const details = (invoice: Invoice) => ({ invoice, navigator, onPay: canPay(invoice) ? () => payAlone(invoice) : undefined })

  function drawRow(invoice: Invoice) {
    const { number, title, state, record } = invoice
    return (
      <BillRow
        title={title}
        number={invoiceNumberText(invoice)}
        amount={amounts.text(state === 'paid' ? invoice.total : invoice.balance, currency)}
        standing={standingOf(invoice)}
        picture={record.thumbnail}
        hasPicture={invoice.lotNumber !== undefined}
        ticked={canPay(invoice) ? isTicked(invoice) : undefined}
        testId={`invoice_${number}`}
        {...(hasPane
          ? { onTick: canPay(invoice) ? () => tick(invoice) : undefined, onPress: () => setOpenNumber(number), selected: invoice === opened }
          : { onPress: canPay(invoice) ? () => tick(invoice) : undefined, unfolded: isUnfolded(number), onUnfold: () => toggle(number) })}
      >
        <InvoiceDetails {...details(invoice)} />
      </BillRow>
    )
  }

  const listView = (
    <>
      <PagedList
        {...list}
        key={`${invoiceType} ${isPaid} ${range}`}
        top={hasPane ? undefined : <BalanceCard currency={currency} onPayAll={payAll} />}
        rowKey={({ number }) => number}
        renderRow={drawRow}
        empty={<EmptyState icon="receipt" title={translate('unpaid.noRecordsFound')} />}
        testId="unpaidInvoices"
      />
      {asksForOverdue && <AddOverdue onAdd={openCheckout} onClose={() => setAsksForOverdue(false)} />}
      {checkout && (
        <CheckoutSheet
          store={checkout}
          onClose={() => setCheckout(undefined)}
          onSent={clearChoice}
          onShowHistory={() => {
            setCheckout(undefined)
            onShowHistory()
          }}
        />
      )}
      {chosen && <PayBar choice={chosen} currency={currency} onPay={pay} onClear={choice === 'all' ? () => setChoice(NOTHING_CHOSEN) : undefined} />}
    </>
  )
  if (!hasPane) return <View style={styles.fill}>{listView}</View>
  return (
    <View style={styles.fill}>
      <BalanceCard currency={currency} onPayAll={payAll} />
      <TwoPanes master={<View style={styles.fill}>{listView}</View>}>{opened && <InvoicePane key={opened.number} {...details(opened)} />}</TwoPanes>
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
})
