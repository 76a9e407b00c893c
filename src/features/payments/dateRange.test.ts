import { expect, test } from 'vitest'
import { laterDay } from '../../i18n/laterDay'
import { dateRange, type DateRangeKey } from './dateRange'

test.each<[DateRangeKey | undefined, string]>([
  ['M', '2024-05-01T00:00:00ZTO2024-05-31T23:59:59Z'],
  ['6M', '2023-12-03T00:00:00ZTO2024-03-02T23:59:59Z'],
  ['12M', '2023-06-06T00:00:00ZTO2023-12-03T23:59:59Z'],
  [undefined, ''],
])('%s on the last of May 2024', (key, range) => {
  expect(dateRange(key, new Date(2024, 4, 31, 12))).toBe(range)
})

test('what happens in an American evening is in the range that reaches today', () => {
  const evening = Date.parse('2024-06-01T02:30:00Z')
  expect(laterDay('2024-05-31', evening)).toBe('2024-06-01')
  // In the east the member's own day is the later one.
  expect(laterDay('2024-06-02', evening)).toBe('2024-06-02')
})
