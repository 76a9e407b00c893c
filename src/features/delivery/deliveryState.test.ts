/*
 * Checks which delivery state a won lot gets by laying a few changed facts over a lot that can be
 * delivered, once for the British site and once for the American one.
 */
import { expect, test } from 'vitest'
import { siteRegistry } from '../../site/siteRegistry'
import { deliveryState } from './deliveryState'

const UK = siteRegistry.getSiteBySiteCode('QXVLUK')
const lot = { locationCountry: 'GBR', vehicleType: 'VEHTYPE_V', totalAmountDue: 900 }

// The row with no changed facts expects 'open', so `lot` itself meets every condition for a
// delivery.
test.each([
  ['open', {}],
  ['ordered', { deliveryOrdered: true }],
  ['paid', { deliveryOrdered: true, totalAmountDue: 0 }],
  ['delivered', { deliveryOrdered: true, lotLeftYard: true }],
  ['leftYard', { lotLeftYard: true }],
  [undefined, { locationCountry: 'IRL' }],
  [undefined, { kivoAppUser: 'owner@example.com' }],
  [undefined, { vehicleType: 'VEHTYPE_M' }],
])('%s: %j', (state, facts) => {
  expect(deliveryState({ ...lot, ...facts }, UK)).toBe(state)
})

test('other sites deliver nothing that was won', () => {
  expect(deliveryState(lot, siteRegistry.getSiteBySiteCode('QXVLUS'))).toBeUndefined()
})
