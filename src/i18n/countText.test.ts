/*
 * Checks that a number picks the right form of a text in each language. A helper swaps the string
 * tables for a few texts of the test, so the results rest on the counting rules and not on real
 * translations.
 */
import { afterAll, expect, test } from 'vitest'
import { countsOf, LANGUAGES } from '../../scripts/translations.mjs'
import { siteRegistry } from '../site/siteRegistry'
import { countedUnit, countText } from './countText'
import { languageRegistry } from './languageRegistry'
import { numberFormat } from './numberFormat'
import { translator } from './translator'

const { US } = siteRegistry.siteCodes
/**
 * Kept because speak replaces the function on the shared registry; it is put back at the end.
 */
const getTable = languageRegistry.getTable

afterAll(() => {
  languageRegistry.getTable = getTable
})

/** Whatever the language, its table has these texts alone. */
function speak(language: string, texts: Record<string, string>) {
  const code = Object.keys(LANGUAGES[language])[0]
  // Any other language gets no table at all.
  languageRegistry.getTable = name => (name === code ? texts : undefined)
  translator.init({ ...US, siteCode: undefined })
  translator.setLanguage('en-us')
  translator.setLanguage(code)
}

test.each(Object.keys(LANGUAGES))('"%s" gives every number the form that its glossary names', language => {
  // Holds one entry per form, each a list of sample numbers parted by commas. The forms are named
  // by their index, so the output tells which one was picked.
  const counts: string[] = countsOf(language)
  speak(language, { 'global.lots': counts.map((_, form) => `form ${form}`).join('|') })
  for (const [form, numbers] of counts.entries()) {
    for (const number of numbers.split(', ')) expect(countText('global.lots', Number(number))).toBe(`${number}\u00a0form ${form}`)
  }
})

test('a text fills the number into its gap, or follows it', () => {
  speak('pl', { 'payments.daysLeft': 'został 1 dzień|zostały #{count} dni|zostało #{count} dni', 'global.lots': 'pojazdy' })
  // 1 takes the first form, which has no gap and so shows no extra number; 2 is one of the few;
  // 1200 ends in 0 and takes the third.
  expect([1, 2, 1200].map(count => countText('payments.daysLeft', count))).toEqual(['został 1 dzień', 'zostały 2 dni', 'zostało 1\u00a0200 dni'])
  expect(countText('global.lots', 5), 'one form for all').toBe('5\u00a0pojazdy')
  expect(numberFormat.formatCount(1234.5), 'a reading keeps its decimals').toBe('1\u00a0234.5')
  // The table of this test lacks the key, so both the text and the counting rule are English.
  expect([2, 0, 1].map(count => countText('global.vehicles', count)), 'English in its place').toEqual(['2\u00a0Vehicles', '0\u00a0Vehicles', '1\u00a0Vehicle'])
})

test('a unit takes the form of its figure where it has several', () => {
  speak('ru', {})
  // 34822 ends in 22 and takes the second form, while 120000 and 0 take the third. A unit with a
  // single form serves every figure.
  expect([1, 34822, 120000, 0].map(figure => countedUnit('миля|мили|миль', figure))).toEqual(['миля', 'мили', 'миль', 'миль'])
  expect(countedUnit('км', 2)).toBe('км')
})
