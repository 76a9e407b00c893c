/*
 * Tries the validators by name on accepted and refused values, then the age check against a fixed
 * day.
 */
import { expect, test } from 'vitest'
import { validators } from './validators'

// The literal types kept by "as const" let the compiler check that each name in the first column
// is a validator.
test.each([
  ['validateEmail', 'first.last@mail.example.com', true],
  ['validateEmail', '"odd one"@[10.0.0.1]', true],
  ['validateEmail', 'a.@example.com', false],
  ['validateEmail', 'a@example', false],
  ['validateZipCode', 'K1A 0B1', true],
  ['validateZipCode', 'K1A_0B1', false],
  ['validateZipCodeUK', 'K1A_0B1', true],
  ['validateLetters', "O'Hara-Smith, Jr.", true],
  ['validateLetters', 'Zoë Müller', true],
  ['validateLetters', 'Zo3', false],
  ['validateLetters', '', false],
  ['validateAlphaNumeric', 'A1 B2', false],
  ['validateAlphaNumericWithSpace', 'A1 B2', true],
  ['validateInteger', '12.5', false],
  ['validateFinlandSSN', '010190-123K', true],
  ['validateFinlandSSN', '010101A1234', true],
  ['validateFinlandSSN', '010190+123K', false],
  ['validateFinlandSSN', '010190-123', false],
  ['validateDate', '29022024', true],
  ['validateDate', '29022023', false],
  ['validateDate', '01/01/2020', false],
] as const)('%s of %j', (check, value, answer) => {
  expect(validators[check](value)).toBe(answer)
})

// Whoever was born on 15 June 2008 turns 18 at the very midnight passed as today, and equal counts
// as of age; one day later does not. Months count from zero, so 5 is June.
test.each([
  ['15062008', true],
  ['16062008', false],
])('born %s, of age on 15 June 2026: %s', (born, isAdult) => {
  expect(validators.validateAge(born, new Date(2026, 5, 15))).toBe(isAdult)
})
