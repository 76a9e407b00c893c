/*
 * Puts the delivery estimate on the lot's page under a heading of its own, and opens shipping
 * abroad in a dialog over it. `place` sets both the spacing and, for 'page', the field on the line
 * of the heading. `asksAtOnce` is left out, so a price comes only after a press on the button.
 */
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { LotRecord } from '../../../lots/lotRecord'
import type { Navigator } from '../../../shell/Navigator'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { useCloseDialog, useDialog } from '../../../ui/useDialog'
import { DialogPanel } from '../DialogPanel'
import { DeliveryEstimate } from './DeliveryEstimate'
import { ShippingAbroad } from './ShippingAbroad'

export interface DeliveryEstimateSectionProps {
  lot: LotRecord
  navigator: Navigator
  /** Beside the lot's bidding or pictures it stands in a column; below its facts it has a line of the page. */
  place: 'bidding' | 'facts' | 'page'
}

/** The same as `DeliverySheet`, on a page that has room for it. */
export function DeliveryEstimateSection({ lot, navigator, place }: DeliveryEstimateSectionProps) {
  const openDialog = useDialog()
  // 'bidding' keeps the plain section; the other two add a style after it, and the later one wins.
  return (
    <View style={[styles.section, place === 'facts' && styles.underFacts, place === 'page' && styles.underChips]} testID="deliverySection">
      <DeliveryEstimate lot={lot} isInLine={place === 'page'} onShipAbroad={() => openDialog(<ShippingDialog lotNumber={lot.lotNumber} navigator={navigator} />)}>
        <Text variant="bodyStrong" heading={3}>
          {i18n.translate('global.deliveryEstimate')}
        </Text>
      </DeliveryEstimate>
    </View>
  )
}

/**
 * `useCloseDialog` is a hook, called while this component renders inside the dialog; the section
 * that opens it could not call it in its press handler.
 */
const ShippingDialog = (props: { lotNumber: number; navigator: Navigator }) => (
  <DialogPanel title={i18n.translate('intlShipping.intlShipping')}>
    <ShippingAbroad {...props} onLeave={useCloseDialog()} />
  </DialogPanel>
)

const { colors, spacing } = theme

/**
 * `underFacts` takes away the padding at the sides alone; that above and below stays.
 */
const styles = StyleSheet.create({
  section: { padding: spacing.md, borderTopWidth: 1, borderTopColor: colors.border, backgroundColor: colors.surface },
  underFacts: { paddingHorizontal: 0 },
  underChips: { marginTop: spacing.md },
})
