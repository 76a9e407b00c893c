import { dateTimeUtils } from '../../../i18n/dateTimeUtils'
import type { AuctionRow, AuctionSchedule } from '../../../services/auctionsConverter'

/** The sales of some days, and whether they are those of today. */
export interface SalesShown {
  type: 'todaysAuctions' | 'upcomingAuctions'
  data: Partial<AuctionSchedule>
}

/** "2027-01-31", on the clocks by which the site's sales are told. */
const dayOf = (time?: string): string => (time ? dateTimeUtils.getLocalDateTime(null, time).format('YYYY-MM-DD') : '')

export const today = (): string => dateTimeUtils.getLocalDateTime(null).format('YYYY-MM-DD')

/** The days with sales that are still to come, each with its sales. Most of today's stand in lists of their own. */
export function groupByDay({ upcoming = [] }: Partial<AuctionSchedule>): Map<string, AuctionRow[]> {
  const days = new Map<string, AuctionRow[]>()
  for (const sale of upcoming) {
    const day = dayOf(sale.auctionDateUtc)
    days.set(day, [...(days.get(day) ?? []), sale])
  }
  return days
}

export function salesOfDay(schedule: Partial<AuctionSchedule>, day: string): SalesShown & { count: number } {
  const upcoming = groupByDay(schedule).get(day) ?? []
  if (day !== today()) return { type: 'upcomingAuctions', data: { upcoming }, count: upcoming.length }
  const { salesLive = [], salesLaterToday = [] } = schedule
  // East of California the service still counts the day's sales among those to come when it has begun.
  const later = [...salesLaterToday, ...upcoming]
  return { type: 'todaysAuctions', data: { salesLive, salesLaterToday: later }, count: salesLive.length + later.length }
}
