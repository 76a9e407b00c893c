import { expect, test } from 'vitest'
import { withoutCheckCharacter } from './keywordSearch'

test.each([
  ['412103554', '41210355'],
  [' 41210355X ', '41210355'],
  ['4121035544', '4121035544'],
  ['WBA21035X', 'WBA21035X'],
])('the bar code %j stands for %s', (code, text) => {
  expect(withoutCheckCharacter(code)).toBe(text)
})
