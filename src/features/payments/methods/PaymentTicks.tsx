import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { TextKey } from '../../../i18n/textKey'
import { Card } from '../../../ui/Card'
import { CheckBox } from '../../../ui/CheckBox'
import { Text } from '../../../ui/Text'
import type { PaymentFields, PaymentTick } from './paymentFields'

const TEXTS: Record<PaymentTick, TextKey> = { autoRenewal: 'payment.option2', asDefault: 'payment.option1', keep: 'payment.option3' }

interface PaymentTicksProps {
  ticks: PaymentFields['ticks']
  onTick: (tick: PaymentTick, isTicked: boolean) => void
}

/** What becomes of a method after this use of it. */
export const PaymentTicks = ({ ticks, onTick }: PaymentTicksProps) =>
  ticks.length > 0 && (
    <Card style={styles.card}>
      {ticks.map(({ tick, isTicked, isLocked }) => (
        <View key={tick}>
          <CheckBox label={i18n.translate(TEXTS[tick])} isChecked={isTicked} disabled={isLocked} onPress={() => onTick(tick, !isTicked)} testId={tick} />
          {tick === 'autoRenewal' && (
            <Text variant="note" color="textMuted" style={styles.note}>
              {i18n.translate('payment.option2AdditionalText')}
            </Text>
          )}
        </View>
      ))}
    </Card>
  )

/** Beside the box, under its words. */
const INDENT = 36

const styles = StyleSheet.create({
  card: { gap: 0, paddingVertical: 6 },
  // Right under the words, though the box beside them leaves room for a finger.
  note: { marginTop: -10, marginLeft: INDENT, marginBottom: 10 },
})
