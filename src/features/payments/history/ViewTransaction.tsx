/*
 * Shows a payment as a screen of its own; the payment arrives whole with the navigation, so this
 * screen does not load it.
 */
import { useEffect } from 'react'
import { i18n } from '../../../i18n/i18n'
import type { HistorySummary } from '../../../services/billingRecords'
import type { ScreenProps } from '../../../shell/screenProperties'
import { TransactionSummary } from './TransactionSummary'

/**
 * Merges this screen's properties into the shared interface, which lets
 * ScreenProps<'VIEW_TRANSACTION'> know the type of data.
 */
declare module '../../../shell/screenProperties' {
  interface ScreenProperties {
    VIEW_TRANSACTION: { data: HistorySummary }
  }
}

export function ViewTransaction({ navigator, data }: ScreenProps<'VIEW_TRANSACTION'>) {
  // React takes what the arrow returns as the effect's cleanup, so setTitle may return nothing or
  // a function, but no other value.
  useEffect(() => navigator.setTitle({ title: i18n.translate('payments.panelView.tranSummary') }), [navigator])
  return <TransactionSummary payment={data} navigator={navigator} />
}
