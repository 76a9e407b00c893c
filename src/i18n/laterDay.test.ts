import { expect, test } from 'vitest'
import { laterDay } from './laterDay'

test('what happens in an American evening is in the range that reaches today', () => {
  const evening = Date.parse('2024-06-01T02:30:00Z')
  expect(laterDay('2024-05-31', evening)).toBe('2024-06-01')
  // In the east the member's own day is the later one.
  expect(laterDay('2024-06-02', evening)).toBe('2024-06-02')
})
