/*
 * Covers reading one query parameter: a name without a value gives an empty string, a missing name
 * or address undefined.
 */
import { expect, test } from 'vitest'
import { stringUtils } from './stringUtils'

// A lone `%` cannot be decoded, so `100%` comes back as it stands.
test.each([
  ['status', 'https://a.test/?statusCode=1', undefined],
  ['status', 'https://a.test/?status&id=1', ''],
  ['status', 'https://a.test/?id=1&status=', ''],
  ['status', 'https://a.test/?id=1&status=all+good%21#end', 'all good!'],
  ['ids[]', 'https://a.test/?ids[]=7', '7'],
  ['status', 'https://a.test/?status=100%', '100%'],
  ['status', undefined, undefined],
])('parameter %s of %s', (name, address, value) => {
  expect(stringUtils.getParameterByNameInUrlString(name, address)).toBe(value)
})
