/*
 * Checks that yard hours follow the clock of the locale, which dateTimeUtils keeps between tests
 * until `afterEach` sets it back.
 */
import { afterEach, expect, test } from 'vitest'
import { dateTimeUtils } from './dateTimeUtils'
import { yardHours } from './yardTimes'

afterEach(() => dateTimeUtils.setUserTimeZoneAndLocale(undefined, 'en'))

// In "en", 1700 becomes 17 % 12 = 5 with "pm"; words that are no time come back unchanged.
test.each([
  ['en', '800 to 1700', '8:00\u00a0am - 5:00\u00a0pm'],
  ['de', '800 to 1700', '08:00 - 17:00'],
  ['de', '08:00 - 17:30', '08:00 - 17:30'],
  ['en', 'by appointment', 'by appointment'],
  ['en', undefined, ''],
])('where the site writes dates as "%s", the hours %j read "%s"', (locale, hours, text) => {
  dateTimeUtils.setUserTimeZoneAndLocale(undefined, locale)
  expect(yardHours(hours)).toBe(text)
})
