/*
 * Checks dates and times as members read them and as searches send them, with the moment and the
 * device's zone passed in so that neither hangs on the machine. `deviceIn` builds fresh utilities
 * and then applies user zone, locale and site zone, because these settings stay in the utilities
 * between calls. The first group repeats on devices on both sides of UTC; the tests after it use a
 * UTC device, except the last, which holds the zone table against `ZonedTime`.
 */
import { describe, expect, test } from 'vitest'
import { createDateTimeUtils } from './dateTimeUtils'
import { TIME_ZONES } from './timeZones'
import { ZonedTime } from './zonedTime'

/**
 * At 23:30 UTC on July 1 it is 16:30 on July 1 in Los Angeles but 08:30 on July 2 in Tokyo, so a
 * day taken from the device shows up as a difference between the two runs.
 */
const DEVICE_ZONES = ['America/Los_Angeles', 'Asia/Tokyo']

/** The utilities on a device in this zone at this moment. */
function deviceIn(zone: string, now = '2026-07-01T12:00:00Z', userZone: string | null = null, locale?: string, siteZone?: string) {
  const utils = createDateTimeUtils({ now: () => Date.parse(now), deviceZone: () => zone })
  // Needed even when nothing is set: the null clears the Chicago zone that the utilities start
  // with as the user's, which would otherwise hide the device's zone from "today".
  utils.setUserTimeZoneAndLocale(userZone, locale, siteZone)
  return utils
}

describe.each(DEVICE_ZONES)('on a device in %s', deviceZone => {
  test.each([
    // The clocks of Berlin change on March 29 and October 25 at 1:00 UTC, those of Chicago on March 8 and November 1.
    ['CET', '2026-03-29', '01:59:00', '01:59 am CET', '2026-03-29T00:59:00Z'],
    ['CET', '20260329', '030000', '03:00 am CEST', '2026-03-29T01:00:00Z'],
    ['CET', '20261025', '13000', '01:30 am CEST', '2026-10-24T23:30:00Z'],
    ['CET', '20261025', '0330', '03:30 am CET', '2026-10-25T02:30:00Z'],
    ['CST', '20260308', '0130', '01:30 am CST', '2026-03-08T07:30:00Z'],
    ['CST', '20260308', '0300', '03:00 am CDT', '2026-03-08T08:00:00Z'],
    ['CST', '20261101', '0300', '03:00 am CST', '2026-11-01T09:00:00Z'],
    ['GS', '20260701', '0930', '09:30 am GST', '2026-07-01T05:30:00Z'],
    ['AS1', '20260701', '0930', '09:30 am AST', '2026-07-01T06:30:00Z'],
    ['GS', '20260701', 30, '12:30 am GST', '2026-06-30T20:30:00Z'],
    ['BST', '20260101', '0930', '09:30 am GMT', '2026-01-01T09:30:00Z'],
  ])('a sale in zone %s on %s at %s', (code, date, time, shown, utc) => {
    const utils = deviceIn(deviceZone)
    // "13000" reads as 1:30:00, since 13 and 00 would leave a single digit over; the number 30 is
    // padded to "0030" and shows as 12:30 am.
    expect(utils.convertTimepart(code, date, time)).toBe(shown)
    expect(utils.getUtcDateTime(code, date, time).format('YYYY-MM-DDTHH:mm:ss[Z]')).toBe(utc)
  })

  test('the user zone holds for every sale', () => {
    const utils = deviceIn(deviceZone, undefined, 'America/New_York')
    expect(utils.convertTimepart('CST', '20260701', '1000')).toBe('11:00 am EDT')
    // The offset in the time stamp outweighs the code CET: 23:30+02:00 is 21:30 UTC, thus 5:30 pm
    // in New York.
    expect(utils.getLocalDateTimeByFormat('CET', '2026-07-01T23:30:00+02:00')).toBe('07/01/2026 05:30 pm EDT')
  })

  test('a sale that names no zone goes by the clocks of its site, what the member asks for by his own', () => {
    const utils = deviceIn(deviceZone, '2026-07-01T21:00:00Z', null, undefined, 'Asia/Dubai')
    const start = '2026-07-02T05:30:00Z'
    expect([utils.getLocalFullDateFromUTC(start), utils.convertTimepartFromUTC(start)]).toEqual(['02/07/2026', '09:30 am GST'])
    expect(utils.convertTimepartFromUTC(start, undefined, 'PST')).toBe('10:30 pm PDT')
    expect([utils.getLocalDateByFormat('', start), utils.getDateFromSOLRByFormat(start, 'MM-DD-YYYY')]).toEqual(['07/02/2026', '07-02-2026'])
    expect(utils.getLocalDateTime(null).format('YYYY-MM-DD')).toBe('2026-07-02')
    // "Today" falls back from the user's zone to the device's, not to the site's: 21:00 UTC is
    // 6:00 on July 2 in Tokyo, but 14:00 on July 1 in Los Angeles.
    expect(utils.getCurrentDateByFormat('YYYY-MM-DD')).toBe(deviceZone === 'Asia/Tokyo' ? '2026-07-02' : '2026-07-01')
  })

  test('a shown sale does not change what today is', () => {
    const utils = deviceIn(deviceZone, '2026-07-01T23:30:00Z')
    const today = utils.getCurrentDateByFormat('YYYYMMDD')
    expect(today).toBe(deviceZone === 'Asia/Tokyo' ? '20260702' : '20260701')

    utils.convertTimepart('CET', '20260701', '1000')
    utils.isDateTimeLeft('GS', '20260701', '1000')
    utils.getTzDateTime('CST', '20260701', '1000')
    expect(utils.getCurrentDateByFormat('YYYYMMDD')).toBe(today)
  })

  test('today is the day in the user zone, also when the clocks change', () => {
    const utils = deviceIn(deviceZone, '2026-03-29T20:00:00Z', 'Europe/Berlin')
    // Midnight in Berlin still had winter time, so the day began at 23:00 UTC. Taking the 22 hours
    // on the clock from the current instant would give 22:00 UTC, an hour early.
    expect(utils.getSolrUserCurrentDayinUTC()).toBe('2026-03-28T23:00:00Z')
    expect(utils.getSolrUserCurrentDayinEPOCH()).toBe(String(Date.parse('2026-03-28T23:00:00Z')))
    expect(utils.getCurrentDate()).toBe('2026-03-29T22:00:00+02:00')
    // Whole days are taken from the wall clock, so the hour stays 22:00 although only 23 hours
    // passed between the two.
    expect(utils.getPastDaysByFormat(1, 'YYYY-MM-DD HH:mm')).toBe('2026-03-28 22:00')
  })

  test('a calendar date is the same in every zone', () => {
    const utils = deviceIn(deviceZone)
    expect(utils.getLocalFullDate('CET', '20260329')).toBe('Sunday, March 29, 2026')
    expect(utils.getDateForCASDate('20260329', true)).toBe('29/03/2026')
  })
})

test.each([
  ['en', '03/09/2026 02:30 pm UTC'],
  ['en-GB', '09/03/2026 02:30 pm UTC'],
  ['de', '09.03.2026 14:30 UTC'],
  ['es-ES', '09/03/2026 14:30 UTC'],
  ['fi', '09.03.2026 14:30 UTC'],
  ['en-IN', '09-03-2026 02:30 pm UTC'],
])('a date and a time in the locale %s', (locale, shown) => {
  const utils = deviceIn('UTC', undefined, 'UTC', locale)
  // The locale en-IN has no patterns of its own and keeps the American time; its date with dashes
  // comes from a special case in `getLocalDateByFormat`.
  expect(utils.getLocalDateTimeByFormat('', '2026-03-09T14:30:00Z')).toBe(shown)
})

test('yard and office hours', () => {
  const utils = deviceIn('UTC')
  expect(utils.get12HourTime(930, 'GS')).toBe('09:30 AM GST')
  // The abbreviation is the one in force now, in July, hence CDT for the code CST.
  expect(utils.get12HourTime('1405', 'CST')).toBe('02:05 PM CDT')
  expect(utils.get24HourTime(0, 'CET')).toBe('00:00 CEST')
  expect(utils.getFormattedTime('800 to 1630', 'QXVLUS')).toBe('08:00 to 16:30')
  expect(utils.getFormattedTime('800 to 1630', 'QXVLFI')).toBe('08:00 - 16:30')
  expect(utils.getFormattedTime('Closed', 'QXVLUS')).toBe('Closed')
})

test('countdowns', () => {
  const utils = deviceIn('UTC')
  expect(utils.getTimerFromUTCDate('', '2026-07-03T15:04:30Z')).toBe('2d 3h 4m')
  expect(utils.getTimerFromUTCDate('', '2026-07-03T12:05:00Z')).toBe('2d 5m')
  expect(utils.getTimerFromUTCDate('', '2026-07-01T12:00:59Z')).toBe('')
  // Half a minute is left, as 7:00:30 in Chicago is 12:00:30 UTC, but units of zero are dropped
  // and nothing remains. The blank after the code is trimmed before the lookup.
  expect(utils.getCurrentDayTimer('CST ', '20260701', '070030')).toBe('')
  expect(utils.getCurrentDayTimer('CST', '20260701', '0700')).toBe('')
  expect(utils.isDateDiffBtw('2026-07-30T13:00:00 UTC', 0, 30)).toBe(true)
  // Both bounds are exclusive and count whole days: 30 days and an hour make 30, which is not
  // below 30, while the line before makes 29.
  expect(utils.isDateDiffBtw('2026-07-31T13:00:00 UTC', 0, 30)).toBe(false)
})

test('search ranges span the whole day in UTC', () => {
  const utils = deviceIn('UTC')
  const range = '[2026-07-02T00:00:00Z TO 2026-07-02T23:59:59Z]'
  // 20:00 in Chicago is 01:00 UTC on the next day, so the range is that of July 2.
  expect(utils.getSolrSaleTime('CST', '20260701', '2000')).toBe(range)
  expect(utils.getSOLRDateForQuery('2026-07-02T08:00:00Z')).toBe(range)
  expect(utils.isAfterTodayUTC('2026-07-02T00:00:00Z')).toBe(true)
  expect(utils.isAfterToday('PST', '2026-07-02T06:59:00Z')).toBe(false)
  expect(utils.isAfterToday('PST', '2026-07-02T07:00:00Z')).toBe(true)
  // Either zone suffices: at 06:00 UTC it is still July 1 in California but already July 2 in
  // Dubai. At 16:00 UTC on July 1 both are on the current day.
  expect([utils.isAfterToday('GS', '2026-07-02T06:00:00Z'), utils.isAfterToday('GS', '2026-07-01T16:00:00Z')]).toEqual([true, false])
})

test('what cannot be read is shown empty or as it was sent', () => {
  const utils = deviceIn('UTC')
  expect(utils.convertTimepart('CST', '', '')).toBe('')
  expect(utils.convertTimepart('CST', '20260701', '')).toBe('')
  // Month 13 and day 32 would roll over to February 1, 2027; the day then differs from the one
  // read, which makes the date NaN and the text empty.
  expect(utils.convertTimepart('CST', '20261332', '0900')).toBe('')
  // An unknown zone keeps the time as sent and only loses its abbreviation.
  expect(utils.convertTimepart('Atlantis', '20260701', '0930')).toBe('09:30 am')
  expect(utils.get12HourTime(930, 'Atlantis')).toBe('09:30 AM')
  expect(utils.getLocalDateTimeByFormat('CST', undefined)).toBe('')
  expect(utils.getLocalDateTime('CST', 'soon').format('L')).toBe('')
  expect(utils.getDateForCASDate(0, true)).toBe('')
  expect(utils.getDateFromSOLRByFormat('soon', 'L')).toBe('soon')
  expect(utils.getTimerFromUTCDate('', 'soon')).toBe('')
  expect(utils.isDateTimeLeft('CST', 'soon', '')).toBe(false)
})

test.each([
  ['150585-123A', '15051985'],
  ['010203A123A', '01022003'],
  ['010126A123A', '01012026'],
  ['010127-123A', '01011927'],
])('date of birth of the Finnish personal code %s', (code, date) => {
  // With 2026 as the current year, two digits above 26 belong to the 1900s and the others to the
  // 2000s; the sign after them is not looked at.
  expect(deviceIn('UTC').getActualDOBFromSSN(code)).toBe(date)
})

test.each(Object.entries(TIME_ZONES))('%s has its abbreviations', (zone, { code, summerCode }) => {
  const abbreviations = ['2026-01-15', '2026-07-15'].map(day => new ZonedTime(Date.parse(day), zone).abbreviation)
  expect(abbreviations).toEqual([code, summerCode])
})
