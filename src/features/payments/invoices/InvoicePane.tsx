import { ScrollView, StyleSheet, View } from 'react-native'
import { Card } from '../../../ui/Card'
import { LotThumbnail } from '../../../ui/LotThumbnail'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { amounts } from '../amounts'
import { FactLines } from '../FactLines'
import { useMoneyQuery } from '../useMoneyQuery'
import { InvoiceButtons, useShowsBidder, WireNote, type InvoiceDetailsProps } from './InvoiceDetails'
import { dueText, invoiceNumberText, openInvoiceFacts } from './invoiceFacts'

/** The open invoice beside the list of a tablet. */
export function InvoicePane({ invoice, navigator, onPay }: InvoiceDetailsProps) {
  const { payer: { currency } } = useMoneyQuery('invoices')
  const showsBidder = useShowsBidder()
  const { title, lotNumber, record, isOverdue, state, balance, total } = invoice
  return (
    <ScrollView contentContainerStyle={styles.page} testID="invoicePane">
      <Card>
        <View style={styles.head}>
          {lotNumber && <LotThumbnail source={record.thumbnail} width={216} />}
          <View style={styles.words}>
            <Text variant="heading" heading={2}>
              {title}
            </Text>
            {lotNumber ? (
              <Text variant="label" color="link" role="link" onPress={() => navigator.push('LOTDETAILS', { id: lotNumber })}>
                {invoiceNumberText(invoice)}
              </Text>
            ) : (
              <Text variant="note" color="textMuted">
                {invoiceNumberText(invoice)}
              </Text>
            )}
            <View style={styles.due}>
              <Text variant="note" tone={isOverdue ? 'danger' : undefined} color="textMuted">
                {dueText(invoice)}
              </Text>
              <Text variant="title" figures>
                {amounts.withCode(state === 'paid' ? total : balance, currency)}
              </Text>
            </View>
          </View>
        </View>
        <FactLines facts={openInvoiceFacts(invoice, showsBidder)} />
      </Card>
      <WireNote invoice={invoice} />
      <InvoiceButtons invoice={invoice} navigator={navigator} onPay={onPay} />
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { width: '100%', maxWidth: theme.readableWidth, alignSelf: 'center', gap: theme.spacing.md, padding: theme.spacing.lg },
  head: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.spacing.md },
  words: { flexGrow: 1, flexShrink: 1, flexBasis: 200, gap: 4 },
  due: { marginTop: 'auto' },
})
