import { i18n } from '../../../i18n/i18n'
import { Card } from '../../../ui/Card'
import { LineItem } from '../../../ui/LineItem'
import { openWireInstructions } from '../documents/openWireInstructions'

/** The way to the account of the business. */
export const WireInstructions = ({ outlined }: { outlined?: boolean }) => (
  <Card lines outlined={outlined}>
    <LineItem icon="bank" text={i18n.translate('payments.checkout.wireInstructions')} endIcon="open" onPress={openWireInstructions} testId="wireInstructions" />
  </Card>
)
