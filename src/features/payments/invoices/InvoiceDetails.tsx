/*
 * Holds the parts that an open invoice shows beyond its row: facts, a note about a pending
 * transfer, and buttons. InvoiceDetails stacks them under a row, while the tablet's pane takes the
 * note and the buttons singly and arranges them around a head of its own. What can be done with an
 * invoice is decided by what is passed in and by its pickup data. Opening the document is a plain
 * function, so that the closed invoices can use it too.
 */
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { Navigator } from '../../../shell/Navigator'
import { useAppState } from '../../../state/appStateStore'
import { Banner } from '../../../ui/Banner'
import { BrandButton } from '../../../ui/BrandButton'
import { FactPairs } from '../../../ui/FactPairs'
import { theme } from '../../../ui/theme'
import { invoiceNumberText, openInvoiceFacts } from './invoiceFacts'
import { PickupButtons } from './PickupButtons'
import type { Invoice } from './readInvoice'

export interface InvoiceDetailsProps {
  invoice: Invoice
  navigator: Navigator
  /** Chooses this invoice alone; left out where there is nothing to pay. */
  onPay?: () => void
  /** What lies behind is grey or tinted. */
  onGround?: boolean
}

/** Whether invoices name the bidder: for members who buy for others. */
export const useShowsBidder = () =>
  useAppState((state) => Boolean(state.auth.user?.details?.roles?.some((role) => role === 'ROLE_MASTER' || role === 'ROLE_BROKER')))

/** Everything about an open invoice, under its row. */
export function InvoiceDetails({ invoice, ...rest }: InvoiceDetailsProps) {
  const showsBidder = useShowsBidder()
  // The rest holds navigator, onPay and onGround, which go to the buttons untouched. The note
  // draws nothing unless the invoice's state is 'wire'.
  return (
    <>
      <FactPairs facts={openInvoiceFacts(invoice, { showsBidder })} />
      <WireNote invoice={invoice} />
      <InvoiceButtons invoice={invoice} small {...rest} />
    </>
  )
}

/** Says why an invoice that the member has paid by transfer is still open. */
export const WireNote = ({ invoice }: { invoice: Invoice }) => invoice.state === 'wire' && <Banner text={i18n.translate('payment.wireTransfer.awitingPayment')} />

/**
 * The document button stands without condition; paying needs onPay, and the pickup buttons need
 * pickup data on the invoice.
 */
export const InvoiceButtons = ({ invoice, navigator, onPay, small, onGround }: InvoiceDetailsProps & { small?: boolean }) => (
  <View style={[styles.buttons, small && styles.smallButtons]}>
    <BrandButton
      kind="quiet"
      small={small}
      onGround={onGround}
      icon="attachment"
      text={i18n.translate('unpaid.viewInvoice')}
      onSubmit={() => openInvoiceDocument(navigator, invoice)}
      customContainerStyles={styles.button}
      testId="viewInvoice"
    />
    {onPay && <BrandButton kind="quiet" small={small} onGround={onGround} text={i18n.translate('paymentStatus.payNow')} onSubmit={onPay} customContainerStyles={styles.button} testId="payNow" />}
    {invoice.pickup && <PickupButtons invoice={invoice} pickup={invoice.pickup} />}
  </View>
)

export function openInvoiceDocument(navigator: Navigator, invoice: Invoice) {
  // The screen gets the invoice's own number and the lot number separately, as an invoice need not
  // have a lot.
  const { number, lotNumber, record: { yardNumber, invoiceStatus } } = invoice
  navigator.push('INVOICE_PDF', { title: invoiceNumberText(invoice), lotOrInvoiceNumber: number, lotNumber, yardNumber, invoiceStatus })
}

/**
 * With a basis of 40% two buttons share a line (80% and the gap) and grow to fill it; a third
 * would need 120%, so it wraps and takes the next line.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.spacing.ms },
  smallButtons: { gap: theme.spacing.sm },
  button: { flexGrow: 1, flexBasis: '40%' },
})
