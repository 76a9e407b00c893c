/*
 * Checks the offers built from sample products for several sites, and then to whom the digital
 * membership is offered.
 */
import { expect, test } from 'vitest'
import { siteRegistry } from '../../../site/siteRegistry'
import type { MembershipProduct } from '../../../services/membershipPayments'
import { initialstate } from '../../../state/initialState'
import { offeredType } from '../digital/useDigitalMembership'
import { membershipOffers } from './membershipOffers'

/**
 * The breakdown gives CAD at twice the price and USD at the price itself, so 199 becomes CAD 398
 * and 400 becomes CAD 800.
 */
const charge = (chargeTypeCode: string, price: number, currencyCode: string) => ({
  chargeTypeCode, price, currencyCode, chargeTypeDescription: '', convertedCurrencyBreakdownList: [{ price: price * 2, currency: 'CAD' }, { price, currency: 'USD' }],
})
const premier: MembershipProduct = { productCode: 'PREM365D', totalPrice: 599, charges: [charge('BUYDEP', 400, 'USD'), charge('RGSTNFEE', 199, 'USD')] }
const basic: MembershipProduct = { productCode: 'BASIC365D', totalPrice: 99, charges: [charge('BRGSTNFEE', 99, 'USD')] }
const { CAN, IE, UK, US } = siteRegistry.siteCodes

// The products go in with Basic first, so the expected order is the function's own doing. The
// breakdown knows just CAD and USD, which leaves the UK site without an offer.
test.each([
  ['the higher membership first, with its deposit', US, ['Premier Membership $199 (+ one time $400 refundable deposit)', 'Basic Membership $99']],
  ['prices in the money of the site', CAN, ['Premier Membership CAD\u00a0398 (+ one time CAD\u00a0800 refundable deposit)', 'Basic Membership CAD\u00a0198']],
  ['no membership whose price is not known there', UK, []],
])('%s', (_, site, expected) => {
  const offers = membershipOffers([basic, premier], site)
  expect(offers.map(({ name, price, note }) => [name, price, note].filter(Boolean).join(' '))).toEqual(expected)
})

test('Ireland leaves out what holds for Britain alone', () => {
  const price = { ...basic, charges: [{ ...basic.charges[0], convertedCurrencyBreakdownList: [] }] }
  // Both sites get EUR, so the difference in benefits comes from the site and not from its money.
  const benefitsOn = (site: typeof IE) => membershipOffers([price], { ...site, defaultCurrencyCode: 'EUR' })[0].benefits
  expect(benefitsOn(UK)).toHaveLength(9)
  // Nine rows less row 2, which OTHER_BENEFITS marks 'none', makes 8.
  expect(benefitsOn(IE)).toHaveLength(8)
})

test.each([
  ['a visitor', {}, US, true],
  ['a guest', { isAuthenticated: true, isRoleGuest: true }, CAN, true],
  ['a guest who has bought it', { isAuthenticated: true, isRoleGuest: true, digitalMembershipOnFile: true }, US, false],
  ['a member', { isAuthenticated: true }, US, false],
  ['a visitor of a site without it', {}, UK, false],
])('the store’s membership for %s', (_, user, siteConfig, isOffered) => {
  const state = { ...initialstate, auth: { user }, siteConfig, settings: { useLocalTime: true, digitalMembershipProductType: { digitalMembershipProductTypeIOS: 'MEMBERSHIP' } } }
  expect(offeredType(state, true)).toBe(isOffered ? 'MEMBERSHIP' : undefined)
  // With false as the second argument no row gets an offer, not even those that have one above.
  expect(offeredType(state, false)).toBeUndefined()
})
