/*
 * Checks that 501575 cents read as 5,015.75 with their currency named once.
 */
import { expect, test } from 'vitest'
import { amounts } from './amounts'

test.each([
  ['USD', '$5,015.75 USD'],
  ['GBP', '£5,015.75 GBP'],
  ['CAD', 'CAD 5,015.75'],
])('an amount names its currency once: %s', (currency, text) => {
  expect(amounts.withCode(501575, currency)).toBe(text)
})
