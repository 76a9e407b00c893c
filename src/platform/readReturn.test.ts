import { expect, test } from 'vitest'
import { readReturn } from './readReturn'

test.each([
  ['orders/thanks', { end: 'returned', isProven: false }],
  ['orders/thanks?ref=Q-1', { end: 'returned', isProven: true }],
  ['/shipping/done?clientRefId=Q-1&status=cancelled', { end: 'cancelled', isProven: true }],
  ['orders/cancel', { end: 'cancelled', isProven: false }],
  ['orders/thanks?orderRef=77', { end: 'returned', isProven: false }],
  ['orders/thanks?ref=Q-2', undefined],
  ['orders/thanks?clientRefId=Q-2', undefined],
  ['mydocuments?status=done', undefined],
  ['../logout?ref=Q-1', undefined],
  ['', undefined],
])('%s', (address, end) => {
  expect(readReturn(address, { id: 'Q-1' })).toEqual(end && { ...end, path: address.replace(/^\//, '') })
})
