/*
 * Checks how failures of the service become codes and messages, and how charges become the lines
 * of a payment's review. Prices are compared as finished texts, so currency formatting is covered
 * too.
 */
import { expect, test } from 'vitest'
import type { Charges } from '../../services/membershipPayments'
import { mdsUtils } from './mdsUtils'

// Only a list of errors in data gives a code; a bare status leaves both texts empty.
test.each([
  [{ status: 500 }, { code: '', message: '' }],
  [{ data: [{ code: 'MISSING_FIELD' }] }, { code: 'MISSING_FIELD', message: 'Adding payment method failed' }],
])('failure %j', (failure, answer) => {
  expect(mdsUtils.handleMDSErrors(failure)).toEqual(answer)
})

test('an unknown code has the general message', () => {
  expect(mdsUtils.getMDSErrorMessage('NEW_CODE')).toBe(mdsUtils.getMDSErrorMessage('PRODUCT_PAYMENT_IS_ALREADY_INITIALIZED'))
  // Without this check the comparison above would also pass if both messages were empty.
  expect(mdsUtils.getMDSErrorMessage('NEW_CODE')).toMatch(/^An unexpected error occurred/)
})

const charge: Charges = { price: 1000, currencyCode: 'EUR', chargeTypeDescription: 'MEMBERSHIP' }
const euros = { price: 1000, currency: 'EUR' }
const dollars = { price: 1080, currency: 'USD' }

test.each<[string, Charges, object[]]>([
  ['a charge of nothing', { ...charge, price: 0, promos: [{ promoCode: 'TEN', promoAmount: 10 }] }, []],
  ['a price in two currencies', { ...charge, convertedCurrencyBreakdownList: [euros, dollars] }, [{ price: '€1,000.00 ($1,080.00)' }]],
  ['a price converted to one', { ...charge, convertedCurrencyBreakdownList: [dollars] }, [{ price: '€1,000.00' }]],
  [
    'a convenience fee',
    { ...charge, chargeTypeCode: 'CONVFEE_CC', price: 2.5, unitPrice: 2, taxAmount: 0.5 },
    [{ price: '€2.50', priceWithoutTax: '€2.00', taxAmount: '€0.50', isConvenienceFee: true }],
  ],
  [
    'a promotion',
    { ...charge, promos: [{ promoCode: 'TEN', promoAmount: 10 }] },
    [{ price: '€1,000.00' }, { description: 'TEN', isPromoCode: true, price: '- €10.00', totalPrice: 990 }],
  ],
])('review of %s', (_name, reviewed, lines) => {
  // toMatchObject ignores fields that are not named here, but the number of lines must match: a
  // free charge may not leave its promotion behind.
  expect(mdsUtils.getPaymentReviewItems({ charges: [reviewed], totalPrice: 990 })).toMatchObject(lines)
})
