import { expect, test } from 'vitest'
import { judgeByFlag, type Verdict } from './judgeAnswer'

test.each<[data: unknown, Verdict]>([
  [{ successful: true }, 'done'],
  [{ successful: false }, 'refused'],
  [{ errorCode: 'PROCESSOR_DECLINED' }, 'refused'],
  [{ successful: 'false' }, 'unknown'],
  [{ successful: 1 }, 'unknown'],
  [{}, 'unknown'],
  [[], 'unknown'],
  [undefined, 'unknown'],
  ['<html>', 'unknown'],
])('an answer of success with %j means: %s', (data, verdict) => {
  expect(judgeByFlag({ status: 200, data }, (data as { successful?: unknown } | undefined)?.successful)).toBe(verdict)
})
