/*
 * Draws a controlled box for an amount: the number comes in from the parent and the typed text
 * goes back to it unparsed, so the parent has to turn it into the next number.
 */
import { StyleSheet } from 'react-native'
import { currencyCodes } from '../../i18n/currencyFormat'
import { Text } from '../../ui/Text'
import { TextInputField } from '../../ui/TextInputField'
import { theme } from '../../ui/theme'

interface BidInputProps {
  /**
   * 0 and NaN are falsy, so both show an empty box.
   */
  bidInputText: number
  currencyCode?: string
  onBidInputChange: (text: string) => void
  /** Names the box. */
  label: string
  hasError?: boolean
}

/** The box for an amount in whole units; no amount leaves it empty. */
export const BidInput = ({ bidInputText, currencyCode, onBidInputChange, label, hasError }: BidInputProps) => (
  <TextInputField
    aria-label={label}
    inputText={bidInputText || ''}
    onChange={onBidInputChange}
    keyboardType="number-pad"
    maxLength={8}
    leading={
      <Text variant="bodyStrong" color="textMuted">
        {currencyCodes(currencyCode).trim()}
      </Text>
    }
    customStyles={[styles.amount, hasError && styles.wrong]}
    testId="bidTextInputBox"
  />
)

/**
 * `wrong` comes after `amount` in the list, so its colour wins.
 */
const styles = StyleSheet.create({
  amount: { ...theme.type.heading, lineHeight: undefined },
  wrong: { color: theme.tones.danger.text },
})
