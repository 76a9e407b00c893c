/*
 * Runs single fields through their checks and compares the error map that comes back, with empty
 * text standing for a valid value.
 */
import { expect, test } from 'vitest'
import { addNewDeliveryAddress } from './addNewDeliveryAddress'

// The postcodes mark the limit: 'N1 9G' has the five characters needed, while ' N1 9 ' has four
// once the outer spaces are set aside.
test.each<[keyof typeof addNewDeliveryAddress, string | undefined, string]>([
  ['companyLocationName', 'Yard 5', ''],
  ['companyLocationName', 'Smith & Sons', ''],
  ['companyLocationName', 'A + B', 'Company/ Location Name is Invalid'],
  ['companyLocationName', '', 'Company/ Location Name is Invalid'],
  ['addressLine1', '5, High St.', ''],
  ['addressLine1', undefined, 'Street Address is Invalid'],
  ['city', "King's Lynn", ''],
  ['city', 'Stratford-upon-Avon', ''],
  ['city', 'Hull 2', 'City is Invalid'],
  ['city', undefined, 'City is Invalid'],
  ['postCode', ' N1 9GU ', ''],
  ['postCode', 'N1 9G', ''],
  ['postCode', ' N1 9 ', 'Please enter a full UK postcode to obtain a delivery quote.'],
  ['phoneNumber', '07911123456', ''],
  ['phoneNumber', '07911 123456', 'Primary Phone is Invalid'],
])('%s %j', (field, value, message) => {
  expect(addNewDeliveryAddress[field]({ [field]: value })).toEqual({ [field]: message })
})
