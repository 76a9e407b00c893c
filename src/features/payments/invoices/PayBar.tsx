/*
 * Shows the chosen sum with the button that pays it, and on request a button that drops the
 * choice. It holds no state: count and sum come from the caller, who also decides when the bar is
 * there.
 */
import { StyleSheet, View } from 'react-native'
import { countText } from '../../../i18n/countText'
import { i18n } from '../../../i18n/i18n'
import { BrandButton } from '../../../ui/BrandButton'
import { Foot } from '../../../ui/Foot'
import { IconButton } from '../../../ui/IconButton'
import { theme } from '../../../ui/theme'
import { Sum } from '../Sum'
import type { ChosenSum } from './payChoice'

interface PayBarProps {
  choice: ChosenSum
  currency: string
  onPay: () => void
  /** Gives up paying everything; single ticks go by themselves. */
  onClear?: () => void
}

function payText(count: number) {
  // A count of 0 is worded as paying everything, so a caller must leave the bar out for an empty
  // choice instead of passing 0.
  if (count === 0) return i18n.translate('payments.panelView.payAllInv')
  return countText('payments.panelView.payInvoices', count, { invoiceCount: count })
}

/** The sum of what is chosen, in sight from the first tick on. */
export const PayBar = ({ choice: { count, sum }, currency, onPay, onClear }: PayBarProps) => (
  <Foot style={styles.foot}>
    <View style={styles.row} testID="payBar">
      <View style={styles.sum}>
        <Sum variant="heading" cents={sum} currency={currency} testId="chosenSum" />
      </View>
      <BrandButton text={payText(count)} onSubmit={onPay} customContainerStyles={styles.button} testId="payChosen" />
      {onClear && <IconButton icon="close" label={i18n.translate('global.close')} onPress={onClear} testId="payNothing" />}
    </View>
  </Foot>
)

/**
 * On a shared line the sum takes nearly all spare width: of 1001 spare points 1000 go to it and 1
 * to the button. Once the button wraps, the sum no longer competes with it, so its own growth
 * fills the line.
 */
const styles = StyleSheet.create({
  foot: { zIndex: 1, borderTopWidth: 0, ...theme.shadows.middle },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: theme.spacing.sm },
  sum: { flexGrow: 1000 },
  // Below a long sum it takes the whole line.
  button: { flexGrow: 1, flexShrink: 1 },
})
