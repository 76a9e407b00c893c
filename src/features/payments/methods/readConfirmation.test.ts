/*
 * Feeds raw messages to `readConfirmation`: only a top-level `ErrorDescription` becomes the
 * reason, and `null`, though valid JSON, cannot be destructured and so ends as `undefined`, like
 * plain text.
 */
import { expect, test } from 'vitest'
import { readConfirmation } from './readConfirmation'

test.each([
  ['{"data":{"ActionCode":"SUCCESS"}}', { isPassed: true }],
  ['{"data":{"ActionCode":"FAILURE"},"ErrorDescription":"Not you"}', { isPassed: false, reason: 'Not you' }],
  ['{"data":{"ActionCode":"NOACTION","ErrorDescription":"within"}}', { isPassed: false }],
  ['{}', { isPassed: false }],
  ['null', undefined],
  ['loaded', undefined],
])('%s', (message, confirmation) => {
  expect(readConfirmation(message)).toEqual(confirmation)
})
