/*
 * Gives one open invoice a scrolling page of its own: head and facts in a card, then the transfer
 * note and the buttons. It reuses the parts that make up the details under a row.
 */
import { ScrollView } from 'react-native'
import { Card } from '../../../ui/Card'
import { FactLines } from '../../../ui/FactLines'
import { usePageColumn } from '../../../ui/usePageColumn'
import { InvoiceButtons, useShowsBidder, WireNote, type InvoiceDetailsProps } from './InvoiceDetails'
import { openInvoiceFacts, standingOf } from './invoiceFacts'
import { InvoiceHead } from './InvoiceHead'

/** The open invoice beside the list of a tablet. */
export function InvoicePane({ invoice, navigator, onPay }: InvoiceDetailsProps) {
  const showsBidder = useShowsBidder()
  // A paid invoice shows what it came to, any other what is still open. The buttons get onGround
  // because they stand outside the card, directly on the page.
  const { state, balance, total, lotNumber } = invoice
  return (
    <ScrollView contentContainerStyle={usePageColumn()} testID="invoicePane">
      <Card lines>
        <InvoiceHead invoice={invoice} navigator={navigator} standing={standingOf(invoice)} amount={state === 'paid' ? total : balance} />
        {/* The head names the yard of a lot. */}
        <FactLines inCard facts={openInvoiceFacts(invoice, { showsBidder, showsYard: !lotNumber })} />
      </Card>
      <WireNote invoice={invoice} />
      <InvoiceButtons invoice={invoice} navigator={navigator} onPay={onPay} onGround />
    </ScrollView>
  )
}
