import { expect, test } from 'vitest'
import { readReturn } from './readReturn'

test.each([
  ['shipping/done?ref=Q-1', { end: 'returned', path: 'shipping/done?ref=Q-1' }],
  ['/shipping/done?ref=Q-1&status=cancelled', { end: 'cancelled', path: 'shipping/done?ref=Q-1&status=cancelled' }],
  ['shipping/done?ref=Q-2', undefined],
  ['shipping/done/elsewhere?ref=Q-1', undefined],
  ['../logout?ref=Q-1', undefined],
  ['shipping/done', undefined],
])('%s', (path, end) => {
  expect(readReturn(path, { returnPath: 'shipping/done', id: 'Q-1' })).toEqual(end)
})

test.each([
  ['orders/thanks', { end: 'returned', path: 'orders/thanks' }],
  ['orders/thanks?ref=Q-1', { end: 'returned', path: 'orders/thanks?ref=Q-1' }],
  ['orders/cancel', { end: 'cancelled', path: 'orders/cancel' }],
  ['orders/thanks?orderRef=77', { end: 'returned', path: 'orders/thanks?orderRef=77' }],
  ['orders/thanks?ref=Q-2', undefined],
  ['orders/thanks?clientRefId=Q-2', undefined],
  ['mydocuments?status=done', undefined],
  ['../logout', undefined],
  ['', undefined],
])('from a page that chooses its path: %s', (path, end) => {
  expect(readReturn(path, { id: 'Q-1' })).toEqual(end)
})
