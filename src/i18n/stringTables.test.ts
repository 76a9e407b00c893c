import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { collectTextKeys } from '../../scripts/collectTextKeys'
import { englishBehind, faultsOf, LANGUAGES, textsToTranslate } from '../../scripts/translations.mjs'
import type { StringTable } from './languageRegistry'

const FOLDER = join(__dirname, 'tables')

const tables = Object.fromEntries(
  readdirSync(FOLDER).map(file => {
    const table: StringTable = JSON.parse(readFileSync(join(FOLDER, file), 'utf8'))
    return [file.replace('.json', ''), table]
  }),
)
const english = Object.keys(tables).filter(name => name.startsWith('en-'))

test('every text that the code asks for is in the English tables', () => {
  const keys = new Set(english.flatMap(name => Object.keys(tables[name])))
  const namespaces = new Set([...keys].filter(key => key.includes('.')).map(key => key.split('.')[0]))
  const isKnown = (key: string) => {
    // Some sites name only the start of a key, which a screen completes.
    if (!key.includes('${')) return keys.has(key) || [...keys].some(known => known.startsWith(`${key}.`))
    const [start, ...rest] = key.split(/\$\{[^}]*\}/)
    return [...keys].some(known => known.startsWith(start) && known.endsWith(rest.at(-1) ?? ''))
  }

  const uses = collectTextKeys(join(__dirname, '..'), namespaces)

  expect(uses.length).toBeGreaterThan(100)
  expect(uses.filter(({ key }) => !isKnown(key))).toEqual([])
})

const languages = Object.keys(LANGUAGES)

test.each(languages)('the texts of %s can be filled and shown like the English ones', language => {
  // What English has changed since is translated before the change lands.
  const outdated = new Set(textsToTranslate(language).map(({ name, key }) => `${name}: ${key}`))
  const faults = Object.keys(LANGUAGES[language]).flatMap(name => {
    const englishTexts = { ...tables['en-us'], ...Object.fromEntries(englishBehind(language, name)) }
    return Object.entries(tables[name]).flatMap(([key, text]) => {
      if (name.startsWith('services')) return text && !/<[a-z]|&(?!#8364)#?\w+;/i.test(text) ? [] : [`${name}: ${key} is empty or holds markup`]
      const english = outdated.has(`${name}: ${key}`) ? '' : englishTexts[key]
      return (english ? faultsOf(english, text) : []).map(fault => `${name}: ${key} ${fault}`)
    })
  })
  expect(faults).toEqual([])
})
