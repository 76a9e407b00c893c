import { createHash } from 'node:crypto'
import { existsSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

const FOLDER = join(import.meta.dirname, '../src/i18n')

const readJson = path => (existsSync(join(FOLDER, path)) ? JSON.parse(readFileSync(join(FOLDER, path), 'utf8')) : {})

const sorted = table => Object.fromEntries(Object.entries(table).sort(([one], [other]) => (one < other ? -1 : 1)))

const without = (table, isGone) => Object.fromEntries(Object.entries(table).filter(([key]) => !isGone(key)))

const writeJson = (path, table) => writeFileSync(join(FOLDER, path), `${JSON.stringify(table, undefined, 2)}\n`)

/** The tables of each language, each with the English one that it translates. */
export const LANGUAGES = readJson('glossary/tables.json')

export const readTable = name => readJson(`tables/${name}.json`)

/** What was translated: a short sum of each English text, by table and key. */
const readSums = language => readJson(`glossary/from/${language}.json`)

const sumOf = text => createHash('sha1').update(text).digest('base64url').slice(0, 6)

/** Texts of the services by category, with a note on what they are; some are of one site, or need words in one language alone. */
const CATEGORIES = readJson('glossary/serviceNotes.json')

const isSpokenIn = (language, { sites, languages }) => (languages ? languages.includes(language) : sites === 'all' || language === 'fi')

export const serviceCategories = language => Object.entries(CATEGORIES).filter(([, category]) => isSpokenIn(language, category))

/** Translations that are settled, whoever writes the others. */
export const settledTexts = language => readJson('glossary/serviceFixed.json')[language] ?? {}

/** Tables that say some texts of their language otherwise, and have no English one. */
const isOwnWording = (language, name) => [LANGUAGES[language][name]].flat().length === 0

/** The English tables that have a table's texts; of several the later one wins. */
const englishTables = (language, name) => (isOwnWording(language, name) ? ['services-us-en', 'en-us'] : [LANGUAGES[language][name]].flat())

/** The English texts behind a table. */
export function englishBehind(language, name) {
  const english = Object.entries(Object.assign({}, ...englishTables(language, name).map(readTable))).filter(([, text]) => text)
  if (isOwnWording(language, name)) {
    const own = readTable(name)
    return english.filter(([key]) => own[key])
  }
  if (!name.startsWith('services')) return english
  const spoken = new Set(serviceCategories(language).flatMap(([, { keys }]) => keys))
  return english.filter(([key]) => spoken.has(key))
}

/** What a table lacks, or translated from words that English has changed since. */
export function textsToTranslate(language) {
  const sums = readSums(language)
  const settled = settledTexts(language)
  return Object.keys(LANGUAGES[language]).flatMap(name => {
    const table = readTable(name)
    return englishBehind(language, name)
      .filter(([key]) => !name.startsWith('services') || !(key in settled))
      .filter(([key, english]) => !table[key] || sums[name]?.[key] !== sumOf(english))
      .map(([key, english]) => ({ name, key, english, present: table[key] }))
  })
}

/** Translations whose English text has gone: they are left out when the next ones are taken in. */
const isSuperfluous = (language, name) => {
  const english = new Set(['en-us', ...englishTables(language, name)].flatMap(table => Object.keys(readTable(table))))
  return key => !name.startsWith('services') && !english.has(key)
}

export const superfluousTexts = language =>
  Object.keys(LANGUAGES[language]).flatMap(name => Object.keys(readTable(name)).filter(isSuperfluous(language, name)).map(key => ({ name, key })))

const placeholders = text => text.match(/#\{\w+\}|\{[^}]*\}/g) ?? []
const outerBlanks = text => [/^\s/.test(text), /\s$/.test(text)]
const markup = text => text.match(/<\/?[a-z][^>]*>|&#?\w+;|&#\d+/gi) ?? []

/** The forms of a text that is asked for with a number: "Vehicle|Vehicles". Others hold bars between blanks. */
export const formsOf = text => (text.includes(' | ') ? [text] : text.split('|'))

/** For each form that a language has, some numbers that take it. */
export const countsOf = language => readJson(`glossary/${language}.json`).counts

const COUNT_GAPS = ['#{count}', '#{invoiceCount}', '{0}']
const withoutCount = gaps => gaps.filter(gap => !COUNT_GAPS.includes(gap)).sort().join(' ')

function faultsOfForms(language, english, text) {
  const counts = countsOf(language)
  const forms = formsOf(text)
  const wanted = placeholders(english.at(-1))
  const needsCount = COUNT_GAPS.some(gap => wanted.includes(gap))
  const lacksCount = (form, index) => !COUNT_GAPS.some(gap => form.includes(gap)) && (forms.length === 1 || counts[index]?.includes(','))
  return [
    forms.length > 1 && forms.length !== counts.length && `needs ${counts.length} forms: for ${counts.join(' | ')}`,
    forms.some(form => !form.trim()) && 'has an empty form',
    forms.some(form => withoutCount(placeholders(form)) !== withoutCount(wanted)) && `does not hold "${wanted.join(' ')}" in each form`,
    needsCount && forms.some(lacksCount) && 'leaves the number out of a form that serves several',
    markup(text).length > 0 && 'holds markup',
  ].filter(Boolean)
}

/** In these languages a comma is no sign between thousands; in Spanish it is one in America. */
const GROUPS_OTHERWISE = ['de', 'fi', 'fr', 'pl', 'ro', 'ru']

/** What is wrong with a translation: what its screen would fill, split or show in a wrong way. */
export function faultsOf(language, english, text) {
  if (!text) return ['empty']
  // Finnish sets a day and a time side by side, without a word between them.
  if (english === 'at' && text === ' ') return []
  const englishForms = formsOf(english)
  if (englishForms.length > 1) return faultsOfForms(language, englishForms, text)
  const isSplit = english.includes('#{memberTnc}')
  const marks = [english, text].map(words => (isSplit ? placeholders(words) : placeholders(words).sort()).join(' '))
  return [
    marks[0] !== marks[1] && `holds "${marks[1]}" in place of "${marks[0]}"`,
    /\{cSymbol\}(?!\d)/.test(text) && 'has no digits right behind "{cSymbol}"',
    GROUPS_OTHERWISE.includes(language) && /(?<![\d$}])\d{1,3},\d{3}(?!\d)/.test(text) && 'groups its digits as English does',
    `${outerBlanks(english)}` !== `${outerBlanks(text)}` && 'begins or ends with a blank where English does not, or the other way round',
    `${markup(english)}` !== `${markup(text)}` && 'holds markup',
  ].filter(Boolean)
}

/** Takes translations in, with the sums of the English texts that they translate. */
export function saveTranslations(language, texts) {
  const sums = readSums(language)
  for (const name of Object.keys(LANGUAGES[language])) {
    const own = texts.filter(text => text.name === name)
    const settled = name.startsWith('services') ? settledTexts(language) : {}
    const isGone = isSuperfluous(language, name)
    const table = { ...without(readTable(name), isGone), ...Object.fromEntries(own.map(({ key, text }) => [key, text])), ...settled }
    writeJson(`tables/${name}.json`, sorted(table))
    sums[name] = sorted({ ...without(sums[name] ?? {}, isGone), ...Object.fromEntries(own.map(({ key, english }) => [key, sumOf(english)])) })
  }
  writeJson(`glossary/from/${language}.json`, sums)
}
