/*
 * Checks one day in ISO and American spelling, a word that is no date, and a missing value.
 */
import { expect, test } from 'vitest'
import { dayText, monthText } from './dayText'

test.each([
  ['2026-12-28T10:30:00Z', '12/28/2026', 'December'],
  ['12/28/2026', '12/28/2026', 'December'],
  ['soon', 'soon', 'soon'],
  [undefined, '', ''],
])('%s', (date, day, month) => {
  expect([dayText(date), monthText(date)]).toEqual([day, month])
})
