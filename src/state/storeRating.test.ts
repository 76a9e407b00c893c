/*
 * Checks the rating decision as a pure function, with the stored texts and the current time passed
 * in.
 */
import { expect, test } from 'vitest'
import { decideRating, type RatingEvent } from './storeRating'

/**
 * Month 4 is May, so 01/01/2026 lies 120 days back and still counts as quiet, while 12/31/2025
 * lies 121 back.
 */
const today = new Date(2026, 4, 1, 9, 30)

// A missing count stands for 1 and becomes 2; "5" becomes 6, the first number above the limit.
test.each<[string, RatingEvent, string | null, string | null, object]>([
  ['the first time', 'success', null, null, { asks: true }],
  ['120 days after the last request', 'watch', '01/01/2026', '5', { asks: false }],
  ['121 days after it', 'success', '12/31/2025', '0', { asks: false, count: 1 }],
  ['at the sixth success', 'success', '12/31/2025', '5', { asks: true, count: 6 }],
  ['at the first lot watched', 'watch', '12/31/2025', '0', { asks: true, count: 1 }],
  ['without a count', 'success', '12/31/2025', null, { asks: false, count: 2 }],
  ['with a date that nobody can read', 'watch', '31.12.2025', '9', { asks: false }],
])('asks for a rating %s', (_, event, lastRequest, count, expected) => {
  expect(decideRating(event, lastRequest, count, today)).toEqual(expected)
})
