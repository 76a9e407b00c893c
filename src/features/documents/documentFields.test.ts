/*
 * Tests the rules of the upload form as plain functions, without drawing anything. The form cases
 * add answers to `NO_ANSWERS` and expect the first fault in the order of the fields, so each case
 * must fill in whatever is asked before the field it is about. The remaining tests cover the
 * conversion of answers for the service and the choice of document kinds for a site.
 */
import { expect, test } from 'vitest'
import type { CountryGroupCode, SiteCode } from '../../site/siteDefinition'
import { fieldFault } from '../../ui/form/fieldFault'
import { fieldsOf, type DrawnField } from '../../ui/form/formFields'
import { documentFields, NO_ANSWERS, offeredTypes, toUpload, type DocumentAnswers } from './documentFields'

/**
 * Neither country has a `taxIdPrefix`, so the VAT test below falls back on the two-letter code,
 * `DE`.
 */
const countries = [
  { code: 'DEU', twoCharCountryCode: 'DE', description: 'Germany' },
  { code: 'USA', twoCharCountryCode: 'US', description: 'United States' },
]
const texas = { stateCode: 'TX', stateDesc: 'Texas', countryCode: 'USA' }
const type = (documentCategoryCode: string, documentCode: string) => ({ documentCategoryCode, documentCode, documentCategoryName: documentCategoryCode })
/**
 * VATID and TAXID share the code `TAX`, SSN and PSPRT share `ID`; the different messages expected
 * below therefore hang on the category code.
 */
const types = [type('VATID', 'TAX'), type('TAXID', 'TAX'), type('SSN', 'ID'), type('PSPRT', 'ID')]
const american = {}
const german = { isGlobalStack: true }

/**
 * Asks every field for its fault and keeps the first message, or `undefined` when there is none.
 * Texas is offered by default whatever the country; the global stack leaves the state out anyway.
 */
function firstMistake(answers: DocumentAnswers, site: object, states = [texas]) {
  const fields = fieldsOf(documentFields(answers, { site, countries, states, types, vatStates: [] })) as unknown as DrawnField[]
  return fields.map((field) => fieldFault(field, answers[field.name as keyof DocumentAnswers], answers as never)).find(Boolean)
}

// Unticking `isMemberAddress` brings in the address fields, and with `line1` filled the country is
// the next one missing. The expired paper is caught by the field's `earliest`, as `expiry` has no
// `check`. Outside the global stack a VATID needs neither number nor name.
test.each<[string, object, Partial<DocumentAnswers>, string | undefined]>([
  ['no country', german, {}, 'Country is required'],
  ['no state', american, { country: 'USA' }, 'State/Province is required'],
  ['no type', german, { country: 'DEU' }, 'Please select Document Type'],
  ['a VAT document without number', german, { country: 'DEU', type: 'VATID' }, 'VAT/Tax Identification Number is required'],
  ['a VAT document without name', german, { country: 'DEU', type: 'VATID', number: '1' }, 'VAT/Tax name is required'],
  [
    'a VAT address without country', german,
    { country: 'DEU', type: 'VATID', number: '1', vatName: 'Ann', isMemberAddress: false, line1: 'Weg 1' }, 'Please select Country/State',
  ],
  ['a tax document without number', german, { country: 'DEU', type: 'TAXID' }, 'Document Number is required'],
  ['a social security document without number', german, { country: 'DEU', type: 'SSN' }, 'Social Security Number is required'],
  ['a passport without number', german, { country: 'DEU', type: 'PSPRT' }, undefined],
  ['a paper that has expired', american, { country: 'USA', state: 'TX', type: 'PSPRT', expiry: new Date(2026, 0, 31) }, 'Please enter a valid date.'],
  ['a VAT document elsewhere', american, { country: 'USA', state: 'TX', type: 'VATID' }, undefined],
])('%s', (_, site, answers, mistake) => {
  expect(firstMistake({ ...NO_ANSWERS, ...answers }, site)).toBe(mistake)
})

test('a country without states asks for none', () => {
  // The empty list replaces the default Texas; with it, the missing state would be the first
  // mistake.
  expect(firstMistake({ ...NO_ANSWERS, country: 'DEU', type: 'PSPRT' }, american, [])).toBeUndefined()
})

test('an expiry date is the day that was chosen, and a VAT number begins with its country', () => {
  // Half past eleven at night is chosen on purpose: in a time zone behind UTC, a conversion to UTC
  // would turn the 24th into the 25th.
  const answers = { ...NO_ANSWERS, country: 'DEU', type: 'VATID', number: '1234567', vatName: 'Ann', expiry: new Date(2029, 0, 24, 23, 30) }
  expect(toUpload(answers, { site: german, countries, types })).toMatchObject({ number: 'DE1234567', expiry: '01/24/2029', vat: { vatName: 'Ann' } })
  // A prefix in small letters counts as present, so it is neither doubled nor rewritten.
  expect(toUpload({ ...answers, number: 'de1234567' }, { site: german, countries, types }).number).toBe('de1234567')
})

test('a site takes the kinds of its own group, else those of its country; what proves who somebody is can always be chosen', () => {
  const ofGroup = (siteGroupCode: string | undefined, ...codes: string[]) => codes.map((code) => ({ ...type(code, code), siteGroupCode }))
  const all = [...ofGroup('ZURIZE', 'ID', 'V5'), ...ofGroup('RUDAVA', 'ID', 'LIC'), ...ofGroup('WRKHUS', 'MISC'), ...ofGroup('MEAPLUS', 'POR')]
  // Names the group along with the kind, since `ID` occurs in two groups and the code alone would
  // not show which was taken.
  const offered = (siteCode: SiteCode, countryGroupCode: CountryGroupCode, asked?: string[]) =>
    offeredTypes(all, { siteCode, countryGroupCode }, asked).map((each) => `${each.siteGroupCode} ${each.documentCategoryCode}`)
  expect(offered('WRKHUS', 'RUDAVA')).toEqual(['WRKHUS MISC'])
  expect(offered('DEZUVI', 'RUDAVA')).toEqual(['RUDAVA ID', 'RUDAVA LIC'])
  // `ID` comes from the site's own choice, RUDAVA, although ZURIZE's stands earlier in the list.
  // `POR` is not in that choice and is found among all types.
  expect(offered('DEZUVI', 'RUDAVA', ['ID', 'POR'])).toEqual(['RUDAVA ID', 'MEAPLUS POR'])
})
