/*
 * Checks the layout of time-based identifiers and the check digit of bank references.
 */
import { expect, test } from 'vitest'
import { bankReference, timeUuid } from './paymentReferences'

test('a payment is known by when it was begun', () => {
  // 0xff becomes bf under the variant bits, and the node's first byte 02 becomes 03.
  const random = Uint8Array.from([0xff, 1, 2, 3, 4, 5, 6, 7])
  expect(timeUuid(Date.UTC(2026, 2, 29, 9, 30), random)).toMatch(/^[\da-f]{8}-[\da-f]{4}-1[\da-f]{3}-bf01-030304050607$/)
  // The worked example of RFC 9562, A.1, whose time is 2022-02-22 19:22:22 UTC.
  expect(timeUuid(Date.UTC(2022, 1, 22, 19, 22, 22), random)).toMatch(/^c232ab00-9414-11ec-/)
})

test('a bank reference ends in its check digit', () => {
  // From the right, 3*7 + 2*3 + 1*1 = 28, and 2 more make 30.
  expect(bankReference(123)).toBe('1232')
  expect(bankReference()).toMatch(/^\d{4,9}$/)
})
