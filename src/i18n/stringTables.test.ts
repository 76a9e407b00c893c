/*
 * Reads every string table from disk and checks two things: that the English plural forms agree
 * with `COUNTED_TEXTS`, and that each translation fits the English text it stands for.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { englishBehind, faultsOf, formsOf, LANGUAGES, textsToTranslate } from '../../scripts/translations.mjs'
import type { StringTable } from './languageRegistry'
import { COUNTED_TEXTS } from './textKey'

const FOLDER = join(__dirname, 'tables')

/**
 * Tables are keyed by file name without its ending, the same names that `LANGUAGES` lists.
 */
const tables = Object.fromEntries(
  readdirSync(FOLDER).map(file => {
    const table: StringTable = JSON.parse(readFileSync(join(FOLDER, file), 'utf8'))
    return [file.replace('.json', ''), table]
  }),
)
const languages = Object.keys(LANGUAGES)

test('English has a form for one of every text that is asked for with a number, and of no other', () => {
  const english = Object.entries(tables['en-us'])
  // Both sides are sorted because only membership counts; the spread keeps `sort` from reordering
  // the shared list.
  expect(english.flatMap(([key, text]) => (formsOf(text).length === 2 ? key : [])).sort()).toEqual([...COUNTED_TEXTS].sort())
})

test.each(languages)('the texts of %s can be filled and shown like the English ones', language => {
  // What English has changed since is translated before the change lands.
  const outdated = new Set(textsToTranslate(language).map(({ name, key }) => `${name}: ${key}`))
  const faults = Object.keys(LANGUAGES[language]).flatMap(name => {
    // English texts that belong to this table replace the American ones under the same key.
    const englishTexts = { ...tables['en-us'], ...Object.fromEntries(englishBehind(language, name)) }
    return Object.entries(tables[name]).flatMap(([key, text]) => {
      // Service tables are keyed by the English text itself, so they are only checked for empty
      // texts and markup.
      if (name.startsWith('services')) return text && !/<[a-z]|&(?!#8364)#?\w+;/i.test(text) ? [] : [`${name}: ${key} is empty or holds markup`]
      // An outdated translation, or a key without English, has nothing to be compared with and is
      // passed over.
      const english = outdated.has(`${name}: ${key}`) ? '' : englishTexts[key]
      return (english ? faultsOf(language, english, text) : []).map(fault => `${name}: ${key} ${fault}`)
    })
  })
  expect(faults).toEqual([])
})
