/*
 * Checks that groupProviders keeps the order of first occurrence and merges groups without a
 * title: gift and voucher, 1 and 4, share one entry.
 */
import { expect, test } from 'vitest'
import { groupProviders } from './groupProviders'

test('groups stand in the order in which they first occur', () => {
  const providers = ['bank', 'gift', 'mobile', 'bank', 'voucher'].map((group, index) => ({ name: String(index), group }))
  expect(groupProviders(providers).map(({ titleKey, providers: all }) => [titleKey, all.map(({ name }) => name)])).toEqual([
    ['payment.paymentMethod.bank', ['0', '3']],
    ['', ['1', '4']],
    ['payment.paymentMethod.mobile', ['2']],
  ])
})
