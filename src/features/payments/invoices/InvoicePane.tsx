import { ScrollView, StyleSheet } from 'react-native'
import { Card } from '../../../ui/Card'
import { theme } from '../../../ui/theme'
import { FactLines } from '../FactLines'
import { InvoiceButtons, useShowsBidder, WireNote, type InvoiceDetailsProps } from './InvoiceDetails'
import { openInvoiceFacts, standingOf } from './invoiceFacts'
import { InvoiceHead } from './InvoiceHead'

/** The open invoice beside the list of a tablet. */
export function InvoicePane({ invoice, navigator, onPay }: InvoiceDetailsProps) {
  const showsBidder = useShowsBidder()
  const { state, balance, total } = invoice
  return (
    <ScrollView contentContainerStyle={styles.page} testID="invoicePane">
      <Card>
        <InvoiceHead invoice={invoice} navigator={navigator} standing={standingOf(invoice)} amount={state === 'paid' ? total : balance} />
        <FactLines facts={openInvoiceFacts(invoice, showsBidder)} />
      </Card>
      <WireNote invoice={invoice} />
      <InvoiceButtons invoice={invoice} navigator={navigator} onPay={onPay} />
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { width: '100%', maxWidth: theme.readableWidth, gap: theme.spacing.md, padding: theme.spacing.lg },
})
