/*
 * Checks how dates are masked while typed, read, written and laid out in weeks, in the default
 * order and in that of other sites.
 */
import { expect, test } from 'vitest'
import { maskDate, monthWeeks, readDate, writeDate } from './calendarDate'

test.each([
  ['1', '1'],
  ['12', '12'],
  ['123', '12/3'],
  ['12/3', '12/3'],
  ['12311990', '12/31/1990'],
  ['12/31/19901', '12/31/1990'],
])('typing %s', (typed, shown) => {
  expect(maskDate(typed)).toBe(shown)
})

test.each(['02/30/2020', '13/01/2020', '12/31/19', ''])('%j is no date', (text) => {
  expect(readDate(text)).toBeUndefined()
})

test('a date is read as it is written, in the order of each site', () => {
  expect(writeDate(readDate('02/29/2024'))).toBe('02/29/2024')
  expect(writeDate(readDate('29.02.2024', 'DD.MM.YYYY'), 'DD/MM/YYYY')).toBe('29/02/2024')
  expect(maskDate('2902', 'DD.MM.YYYY')).toBe('29.02')
  // Read as day 2 of month 29, which Date rolls over into a later year, so the month no longer
  // matches.
  expect(readDate('02.29.2024', 'DD.MM.YYYY')).toBeUndefined()
})

test('a month begins under its weekday', () => {
  const days = (firstWeekday: number) => monthWeeks(2026, 1, firstWeekday).map((week) => week.map((day) => day?.getDate() ?? 0))
  expect(days(0)).toHaveLength(4)
  // 1 February 2026 is a Sunday: in weeks that begin on Monday, six gaps stand before it.
  expect(days(1)[0]).toEqual([0, 0, 0, 0, 0, 0, 1])
  expect(days(1).at(-1)).toEqual([23, 24, 25, 26, 27, 28, 0])
})
