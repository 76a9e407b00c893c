import { useState } from 'react'
import { readAmount } from '../i18n/readAmount'
import { AmountField, type AmountFieldProps } from './AmountField'

interface WholeAmountFieldProps extends Omit<AmountFieldProps, 'amount' | 'onChange' | 'onBlur'> {
  amount: number
  onChange: (amount: number) => void
  /** No more is taken in. */
  highest?: number
}

/** The field for an amount in whole units, typed or pasted as people write it; no amount leaves it empty. */
export function WholeAmountField({ amount, onChange, highest = Infinity, ...field }: WholeAmountFieldProps) {
  // Separators stay in sight while they are typed: without its point "1500.00" would turn into 150000 under the fingers.
  const [typed, setTyped] = useState('')
  const isAsTyped = amount > 0 && /^[\d.,]+$/.test(typed) && readAmount(typed) === amount

  function read(text: string) {
    const next = readAmount(text)
    if (next > highest) return
    setTyped(text)
    onChange(next)
  }
  return <AmountField {...field} amount={isAsTyped ? typed : String(amount || '')} onChange={read} onBlur={() => setTyped('')} />
}
