/*
 * Checks which scanned codes are shortened to a lot or vehicle number; ten digits fit neither
 * pattern and stay whole.
 */
import { expect, test } from 'vitest'
import { readLabel } from './keywordSearch'

test.each([
  ['412103554', '41210355'],
  [' 41210355X ', '41210355'],
  ['4121035544', '4121035544'],
  ['WBA21035X', 'WBA21035X'],
  ['I1FTFW1EF5BFA12345', '1FTFW1EF5BFA12345'],
  ['1FTFW 1EF5 BFA12345 ', '1FTFW1EF5BFA12345'],
  ['four one two', 'four one two'],
])('the bar code %j stands for %s', (code, text) => {
  expect(readLabel(code)).toBe(text)
})
