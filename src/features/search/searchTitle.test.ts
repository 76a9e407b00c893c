/*
 * Checks how the count, the name of a quick pick and the site decide the title; a count of null or
 * 0 leaves the name, or "Search" without one.
 */
import { expect, test } from 'vitest'
import { siteRegistry } from '../../site/siteRegistry'
import { searchTitle } from './searchTitle'

const { FINLAND, US } = siteRegistry.siteCodes

test.each([
  [{ resultCount: null }, 'Search'],
  [{ resultCount: 0 }, 'Search'],
  [{ resultCount: null, name: 'Hot Items' }, 'Hot Items'],
  [{ resultCount: 1234 }, '1,234\u00a0Vehicles'],
  [{ resultCount: 57, name: 'Hot Items' }, 'Hot Items (57)'],
])('%j', (facts, title) => {
  expect(searchTitle(facts, US)).toBe(title)
})

test('the Finnish site counts results', () => {
  expect(searchTitle({ resultCount: 7 }, FINLAND)).toBe('7\u00a0Results')
})
