import { createHash } from 'node:crypto'
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

const FOLDER = join(import.meta.dirname, '../src/i18n')

const readJson = path => (existsSync(join(FOLDER, path)) ? JSON.parse(readFileSync(join(FOLDER, path), 'utf8')) : {})

const sorted = table => Object.fromEntries(Object.entries(table).sort(([one], [other]) => (one < other ? -1 : 1)))

const writeJson = (path, table) => writeFileSync(join(FOLDER, path), `${JSON.stringify(table, undefined, 2)}\n`)

/** The tables of each language, each with the English one that it translates. */
export const LANGUAGES = readJson('glossary/tables.json')

export const tableNames = readdirSync(join(FOLDER, 'tables')).map(file => file.replace('.json', ''))

export const readTable = name => readJson(`tables/${name}.json`)

/** What was translated: a short sum of each English text, by table and key. */
export const readSums = language => readJson(`glossary/from/${language}.json`)

export const sumOf = text => createHash('sha1').update(text).digest('base64url').slice(0, 6)

/** The English texts behind a table. A site's own wording is English over the base table too. */
export const englishBehind = (language, name) => Object.entries(readTable(LANGUAGES[language][name])).filter(([, text]) => text)

/** What a table lacks, or translated from words that English has changed since. */
export function textsToTranslate(language) {
  const sums = readSums(language)
  return Object.keys(LANGUAGES[language]).flatMap(name => {
    const table = readTable(name)
    return englishBehind(language, name)
      .filter(([key, english]) => !table[key] || sums[name]?.[key] !== sumOf(english))
      .map(([key, english]) => ({ name, key, english, present: table[key] }))
  })
}

const placeholders = text => text.match(/#?\{[^}]*\}/g) ?? []
const outerBlanks = text => [/^\s/.test(text), /\s$/.test(text)]
const markup = text => text.match(/<\/?[a-z][^>]*>|&#?\w+;|&#\d+/gi) ?? []

/** What is wrong with a translation: what its screen would fill, split or show in a wrong way. */
export function faultsOf(english, text) {
  if (!text) return ['empty']
  const isSplit = english.includes('#{memberTnc}')
  const marks = [english, text].map(words => (isSplit ? placeholders(words) : placeholders(words).sort()).join(' '))
  return [
    marks[0] !== marks[1] && `holds "${marks[1]}" in place of "${marks[0]}"`,
    `${outerBlanks(english)}` !== `${outerBlanks(text)}` && 'begins or ends with a blank where English does not, or the other way round',
    `${markup(english)}` !== `${markup(text)}` && 'holds markup',
  ].filter(Boolean)
}

/** Takes translations in, with the sums of the English texts that they translate. */
export function saveTranslations(language, texts) {
  const sums = readSums(language)
  for (const name of Object.keys(LANGUAGES[language])) {
    const own = texts.filter(text => text.name === name)
    if (own.length === 0) continue
    writeJson(`tables/${name}.json`, sorted({ ...readTable(name), ...Object.fromEntries(own.map(({ key, text }) => [key, text])) }))
    sums[name] = sorted({ ...sums[name], ...Object.fromEntries(own.map(({ key, english }) => [key, sumOf(english)])) })
  }
  writeJson(`glossary/from/${language}.json`, sums)
}
