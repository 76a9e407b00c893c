/*
 * Checks typedText row by row: blanks leave an email, a text gets plain spaces and apostrophes,
 * both password kinds stay untouched.
 */
import { expect, test } from 'vitest'
import { typedText } from './typedText'

test.each([
  ['email', ' ann @example.com\n', 'ann@example.com'],
  ['text', 'New\tYork', 'New York'],
  ['text', 'O\u2019Neill', "O'Neill"],
  ['password', ' pass\u2019 word\t1 ', ' pass\u2019 word\t1 '],
  ['newPassword', ' pass word\t1 ', ' pass word\t1 '],
])('%s: %j', (kind, typed, value) => {
  expect(typedText(typed, kind)).toBe(value)
})
