import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { Banner } from '../../../ui/Banner'
import { theme } from '../../../ui/theme'
import { amounts } from '../amounts'
import { useBalance } from '../balance/useBalance'
import { fillText } from '../../../i18n/fillText'
import { useMoneyQuery } from '../useMoneyQuery'
import { CheckoutSheet } from './CheckoutSheet'
import { CheckoutStore } from './CheckoutStore'
import { findPending } from './paymentTruth'
import { useCheckoutAccount } from './useCheckoutAccount'

/**
 * A payment whose outcome the member was never told: the application was closed, or nobody knows yet. Where it shows in
 * the account, that is said; else it stays in sight, and can be sent again as the same payment.
 */
export function PendingPayment({ onShowHistory }: { onShowHistory: () => void }) {
  const { data: balance } = useBalance()
  const account = useCheckoutAccount(balance)
  const { scope } = useMoneyQuery('payments', 'pending')
  const [store, setStore] = useState<CheckoutStore>()
  const { data: pending, refetch } = useQuery({ ...scope, enabled: Boolean(balance), queryFn: () => findPending(account) })

  return (
    <>
      {pending && !store && (
        <Banner
          icon="clock"
          title={i18n.translate('payments.checkout.unknown')}
          text={fillText('payments.checkout.pending', { amount: amounts.withCode(pending.amount, pending.currency) })}
          onPress={() => setStore(new CheckoutStore(account, { kind: 'invoices', invoices: [] }, pending))}
          style={styles.banner}
          testId="pendingPayment"
        />
      )}
      {store && (
        <CheckoutSheet
          store={store}
          onClose={() => {
            setStore(undefined)
            void refetch()
          }}
          onShowHistory={onShowHistory}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({ banner: { margin: theme.spacing.md, marginBottom: 0 } })
