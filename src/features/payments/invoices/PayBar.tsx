import { StyleSheet, View } from 'react-native'
import { countText } from '../../../i18n/countText'
import { i18n } from '../../../i18n/i18n'
import { BrandButton } from '../../../ui/BrandButton'
import { Foot } from '../../../ui/Foot'
import { IconButton } from '../../../ui/IconButton'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { amounts } from '../amounts'
import type { ChosenSum } from './payChoice'

interface PayBarProps {
  choice: ChosenSum
  currency: string
  onPay: () => void
  /** Gives up paying everything; single ticks go by themselves. */
  onClear?: () => void
}

function payText(count: number) {
  if (count === 0) return i18n.translate('payments.panelView.payAllInv')
  return countText('payments.panelView.payInvoices', count, { invoiceCount: count })
}

/** The sum of what is chosen, in sight from the first tick on. */
export const PayBar = ({ choice: { count, sum }, currency, onPay, onClear }: PayBarProps) => (
  <Foot>
    <View style={styles.row} testID="payBar">
      <View style={styles.sum}>
        <Text variant="heading" figures testID="chosenSum">
          {amounts.text(sum, currency)}
        </Text>
        <Text variant="small" color="textMuted">
          {amounts.code(currency)}
        </Text>
      </View>
      <BrandButton text={payText(count)} onSubmit={onPay} customContainerStyles={styles.button} testId="payChosen" />
      {onClear && <IconButton icon="close" label={i18n.translate('global.close')} onPress={onClear} testId="payNothing" />}
    </View>
  </Foot>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', gap: theme.spacing.sm },
  sum: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
  button: { flexShrink: 1 },
})
