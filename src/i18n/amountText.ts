import { currencyFormat } from './currencyFormat'
import { i18n } from './i18n'
import { inOwnOrder } from './inOwnOrder'

/** An amount and its currency's code, which stands apart. Cents show only where there are any. */
export function amountOf(amount: number | string | undefined, currency: string): { text: string; code?: string } {
  const hasCents = !Number.isInteger(Number(amount ?? 0))
  const text = hasCents ? i18n.formatCurrencyForLotWonLost(amount, currency) : i18n.formatCurrency(amount, currency)
  return { text, code: currencyFormat.specialCodes(currency, true) || undefined }
}

/** "$500 USD" */
export const amountText = (amount: number | string | undefined, currency: string) => {
  const { text, code } = amountOf(amount, currency)
  return inOwnOrder([text, code].filter(Boolean).join(' '))
}
