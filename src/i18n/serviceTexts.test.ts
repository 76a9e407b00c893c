/*
 * Holds the tables for service texts and countries against the words that the sandbox can send,
 * and against the translations that are settled. The first test looks for English texts without an
 * entry, the other two go through each language.
 */
import { expect, test } from 'vitest'
import { BODY_NAMES, COLOURS, DAMAGES, HIGHLIGHTS, TITLES, VEHICLE_TYPES } from '../../sandbox/data/catalogue'
import { SITES } from '../../sandbox/data/sites'
import { COUNTRIES, DOCUMENT_TYPES } from '../../sandbox/dialects/reference'
import { facetGroupsOf } from '../../sandbox/search/facets'
import { LANGUAGES, readTable, settledTexts } from '../../scripts/translations.mjs'
import countryCodes from './countries/codes.json'
import english from './tables/services-us-en.json'

/** Brands are called the same everywhere, and one filter has a name of our own. */
const NOT_TRANSLATED = ['Wreckhaven', 'Vyrda', 'Ownership Doc Type']

// Gathers the names from the catalogue, the reference lists and the search filters of every site.
// A new entry there fails here until a table knows it.
test('everything that a service says in fixed words can be translated', () => {
  const facets = SITES.flatMap(facetGroupsOf)
  const sent = [
    ...[...COLOURS, ...DAMAGES].map(([, { name }]) => name),
    ...Object.values(BODY_NAMES),
    ...VEHICLE_TYPES.flatMap(({ name, plural }) => [name, plural]),
    ...Object.values(TITLES).flat().flatMap(([, group, description]) => [group, description]),
    ...HIGHLIGHTS.map(({ name }) => name),
    ...DOCUMENT_TYPES.map(({ description }) => description),
    ...facets.flatMap(({ name, items = [] }) => [name, ...items.map((item) => item.name)]),
    ...COUNTRIES.map(({ description }) => description),
  ]
  // Keys are looked up in small letters, so the capitals of a sent text do not matter.
  const isKnown = (text: string) => text.toLowerCase() in english || text.toLowerCase() in countryCodes
  expect([...new Set(sent)].filter((text) => !NOT_TRANSLATED.includes(text) && !isKnown(text))).toEqual([])
})

// A text may pass through translation twice. If the result, in small letters, is itself a key,
// that key has to give the same text, or the second pass would change what the first one wrote.
test.each(Object.keys(LANGUAGES))('a service text or country in "%s" may be translated again', async (language) => {
  const services = readTable(Object.keys(LANGUAGES[language]).find((name) => name.startsWith('services')))
  const { default: countries } = await import(`./countries/${language}.json`)
  // Where both tables have a key, the service text replaces the country.
  const table: Record<string, string> = { ...countries, ...services }
  expect(Object.entries(table).filter(([, text]) => (table[text.toLowerCase()] ?? text) !== text)).toEqual([])
})

test.each(Object.keys(LANGUAGES))('what is settled in "%s" stays as it is', (language) => {
  const services = readTable(Object.keys(LANGUAGES[language]).find((name) => name.startsWith('services')))
  // The table may hold more than the settled texts, but none of those may differ or be absent.
  expect(services).toMatchObject(settledTexts(language))
})
