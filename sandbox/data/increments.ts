import type { Site } from './sites'

/** Amounts from the first to the second may rise by the third. */
type IncrementBand = readonly [from: number, to: number, increment: number]

const AMERICAN: readonly IncrementBand[] = [
  [0, 5, 1], [5, 40, 5], [40, 100, 10], [100, 1000, 25], [1000, 5000, 50], [5000, 25000, 100],
  [25000, 50000, 250], [50000, 100000, 500], [100000, 9999999.99, 1000],
]
const BRITISH: readonly IncrementBand[] = [
  [0, 10, 1], [10, 50, 5], [50, 100, 10], [100, 1000, 25], [1000, 5000, 50], [5000, 25000, 100],
  [25000, 9999999.99, 250],
]

export const incrementBands = (country: Site['country']) =>
  ['UK', 'MEA', 'IE'].includes(country) ? BRITISH : AMERICAN

export function incrementAt(country: Site['country'], amount: number): number {
  return incrementBands(country).find(([from, to]) => amount >= from && amount < to)?.[2] ?? 1000
}

/** The highest amount up to this one that somebody may bid. */
export function roundToBid(country: Site['country'], amount: number): number {
  const step = incrementAt(country, amount)
  return Math.floor(amount / step) * step
}
