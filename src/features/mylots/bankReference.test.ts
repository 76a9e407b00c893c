/*
 * Checks one worked reference, 3*7 + 2*3 + 1*1 = 28 giving 2, and the length of random ones.
 */
import { expect, test } from 'vitest'
import { bankReference } from './bankReference'

test('a bank reference ends in its check digit', () => {
  expect(bankReference(123)).toBe('1232')
  expect(bankReference()).toMatch(/^\d{4,9}$/)
})
