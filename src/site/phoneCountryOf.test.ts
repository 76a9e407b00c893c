/*
 * Checks mapped countries, the fallback to the code itself, and no country.
 */
import { expect, test } from 'vitest'
import { phoneCountryOf } from './phoneCountryOf'

test.each([
  ['FI', 'FI'],
  ['UK', 'gb'],
  ['MEA', 'ae'],
  [undefined, 'us'],
])('phone country of %s', (site, country) => {
  expect(phoneCountryOf(site)).toBe(country)
})
