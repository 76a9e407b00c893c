/*
 * Checks how entries of an option list are labelled, preselected and searched, with fields that
 * may be absent.
 */
import { expect, test } from 'vitest'
import { filterOptions, isPreselected, optionLabel } from './optionRows'

test.each([
  [{ localizedString: 'sortOptions.DocType', sortTypeLocalizedString: 'global.sortTypeAlphaReverse' }, 'localizedString', 'Title Type - A to Z'],
  [{ localizedString: 'sortOptions.DocType' }, 'localizedString', 'Title Type'],
  [{ description: 'FORD' }, 'description', 'FORD'],
  [{}, 'description', ''],
])('label of %j', (entry, keyType, label) => {
  expect(optionLabel(entry, keyType)).toBe(label)
})

// The comparison is strict. In the last row both values are undefined, which would match if a
// missing code were not ruled out first.
test.each([
  ['sortValue', '1sd', true],
  ['sortValue', 1, false],
  [undefined, undefined, false],
])('chosen by %s = %j: %s', (code, preSelectedValue, chosen) => {
  expect(isPreselected({ sortValue: '1sd' }, code, preSelectedValue)).toBe(chosen)
})

test.each([
  ['ford', ['FORD F-150', 'Bradford']],
  ['', ['FORD F-150', 'Bradford', 'GMC']],
  ['xyz', []],
])('search for %j', (search, found) => {
  // The last entry has "ford" only as its code; without a description it is not found, even by an
  // empty search.
  const entries = [{ description: 'FORD F-150' }, { description: 'Bradford' }, { description: 'GMC' }, { code: 'ford' }]
  expect(filterOptions(entries, search).map(({ description }) => description)).toEqual(found)
})
