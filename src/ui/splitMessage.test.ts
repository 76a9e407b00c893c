import { expect, test } from 'vitest'
import { splitMessage } from './splitMessage'

test.each([
  ['No bids yet : Search now', { title: 'No bids yet!', body: 'Search now' }],
  ['Nothing found', { title: 'Nothing found' }],
  ['A:B:C', { title: 'A:B:C' }],
])('%s', (text, parts) => {
  expect(splitMessage(text)).toEqual(parts)
})
