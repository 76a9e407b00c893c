/*
 * Runs the check of a yard visit through a table of entries and compares the message a visitor
 * would get.
 */
import { expect, test } from 'vitest'
import { virtualqValidations } from './virtualqValidations'

/**
 * Complete by itself; most cases spoil one field of it.
 */
const request = { phoneNumber: '5551234567', firstName: 'Ann', yardNumber: 12, reason: ['PICKUP'] }

// Columns are name, entry, errors already found and expected message; undefined stands for an
// entry that passes.
test.each([
  ['complete', request, {}, undefined],
  ['none', undefined, {}, undefined],
  ['without yard, reason and phone', { firstName: 'Ann', yardNumber: ' ' }, {}, 'Please select your reason for visit'],
  ['without a yard', { ...request, yardNumber: ' ' }, {}, 'Please select a Qarvel Location'],
  ['a blank name', { ...request, firstName: ' ' }, {}, 'Please complete the mandatory fields'],
  ['a lot without reason', request, { lotReasonEmpty: true }, 'Please select at least 1 reason for each lot'],
  ['a wrong phone', request, { phoneNumber: 'Phone Number is not valid' }, 'Valid phone number is required'],
])('yard visit: %s', (_name, entry, errors, message) => {
  // A message comes back even when all is well, so it counts only without the flag.
  const { requiredFieldsFlag, requiredFieldsMessage } = virtualqValidations.requiredFieldsCheck(entry, errors)
  expect(requiredFieldsFlag ? undefined : requiredFieldsMessage).toBe(message)
})
