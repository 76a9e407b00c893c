/** Up to each price, what the next bid must add. */
export interface BidIncrementData {
  priceLimit: readonly number[]
  bidIncrement: readonly number[]
}

const lastOf = (list: readonly number[]) => Number(list.at(-1) ?? 0)

/** The next bid above an amount. */
export function getNextBid(amount: number, { priceLimit, bidIncrement }: BidIncrementData): number {
  const row = priceLimit.findIndex((limit) => limit > amount)
  return amount + (row < 0 ? lastOf(bidIncrement) : Number(bidIncrement[row]))
}

/** The highest step from `lowest` on that a typed amount reaches; one below it stays as it is. */
export function stepWithin(typed: number, lowest: number, steps: BidIncrementData): number {
  let [step, next] = [lowest, getNextBid(lowest, steps)]
  while (next > step && next <= typed) [step, next] = [next, getNextBid(next, steps)]
  return typed < lowest ? typed : step
}

/** The step below an amount. */
export function getPrevBid(amount: number, { priceLimit, bidIncrement }: BidIncrementData): number {
  const row = priceLimit.findIndex((limit) => limit >= amount)
  return amount - (row < 0 ? lastOf(bidIncrement) : Number(bidIncrement[row]))
}
