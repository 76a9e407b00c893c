import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { isRequestOut } from '../../../state/requests/safeRequest'
import { sentNotes, type SentNote } from '../../../state/requests/sentNotes'
import { Banner } from '../../../ui/Banner'
import { theme } from '../../../ui/theme'
import { amounts } from '../amounts'
import { useBalance } from '../balance/useBalance'
import { fillText } from '../fillText'
import { readMoneyAgain, useMoneyQuery } from '../useMoneyQuery'
import { CheckoutSheet } from './CheckoutSheet'
import { CheckoutStore, type CheckoutAccount } from './CheckoutStore'
import { paymentText } from './paymentText'
import { findPayment, type PaymentNote } from './paymentTruth'
import { useCheckoutAccount } from './useCheckoutAccount'

/** A payment leaves a note for each of its invoices. */
const forget = (notes: readonly SentNote[]) => Promise.all(notes.map(({ subject }) => sentNotes.remove(subject)))

/** The payment that is still open; for one that shows in the account, that is told here. */
async function findPending(account: CheckoutAccount): Promise<PaymentNote | null> {
  const notes = await sentNotes.read<PaymentNote>('payment')
  const waiting = notes.filter(({ subject }) => !isRequestOut(subject))
  const note = waiting[0]?.facts
  if (!note) return null
  if (!(await findPayment(note, account).catch(() => false))) return note
  await forget(waiting.filter(({ facts }) => facts.sentAt === note.sentAt))
  snackbarStore.showSuccess(paymentText(note))
  void readMoneyAgain()
  return null
}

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
