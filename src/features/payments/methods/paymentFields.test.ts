/*
 * Two tables drive `paymentFields`: the first reads the tick boxes it returns, the second the
 * payment types. Each row holds only what differs from `buying`, and the test spreads that change
 * over it before the call. The sites come from the real registry, so a change to a site's
 * `membershipPayments` or `keepsPaymentMethods` can alter what these rows yield.
 */
import { expect, test } from 'vitest'
import { siteRegistry } from '../../../site/siteRegistry'
import { paymentFields } from './paymentFields'

const { GERMANY, IE, UK, US } = siteRegistry.siteCodes
/**
 * The US list has no WIRE of its own, so with this flag on a transfer still depends on a visitor
 * from outside US and CA, or on one already begun.
 */
const TRANSFERS = { ...US, enableWireTransfer: true }

type Circumstances = Parameters<typeof paymentFields>[0]

const buying: Circumstances = { purpose: 'buy', site: US, isIos: false, hasAutoPay: false, isRegistered: false, type: 'CRDCARD', ticks: {} }

// Saved methods spell out `type: undefined` because the spread has to overwrite the CRDCARD of
// `buying`.
test.each<[string, Partial<Circumstances>, string]>([
  ['a new member', {}, 'autoRenewal'],
  ['who does not renew', { ticks: { autoRenewal: false } }, '-autoRenewal keep'],
  ['who chooses another type after that', { ticks: { autoRenewal: false }, type: 'PAYPAL' }, '-autoRenewal keep'],
  ['in Ireland', { site: IE }, ''],
  ['who is registered', { isRegistered: true }, 'keep'],
  ['by transfer', { type: 'WIRE' }, ''],
  ['a saved method for an upgrade', { purpose: 'upgrade', hasAutoPay: true, type: undefined, saved: { isDefault: false } }, 'asDefault'],
  ['the marked one', { purpose: 'upgrade', hasAutoPay: true, type: undefined, saved: { isDefault: true } }, ''],
  ['an upgrade with automatic payment', { purpose: 'upgrade', hasAutoPay: true }, 'asDefault'],
  ['a method to save', { purpose: 'save' }, 'autoRenewal keep!'],
  ['one that does not renew', { purpose: 'save', ticks: { autoRenewal: false } }, '-autoRenewal -asDefault keep!'],
  ['one beside automatic payment', { purpose: 'save', hasAutoPay: true }, 'asDefault keep!'],
])('boxes: %s', (_, change, boxes) => {
  const { ticks } = paymentFields({ ...buying, ...change })
  // Boxes become one string in their order: a leading `-` is unticked, a trailing `!` is locked.
  // Saving with `autoRenewal: false` gives `-autoRenewal -asDefault keep!`: without renewal the
  // default box is offered, unticked because `hasAutoPay` is false, and `keep` is locked.
  expect(ticks.map(({ tick, isTicked, isLocked }) => `${isTicked ? '' : '-'}${tick}${isLocked ? '!' : ''}`).join(' ')).toBe(boxes)
})

test.each<[string, Partial<Circumstances>, string[]]>([
  ['North America', {}, ['CRDCARD', 'PAYPAL', 'GPAY']],
  ['an iPhone', { isIos: true }, ['CRDCARD', 'PAYPAL', 'APLPAY']],
  ['the United Kingdom', { site: UK }, ['CRDCARD', 'DBTCARD', 'PAYPAL', 'GPAY', 'WIRE']],
  ['the United Kingdom, to save', { site: UK, purpose: 'save' }, ['CRDCARD', 'DBTCARD', 'PAYPAL', 'GPAY']],
  ['Germany', { site: GERMANY }, []],
  ['a site that takes transfers from abroad, from somewhere', { site: TRANSFERS }, ['CRDCARD', 'PAYPAL', 'GPAY']],
  ['the same from home', { site: TRANSFERS, visitorCountry: 'CA' }, ['CRDCARD', 'PAYPAL', 'GPAY']],
  ['the same from abroad', { site: TRANSFERS, visitorCountry: 'GB' }, ['CRDCARD', 'PAYPAL', 'GPAY', 'WIRE']],
  ['the same from abroad, for an upgrade', { site: TRANSFERS, visitorCountry: 'GB', purpose: 'upgrade' }, ['CRDCARD', 'PAYPAL', 'GPAY', 'WIRE']],
  ['the same from abroad, to save', { site: TRANSFERS, visitorCountry: 'GB', purpose: 'save' }, ['CRDCARD', 'PAYPAL', 'GPAY']],
  ['the same, with a transfer that was begun', { site: TRANSFERS, hasBegunTransfer: true }, ['CRDCARD', 'PAYPAL', 'GPAY', 'WIRE']],
  ['another site, from abroad', { visitorCountry: 'GB' }, ['CRDCARD', 'PAYPAL', 'GPAY']],
])('types: %s', (_, change, types) => {
  // Order counts here: WIRE is taken out of the site's list and put back last, and WALLET turns
  // into APLPAY or GPAY in its place.
  expect(paymentFields({ ...buying, ...change }).types).toEqual(types)
})
