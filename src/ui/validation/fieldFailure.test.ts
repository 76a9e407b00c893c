/*
 * Runs one field at a time through its rules, with a form model that holds nothing but an email.
 */
import { expect, test } from 'vitest'
import { fieldFailure, type FieldRules } from './fieldFailure'

const twenty = 'a'.repeat(20)

// "abc" breaks both isNumbers and isMinLength:8, and the later rule gives the text; "abcdefgh" has
// its eight characters, so the complaint about numbers comes through. A limit that is missing
// becomes NaN, which no length exceeds.
test.each<[FieldRules, string | boolean, string]>([
  [{}, '', ''],
  [{ required: true }, '', 'is required'],
  [{ required: true, type: 'checkbox' }, false, 'Please Accept Terms and Conditions'],
  [{ validations: 'isNumbers' }, '', ''],
  [{ validations: 'isNumbers,isMaxLength:10,isMinLength:8' }, 'abc', 'length should have minimum of 8 characters'],
  [{ validations: 'isNumbers,isMaxLength:10,isMinLength:8' }, 'abcdefgh', 'should contain only numeric values'],
  [{ validations: 'isMaxLength:20,isletters' }, twenty, ''],
  [{ validations: 'isMaxLength:20,isletters' }, `${twenty}a`, 'Length should not be greater than 20'],
  [{ validations: 'isMaxLength' }, twenty, ''],
  [{ validations: 'isMatch:email' }, 'ANN@example.com', ''],
  [{ validations: 'isMatch:nickname' }, 'ann', 'Both fields should match'],
  [{ validations: 'isSelected' }, '0', 'is not selected'],
  [{ validations: 'isSelected' }, '3', ''],
  [{ validations: 'isNoRule' }, 'x', ''],
])('%j on %j', (rules, value, failure) => {
  // The model has no nickname, so "ann" is compared with an empty text.
  expect(fieldFailure(rules, value, { email: 'ann@example.com' })).toBe(failure)
})
