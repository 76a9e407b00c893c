/*
 * Checks how typed text turns into conditions, and how the kind of keyword then limits the count.
 * The small keyword table stands in for the one the service delivers.
 */
import { expect, test } from 'vitest'
import { limitCount, rewriteFreeText } from './rewriteFreeText'
import type { SearchQuery } from './searchQuery'

const word = (filterQuery: string) => ({ filterQuery, searchKeywordType: 'BODY', keyWordType: 'BODY' })
const keywords = {
  pickup: word('body_style:PICK-UP'),
  'pickup truck': word('body_style:PICK-UP'),
  hybrid: { filterQuery: 'fuel:HYB', searchKeywordType: 'QUICKPICK' },
  'acme insurance': { filterQuery: 'seller:ACME', searchKeywordType: 'SELLER_NAME', keyWordType: 'SELLER_NAME' },
}

test.each<[string, SearchQuery & { keyWordType?: string }]>([
  ['12345', { q: '*:*', filter: ['ps_lot_number:12345'] }],
  ['1234', { q: '1234', filter: [] }],
  ['1hgcm82633a004352', { q: '*:*', filter: ['ps_vin_number:1hgcm82633a004352'] }],
  ['1HGCM82633I004352', { q: '1HGCM82633I004352', filter: [] }],
  ['1HGCM82633A00435X', { q: '1HGCM82633A00435X', filter: [] }],
  [' Pickup Truck ', { q: '*:*', filter: ['body_style:PICK-UP'], keyWordType: 'BODY' }],
  ['pickup truck red', { q: 'PICKUP TRUCK AND PICKUP red', filter: [] }],
  ['red hybrid', { q: 'red hybrid', filter: ['fuel:HYB'] }],
  ['hybrid pickup red', { q: 'PICKUP red', filter: ['fuel:HYB'] }],
  ['acme insurance ford', { q: 'acme insurance ford', filter: [] }],
  ['constructor', { q: 'constructor', filter: [] }],
])('"%s"', (q, rewritten) => {
  expect(rewriteFreeText({ q }, keywords)).toEqual(rewritten)
})

test('filters of the search stay; a search without words stays as it is', () => {
  // The new condition goes in front of the filters that were there.
  expect(rewriteFreeText({ q: '41234567', filter: ['MAKE. (x)'] }).filter).toEqual(['ps_lot_number:41234567', 'MAKE. (x)'])
  const conditions = { MISC: ['lot_year:2020'] }
  // toBe asks for the very same object, not an equal copy.
  expect(rewriteFreeText(conditions, keywords)).toBe(conditions)
})

test('a seller shows 500 lots at most', () => {
  // Only the seller's keyWordType caps: 1234 becomes 500, 12 stays, and without a type 1234 stays.
  const seller = rewriteFreeText({ q: 'acme insurance' }, keywords)
  expect([limitCount(1234, seller), limitCount(12, seller), limitCount(1234, {})]).toEqual([500, 12, 1234])
})
