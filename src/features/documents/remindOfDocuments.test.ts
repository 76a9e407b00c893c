/*
 * Checks which warning findReminder picks for individuals and businesses, down to none.
 */
import { expect, test } from 'vitest'
import { findReminder } from './remindOfDocuments'

const paper = (documentCategoryCode: string) => ({ type: { documentCategoryCode, documentCategoryName: '' } })

// The ID is looked for first: a business with a licence alone gets warning2, and warning3 needs an
// ID in the list.
test.each([
  ['an individual without papers', [], false, 'documentUpload.warning1'],
  ['a business without papers', [paper('LIC')], true, 'documentUpload.warning2'],
  ['a business without a licence', [paper('ID')], true, 'documentUpload.warning3'],
  ['an individual with an ID', [paper('ID')], false, undefined],
  ['a business with both', [paper('LIC'), paper('ID')], true, undefined],
])('%s', (_, documents, isBusiness, text) => {
  expect(findReminder(documents, isBusiness)?.text).toBe(text)
})
