/*
 * Turns the properties of a bid amount into those of a WholeAmountField and wraps it in a View
 * that carries the ref and a test name. It keeps no state: the amount comes from the caller,
 * changes go back through onChange, and the caller also works out what a step down or up means.
 */
import type { Ref } from 'react'
import { View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { currencyCodes } from '../../../i18n/money'
import type { TextName } from '../../../i18n/textKey'
import type { AmountFieldProps } from '../../../ui/AmountField'
import { getTestProperty } from '../../../ui/uiUtils'
import { WholeAmountField } from '../../../ui/WholeAmountField'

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
  /**
   * Each direction can be left out on its own; the field then receives undefined in place of that
   * button.
   */
  onMore?: () => void
  size?: AmountFieldProps['size']
  hidesLabel?: boolean
  width?: number
  autoFocus?: boolean
  onSubmit?: () => void
  /**
   * Reaches the surrounding View, not the text input, so it serves to locate the field and not to
   * focus it.
   */
  ref?: Ref<View>
}

/**
 * Handed to the field as its upper limit, eight digits at most.
 */
const HIGHEST_AMOUNT = 99_999_999

/** The field for the amount of a bid, with a step down and a step up. */
export function BidAmount(props: BidAmountProps) {
  const { name, label, hint, error, amount, currencyCode, onChange, onLess, onMore } = props
  const text = (step: TextName<'lotDetails.panelViews'>) => i18n.translate(`lotDetails.panelViews.${step}`)
  return (
    <View ref={props.ref} {...getTestProperty(`${name}ViewContainer`)}>
      <WholeAmountField
        label={label}
        hint={hint}
        error={error}
        amount={amount}
        onChange={onChange}
        highest={HIGHEST_AMOUNT}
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
