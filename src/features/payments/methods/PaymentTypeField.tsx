import { i18n } from '../../../i18n/i18n'
import { DropdownField } from '../../../ui/DropdownField'
import { methodName, transferName } from '../methodName'

interface PaymentTypeFieldProps {
  types: readonly string[]
  chosen: string
  onChoose: (code: string) => void
}

/** Kinds of methods that are not stored yet. It stands in the card of whatever is typed for the chosen one. */
export const PaymentTypeField = ({ types, chosen, onChoose }: PaymentTypeFieldProps) => (
  <DropdownField
    label={i18n.translate('payment.paymentType')}
    options={types.map((code) => ({ key: code, text: code === 'WIRE' ? transferName() : methodName(code) }))}
    chosen={chosen}
    onChoose={onChoose}
    testId="paymentType"
  />
)
