/** Bids from one amount to another rise by the increment. */
export type IncrementBand = readonly [from: number, to: number, increment: number]

const AMERICA_AND_CONTINENT: IncrementBand[] = [
  [0, 5, 1],
  [5, 40, 5],
  [40, 100, 10],
  [100, 1000, 25],
  [1000, 5000, 50],
  [5000, 25000, 100],
  [25000, 50000, 250],
  [50000, 100000, 500],
  [100000, 9999999.99, 1000],
]

const BRITISH_COMPANY: IncrementBand[] = [
  [0, 10, 1],
  [10, 50, 5],
  [50, 100, 10],
  [100, 1000, 25],
  [1000, 5000, 50],
  [5000, 25000, 100],
  [25000, 9999999.99, 250],
]

const INDIA: IncrementBand[] = [
  [0, 30000, 1000],
  [30000, 120000, 2000],
  [120000, 240000, 3000],
  [240000, 1000000, 5000],
  [1000000, 10000000, 10000],
  [10000000, 99980000, 20000],
]

/** By the country code of the site. */
const bidIncrementModal: Record<string, readonly IncrementBand[]> = {
  US: AMERICA_AND_CONTINENT,
  CA: AMERICA_AND_CONTINENT,
  DE: AMERICA_AND_CONTINENT,
  ES: AMERICA_AND_CONTINENT,
  FI: AMERICA_AND_CONTINENT,
  UK: BRITISH_COMPANY,
  MEA: BRITISH_COMPANY,
  IE: BRITISH_COMPANY,
  IN: INDIA,
}

/**
 * The step by which a bid may change. At the boundary of two bands the upper one counts for a step up, and with
 * `halfOpen` off the lower one, for a step down. A table of the lot's country replaces the built-in one.
 */
export function getBidIncrement(
  countryCode: string | undefined,
  amount: number,
  halfOpen = true,
  fallback = 0,
  table: readonly IncrementBand[] | undefined = bidIncrementModal[countryCode ?? ''],
): number {
  const band = table?.find(([from, to]) => from <= amount && (halfOpen ? amount < to : amount <= to))
  return band?.[2] ?? fallback
}

/** The valid bid that a step up, or a negative step down, leads to. */
export function getClosestValidBid(
  amount: number,
  step: number,
  countryCode: string | undefined,
  table?: readonly IncrementBand[],
): number {
  const next = amount + step
  const increment = getBidIncrement(countryCode, next, step >= 0, Math.abs(step), table)
  if (!increment) return Math.max(0, next)
  const isValid = next % increment === 0
  return Math.max(0, isValid ? next : increment * Math.floor((step < 0 ? amount : next) / increment))
}

/** By what bids on a lot rise and fall: the bands of the lot's country, or the built-in ones of the site's. */
export interface BidLadder {
  countryCode?: string
  increments?: readonly IncrementBand[]
}

/** The bid one step above or below an amount. */
export function stepBid(
  amount: number,
  direction: 'up' | 'down',
  { countryCode, increments }: BidLadder,
  fallback = 0,
): number {
  const isUp = direction === 'up'
  const step = getBidIncrement(countryCode, amount, isUp, fallback, increments)
  return getClosestValidBid(amount, isUp ? step : -step, countryCode, increments)
}
