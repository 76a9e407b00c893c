/*
 * Checks which spoken texts shrink to their digits; a hyphen, a letter or a lack of digits leaves
 * them unchanged.
 */
import { expect, test } from 'vitest'
import { joinDigits } from './joinDigits'

test.each([
  ['4 1 2 0 3 5 5 4', '41203554'],
  ['4120, 3554.', '41203554'],
  ['4120-3554 ', '4120-3554 '],
  ['2015 Ford F150', '2015 Ford F150'],
  ['BMW', 'BMW'],
  ['...', '...'],
])('%j is heard as %j', (spoken, text) => {
  expect(joinDigits(spoken)).toBe(text)
})
