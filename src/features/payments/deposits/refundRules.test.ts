import { expect, test } from 'vitest'
import { readRefundAmount, refundWay, type RefundAmount } from './refundRules'

const basic = { isBasic: true }
const downgraded = { isRoleGuest: true, isRoleDowngraded: true }
const refundable = { depositOnFile: 100.5, enableDepositRefunds: true }

test.each([
  ['a basic member', basic, refundable, 'request'],
  ['a downgraded guest', downgraded, refundable, 'request'],
  ['a guest', { isRoleGuest: true }, refundable, 'none'],
  ['any other member', {}, refundable, 'none'],
  ['a balance due, but refundable', basic, { ...refundable, outstandingCharges: 5 }, 'request'],
  ['a balance due', basic, { depositOnFile: 400, outstandingCharges: 5 }, 'reasons'],
  ['open bids', basic, { depositOnFile: 400, preliminaryBidCount: 1 }, 'reasons'],
  ['not refundable without a reason', basic, { depositOnFile: 400 }, 'none'],
  ['less than one unit on file', basic, { ...refundable, depositOnFile: 0.75 }, 'none'],
] as const)('refund link: %s', (_, member, balance, way) => {
  expect(refundWay(member, balance)).toBe(way)
})

test.each<[string, RefundAmount]>([
  ['100.50', { cents: 10050 }],
  ['0.1', { cents: 10 }],
  ['12,5', { cents: 1250 }],
  ['100.51', { fault: 'aboveDeposit' }],
  ['100.505', { fault: 'notAnAmount' }],
  ['-5', { fault: 'notAnAmount' }],
  ['5 euros', { fault: 'notAnAmount' }],
  ['1e2', { fault: 'notAnAmount' }],
  ['0', { fault: 'notAnAmount' }],
  [' ', { fault: 'missing' }],
])('a refund of "%s" against a deposit of 100.50', (typed, amount) => {
  expect(readRefundAmount(typed, 10050)).toEqual(amount)
})
