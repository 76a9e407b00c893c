/*
 * Counts back from a fixed local noon, so the leap day of 2024 falls within the ranges of 6M and
 * 12M's neighbour.
 */
import { expect, test } from 'vitest'
import { dateRange, type DateRangeKey } from './dateRange'

test.each<[DateRangeKey | undefined, string]>([
  ['M', '2024-05-01T00:00:00ZTO2024-05-31T23:59:59Z'],
  ['6M', '2023-12-03T00:00:00ZTO2024-03-02T23:59:59Z'],
  ['12M', '2023-06-06T00:00:00ZTO2023-12-03T23:59:59Z'],
  [undefined, ''],
])('%s on the last of May 2024', (key, range) => {
  expect(dateRange(key, new Date(2024, 4, 31, 12))).toBe(range)
})
