import { useState, type Ref } from 'react'
import { View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { readAmount } from '../../../i18n/readAmount'
import { currencyCodes } from '../../../i18n/money'
import type { TextName } from '../../../i18n/textKey'
import { AmountField, type AmountFieldProps } from '../../../ui/AmountField'
import { getTestProperty } from '../../../ui/uiUtils'

interface BidAmountProps {
  /** Names the field in tests. */
  name: string
  label: string
  hint?: string
  error?: string
  amount: number
  currencyCode?: string
  onChange: (amount: number) => void
  /** One increment down and up. */
  onLess?: () => void
  onMore?: () => void
  size?: AmountFieldProps['size']
  hidesLabel?: boolean
  width?: number
  autoFocus?: boolean
  onSubmit?: () => void
  ref?: Ref<View>
}

const HIGHEST_AMOUNT = 99_999_999

/** The field for an amount in whole units; no amount leaves it empty. */
export function BidAmount(props: BidAmountProps) {
  const { name, label, hint, error, amount, currencyCode, onChange, onLess, onMore } = props
  // Separators stay in sight while they are typed: without its point "1500.00" would turn into 150000 under the fingers.
  const [typed, setTyped] = useState('')
  const isAsTyped = amount > 0 && /^[\d.,]+$/.test(typed) && readAmount(typed) === amount

  function read(text: string) {
    const next = readAmount(text)
    if (next > HIGHEST_AMOUNT) return
    setTyped(text)
    onChange(next)
  }
  const text = (step: TextName<'lotDetails.panelViews'>) => i18n.translate(`lotDetails.panelViews.${step}`)
  return (
    <View ref={props.ref} {...getTestProperty(`${name}ViewContainer`)}>
      <AmountField
        label={label}
        hint={hint}
        error={error}
        amount={isAsTyped ? typed : String(amount || '')}
        onChange={read}
        onBlur={() => setTyped('')}
        unit={currencyCodes(currencyCode).trim()}
        less={onLess && { label: text('lowerBid'), onPress: onLess, testId: 'bidDecrement' }}
        more={onMore && { label: text('raiseBid'), onPress: onMore, testId: 'bidIncrement' }}
        size={props.size}
        hidesLabel={props.hidesLabel}
        width={props.width}
        autoFocus={props.autoFocus}
        onSubmit={props.onSubmit}
        testId="bidTextInputBox"
      />
    </View>
  )
}
