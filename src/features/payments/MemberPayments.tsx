/*
 * Draws the payments screen with its tabs for unpaid invoices, history and deposits. One state
 * object holds the view, which says what is shown and for which range, together with the lots to
 * begin with; the lists below are drawn from it. Tabs, filter and the callbacks of the lists all
 * replace that state. Effects keep the title and the filter button of the navigator in step with
 * it.
 */
import { useEffect, useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { TextKey } from '../../i18n/textKey'
import type { ScreenProps } from '../../shell/screenProperties'
import { useBarTabs } from '../../shell/useBarTabs'
import { isTablet } from '../../site/buildSettings'
import { Tabs } from '../../ui/Tabs'
import { theme } from '../../ui/theme'
import { PendingPayment } from './checkout/PendingPayment'
import { Deposits } from './deposits/Deposits'
import { FundsList } from './deposits/FundsList'
import { ClosedInvoices } from './history/ClosedInvoices'
import { Transactions } from './history/Transactions'
import { UnpaidInvoices } from './invoices/UnpaidInvoices'
import { PaymentsFilterSheet } from './PaymentsFilter'
import { firstView, openTab, type PaymentsTab, type PaymentsView } from './paymentsView'

/**
 * Adds this screen to the shared map of properties, from which `ScreenProps<'MEMBER_PAYMENTS'>`
 * takes its types.
 */
declare module '../../shell/screenProperties' {
  interface ScreenProperties {
    MEMBER_PAYMENTS: {
      /** Begins with what was paid. */
      paymentHistory?: boolean
      /** Begins with the invoices of this lot. */
      lotNumber?: number
      /** Begins with the invoices that have no balance any more. */
      isPaid?: boolean
    }
  }
}

/**
 * The position in this array links the tab bar with the view: `index` is looked up here, and a
 * chosen position is turned back into a tab here.
 */
const TABS: { tab: PaymentsTab; text: TextKey; title: TextKey }[] = [
  { tab: 'unpaid', text: 'payment.unPaid', title: 'global.memberPayments' },
  { tab: 'history', text: 'payment.history', title: 'global.paymentsHistory' },
  { tab: 'deposits', text: 'payment.deposit', title: 'payment.deposit' },
]

/** From this room on the tabs stand behind the title, in every language. */
const WIDE_BAR = 900

/** What the member owes, has paid, and has on account. */
export function MemberPayments({ navigator, paymentHistory, lotNumber, isPaid = false }: ScreenProps<'MEMBER_PAYMENTS'>) {
  // The properties count only at the first render. With `lotNumber: 7, isPaid: true` the screen
  // begins on the unpaid tab, with `isPaid` set in its view and `[7]` as its lots.
  const [{ view, lotNumbers = [] }, show] = useState<{ view: PaymentsView; lotNumbers?: readonly number[] }>({
    view: { ...firstView(paymentHistory ? 'history' : 'unpaid'), isPaid }, lotNumbers: lotNumber ? [lotNumber] : [],
  })
  // Leaves out `lotNumbers` on purpose of the state's shape: a newly chosen view falls back to an
  // empty list, so lots from an earlier step no longer count.
  const setView = (chosen: PaymentsView) => show({ view: chosen })
  const { tab, showsTransactions, showsFunds } = view
  const [isFiltering, setIsFiltering] = useState(false)
  const showHistory = () => setView(openTab(view, 'history'))
  const index = TABS.findIndex((entry) => entry.tab === tab)

  useEffect(() => navigator.setTitle({ title: i18n.translate(TABS[index].title) }), [navigator, index])
  // Runs again for each view because the listener hands the current one to the filter. What
  // `addOnNavigatorEvent` returns is the effect's cleanup, which keeps a listener with an old view
  // from staying behind.
  useEffect(() => {
    const filter = { id: 'filter', localizedTitle: 'payments.filter.title', title: i18n.translate('payments.filter.title'), icon: 'filter' } as const
    navigator.setButtons({ rightButtons: [filter] })
    return navigator.addOnNavigatorEvent((event) => {
      // Events of other buttons have to be passed on, since this listener handles the filter
      // alone.
      if (event.id !== 'filter') return navigator.leaveToLayout(event)
      // A tablet gets the filter as a sheet drawn by this screen, other devices as a modal; both
      // apply their choice through `setView`.
      if (isTablet()) setIsFiltering(true)
      else navigator.showModal('PAYMENTS_FILTER', { view, onApply: setView })
    })
  }, [navigator, view])

  const tabs = useMemo(() => ({
    values: TABS.map(({ text }) => i18n.translate(text)),
    selectedIndex: index,
    // Takes the view from the state updater and not from the closure. That way `tabs` can depend
    // on `index` alone without working on an old view, and stays the same object when just the
    // range changes.
    onChange: (chosen: number) => show((shown) => ({ view: openTab(shown.view, TABS[chosen].tab) })),
  }), [index])
  const areInBar = useBarTabs(navigator, tabs, WIDE_BAR)

  // The tabs are drawn here only while they are not in the bar. Within history and deposits,
  // `showsTransactions` and `showsFunds` choose which of two lists appears.
  return (
    <View style={styles.screen}>
      {!areInBar && <Tabs {...tabs} />}
      <PendingPayment onShowHistory={showHistory} />
      {tab === 'unpaid' && (
        <UnpaidInvoices
          // Another filter begins anew, without a choice.
          key={JSON.stringify(view)}
          navigator={navigator}
          view={view}
          lotNumbers={lotNumbers}
          onShowHistory={showHistory}
          onShowPaid={(paid) => show({ view: { ...firstView('unpaid'), isPaid: true }, lotNumbers: paid })}
        />
      )}
      {tab === 'history' && (showsTransactions ? <Transactions navigator={navigator} range={view.range} /> : <ClosedInvoices navigator={navigator} range={view.range} />)}
      {tab === 'deposits' && (showsFunds ? <FundsList range={view.range} /> : <Deposits navigator={navigator} range={view.range} />)}
      {isFiltering && <PaymentsFilterSheet view={view} onApply={setView} onClose={() => setIsFiltering(false)} />}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: theme.colors.background },
})
