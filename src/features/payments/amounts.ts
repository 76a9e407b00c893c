import { i18n } from '../../i18n/i18n'
import { inOwnOrder } from '../../i18n/inOwnOrder'

/** Sums are made of cents: 0.1 + 0.2 is not 0.3. */
export const amounts = {
  /** An amount of a service in cents; 0 for what is missing or no number. */
  cents: (value: number | string | null | undefined): number => Math.round(Number(value) * 100) || 0,

  sum: (cents: readonly number[]): number => cents.reduce((total, each) => total + each, 0),

  /** "$13,099", or "$13,099.00" beside others that have cents. */
  text: (cents: number, currency: string, hasCents = cents % 100 !== 0): string =>
    hasCents ? i18n.formatCurrencyForLotWonLost(cents / 100, currency) : i18n.formatCurrency(cents / 100, currency),

  /** Stands beside an amount whose sign several countries have; empty where the amount is written with the code itself. */
  code: (currency: string): string => (i18n.formatCurrency(0, currency).includes(currency) ? '' : currency),

  /** "$5,015.75 USD", "CAD 5,015.75" */
  withCode: (cents: number, currency: string, hasCents?: boolean): string => inOwnOrder(`${amounts.text(cents, currency, hasCents)} ${amounts.code(currency)}`.trim()),

  /** If one of several amounts has cents, all show them. */
  haveCents: (cents: readonly number[]): boolean => cents.some((each) => each % 100 !== 0),
}
