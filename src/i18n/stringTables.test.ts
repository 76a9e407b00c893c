import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { collectTextKeys } from '../../scripts/collectTextKeys'
import type { StringTable } from './languageRegistry'

const FOLDER = join(__dirname, 'tables')

const tables = Object.fromEntries(
  readdirSync(FOLDER).map(file => {
    const table: StringTable = JSON.parse(readFileSync(join(FOLDER, file), 'utf8'))
    return [file.replace('.json', ''), table]
  }),
)
const names = Object.keys(tables).filter(name => name !== 'en-us' && !name.startsWith('services-'))
const english = Object.keys(tables).filter(name => name.startsWith('en-'))

const placeholders = (text: string) => (text.match(/#?\{[^}]*\}/g) ?? []).sort()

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

test('German has every English text', () => {
  expect(Object.keys(tables['en-us']).filter(key => !(key in tables.de))).toEqual([])
})

test.each(names)('the texts of %s hold the same placeholders as the English ones', name => {
  const differing = Object.entries(tables[name]).filter(([key, text]) => {
    const original = tables['en-us'][key]
    return original !== undefined && `${placeholders(original)}` !== `${placeholders(text)}`
  })
  expect(differing).toEqual([])
})

test('a translated text of a service may be translated again', () => {
  const table = tables['services-de']
  expect(Object.values(table).filter(text => (table[text.toLowerCase()] ?? text) !== text)).toEqual([])
})
