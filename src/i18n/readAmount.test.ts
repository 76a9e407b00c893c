/*
 * Checks that amounts typed with different separators, signs and digits come out as whole units.
 */
import { expect, test } from 'vitest'
import { readAmount } from './readAmount'

// A leading minus stops the pattern, so "-5" gives 0; "12,5" loses its single decimal.
test.each([
  ['', 0],
  ['0750', 750],
  ['-5', 0],
  ['abc', 0],
  ['1500.00', 1500],
  ['$12,500.00 USD', 12500],
  ['12.500,- €', 12500],
  ['1 250 000', 1250000],
  ['12,5', 12],
  ['١٢٥٠', 1250],
])('%o is read as %i', (text, amount) => {
  expect(readAmount(text)).toBe(amount)
})
