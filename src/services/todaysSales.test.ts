/*
 * Checks that the time range todaysSales puts into its path contains a sale under way, even where
 * member and yard have different dates.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { dateTimeUtils } from '../i18n/dateTimeUtils'
import { todaysSales } from './todaysSales'

afterEach(() => {
  vi.useRealTimers()
  dateTimeUtils.setUserTimeZoneAndLocale(null)
})

test.each([
  ['Dubai', 'Asia/Dubai', 'Dallas', '2027-01-04T16:00:00Z', '2027-01-04T20:30:00Z'],
  ['Berlin', 'Europe/Berlin', 'Dallas', '2027-01-04T20:00:00Z', '2027-01-04T23:15:00Z'],
  ['Dubai', 'Asia/Dubai', 'Dubai', '2027-01-05T04:30:00Z', '2027-01-05T05:30:00Z'],
  ['Los Angeles', 'America/Los_Angeles', 'Dubai', '2027-01-05T06:00:00Z', '2027-01-05T06:30:00Z'],
])('a member in %s (%s) is told of a sale under way in %s', (_place, zone, _yard, start, now) => {
  // The clock is set first because todaysSales reads the current time when called.
  vi.useFakeTimers({ now: new Date(now) })
  dateTimeUtils.setUserTimeZoneAndLocale(zone)
  // In the first row Dubai already has 5 January, so yesterday gives 2027-01-04T05:00:00Z, before
  // the sale's 16:00.
  const [from, until] = [...todaysSales('QARVEL').matchAll(/(\d{4}-\d\d-\d\d):(\d\d)(\d\d)/g)].map(([, day, hour, minute]) => `${day}T${hour}:${minute}:00Z`)
  expect([from! <= start, start <= until!]).toEqual([true, true])
})
