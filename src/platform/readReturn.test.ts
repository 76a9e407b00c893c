/*
 * Checks how `readReturn` reads addresses for the visit Q-1: how it ended, whether its number
 * proves that, and which addresses yield nothing.
 */
import { expect, test } from 'vitest'
import { readReturn } from './readReturn'

// A missing number still counts, but unproven; a different one gives undefined. `orderRef` is not
// looked at, so 77 there counts as missing.
test.each([
  ['orders/thanks', { end: 'returned', isProven: false }],
  ['orders/thanks?ref=Q-1', { end: 'returned', isProven: true }],
  ['/shipping/done?clientRefId=Q-1&status=cancelled', { end: 'cancelled', isProven: true }],
  ['orders/cancel', { end: 'cancelled', isProven: false }],
  ['/shipping/fail?ref=Q-1', { end: 'cancelled', isProven: true }],
  ['orders/thanks?ref=Q-1&status=Declined', { end: 'cancelled', isProven: true }],
  ['orders/thanks?orderRef=77', { end: 'returned', isProven: false }],
  ['orders/thanks?ref=Q-2', undefined],
  ['orders/thanks?clientRefId=Q-2', undefined],
  ['mydocuments?status=done', undefined],
  ['../logout?ref=Q-1', undefined],
  ['orders/%2E./.%2e/logout', undefined],
  ['a\\..\\..\\logout', undefined],
  ['', undefined],
])('%s', (address, end) => {
  // The expected path loses its leading slash; where a row expects undefined, `end &&` passes that
  // on.
  expect(readReturn(address, { id: 'Q-1' })).toEqual(end && { ...end, path: address.replace(/^\//, '') })
})

test('an order without a number ends with whatever number the page names', () => {
  // An empty id skips the comparison, so 77 is accepted but proves nothing.
  expect(readReturn('orders/thanks?ref=77', { id: '' })).toEqual({ end: 'returned', path: 'orders/thanks?ref=77', isProven: false })
})
