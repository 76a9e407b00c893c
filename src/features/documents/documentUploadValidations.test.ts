/*
 * Runs `validateDocument` on half-filled forms and compares the message alone, where an empty one
 * means that no fault was found. The flag in each case switches between the rules of the global
 * stack and those of other sites.
 */
import { expect, test } from 'vitest'
import { documentUploadValidations } from './documentUploadValidations'

const country = { selectedDocumentCountryObj: { code: 'DEU' } }
const ofType = (documentCategoryCode: string, documentCode: string) => ({
  ...country,
  selectedDocumentTypeObj: { documentCategoryCode, documentCode },
})

// The same VAT document without a number is faulted for its number on the global stack, but for
// its state elsewhere; once the state is given, nothing is left to complain about.
test.each([
  ['no country', {}, true, 'Country is required'],
  ['no type', country, true, 'Please select Document Type'],
  ['a VAT document without number', ofType('VATID', 'TAX'), true, 'VAT/Tax Identification Number is required'],
  ['a tax document without number', ofType('TAXID', 'TAX'), true, 'Document Number is required'],
  ['a social security document without number', ofType('SSN', 'ID'), true, 'Social Security Number is required'],
  ['a passport without number', ofType('PSPRT', 'ID'), true, ''],
  ['a VAT document without state', ofType('VATID', 'TAX'), false, 'State/Province is required'],
  ['a state', { ...ofType('VATID', 'TAX'), selectedDocumentStateObj: { stateCode: 'TX' } }, false, ''],
])('%s, global stack: %s', (_name, form, isGlobalStack, message) => {
  expect(documentUploadValidations.validateDocument(form, { isGlobalStack }).message).toBe(message)
})
