import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { countText } from '../../i18n/countText'
import { i18n } from '../../i18n/i18n'
import { amountOf } from '../../i18n/money'
import type { PaymentListItem } from '../../services/lotListRecords'
import { BrandButton } from '../../ui/BrandButton'
import { useScreenFoot } from '../../ui/screenFoot'
import { theme } from '../../ui/theme'
import { dueCents } from './payInvoices'

const HEIGHT = 48
const ABOVE_TOOLBAR = 72

/** Floats over the list at the bottom right; says how many invoices are marked and what they come to. */
export function PayButton({ invoices, onPress }: { invoices: readonly PaymentListItem[]; onPress: () => void }) {
  const { bottom } = useSafeAreaInsets()
  useScreenFoot(bottom + ABOVE_TOOLBAR + HEIGHT)
  const { length } = invoices
  const text = length
    ? `${countText('payments.panelView.payInvoices', length, { invoiceCount: length })} · ${amountOf(dueCents(invoices) / 100, 'EUR').text}`
    : i18n.translate('payment.payInvoices')
  return (
    <View style={[styles.place, { bottom: bottom + ABOVE_TOOLBAR }]}>
      <BrandButton
        icon="credit-card"
        text={text}
        onSubmit={onPress}
        customContainerStyles={styles.button}
        testId="bt_payInvoices"
      />
    </View>
  )
}

const styles = StyleSheet.create({
  // Before the list for the keys, over it for the eye.
  place: { zIndex: 1, position: 'absolute', right: theme.spacing.md, pointerEvents: 'box-none' },
  button: { height: HEIGHT, borderRadius: theme.radii.round, ...theme.shadows.high },
})
