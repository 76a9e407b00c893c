/*
 * Checks that blanks are dropped or become spaces as the flag says, while a password stays as
 * typed either way.
 */
import { expect, test } from 'vitest'
import { typedText } from './typedText'

test.each([
  ['text', false, ' ann @example.com\n', 'ann@example.com'],
  ['text', true, 'New\tYork', 'New York'],
  ['password', false, ' pass word\t1 ', ' pass word\t1 '],
  ['password', true, ' pass word\t1 ', ' pass word\t1 '],
])('%s, blanks kept: %s', (type, keepsBlanks, typed, value) => {
  expect(typedText(typed, type, keepsBlanks)).toBe(value)
})
