/*
 * Checks the registration rules one by one, by their verdicts and, for names and the retyped
 * password, by the English messages. Those texts are therefore part of what is expected, and
 * changing a translation can fail a row.
 */
import { expect, test } from 'vitest'
import { registrationValidations as rules } from './registrationValidations'

// An empty name is also shorter than two letters, yet the message for a missing name is expected:
// the first broken rule speaks.
test.each([
  ['Al', ''],
  ['', 'First Name is required'],
  ['A', 'First Name can not contain less than 2 letters'],
  ['Zoë', ''],
  ['Zo3', 'First Name can only contain letters.'],
])('first name %j', (name, message) => {
  expect(rules.validateName(name, 'first')).toEqual({ isValid: message === '', message })
})

test.each([
  ['Noël & Co. (UK)', ''],
  ['', 'Company Name is required'],
  ['A+B', 'Company Name cannot contain special characters'],
])('company name %j', (name, message) => {
  expect(rules.validateCompanyName(name).message).toBe(message)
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

// 25 letters and a digit make 26 characters, one too many, while 'abcdef1' has seven, one too few.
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

test.each([
  ['', 'Re-Type Password is required'],
  ['Abcdefg1', 'The passwords you entered do not match.'],
  ['abcdefg1', ''],
])('password typed again as %j', (retyped, message) => {
  expect(rules.validateReTypePassword('abcdefg1', retyped).message).toBe(message)
})
