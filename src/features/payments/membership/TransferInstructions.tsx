import { i18n } from '../../../i18n/i18n'
import { Card } from '../../../ui/Card'
import { Text } from '../../../ui/Text'
import { openTransferInstructions } from '../documents/openTransferInstructions'
import { fillText } from '../../../i18n/fillText'
import { transferName } from '../methodName'

/** What a transfer is for, and what its button does: nothing is paid with it. */
export function TransferInstructions() {
  const paymentTransfer = transferName()
  return (
    <Card>
      <Text>
        {fillText('payment.wireTransfer.text1', { paymentTransfer })}
        <Text color="link" role="link" onPress={openTransferInstructions}>
          {i18n.translate('payment.wireTransfer.text2')}
        </Text>
        .
      </Text>
      <Text>{fillText('payment.wireTransfer.text3', { paymentTransfer })}</Text>
    </Card>
  )
}
