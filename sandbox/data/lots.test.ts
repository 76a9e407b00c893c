/*
 * Checks the calendar and the lots that makeLots() and nextStart() produce, by running them for
 * many fixed starting times instead of the real clock.
 */
import { expect, test } from 'vitest'
import { compactDate, DAY } from './clock'
import { makeLots, nextStart } from './lots'
import { SITES } from './sites'
import { yardsOf } from './yards'

const MINUTE = 60_000

test('no yard sells twice on a day, whatever the day of the week and the hour, unless it is the only one of its site', () => {
  const monday = Date.parse('2027-01-04T06:30:00Z')
  // Steps of 27 hours move the weekday and the hour together: Monday 06:30, Tuesday 09:30,
  // Wednesday 12:30.
  for (const now of Array.from({ length: 7 }, (_, day) => monday + day * (DAY + 3 * 60 * 60 * 1000))) {
    const sales = makeLots(now).sales.filter(({ site }) => yardsOf(site.code).length > 1)
    // The day is the yard's own, as an evening sale may fall on the next day in UTC.
    const days = sales.map(({ site, yard, start }) => `${site.code} ${yard.number} ${compactDate(start, yard.zone)}`)
    expect(days.filter((day, index) => days.indexOf(day) !== index)).toEqual([])
  }
})

test('no sale begins within minutes of the sandbox, at any time of the week', () => {
  const monday = Date.parse('2027-01-04T00:00:30Z')
  const ahead = Array.from({ length: (7 * DAY) / (7 * MINUTE) }, (_, index) => monday + index * 7 * MINUTE).flatMap((now) =>
    SITES.flatMap((site) => yardsOf(site.code).map((yard) => (nextStart(site, yard, 0, now).getTime() - now) / MINUTE)))
  expect(Math.min(...ahead)).toBeGreaterThanOrEqual(15)
})

test('the lots are the same at every hour', () => {
  const morning = Date.parse('2027-01-04T06:30:00Z')
  const numbersAt = (now: number) => makeLots(now).lots.map(({ number }) => number)
  // One random draw more or less would shift the numbers of the lots after it.
  for (const hours of [5, 11, 17, 23]) expect(numbersAt(morning + hours * 60 * MINUTE)).toEqual(numbersAt(morning))
})
