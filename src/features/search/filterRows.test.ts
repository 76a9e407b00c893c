/*
 * Opens one group in German and reads the order of its item rows, which shows when names decide it
 * and when the given order stays.
 */
import { expect, test } from 'vitest'
import { translator } from '../../i18n/translator'
import type { FacetGroup } from '../../services/facetGroupConverter'
import { siteRegistry } from '../../site/siteRegistry'
import { filterRows } from './filterRows'

const group = (groupCode: string, ...values: (string | number)[]): FacetGroup => ({
  name: groupCode, groupCode,
  facetItems: values.map((value) => ({ filter_name: String(value), filter_sequence: value, filter_code: String(value), filter_count: 1 })),
})

// Fuel is sorted by its translated names because its sequence begins with a letter; years and days
// begin with a digit, and MODL is exempt.
test.each([
  ['words by their names in German', group('FUEL', 'DIESEL', 'ELECTRIC', 'GAS'), 'GAS DIESEL ELECTRIC'],
  ['models as they come', group('MODL', 'X3', 'A4'), 'X3 A4'],
  ['years as they come', group('YEAR', '2026', '2025'), '2026 2025'],
  ['days as they come', group('SDAT', '2027-02-01T00:00:00Z', '2027-01-05T00:00:00Z'), '2027-02-01T00:00:00Z 2027-01-05T00:00:00Z'],
])('%s', async (_, shown, order) => {
  translator.init(siteRegistry.siteCodes.GERMANY)
  await translator.loadLanguage('de-de')
  translator.setLanguage('de-de')
  // Only the open group gives item rows, and the empty search text matches any name.
  const items = filterRows([shown], shown.groupCode, '').flatMap((row) => (row.kind === 'item' ? [row.item.filter_code] : []))
  expect(items.join(' ')).toBe(order)
})
