/*
 * Checks how readPhone formats typed text and settles its country.
 */
import { expect, test } from 'vitest'
import { readPhone } from './phoneNumber'

// The row with a previous text deletes only the bracket of "(972)": the digits stay the same, so
// the 2 goes too and "97" is left.
test.each([
  ['9725550134', 'us', '', { phoneNumber: '(972) 555-0134', isValid: true, internationalDialCode: 1 }],
  ['07911123456', 'GB', '', { phoneNumber: '07911 123456', isValid: true, nationalNumber: '7911123456' }],
  ['+49 30 1234567', 'US', '', { phoneNumber: '+49 30 1234567', isValid: true, twoCharCountryCode: 'DE', internationalDialCode: 49 }],
  ['972', 'US', '', { isValid: false, nationalNumber: '972' }],
  ['(972', 'US', '(972)', { phoneNumber: '97' }],
  ['', 'nowhere', '', { phoneNumber: '', isValid: false, twoCharCountryCode: 'US' }],
])('%j in %s after %j', (typed, country, previous, phone) => {
  expect(readPhone(typed, country, previous)).toMatchObject(phone)
})
