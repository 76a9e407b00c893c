/*
 * Runs judgeAnswer through two tables: first without a proof, where the status and the shape of
 * the data decide, then with a proof that reads a flag.
 */
import { expect, test } from 'vitest'
import { judgeAnswer, type Verdict } from './judgeAnswer'

test.each<[string, Parameters<typeof judgeAnswer>[0], Verdict]>([
  ['a record', { status: 200, data: {} }, 'done'],
  ['an empty answer', { status: 204, data: '' }, 'done'],
  ['the page of a proxy', { status: 200, data: '<html>' }, 'unknown'],
  ['a list of reasons', { status: 200, data: [{ code: 'MEMBER_BLOCKED' }] }, 'refused'],
  ['a list that says nothing', { status: 200, data: [] }, 'unknown'],
  ['a refusal', { status: 409 }, 'refused'],
  ['a failed service', { status: 502 }, 'unknown'],
  ['silence', {}, 'unknown'],
])('%s', (_, answer, verdict) => expect(judgeAnswer(answer)).toBe(verdict))

// Only real booleans count: 'false' and 1 leave the proof unchanged and equal neither true nor
// false. The row with an errorCode has no flag, so its refusal comes from refusalOf.
test.each<[data: unknown, Verdict]>([
  [{ successful: true }, 'done'],
  [{ successful: false }, 'refused'],
  [{ errorCode: 'PROCESSOR_DECLINED' }, 'refused'],
  [{ successful: 'false' }, 'unknown'],
  [{ successful: 1 }, 'unknown'],
  [{}, 'unknown'],
  [[], 'unknown'],
  [undefined, 'unknown'],
  ['', 'unknown'],
  ['<html>', 'unknown'],
])('where a flag tells, an answer of success with %j means: %s', (data, verdict) => {
  expect(judgeAnswer<{ successful: boolean }>({ status: 200, data }, ({ successful }) => successful)).toBe(verdict)
})
