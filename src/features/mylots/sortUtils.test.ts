/*
 * Sorts four lots by several codes and compares the order of their lot numbers.
 */
import { expect, test } from 'vitest'
import { sortUtils } from './sortUtils'

/**
 * Lot 1 has no `saleDate` and lot 2 no `invoiceDay`: such rows come first when ascending and last
 * when descending.
 */
const rows = [
  { lotNumber: 4, make: 'Ford', model: 'F150', saleDate: 20260301, invoiceDay: 20260105 },
  { lotNumber: 3, make: 'AUDI', model: 'A6', saleDate: 20260301, invoiceDay: 20251224 },
  { lotNumber: 2, make: 'ford', model: 'EDGE', saleDate: 20260401 },
  { lotNumber: 1, make: 'audi', model: 'A4', invoiceDay: 20260212 },
]

// Ties ascend in both directions: lots 3 and 4 share a sale date and stay in that order.
test.each<[string, boolean, number[]]>([
  ['ma', false, [1, 3, 2, 4]],
  ['MA', true, [2, 4, 1, 3]],
  ['sd', false, [1, 3, 4, 2]],
  ['sd', true, [2, 3, 4, 1]],
  ['invdate', true, [1, 4, 3, 2]],
  ['unknown', false, [4, 3, 2, 1]],
])('%s, descending %s', (code, descending, lots) => {
  expect(sortUtils.sortData(rows, code, descending).map(({ lotNumber }) => lotNumber)).toEqual(lots)
})
