import { i18n } from '../../../i18n/i18n'
import { Card } from '../../../ui/Card'
import { Sentence } from '../../../ui/Sentence'
import { Text } from '../../../ui/Text'
import { openTransferInstructions } from '../documents/openTransferInstructions'
import { fillText } from '../../../i18n/fillText'
import { transferName } from '../methodName'

/** What a transfer is for, and what its button does: nothing is paid with it. */
export function TransferInstructions() {
  const paymentTransfer = transferName()
  return (
    <Card>
      <Sentence
        text={fillText('payment.wireTransfer.text1', { paymentTransfer })}
        gaps={{ here: { text: i18n.translate('here'), onPress: openTransferInstructions } }}
      />
      <Text>{fillText('payment.wireTransfer.text3', { paymentTransfer })}</Text>
    </Card>
  )
}
