import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { countsOf, faultsOf, formsOf, LANGUAGES, saveTranslations, serviceCategories, superfluousTexts, textsToTranslate } from './translations.mjs'

// Shows the texts that a language lacks, or that English has changed since, and takes their translations in.

const USAGE = `npm run translate -- es              how many texts Spanish lacks
npm run translate -- es 100 payment  the next 100, here those with "payment" in their key, each with a number
npm run translate -- es texts.txt    takes in lines such as "17|Cancelar"; \\n is a line break, ␣ a blank at either end,
                                     "17|pojazd|pojazdy|pojazdów" the forms of a text that stands behind a number
npm run translate -- es same 17 18   keeps what stands there: read again, and still right
npm run translate -- --check         fails while a language lacks a text, or translates one that has gone or changed
npm run translate -- --tidy          removes the translations of texts that have gone`

/** What decides about money is translated first, while the words of the trade are fresh. */
const ORDER = [
  /^(lot|bid|liveBid|my(Bids|Offers)|buyitnow|saleStatus|gsSaleStatus|auction|global)/i,
  /^(forms|registration|addressUpdate|accountInfo|signin|loginResponse|security|docu|docUpload)/i,
  /^(pay|epay|unpaid|refund|membership|pricing)/i,
  /\./,
]
const placeOf = ({ name, key }) => (name.startsWith('services') ? 9 : ORDER.findIndex(pattern => pattern.test(key)) >>> 0)

const [language = '', what = '', ...rest] = process.argv.slice(2)

function check() {
  const faults = Object.keys(LANGUAGES).flatMap(code => {
    const missing = textsToTranslate(code).length
    const superfluous = superfluousTexts(code)
    if (missing > 0) console.log(`${code}: ${missing} to translate`)
    for (const { name, key } of superfluous) console.log(`${code}: "${key}" in ${name}.json has no English text any more`)
    return missing + superfluous.length || []
  })
  console.log(faults.length > 0 ? 'Translations are not in order.' : 'Every text is translated.')
  process.exit(faults.length > 0 ? 1 : 0)
}

if (language === '--check') check()
if (language === '--tidy') {
  for (const code of Object.keys(LANGUAGES)) saveTranslations(code, [])
  process.exit()
}
if (!LANGUAGES[language]) {
  console.log(USAGE)
  process.exit(1)
}

const LISTS = join(import.meta.dirname, '../dist/texts')
const list = join(LISTS, `${language}.json`)
const notes = JSON.parse(readFileSync(join(import.meta.dirname, '../src/i18n/glossary/notes.json'), 'utf8'))
const onOneLine = text => text.replaceAll('\n', '\\n').replace(/^ | $/g, '␣')

/** Texts of the services have no names of their own: their category tells what they are. */
const categories = serviceCategories(language)
const isOfService = ({ name }) => name.startsWith('services')
const categoryOf = text => categories.findIndex(([, { keys }]) => isOfService(text) && keys.includes(text.key))

function show(texts) {
  if (texts.length === 0) return console.log('nothing is missing')
  mkdirSync(LISTS, { recursive: true })
  writeFileSync(list, JSON.stringify(texts))
  const shown = new Set(texts.map(categoryOf))
  const isNeeded = ([, { keys }], index) => shown.has(index) || (keys.length === 0 && texts.some(isOfService))
  for (const [category, { note }] of categories.filter(isNeeded)) console.log(`# ${category}: ${note}`)
  texts.forEach(({ name, key, english, present }, index) => {
    const forms = formsOf(english).length > 1 && `forms for ${countsOf(language).join(' | ')}`
    const remarks = [forms, notes[key], present && `so far: ${onOneLine(present)}`].filter(Boolean).map(remark => `  (${remark})`)
    const label = categories[categoryOf({ name, key })]?.[0] ?? key
    console.log(`${index + 1} ${label} |${onOneLine(english)}${remarks.join('')}`)
  })
}

function takeIn(lines) {
  const asked = JSON.parse(readFileSync(list, 'utf8'))
  const translated = lines.flatMap(line => {
    const [, number, words] = /^(\d+)\s*\|(.*)$/.exec(line) ?? []
    const wanted = asked[Number(number) - 1]
    if (!wanted) return line.trim() ? [console.log(`not understood: ${line}`)] : []
    const text = words.trim().replaceAll('\\n', '\n').replaceAll('␣', ' ')
    const faults = faultsOf(language, wanted.english, text)
    if (faults.length > 0) console.log(`${number} ${wanted.key}: ${faults.join('; ')}`)
    return faults.length > 0 ? [] : [{ ...wanted, text }]
  }).filter(Boolean)
  saveTranslations(language, translated)
  console.log(`${translated.length} of ${asked.length} texts taken in, ${textsToTranslate(language).length} left`)
}

const missing = textsToTranslate(language)
  .sort((one, other) => placeOf(one) - placeOf(other) || categoryOf(one) - categoryOf(other))
if (!what) {
  for (const name of Object.keys(LANGUAGES[language])) console.log(name, missing.filter(text => text.name === name).length)
} else if (/^\d+$/.test(what)) {
  const wanted = new RegExp(rest[0] ?? '', 'i')
  show(missing.filter(({ name, key }) => wanted.test(`${name} ${key}`)).slice(0, Number(what)))
} else if (what === 'same') {
  const asked = JSON.parse(readFileSync(list, 'utf8'))
  takeIn(rest.map(number => `${number}|${onOneLine(asked[Number(number) - 1]?.present ?? '')}`))
} else {
  takeIn(readFileSync(what, 'utf8').split('\n'))
}
