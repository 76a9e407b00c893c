/*
 * Tests of what the payment service is sent and of how a payment is recognised afterwards. Most
 * cases spread a small change over one set of British facts and compare the event that
 * `paymentEvent` builds. The last two groups check how a name is split for the payer and when a
 * membership counts as renewed.
 */
import { expect, test } from 'vitest'
import type { MembershipPayer } from '../../../services/membershipPayments'
import { siteRegistry } from '../../../site/siteRegistry'
import { memberPayer } from '../methods/memberPayer'
import { isRenewed } from './membershipTruth'
import { paymentEvent, type PaymentFacts } from './paymentEvent'

const { IE, UK, US } = siteRegistry.siteCodes

/**
 * Has neither a price nor a promotion code, so a case that needs one must add it.
 */
const british: PaymentFacts = {
  productCode: 'BASIC365D', currency: 'GBP', method: { code: 'CRDCARD' }, site: UK, referenceId: 'R-1',
  ticks: [{ tick: 'keep', isTicked: true }],
}

test('a price is asked for without a word about who pays, and keeps the reference of the registration', () => {
  const event = paymentEvent('REGMBRSHPINIT', british)
  expect(event).toMatchObject({ referenceId: 'R-1', saveCardOnFile: true })
  expect(Object.keys(event.paymentDetails)).not.toEqual(expect.arrayContaining(['customerId']))
  // An undefined code leaves `promos` out altogether, whereas the empty code of the next test
  // sends an empty list.
  expect(event).not.toHaveProperty('promos')
})

test.each<[string, Partial<PaymentFacts>, unknown]>([
  ['one that counts', { promoCode: 'SAVE20' }, [{ promoCode: 'SAVE20' }]],
  ['one that was taken back', { promoCode: '' }, []],
])('promotion code: %s', (_, change, promos) => {
  expect(paymentEvent('REGMBRSHPINIT', { ...british, ...change }).promos).toEqual(promos)
})

test.each<[string, Partial<PaymentFacts>, object]>([
  ['a British card asks its holder', {}, { paymentDetails: { authorizeWith3DS: true } }],
  ['a wallet does not', { method: { code: 'PAYPAL' } }, { paymentDetails: { authorizeWith3DS: false } }],
  ['nor does a card in North America', { site: US }, { paymentDetails: { authorizeWith3DS: false } }],
  ['in Ireland no card is kept', { site: IE }, { saveCardOnFile: false, paymentDetails: { saveCardOnFile: false } }],
  ['members pay under the reference of their price', { referenceId: undefined, price: { referenceId: 'R-7' } }, { referenceId: 'R-7' }],
])('%s', (_, change, expected) => {
  // `toMatchObject` looks just at the keys that a row names, so a row says nothing about the rest
  // of the event.
  expect(paymentEvent('REGMBRSHPSBMT', { ...british, ...change })).toMatchObject(expected)
})

test.each<[string, MembershipPayer, object]>([
  ['a new card', { customerId: 't', billingAddress: {} }, { cardinalJwtToken: 'J' }],
  ['a card on file', { memberPaymentMethodId: 5 }, {}],
])('what the bank has asked is found by the token that came with the price: %s', (_, payer, expected) => {
  const { paymentDetails } = paymentEvent('REGMBRSHPSBMT', { ...british, price: { paymentDetails: { cardinalJwtToken: 'J' } } }, payer)
  // `toEqual` fails on a surplus value, so the second row also proves that a card on file goes
  // without the token, although the price has one.
  expect(paymentDetails).toEqual({ ...paymentEvent('REGMBRSHPINIT', british).paymentDetails, ...payer, ...expected })
})

// The first space divides the name: what follows it is the last name, and a single word counts as
// a last name.
test.each([
  ['Anna Maria Stone', { firstName: 'Anna', lastName: 'Maria Stone' }],
  ['Cher', { firstName: '', lastName: 'Cher' }],
])('the name on a card: %s', (nameOnCard, name) => {
  const card = { token: 't', brand: 'Visa', last4: '4242', month: '07', year: '2030' }
  expect(memberPayer.card({ card, nameOnCard, isKept: false, address: { zip1: '75226' } })).toEqual({ customerId: 't', ...name, billingAddress: { zipCode: '75226' } })
})

/**
 * The end must move by more than a day, 86,400,000 ms. Twenty seconds are 20,000 ms and do not
 * count; a missing date parses to NaN, and no comparison with NaN is true.
 */
const before = { type: 'BASIC', end: '2027-03-01T12:00:00Z' }
test.each([
  ['another type', { ...before, type: 'PREMIER' }, true],
  ['a year more', { ...before, end: '2028-03-01T12:00:00Z' }, true],
  ['the same, told a moment later', { ...before, end: '2027-03-01T12:00:20Z' }, false],
  ['an account without a date', { type: 'BASIC' }, false],
])('a payment shows in the membership: %s', (_, now, shows) => {
  expect(isRenewed(before, now)).toBe(shows)
})
