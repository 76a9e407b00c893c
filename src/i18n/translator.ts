import type { LanguageOption, SiteDefinition } from '../site/siteDefinition'
import { BASE_TABLE, languageRegistry, type StringTable } from './languageRegistry'
import type { TextKey } from './textKey'

type TranslatedSite = Pick<SiteDefinition, 'siteCode' | 'availableLanguages' | 'partsThousandsByBlank'>

let site: TranslatedSite = {}
let currentCode: string | undefined
/** Codes of the tables that answer, the first one wins. */
let tableCodes: string[] = []
let serviceCode = ''
let buildSheetCode = 'en'

/** Keys may be any text of a service: what every record inherits is no translation. */
function textOf(table: StringTable | undefined, key: string) {
  const text = table?.[key]
  return typeof text === 'string' ? text : ''
}

const findOption = (code: string): LanguageOption | undefined =>
  site.availableLanguages?.find(option => option.languageCode === code || option.parentLangCode === code)

const isEnglish = (code: string) => code.toLowerCase().startsWith('en')

/** The table that has what a language lacks. */
const siteEnglish = () =>
  (site.availableLanguages?.find(({ languageCode }) => isEnglish(languageCode))?.languageCode ?? 'en-us').toLowerCase()

/** A site's own wording lies over the table of the language that it varies. */
function tableCodesOf(code: string) {
  const option = findOption(code)
  const codes = option?.parentLangCode ? [option.languageCode, option.parentLangCode] : [code]
  return [`${codes[0]}.${site.siteCode}`, ...codes].map(name => name.toLowerCase())
}

function lookUpServiceText(tables: readonly (StringTable | undefined)[], value: unknown) {
  if (value === undefined || value === null || value === '') return ''
  if (typeof value !== 'string') return value
  const key = value.toLowerCase()
  return tables.map(table => textOf(table, key)).find(Boolean) ?? value
}

const serviceTables = (code: string) => [languageRegistry.getServiceTable(code), languageRegistry.getCountryNames(code)]

/** The tables for the texts of services in the current language; a site's own wording may have some of them too. */
const currentServiceTables = () => [languageRegistry.getTable(tableCodes[0]), ...serviceTables(serviceCode)]

const currentLanguage = () => currentCode ?? 'en-us'

/** The site that was last set; number formats depend on it too. */
export const currentSite = () => site

export const translator = {
  /** Sets the site. A language is applied anew after a change of site, since each site words it differently. */
  init(newSite: TranslatedSite) {
    if (newSite.siteCode !== site.siteCode) currentCode = undefined
    site = newSite
  },

  /** Loads what `setLanguage` needs to speak these languages; to be awaited before it. Never rejects. */
  async loadLanguage(...codes: (string | undefined)[]) {
    const needed = codes.flatMap(code => (code ? [code.toLowerCase(), ...tableCodesOf(code), siteEnglish()] : []))
    await Promise.all([...new Set(needed)].map(languageRegistry.load))
  },

  setLanguage(code: string | undefined) {
    if (!code || code.toLowerCase() === currentCode) return
    currentCode = code.toLowerCase()
    if (!site.availableLanguages?.length) return
    tableCodes = tableCodesOf(code)
    serviceCode = currentCode
    buildSheetCode = languageRegistry.getBuildSheetLangCode(code)
  },

  currentLanguage,

  speaksEnglish: () => isEnglish(currentLanguage()),

  /** The text of the current language, else the fallback, else the English text. */
  translate(key: TextKey, fallback?: string): string {
    for (const code of tableCodes) {
      const text = textOf(languageRegistry.getTable(code), key)
      if (text) return text
    }
    return fallback || textOf(languageRegistry.getTable(siteEnglish()), key) || textOf(BASE_TABLE, key)
  },

  /** Whether the current language has a text of its own, and not English in its place. */
  says: (key: string): boolean => tableCodes.some(code => textOf(languageRegistry.getTable(code), key)),

  /** For keys that hold a word of a service: empty where nothing is known under it. */
  translateIfKnown: (key: string): string => translator.translate(key as TextKey),

  /** For controls that speak a language before it is applied. */
  translateForLangCode(key: TextKey, code: string, fallback?: string, secondCode?: string): string {
    return (
      textOf(languageRegistry.getTable(code), key) ||
      fallback ||
      textOf(languageRegistry.getTable(secondCode ?? ''), key) ||
      textOf(BASE_TABLE, key)
    )
  },

  /** What to show for a text that a service sent in English. */
  trServiceData<T>(value: T, code = currentLanguage()): T extends string ? string : T | string {
    const shown = isEnglish(code) ? value : lookUpServiceText(currentServiceTables(), value)
    return shown as T extends string ? string : T | string
  },

  /** The same for codes that need an English display text too, such as colours; their names stand among the screen texts. */
  trServiceDataEN<T>(value: T, code = currentLanguage()): T extends string ? string : T | string {
    const tables = isEnglish(code) ? [BASE_TABLE] : [...currentServiceTables(), ...tableCodes.map(languageRegistry.getTable)]
    return lookUpServiceText(tables, value) as T extends string ? string : T | string
  },

  /** The same in a language that is not applied yet. */
  trServiceDataForLangCode: (text: string, code: string): string =>
    isEnglish(code) ? text : String(lookUpServiceText(serviceTables(code), text)),

  /** Several texts that come as one, with commas between them. */
  trServiceList: (text: string): string => translator.inSequence(text.split(',').map(part => translator.trServiceData(part.trim()))),

  /** "Hail, Flood"; Arabic has a comma of its own. */
  inSequence: (words: readonly string[]): string => words.join(currentLanguage() === 'ar' ? '، ' : ', '),

  /** A state or another part of a country. Few have a name in other languages; the rest come in all kinds of letters. */
  regionName(name: string): string {
    if (isEnglish(currentLanguage())) return name
    const known = textOf(languageRegistry.getServiceTable(serviceCode), name.toLowerCase())
    return known || name.replace(/(^|[\s-])\p{Ll}/gu, start => start.toUpperCase())
  },

  getBuildSheetLangCode: () => buildSheetCode,
}
