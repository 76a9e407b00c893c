/*
 * Checks that salesOfDay picks a day's sales by the site's clocks and not by the UTC date, with
 * time and zone pinned before each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { dateTimeUtils } from '../../../i18n/dateTimeUtils'
import type { AuctionRow } from '../../../services/auctionsConverter'
import { salesOfDay } from './salesByDay'

beforeEach(() => {
  // Eight in the morning in Dubai, and still yesterday in California.
  vi.useFakeTimers({ now: Date.parse('2026-07-02T04:00:00Z') })
  dateTimeUtils.setUserTimeZoneAndLocale(null, undefined, 'Asia/Dubai')
})
afterEach(() => {
  vi.useRealTimers()
  dateTimeUtils.setUserTimeZoneAndLocale(null)
})

const sale = (facility: string, auctionDateUtc: string): AuctionRow => ({ facility, auctionDateUtc, locationNumber: [], isLive: false })

test.each([
  ['2026-07-02', 'todaysAuctions', ['Sharjah', 'Dubai']],
  ['2026-07-03', 'upcomingAuctions', ['Riyadh']],
  ['2026-07-04', 'upcomingAuctions', []],
])('the sales of %s, of which the service knows some as coming ones', (day, type, facilities) => {
  // Dubai is four hours ahead of UTC: 10:00Z is 14:00 on 2 July, but 21:00Z is already 01:00 on 3
  // July. So the first counts as today's although it stands among the coming ones, and Riyadh
  // moves to the next day.
  const upcoming = [sale('Dubai', '2026-07-02T10:00:00Z'), sale('Riyadh', '2026-07-02T21:00:00Z')]
  const shown = salesOfDay({ salesLaterToday: [sale('Sharjah', '2026-07-02T06:00:00Z')], upcoming }, day)
  const { salesLaterToday = [], upcoming: coming = [] } = shown.data
  expect([shown.type, [...salesLaterToday, ...coming].map(({ facility }) => facility)]).toEqual([type, facilities])
  expect(shown.count).toBe(facilities.length)
})
