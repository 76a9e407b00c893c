import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { currencyCodes } from '../../../i18n/currencyFormat'
import { Text } from '../../../ui/Text'
import { TextInputField } from '../../../ui/TextInputField'
import { theme } from '../../../ui/theme'
import { readAmount } from './bidSteps'

interface BidInputProps {
  amount: number
  currencyCode?: string
  onChange: (amount: number) => void
  /** Names the box. */
  label: string
  hasError?: boolean
}

const HIGHEST_AMOUNT = 99_999_999

/** The box for an amount in whole units; no amount leaves it empty. */
export function BidInput({ amount, currencyCode, onChange, label, hasError }: BidInputProps) {
  // Separators stay in sight while they are typed: without its point "1500.00" would turn into 150000 under the fingers.
  const [typed, setTyped] = useState('')
  const isAsTyped = amount > 0 && /^[\d.,]+$/.test(typed) && readAmount(typed) === amount

  function read(text: string) {
    const next = readAmount(text)
    if (next > HIGHEST_AMOUNT) return
    setTyped(text)
    onChange(next)
  }
  return (
    <TextInputField
      aria-label={label}
      inputText={isAsTyped ? typed : amount || ''}
      onChange={read}
      onBlur={() => setTyped('')}
      keyboardType="number-pad"
      maxLength={20}
      leading={
        <Text variant="bodyStrong" color="textMuted">
          {currencyCodes(currencyCode).trim()}
        </Text>
      }
      customStyles={[styles.amount, hasError && styles.wrong]}
      testId="bidTextInputBox"
    />
  )
}

const styles = StyleSheet.create({
  amount: { ...theme.type.heading, lineHeight: undefined },
  wrong: { color: theme.tones.danger.text },
})
