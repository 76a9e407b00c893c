import { readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

/**
 * Writes the names of countries in every language, by the English names that the services send. Phones lack parts of
 * `Intl`, so the names are kept as data: run this after a change of codes.json or of the words below.
 */

const FOLDER = join(import.meta.dirname, '../../src/i18n/countries')
const LANGUAGES = { ar: 'ar', de: 'de', es: 'es', fi: 'fi', fr: 'fr-CA', hi: 'hi', pl: 'pl', ro: 'ro', ru: 'ru', ta: 'ta' }

/** Their long names tell what they belong to. */
const SHORT = new Set(['HK', 'MO', 'PS'])

/** Where people say something else than the standard names, by code or by the name as sent. */
const WORDS = {
  ar: { CD: 'جمهورية الكونغو الديمقراطية', CG: 'جمهورية الكونغو', TL: 'تيمور الشرقية' },
  de: {
    BN: 'Brunei', CD: 'Demokratische Republik Kongo', CG: 'Republik Kongo', CV: 'Kap Verde', MD: 'Moldau', TL: 'Osttimor',
    // The state in the United States has the same name.
    georgia: 'Georgia', 'republic of ireland': 'Republik Irland',
  },
  es: { AX: 'Islas Åland', CG: 'República del Congo', CI: 'Costa de Marfil', ML: 'Malí', TL: 'Timor Oriental' },
  fi: { "cte d'ivoire": "cte d'ivoire", reunion: 'reunion' },
  fr: { CD: 'République démocratique du Congo', CG: 'République du Congo', SX: 'Sint Maarten', TL: 'Timor oriental', VE: 'Venezuela', usa: 'États-Unis' },
  hi: { CD: 'कांगो लोकतांत्रिक गणराज्य', CG: 'कांगो गणराज्य' },
  pl: { CG: 'Republika Konga', CI: 'Wybrzeże Kości Słoniowej', CZ: 'Czechy', VI: 'Wyspy Dziewicze USA' },
  ro: { CD: 'Republica Democrată Congo', CG: 'Republica Congo', CI: 'Coasta de Fildeș', TL: 'Timorul de Est', US: 'Statele Unite', VA: 'Vatican', usa: 'SUA' },
  ru: {
    CD: 'Демократическая Республика Конго', CG: 'Республика Конго', FM: 'Микронезия', KP: 'Северная Корея', KR: 'Южная Корея', UM: 'Внешние малые острова США',
    US: 'США', VG: 'Британские Виргинские острова', VI: 'Американские Виргинские острова', ZA: 'ЮАР',
  },
  ta: { CD: 'காங்கோ ஜனநாயகக் குடியரசு', CG: 'காங்கோ குடியரசு', usa: 'அமெரிக்கா' },
}

const codes = JSON.parse(readFileSync(join(FOLDER, 'codes.json'), 'utf8'))

for (const [language, locale] of Object.entries(LANGUAGES)) {
  const words = WORDS[language]
  const long = new Intl.DisplayNames(locale, { type: 'region' })
  const short = new Intl.DisplayNames(locale, { type: 'region', style: 'short' })
  const list = new Intl.ListFormat(locale)

  const nameOf = (code, isAbbreviated) => {
    const name = words[code] ?? (isAbbreviated || SHORT.has(code) ? short : long).of(code)
    const plain = name.replace(/\s*\([^)]*\)/, '').replace(/о-ва(?!\p{L})/u, 'острова').replace(/о-в(?!\p{L})/u, 'остров')
    return plain[0].toLocaleUpperCase(locale) + plain.slice(1)
  }
  const names = Object.entries(codes).map(([sent, code]) => [
    sent,
    words[sent] ?? list.format(code.split(' ').map(each => nameOf(each, sent === 'usa'))),
  ])
  writeFileSync(join(FOLDER, `${language}.json`), `${JSON.stringify(Object.fromEntries(names), null, 2)}\n`)
}
