import { compareNames } from '../../../i18n/compareNames'
import type { AuctionRow } from '../../../services/auctionsConverter'

type Order = (sale: AuctionRow) => string | number

/** Not every back end tells the hour beside the day. */
const byTime: Order = ({ auctionDateUtc, saleStartTimestamp, saleDate }) => auctionDateUtc ?? saleStartTimestamp ?? saleDate ?? ''
const byFacility: Order = ({ facility }) => facility
const byLane: Order = ({ lane }) => lane ?? ''

const ORDERS: Record<string, Order | undefined> = {
  sd: byTime, loc: byFacility, st: ({ platformCode }) => platformCode ?? '', region: ({ yardRegion }) => yardRegion ?? '',
}

function compare(one: AuctionRow, other: AuctionRow, order: Order): number {
  const [a, b] = [order(one), order(other)]
  if (typeof a === 'string' && typeof b === 'string') return compareNames(a, b)
  return a === b ? 0 : a < b ? -1 : 1
}

/** Sales in the order of a sort code; equal ones by time, then by yard and lane, always the same way round. */
export function sortSales(sales: readonly AuctionRow[], { value, sortReverse }: { value: string; sortReverse: '0' | '1' }): AuctionRow[] {
  const chosen = ORDERS[value] ?? byTime
  const sign = sortReverse === '1' ? 1 : -1
  return [...sales].sort((one, other) =>
    sign * compare(one, other, chosen) || compare(one, other, byTime) || compare(one, other, byFacility) || compare(one, other, byLane))
}
