import { expect, test } from 'vitest'
import { searchTitle } from './searchTitle'

test.each([
  [{ resultCount: null }, 'Search'],
  [{ resultCount: 0 }, 'Search'],
  [{ resultCount: null, name: 'Hot Items' }, 'Hot Items'],
  [{ resultCount: 1234 }, '1,234 Vehicles'],
  [{ resultCount: 57, name: 'Hot Items' }, 'Hot Items (57)'],
  [{ resultCount: 57, position: 2 }, '3 of 57'],
  [{ resultCount: 57, position: -1, name: 'Hot Items' }, '1 of 57 - Hot Items'],
])('%j', (facts, title) => {
  expect(searchTitle(facts, { siteCode: 'QXVLUS' })).toBe(title)
})

test('the Finnish site counts results', () => {
  expect(searchTitle({ resultCount: 7 }, { siteCode: 'QXVLFI' })).toBe('7 Results')
})
