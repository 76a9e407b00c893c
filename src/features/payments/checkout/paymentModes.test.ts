/*
 * Checks how the service's payment modes become the methods on offer, and which obstacle is named
 * when a method cannot be used. The small builders below make records that pass every check, so
 * each case states only what differs.
 */
import { expect, test } from 'vitest'
import type { BillingMethod, PaymentMode } from '../../../services/billingRecords'
import { obstacleOf, readPaymentModes } from './paymentModes'

const card = (id: number, more: Partial<BillingMethod> = {}): BillingMethod => ({ pmtAcctType: 'CRDCARD', mbrPmtMthdId: id, currencyCode: 'USD', ...more })
const mode = (paymentMode: string, more: Partial<PaymentMode> = {}): PaymentMode => ({ paymentMode, validPaymentMode: true, ...more })

// NGC is dropped from the saved accounts. The invalid WIRE mode is still handed out, marked as not
// valid, so that its obstacle can be told.
test('methods come with the limits of their mode; some are never offered', () => {
  const offered = readPaymentModes([
    mode('USE_FUNDS', { secured: true }),
    mode('CRDCARD', { memberPaymentMethods: [card(1), card(2)], availableLimit: 0, paymentLimit: 5000 }),
    mode('CHECKS', { memberPaymentMethods: [card(3, { pmtAcctType: 'NGC' }), card(4, { pmtAcctType: 'EPAY' })] }),
    mode('APLPAY'), mode('GPAY'), mode('WIRE', { validPaymentMode: false }),
  ])
  // An available limit of 0 gives way to the payment limit, so both cards get 5000. The EPAY
  // account's mode names neither limit.
  expect(offered.saved.map(({ method, limit }) => [method.mbrPmtMthdId, limit])).toEqual([[1, 5000], [2, 5000], [4, undefined]])
  // APLPAY is left out because the platform in this test is not iOS; GPAY takes its place.
  expect(offered.fresh.map(({ code }) => code)).toEqual(['CRDCARD', 'GPAY'])
  expect(offered).toMatchObject({ offersFunds: true, fundsAreSecured: true, wire: { isValid: false } })
})

const now = { currency: 'USD', usesFunds: false, rest: 5000 }
const offer = { code: 'CRDCARD', isSecured: false, isValid: true }
const wire = { ...offer, code: 'WIRE' }

// Where several obstacles apply, the first one checked is told: the expired card is also in CAD,
// yet only its expiry is named.
test.each([
  ['a good card', { ...offer, method: card(1) }, now, undefined],
  ['an expired one', { ...offer, method: card(1, { isExpired: true, currencyCode: 'CAD' }) }, now, { why: 'expired' }],
  ['another currency', { ...offer, method: card(1, { currencyCode: 'CAD' }) }, now, { why: 'otherCurrency' }],
  ['no currency', { ...offer, method: card(1, { currencyCode: undefined }) }, now, { why: 'otherCurrency' }],
  ['over its limit', { ...offer, isValid: false, reason: 'Too much' }, now, { why: 'told', text: 'Too much' }],
  ['refused without a word', { ...offer, isValid: false }, now, { why: 'otherCurrency' }],
  ['funds cover all', offer, { ...now, usesFunds: true, rest: 0 }, { why: 'fundsCoverAll' }],
  ['a wire transfer beside funds', wire, { ...now, usesFunds: true }, { why: 'noWireWithFunds' }],
  ['a wire transfer', wire, now, undefined],
])('%s', (_, method, circumstances, obstacle) => {
  expect(obstacleOf(method, circumstances)).toEqual(obstacle)
})
