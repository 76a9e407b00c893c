/*
 * Checks which fault is reported when several rules are broken, and that the gap for the label is
 * still in the text.
 */
import { expect, test } from 'vitest'
import { textFault, type TextRule } from './textFault'

const twenty = 'a'.repeat(20)
const memberNumber: TextRule[] = ['isNumbers', 'isMaxLength:10', 'isMinLength:8']

// Twenty characters are still within isMaxLength:20; the twenty-first breaks it.
test.each<[TextRule[], string, string]>([
  [memberNumber, '', ''],
  [memberNumber, 'abc', '#{label} length should have minimum of 8 characters'],
  [memberNumber, 'abcdefgh', '#{label} should contain only numeric values'],
  [['isMaxLength:20', 'isLetters'], twenty, ''],
  [['isMaxLength:20', 'isLetters'], `${twenty}a`, '#{label} Length should not be greater than 20'],
])('%j on %j', (rules, value, fault) => {
  expect(textFault(value, rules)).toBe(fault)
})
