import { afterEach, expect, test } from 'vitest'
import { dateTimeUtils } from '../../i18n/dateTimeUtils'
import { salesHeldText } from './salesHeldText'

afterEach(() => dateTimeUtils.setUserTimeZoneAndLocale(undefined, 'en'))

test.each([
  ['en', '09:00 AM CST', 'Sales Held Monday at 09:00 am CST'],
  ['de', '02:30 PM CET', 'Sales Held Monday at 14:30 CET'],
  ['de', '12:00 PM CET', 'Sales Held Monday at 12:00 CET'],
  ['de', '12:15 AM CET', 'Sales Held Monday at 00:15 CET'],
  ['fi', '18:00 EET', 'Sales Held Monday at 18:00 EET'],
])('where the site writes dates as "%s", a sale at %s reads "%s"', (locale, saleTime, text) => {
  dateTimeUtils.setUserTimeZoneAndLocale(undefined, locale)
  expect(salesHeldText({ saleDay: 'EVERY Monday', saleTime })).toBe(text)
})
