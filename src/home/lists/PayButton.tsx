/*
 * Builds a floating button whose label grows with the marked invoices, and leaves the payment
 * itself to the caller.
 */
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { PaymentListItem } from '../../services/lotListConverter'
import { BrandButton } from '../../ui/BrandButton'
import { theme } from '../../ui/theme'
import { exactAmount } from './memberRow'
import { dueCents } from './payInvoices'

/** Floats over the list at the bottom right; says how many invoices are marked and what they come to. */
export function PayButton({ invoices, onPress }: { invoices: readonly PaymentListItem[]; onPress: () => void }) {
  const { length } = invoices
  // The sum is kept in cents and divided only for display: two invoices with 12550 cents due give
  // "(2)" and the amount 125.5 in euros. With none marked the label stands alone.
  const marked = length ? ` (${length}) · ${exactAmount(dueCents(invoices) / 100, 'EUR')}` : ''
  return (
    <View style={styles.place}>
      <BrandButton
        icon="credit-card"
        text={i18n.translate('payment.payInvoices') + marked}
        onSubmit={onPress}
        customContainerStyles={styles.button}
        testId="bt_payInvoices"
      />
    </View>
  )
}

/**
 * With "box-none" the wrapper itself takes no touches, while the button inside still does.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', right: theme.spacing.md, bottom: 88, pointerEvents: 'box-none' },
  button: { borderRadius: theme.radii.round, ...theme.shadows.high },
})
