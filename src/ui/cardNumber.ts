import { CARD_TYPES, CARD_TYPES_FROM_NUMBER } from '../site/appConstants'

interface CardNumber {
  digits: string
  /** In groups, as it stands on the card. */
  text: string
  /** Code of the card's brand, undefined until the number tells it. */
  cardType?: string
  brandName?: string
}

const BRANDS: [pattern: RegExp, name: string][] = [
  [/^4/, 'visa'],
  [/^(5[1-5]|222[1-9]|22[3-9]|2[3-6]|27[01]|2720)/, 'mastercard'],
  [/^3[47]/, 'american-express'],
  [/^(6011|64[4-9]|65)/, 'discover'],
  [/^35(2[89]|[3-8])/, 'jcb'],
  [/^3(0[0-5]|[689])/, 'diners-club'],
  [/^(5[06-8]|6[0-9])/, 'maestro'],
]

/** No card has more digits. */
const MOST_DIGITS = 19

export function readCardNumber(typed: string): CardNumber {
  const digits = typed.replace(/\D/g, '').slice(0, MOST_DIGITS)
  const name = BRANDS.find(([pattern]) => pattern.test(digits))?.[1]
  const groups = name === 'american-express' ? /^(\d{1,4})(\d{1,6})?(\d+)?$/ : /\d{1,4}/g
  const parts = name === 'american-express' ? digits.match(groups)?.slice(1).filter(Boolean) : digits.match(groups)
  const cardType = name && CARD_TYPES[name]
  return { digits, text: (parts ?? []).join(' '), cardType, brandName: cardType && CARD_TYPES_FROM_NUMBER[cardType] }
}
