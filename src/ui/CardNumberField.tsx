/*
 * Shows a card number that its owner keeps: the value passed in is read for the grouped text and
 * the brand, and what is typed goes through the same reader before it is handed out. No state is
 * held here, so the owner has to pass the new digits back.
 */
import type { Ref } from 'react'
import type { TextInput } from 'react-native'
import { readCardNumber, type CardNumber } from './cardNumber'
import type { FieldFrameProps } from './FieldFrame'
import { Text } from './Text'
import { TextInputField } from './TextInputField'
import { useSecrecy } from './useSecrecy'

interface CardNumberFieldProps extends FieldFrameProps {
  /** The digits alone. */
  cardNumber?: string
  onChange: (number: CardNumber) => void
  /**
   * Reaches the input through `rest`, which is spread first, so the field's own settings win.
   */
  placeholder?: string
  onBlur?: () => void
  testId?: string
  ref?: Ref<TextInput>
}

/** Groups the digits as they stand on the card, and tells the card's brand. */
export function CardNumberField({ cardNumber = '', onChange, testId = 'cardNumber', ...rest }: CardNumberFieldProps) {
  useSecrecy('secret')
  const { text, brandName } = readCardNumber(cardNumber)
  return (
    <TextInputField
      {...rest}
      icon="credit-card"
      inputText={text}
      onChange={(typed) => onChange(readCardNumber(typed))}
      keyboardType="number-pad"
      autoCompleteType="cc-number"
      textContentType="creditCardNumber"
      trailing={
        brandName && (
          <Text variant="label" color="textMuted">
            {brandName}
          </Text>
        )
      }
      testId={testId}
    />
  )
}
