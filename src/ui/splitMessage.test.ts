/*
 * Covers messages divided at a lone colon or after their first sentence, and those left whole.
 */
import { expect, test } from 'vitest'
import { splitMessage } from './splitMessage'

test.each([
  ['No bids yet : Search now', { title: 'No bids yet!', body: 'Search now' }],
  ['Nothing found', { title: 'Nothing found' }],
  ['A:B:C', { title: 'A:B:C' }],
  ['No bids on “{0}”. Search now!', { title: 'No bids on “{0}”.', body: 'Search now!' }],
])('%s', (text, parts) => {
  // `toEqual` passes over a `body` that is undefined, as in undivided texts.
  expect(splitMessage(text)).toEqual(parts)
})
