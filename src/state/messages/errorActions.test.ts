/*
 * Checks the sentence describeFailure gives for silence, a plain service failure, a numbered one
 * and a thrown Error.
 */
import { expect, test } from 'vitest'
import { describeFailure } from './errorActions'

test.each([
  ['nobody has answered', {}, 'No network connection.'],
  ['a service has failed', { status: 500, data: '<html>' }, 'An error occurred while processing your request.'],
  ['a service has noted its failure', { status: 500, errorId: 'E7' }, /E7/],
  ['the application itself is at fault', new TypeError('docs is not iterable'), 'An error occurred while processing your request.'],
])('what the reader is told when %s', (_, error, text) => {
  // A string passes as a substring, a pattern by its match.
  expect(describeFailure(error)).toMatch(text)
})
