/*
 * Runs the refund rules through tables: who gets a refund link, how a typed amount is read, and
 * what an answer of the service means. The last table takes each answer first through judgeAnswer
 * with isRefunded and then through refundOutcome, so that the two stay in step.
 */
import { expect, test } from 'vitest'
import { judgeAnswer } from '../../../state/requests/judgeAnswer'
import type { Outcome } from '../../../state/requests/safeRequest'
import { isRefunded, readRefundAmount, refundOutcome, refundWay, type RefundAmount } from './refundRules'

const basic = { isBasic: true }
const downgraded = { isRoleGuest: true, isRoleDowngraded: true }
/**
 * The cases spread this record and override parts of it; 100.5 is 10050 cents, well above the 100
 * that refundWay asks for.
 */
const refundable = { depositOnFile: 100.5, enableDepositRefunds: true }

// The order of the checks matters here: enableDepositRefunds wins over a balance due, and 0.75 on
// file (75 cents) gives no link even when refunds are enabled.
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

// "100.505" fails the pattern for its third decimal, while "0" fits the pattern and is turned down
// because it comes to no cents.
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

test.each([
  [200, { depositRefundStatus: 'FULLY_REFUNDED' }, 'done', 'full'],
  [200, { depositRefundStatus: 'PARTIALLY_REFUNDED' }, 'done', 'partial'],
  [200, { depositRefundStatus: 'FAILED' }, 'refused', 'failed'],
  [200, { depositRefundStatus: 'PENDING' }, 'unknown', 'unknown'],
  [200, {}, 'unknown', 'unknown'],
  [400, [{ code: 'FOUND_NON_ONLINE_TRANSACTION' }], 'refused', 'notOnline'],
  [400, [{ code: 'ANYTHING' }], 'refused', 'unknown'],
])('a refund answered with %i and %j is %s', (status, data, result, told) => {
  // FAILED makes isRefunded false, but PENDING or no status makes it undefined, which must remain
  // "unknown" rather than a refusal.
  const answer = { status, data }
  expect(judgeAnswer(answer, isRefunded)).toBe(result)
  // A done outcome carries the record itself, any other the whole answer, so refundOutcome has to
  // look in two places.
  expect(refundOutcome((result === 'done' ? { result, data } : { result, answer }) as Outcome)).toBe(told)
})
