interface Currency {
  /** Stands before an amount. */
  prefix: string
  /** Of the long form, which ends in the code. */
  symbol: string
  /** Whether the code is shown after an amount: a prefix of letters says it already. */
  showsCode: boolean
}

const CURRENCIES: Record<string, Currency | undefined> = {
  USD: { prefix: '$', symbol: '$', showsCode: true },
  GBP: { prefix: '£', symbol: '£', showsCode: true },
  CAD: { prefix: 'CAD ', symbol: '$', showsCode: false },
  INR: { prefix: '₹', symbol: '₹', showsCode: true },
  EUR: { prefix: '€', symbol: '€', showsCode: true },
  BHD: { prefix: 'BHD ', symbol: '', showsCode: false },
  AED: { prefix: 'AED ', symbol: '', showsCode: false },
  OMR: { prefix: 'OMR ', symbol: '', showsCode: false },
}

const normalise = (code: string | null | undefined) => (code ?? '').trim().toUpperCase()

/** What stands before an amount of this currency. */
export const currencyCodes = (code: string | null | undefined) => CURRENCIES[normalise(code)]?.prefix ?? ''

/** Symbol, amount and code: "$1,234 USD". */
function formatCurrency(amount: string | number, code: string | null | undefined) {
  const currency = CURRENCIES[normalise(code)]
  return currency ? `${currency.symbol}${amount} ${normalise(code)}` : ''
}

/** The code that follows an amount, or the symbol when the code is not wanted. */
function specialCodes(code: string | null | undefined, wantCode: boolean) {
  const currency = CURRENCIES[normalise(code)]
  if (!currency?.showsCode) return ''
  return wantCode ? normalise(code) : currency.prefix
}

export const currencyFormat = { currencyCodes, formatCurrency, specialCodes }
