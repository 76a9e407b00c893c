/*
 * Checks that only an app link to LOTDETAILS with exactly eight digits yields a lot number.
 */
import { expect, test } from 'vitest'
import { lotOfLink } from './lotOfLink'

// A further path after the digits does no harm.
test.each([
  ['vyrdaapp://LOTDETAILS/12345678', '12345678'],
  ['vyrdaapp://LOTDETAILS/12345678/photos', '12345678'],
  ['vyrdaapp://LOTDETAILS/1234567', undefined],
  ['vyrdaapp://LOTDETAILS/123456789', undefined],
  ['vyrdaapp://LOTDETAILS', undefined],
  ['vyrdaapp://SEARCH/12345678', undefined],
  ['https://example.com/LOTDETAILS/12345678', undefined],
])('%s leads to %s', (link, lot) => {
  expect(lotOfLink(link)).toBe(lot)
})
