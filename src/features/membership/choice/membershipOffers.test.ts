import { expect, test } from 'vitest'
import type { SiteDefinition } from '../../../site/siteDefinition'
import type { MembershipProduct } from '../../../services/membershipPayments'
import { membershipOffers } from './membershipOffers'

const charge = (chargeTypeCode: string, price: number, currencyCode: string) => ({
  chargeTypeCode, price, currencyCode, chargeTypeDescription: '', convertedCurrencyBreakdownList: [{ price: price * 2, currency: 'CAD' }, { price, currency: 'USD' }],
})
const premier: MembershipProduct = { productCode: 'PREM365D', totalPrice: 599, charges: [charge('BUYDEP', 400, 'USD'), charge('RGSTNFEE', 199, 'USD')] }
const basic: MembershipProduct = { productCode: 'BASIC365D', totalPrice: 99, charges: [charge('BRGSTNFEE', 99, 'USD')] }
const site = (siteCode: string, countryGroupCode: string, defaultCurrencyCode: string) => ({ siteCode, countryGroupCode, defaultCurrencyCode }) as SiteDefinition

test.each([
  ['the higher membership first, with its deposit', 'QXVLUS', 'RUDAVA', 'USD', ['Premier Membership $199 (+ one time $400 refundable deposit)', 'Basic Membership $99']],
  ['prices in the money of the site', 'QXVLCA', 'RUDAVA', 'CAD', ['Premier Membership CAD 398 (+ one time CAD 800 refundable deposit)', 'Basic Membership CAD 198']],
  ['no membership whose price is not known there', 'QXVLUK', 'ZURIZE', 'GBP', []],
])('%s', (_, siteCode, group, currency, expected) => {
  const offers = membershipOffers([basic, premier], site(siteCode, group, currency))
  expect(offers.map(({ name, price, note }) => [name, price, note].filter(Boolean).join(' '))).toEqual(expected)
})

test('Ireland leaves out what holds for Britain alone', () => {
  const price = { ...basic, charges: [{ ...basic.charges[0], convertedCurrencyBreakdownList: [] }] }
  const benefitsOn = (siteCode: string) => membershipOffers([price], site(siteCode, 'ZURIZE', 'EUR'))[0].benefits
  expect(benefitsOn('QXVLUK')).toHaveLength(9)
  expect(benefitsOn('QXVLIE')).toHaveLength(8)
})
