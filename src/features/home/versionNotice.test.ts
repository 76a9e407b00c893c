/*
 * Checks the notice for build 68 against a fixed present, on both sides of each limit and of the
 * daily interval.
 */
import { expect, test } from 'vitest'
import { versionNotice } from './versionNotice'

const NOW = Date.parse('2026-07-01T12:00:00Z')
const HOUR = 3_600_000

// A minute short of a day leaves 86,340,000 of 86,400,000 milliseconds: no offer yet.
test.each([
  ['new enough', { need: 67, must: 60 }, 0, undefined],
  ['no answer yet', {}, 0, undefined],
  ['never told', { need: 68, must: 67 }, 0, 'offered'],
  ['told a day ago', { need: 68, must: 67 }, NOW - 24 * HOUR, 'offered'],
  ['told a minute less ago', { need: 68, must: 67 }, NOW - 24 * HOUR + 60_000, undefined],
  ['too old to go on', { need: 70, must: 68 }, NOW, 'forced'],
])('build 68: %s', (_, versions, lastShown, notice) => {
  expect(versionNotice(68, versions, lastShown, NOW)).toBe(notice)
})
