/*
 * Lists open invoices, keeps the choice of what to pay, and leads from there to the checkout. The
 * choice is either a set of invoice numbers or the word 'all'; together with the loaded rows and
 * the balance it is summed up for the pay bar. Paying first asks about overdue invoices that were
 * left out, then opens a checkout store whose sheet lies over the list. On a tablet an invoice
 * opens in a second pane; on a phone its row unfolds.
 */
import { useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { dotted } from '../../../i18n/dotted'
import { i18n } from '../../../i18n/i18n'
import type { Navigator } from '../../../shell/Navigator'
import { usePagedQuery } from '../../../shell/usePagedQuery'
import { isTablet } from '../../../site/buildSettings'
import { BillRow } from '../../../ui/BillRow'
import { PagedList } from '../../../ui/PagedList'
import { ScenePage } from '../../../ui/ScenePage'
import { SheetSteps } from '../../../ui/SheetSteps'
import { SkeletonRows } from '../../../ui/Skeleton'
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
import { useLotFirst } from './useLotFirst'

const { translate } = i18n

interface UnpaidInvoicesProps {
  navigator: Navigator
  view: PaymentsView
  /** For which the member comes: their invoices stand first, and are chosen, or unfolded where nothing is left to pay. */
  lotNumbers: readonly number[]
  /**
   * Both ways out are wrapped before they reach the checkout sheet, so the sheet is closed before
   * they run.
   */
  onShowHistory: () => void
  onShowPaid: (lotNumbers: readonly number[]) => void
}

/** What the member still has to pay, with the choice of what is paid now. */
export function UnpaidInvoices({ navigator, view, lotNumbers, onShowHistory, onShowPaid }: UnpaidInvoicesProps) {
  const { invoiceType, isPaid, range } = view
  const { payer: { currency } } = useMoneyQuery('invoices')
  const { list, own } = useLotFirst(usePagedQuery(useInvoices({ type: invoiceType, isPaid, range })), lotNumbers)
  const balance = useBalance()
  const [made, setChoice] = useState<PayChoice>()
  // Until the member chooses, the choice is worked out anew on each drawing, so it follows the
  // invoices as they load. After that the member's own choice wins, even an empty one. If invoice
  // A can be paid and B cannot, A starts out ticked and B unfolded.
  const choice = made ?? new Set(own.filter(canPay).map(({ number }) => number))
  const { isUnfolded, toggle } = useUnfolded(own.filter((invoice) => !canPay(invoice)).map(({ number }) => number))
  // Keeps the number and not the invoice, so that after a reload the pane shows the new data.
  const [openNumber, setOpenNumber] = useState<string>()
  const [asksForOverdue, setAsksForOverdue] = useState(false)
  const [checkout, setCheckout] = useState<CheckoutStore>()
  const account = useCheckoutAccount(balance.data)

  // Sets an explicit empty choice: undefined would bring the preselected invoices back after they
  // were sent. The callback keeps its identity between drawings.
  const clearChoice = useCallback(() => setChoice(NOTHING_CHOSEN), [])
  const rows = list.rows ?? []
  // Undefined means that there is nothing to pay, and the pay bar is left out.
  const chosen = sumUp(choice, rows, balance.data)
  const hasPane = isTablet()
  // Falls back to the first row when nothing was pressed yet or the open invoice has left the
  // list; an empty list gives undefined and no pane.
  const opened = rows.find(({ number }) => number === openNumber) ?? rows[0]

  // Under 'all' the single rows stay without ticks, as that choice is not a set of numbers.
  const isTicked = ({ number }: Invoice) => choice !== 'all' && choice.has(number)
  // Starts from the choice in force, so a first tick adds to the preselected invoices or takes one
  // away, and does not drop the others.
  const tick = ({ number }: Invoice) => setChoice(toggleInvoice(choice, number))
  const payAll = () => setChoice('all')
  // Replaces the whole choice but does not open the checkout; the member goes on from the pay bar.
  const payAlone = ({ number }: Invoice) => setChoice(new Set([number]))
  function openCheckout() {
    setAsksForOverdue(false)
    // The store starts without invoices and openInvoices is not awaited, so the sheet can show at
    // once. The question about overdue invoices is put away in the same step, so the two do not
    // stand open together.
    const store = new CheckoutStore(account, { kind: 'invoices', invoices: [] })
    void store.openInvoices(choice, chosen?.invoices ?? [])
    setCheckout(store)
  }
  // Asks only if something overdue is left out of the choice; otherwise it goes straight to the
  // checkout.
  const pay = () => (chosen && leavesOverdue(chosen, rows) ? setAsksForOverdue(true) : openCheckout())
  const details = (invoice: Invoice) => ({ invoice, navigator, onPay: canPay(invoice) ? () => payAlone(invoice) : undefined })

  // ticked has three states: true, false, and undefined for an invoice that cannot be paid and so
  // gets no tick handler. With a pane, ticking and opening are separate actions. On a phone the
  // press itself ticks, so the details need a control of their own.
  function drawRow(invoice: Invoice) {
    const { number, title, state, record } = invoice
    return (
      <BillRow
        title={title}
        number={dotted([invoiceNumberText(invoice), invoice.isDeliveryOrdered && i18n.translate('addDelivery.deliveryOrdered')])}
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
        <InvoiceDetails {...details(invoice)} onGround={isTicked(invoice)} />
      </BillRow>
    )
  }

  // Wraps a way out so that the checkout closes first, and passes the arguments on. The type
  // parameter keeps their types, so one wrapper fits onShowHistory, which takes none, and
  // onShowPaid, which takes lot numbers.
  const leaveFor = <Facts extends unknown[]>(show: (...facts: Facts) => void) => (...facts: Facts) => {
    setCheckout(undefined)
    show(...facts)
  }
  // Where nothing can be loaded, one fault says so.
  const balanceCard = list.failure && !list.rows ? undefined : <BalanceCard currency={currency} onPayAll={payAll} />
  // The pay bar comes first in the tree, yet the reversed column draws it at the bottom. The
  // balance card scrolls with the list on a phone; on a tablet it stands above both panes, so it
  // is not passed as top there.
  const listView = (
    <>
      {chosen && <PayBar choice={chosen} currency={currency} onPay={pay} onClear={choice === 'all' ? () => setChoice(NOTHING_CHOSEN) : undefined} />}
      <PagedList
        {...list}
        bones={<SkeletonRows areBills />}
        top={hasPane ? undefined : balanceCard}
        rowKey={({ number }) => number}
        renderRow={drawRow}
        // The tab is called after what is still to be paid.
        sectionOf={isPaid ? () => translate('payments.filter.noBalanceDue') : undefined}
        empty={<ScenePage scene="empty" title={translate('unpaid.noRecordsFound')} />}
        testId="unpaidInvoices"
      />
      <SheetSteps>
        {asksForOverdue && <AddOverdue onAdd={openCheckout} onClose={() => setAsksForOverdue(false)} />}
        {checkout && (
          <CheckoutSheet
            store={checkout}
            onClose={() => setCheckout(undefined)}
            onSent={clearChoice}
            onShowHistory={leaveFor(onShowHistory)}
            onShowPaid={leaveFor(onShowPaid)}
          />
        )}
      </SheetSteps>
    </>
  )
  if (!hasPane) return <View style={styles.overBar}>{listView}</View>
  return (
    <View style={styles.fill}>
      {balanceCard}
      <TwoPanes master={<View style={styles.overBar}>{listView}</View>}>{opened && <InvoicePane key={opened.number} {...details(opened)} />}</TwoPanes>
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // The keys reach the sum before the invoices.
  overBar: { flex: 1, flexDirection: 'column-reverse' },
})
