/*
 * Checks the rules that name a field beside the message, first singly and then joined in
 * validateStep1 and validateChangePassword. The joined tests compare only the field, which shows
 * which of several faults was told.
 */
import { expect, test } from 'vitest'
import { registrationValidations as rules } from './registrationValidations'

test.each([
  ['Al', ''],
  ['', 'First Name is required'],
  ['A', 'First Name can not contain less than 2 letters'],
  ['Zoë', 'First Name can only contain letters.'],
])('first name %j', (name, message) => {
  // fieldName is expected on success too, so read isValid before taking the field for a faulty
  // one.
  expect(rules.validateName(name, 'first')).toEqual({ isValid: message === '', message, fieldName: 'firstName' })
})

// An empty name fails under 'Y' and passes under 'N'.
test.each([
  ['Y', 'Noël & Co. (UK)', ''],
  ['Y', '', 'Company Name is required'],
  ['Y', 'A+B', 'Company Name cannot contain special characters'],
  ['N', '', ''],
])('company flag %s, name %j', (flag, name, message) => {
  expect(rules.validateCompanyName(flag, name).message).toBe(message)
})

test.each([
  ['a.b@mail.example.co', true],
  ['a@b.c', false],
  ['a@b.co.x', false],
  ['a b@c.de', false],
  ['a@b@c.de', false],
])('e-mail %s', (email, isValid) => {
  expect(rules.validateEmailId(email).isValid).toBe(isValid)
})

// The line break in the last row fails because the dot of the pattern does not match one.
test.each([
  ['abcdefg1', true],
  ['pass word 1', true],
  ['abcdefgh', false],
  ['12345678', false],
  ['abcdef1', false],
  [`${'a'.repeat(25)}1`, false],
  ['abcdefg1\n', false],
])('password %j', (password, isValid) => {
  expect(rules.validatePassword(password).isValid).toBe(isValid)
})

/**
 * Valid but for its phone, which has a number and the verdict false, so isPhoneRequired alone
 * decides whether it passes.
 */
const step = {
  firstName: 'Ann', lastName: 'Lee', companyFlag: 'N', emailId: 'ann@example.com',
  phoneNumber: { phoneNumber: '12', isValid: false }, latestTermsAccepted: true,
}

// In the second row phone and terms are both faulty, and the phone is expected because it is
// checked earlier; in the last row lastName goes before emailId in the same way.
test.each([
  ['an invalid phone that nobody asks for', step, false, ''],
  ['an invalid phone before the terms', { ...step, latestTermsAccepted: false }, true, 'phoneNumber'],
  ['terms not accepted', { ...step, latestTermsAccepted: false }, false, 'latestTermsAccepted'],
  ['the first of two faults', { ...step, lastName: '', emailId: '' }, false, 'lastName'],
])('step 1: %s', (_name, entry, isPhoneRequired, faultyField) => {
  const { isValid, fieldName } = rules.validateStep1(entry, isPhoneRequired)
  // A valid outcome may still carry a field name, so it is read as '' here.
  expect(isValid ? '' : fieldName).toBe(faultyField)
})

// In the first row both entries are faulty and the user name is told; in the second the passwords
// differ only in the case of one letter.
test.each([
  [{ userName: 'ann', newPassword: 'x' }, 'userName'],
  [{ userName: 'ann@example.com', newPassword: 'abcdefg1', confirmNewPassword: 'Abcdefg1' }, 'confirmNewPassword'],
  [{ userName: 'ann@example.com', newPassword: 'abcdefg1', confirmNewPassword: 'abcdefg1' }, ''],
])('password change %j', (entry, faultyField) => {
  const { isValid, fieldName } = rules.validateChangePassword(entry)
  expect(isValid ? '' : fieldName).toBe(faultyField)
})
