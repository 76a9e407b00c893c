import { inOwnOrder } from './inOwnOrder'
import { formatAmount, numberFormat, withSiteGrouping, type Amount } from './numberFormat'
import { currentSite } from './translator'

interface Currency {
  /** Stands before an amount. */
  prefix: string
  /** Whether the code follows an amount: a prefix of letters says it already. */
  showsCode: boolean
}

const CURRENCIES: Record<string, Currency | undefined> = {
  USD: { prefix: '$', showsCode: true },
  GBP: { prefix: '£', showsCode: true },
  CAD: { prefix: 'CAD\u00a0', showsCode: false },
  INR: { prefix: '₹', showsCode: true },
  EUR: { prefix: '€', showsCode: true },
  BHD: { prefix: 'BHD\u00a0', showsCode: false },
  AED: { prefix: 'AED\u00a0', showsCode: false },
  OMR: { prefix: 'OMR\u00a0', showsCode: false },
}

/** Written in the English way in Finland too. */
const ENGLISH_CENTS = ['USD', 'CAD', 'GBP']

const normalise = (code: string | null | undefined) => (code ?? '').trim().toUpperCase()

/** What stands before an amount of this currency, and before a field for one. */
export const currencyCodes = (code: string | null | undefined): string => CURRENCIES[normalise(code)]?.prefix ?? ''

/** An amount in whole units behind its currency: "$1,234". */
function formatCurrency(amount: Amount, currencyCode: string | undefined): string {
  if (!currencyCode) return ''
  const text = formatAmount(amount, (number) => numberFormat.formatNumber(Math.floor(number)))
  return inOwnOrder(currencyCodes(currencyCode) + withSiteGrouping(text))
}

/** The same with two decimals: "$1,234.00". */
function formatCurrencyForLotWonLost(amount: Amount, currencyCode: string | undefined): string {
  if (!currencyCode) return ''
  const text = formatAmount(amount, (number) => numberFormat.formatNumber(number, '0,0.00'))
  const isFinnish = currentSite().partsThousandsByBlank && !ENGLISH_CENTS.includes(normalise(currencyCode))
  return inOwnOrder(currencyCodes(currencyCode) + (isFinnish ? withSiteGrouping(text).replace('.', ',') : text))
}

export const moneyFormat = { formatCurrency, formatCurrencyForLotWonLost }

const holdsCents = (amount: Amount) => !Number.isInteger(Number(amount ?? 0))

/** An amount, and its currency's code where that stands apart. One that a service leaves out is none. Cents show where there are any, or beside amounts that have some. */
export const amountOf = (amount: Amount, currency: string | undefined, hasCents = holdsCents(amount)): { text: string; code?: string } => ({
  text: (hasCents ? formatCurrencyForLotWonLost : formatCurrency)(amount ?? 0, currency),
  code: CURRENCIES[normalise(currency)]?.showsCode ? normalise(currency) : undefined,
})

/** "$500 USD", which nobody takes for another currency; nothing without an amount. */
export function amountText(amount: Amount, currency: string | undefined, hasCents?: boolean): string {
  if (amount === undefined || amount === null) return ''
  const { text, code } = amountOf(amount, currency, hasCents)
  return code ? inOwnOrder(`${text}\u00a0${code}`) : text
}
