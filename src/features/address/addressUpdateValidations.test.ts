/*
 * Checks the address rules through tables, one row to a case: the arguments of a rule, then the
 * verdict or the message expected, where an empty message means that nothing is wrong.
 */
import { expect, test } from 'vitest'
import { addressUpdateValidations as rules } from './addressUpdateValidations'

// Canadian codes pass in small letters and Irish ones do not. A country without a format of its
// own, or no country at all, lets even a question mark through.
test.each([
  ['US', '12345', true],
  ['US', '12345-6789', true],
  ['US', '1234', false],
  ['CA', 'k1a 0b1', true],
  ['CA', 'D1A 0B1', false],
  ['UK', 'SW1A 1AA', true],
  ['UK', 'SW1A?', false],
  ['GB', 'SW1A?', false],
  ['IE', 'D02 X285', true],
  ['IE', 'd02 x285', false],
  ['DE', '?', true],
  [undefined, '?', true],
])('postcode of %s: %s', (country, zipCode, isValid) => {
  expect(rules.validateZipCode({ zipCode }, country).isValid).toBe(isValid)
})

// The rules are taken off their object and called bare, so none of them may depend on being called
// as its method.
test.each([
  [rules.validateLine1, { addressLine1: "12 Main St. #4 (rear) 'A'/B*&`" }, ''],
  [rules.validateLine1, { addressLine1: '12 Main St; 4' }, 'Address Line 1 is not valid.'],
  [rules.validateLine1, undefined, 'Address is required'],
  [rules.validateLine2, {}, ''],
  [rules.validateLine2, { addressLine2: 'Flat @4' }, 'Address Line 2 is not valid.'],
  [rules.validateCity, { city: 'Łódź' }, ''],
  [rules.validateCity, { city: 'Area 51' }, 'City is not valid.'],
  [rules.validateZipCode, {}, 'ZIP/Postal code is required'],
  [rules.validatePhoneNumber, {}, 'Phone Number is required'],
  [rules.validatePhoneNumber, { primaryPhone: { phoneNumber: '1', isValid: false } }, 'Phone Number is not valid'],
])('address field %#', (check, address, message) => {
  expect(check(address).message).toBe(message)
})

const withStates = { description: 'CANADA', validationRules: { stateRequired: true } }

// Without a country a missing state counts as a fault; a country without validationRules asks for
// none.
test.each([
  [undefined, undefined, false],
  [undefined, withStates, false],
  [{ stateDesc: 'ALBERTA' }, withStates, true],
  [undefined, { description: 'IRELAND' }, true],
])('state %j of %j', (state, country, isValid) => {
  expect(rules.validateState(state, country).isValid).toBe(isValid)
})

test.each([
  [undefined, false],
  [{ description: 'CANADA' }, true],
])('country %j', (country, isValid) => {
  expect(rules.validateCountry(country).isValid).toBe(isValid)
})
