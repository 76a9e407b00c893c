/*
 * Puts the facts of a closed invoice above its document. Whether the invoice has a lot number
 * decides the layout: with one, the head and the facts stand on top and the document gets a
 * general title. Without one that block is left out, so the document itself has to carry the
 * invoice number as its title and show the status.
 */
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { Navigator } from '../../../shell/Navigator'
import { FactPairs } from '../../../ui/FactPairs'
import { useRoomWidth } from '../../../ui/roomWidth'
import { theme } from '../../../ui/theme'
import { InvoiceDocument } from '../documents/InvoiceDocument'
import { closedInvoiceFacts, invoiceNumberText } from '../invoices/invoiceFacts'
import { InvoiceHead } from '../invoices/InvoiceHead'
import type { Invoice } from '../invoices/readInvoice'

/** A closed invoice beside the list of a tablet: what it was for stands, its paper scrolls below. */
export function ClosedInvoicePane({ invoice, navigator }: { invoice: Invoice; navigator: Navigator }) {
  const { number, lotNumber, total, record: { yardNumber, invoiceStatus } } = invoice
  // From a width of 560 on there are three columns; 559 still gives two. The yard is left out of
  // the facts, as the head already names it.
  const isNarrow = useRoomWidth() < 560
  return (
    <>
      {lotNumber && (
        <View style={styles.facts} testID="closedInvoicePane">
          <InvoiceHead isLow invoice={invoice} navigator={navigator} standing={{ text: i18n.translate('paymentStatus.paid'), tone: 'success' }} amount={total} />
          <FactPairs columns={isNarrow ? 2 : 3} facts={closedInvoiceFacts(invoice, { showsYard: false })} />
        </View>
      )}
      <InvoiceDocument
        title={lotNumber ? i18n.translate('invoice') : invoiceNumberText(invoice)}
        invoice={{ number, lotNumber, yardNumber }}
        status={lotNumber ? undefined : invoiceStatus}
      />
    </>
  )
}

const { colors, spacing } = theme

const styles = StyleSheet.create({
  facts: { gap: spacing.md, padding: spacing.md, backgroundColor: colors.surface, borderBottomWidth: 1, borderBottomColor: colors.border },
})
