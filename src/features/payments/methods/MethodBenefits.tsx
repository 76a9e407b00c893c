import { i18n } from '../../../i18n/i18n'
import { Card } from '../../../ui/Card'
import { Standing } from '../../../ui/Standing'
import { Text } from '../../../ui/Text'

/** What a method on file is good for, where there is none. */
export const MethodBenefits = () => (
  <Card testId="methodBenefits">
    <Text variant="bodyStrong">{i18n.translate('payment.addPayment.noPaymentText')}</Text>
    {(['payment.addPayment.benefit1', 'payment.addPayment.benefit2'] as const).map((key) => (
      <Standing key={key} text={i18n.translate(key).replaceAll('• ', '')} />
    ))}
  </Card>
)
