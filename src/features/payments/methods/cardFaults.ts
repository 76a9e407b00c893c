import type { TextKey } from '../../../i18n/textKey'
import { readCardNumber } from '../../../ui/cardNumber'

/** As it is typed. */
export interface CardEntry {
  number: string
  /** "07/28" */
  expiry: string
  code: string
}

/** Translation keys of what is wrong, by the field. */
export type CardFaults = Partial<Record<keyof CardEntry, TextKey>>

/** The last digit of a card's number proves the others. */
function isCardNumber(digits: string): boolean {
  if (digits.length < 12) return false
  const sum = [...digits].reverse().reduce((total, digit, index) => {
    const value = index % 2 ? Number(digit) * 2 : Number(digit)
    return total + (value > 9 ? value - 9 : value)
  }, 0)
  return sum % 10 === 0
}

export function readExpiry(expiry: string): { month: string; year: string } | undefined {
  const [, month, year] = /^(0[1-9]|1[0-2])\/?(\d\d)$/.exec(expiry) ?? []
  return month && year ? { month, year: `20${year}` } : undefined
}

/** A card is good until the end of its month. */
function isOver(expiry: string, now: Date): boolean {
  const date = readExpiry(expiry)
  return !date || new Date(Number(date.year), Number(date.month)) <= now
}

export function cardFaults({ number, expiry, code }: CardEntry, now = new Date()): CardFaults {
  const { digits, brandName } = readCardNumber(number)
  const codeLength = brandName === 'AMEX' ? 4 : 3
  return {
    ...(!isCardNumber(digits) && { number: 'payment.validation.cardNumberError' }),
    ...(isOver(expiry, now) && { expiry: 'payment.validation.expiryError' }),
    ...(!(/^\d+$/.test(code) && code.length === codeLength) && { code: 'payment.validation.cvvError' }),
  }
}

/** Puts the slash in its place while an expiry is typed. */
export function writeExpiry(typed: string): string {
  const digits = typed.replace(/\D/g, '').replace(/^([2-9])/, '0$1').slice(0, 4)
  return digits.length > 2 ? `${digits.slice(0, 2)}/${digits.slice(2)}` : digits
}
