/*
 * Narrows an auction schedule to one yard, as a single standing or as a schedule of the same
 * shape; one check of the yard number serves both.
 */
import type { AuctionRow, AuctionSchedule } from '../../services/auctionsConverter'

/**
 * A sale can name several yards, and one match is enough. Numbers are converted first, so "7"
 * matches 7.
 */
const isHeldAt = (yardNumber: number) => (sale: AuctionRow) => sale.locationNumber.some((number) => Number(number) === yardNumber)

export type YardStanding = 'live' | 'later' | 'none'

/** Whether a yard sells now, later today, or not today. */
export function yardStanding(yardNumber: number, schedule?: AuctionSchedule): YardStanding {
  // A yard with sales in both lists counts as live.
  if (schedule?.salesLive.some(isHeldAt(yardNumber))) return 'live'
  return schedule?.salesLaterToday.some(isHeldAt(yardNumber)) ? 'later' : 'none'
}

/** The sales of a yard alone. */
export function salesOfYard(yardNumber: number, schedule?: AuctionSchedule): AuctionSchedule {
  // Without a schedule all three lists come back empty.
  const { salesLive = [], salesLaterToday = [], upcoming = [] } = schedule ?? {}
  const held = isHeldAt(yardNumber)
  return { salesLive: salesLive.filter(held), salesLaterToday: salesLaterToday.filter(held), upcoming: upcoming.filter(held) }
}
