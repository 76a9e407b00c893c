import { amountOf, amountText } from '../../i18n/money'

/** Sums are made of cents: 0.1 + 0.2 is not 0.3. */
export const amounts = {
  /** An amount of a service in cents; 0 for what is missing or no number. */
  cents: (value: number | string | null | undefined): number => Math.round(Number(value) * 100) || 0,

  sum: (cents: readonly number[]): number => cents.reduce((total, each) => total + each, 0),

  /** "$13,099", or "$13,099.00" beside others that have cents. */
  text: (cents: number, currency: string, hasCents?: boolean): string => amountOf(cents / 100, currency, hasCents).text,

  /** Stands beside an amount whose sign several countries have. */
  code: (currency: string): string | undefined => amountOf(0, currency).code,

  /** "$5,015.75 USD", "CAD 5,015.75" */
  withCode: (cents: number, currency: string, hasCents?: boolean): string => amountText(cents / 100, currency, hasCents),

  /** If one of several amounts has cents, all show them. */
  haveCents: (cents: readonly number[]): boolean => cents.some((each) => each % 100 !== 0),
}
