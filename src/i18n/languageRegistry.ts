import { logFailure } from '../platform/logFailure'
import { holdTogether } from './holdTogether'
import enUs from './tables/en-us.json'

/** Texts by key; a key is compared exactly, case included. */
export type StringTable = Readonly<Record<string, string>>

export const BASE_TABLE: StringTable = enUs

interface Language {
  /** Language of the web pages that the application links to. */
  cmsCode: string
  /** Language in which build sheets are requested. */
  buildSheetCode?: 'de'
  /** Table that translates the English texts of the services. */
  serviceTexts?: string
}

const LANGUAGES: Record<string, Language> = {
  'en-us': { cmsCode: 'en' },
  'en-uk': { cmsCode: 'en' },
  'en-mea': { cmsCode: 'en' },
  'en-ca': { cmsCode: 'en-CA' },
  'en-in': { cmsCode: 'en' },
  'en-de': { cmsCode: 'en' },
  'en-es': { cmsCode: 'en' },
  'en-vy': { cmsCode: 'en' },
  'en-fi': { cmsCode: 'en' },
  'es-es': { cmsCode: 'es', serviceTexts: 'services-es-es' },
  'sp-es-es': { cmsCode: 'es-ES', serviceTexts: 'services-es-es' },
  'de-es': { cmsCode: 'de', serviceTexts: 'services-es-es' },
  'es-vy': { cmsCode: 'en', serviceTexts: 'services-es-es' },
  'fr-ca': { cmsCode: 'fr-CA', serviceTexts: 'services-fr-ca' },
  ar: { cmsCode: 'ar', serviceTexts: 'services-ar' },
  de: { cmsCode: 'de', buildSheetCode: 'de', serviceTexts: 'services-de' },
  'de-de': { cmsCode: 'de', buildSheetCode: 'de', serviceTexts: 'services-de' },
  pl: { cmsCode: 'pl', serviceTexts: 'services-pl' },
  'de-pl': { cmsCode: 'de', serviceTexts: 'services-pl' },
  ru: { cmsCode: 'ru', serviceTexts: 'services-ru' },
  ru_de: { cmsCode: 'ru', serviceTexts: 'services-ru' },
  ru_es: { cmsCode: 'ru', serviceTexts: 'services-ru' },
  ro: { cmsCode: 'ro', serviceTexts: 'services-ro' },
  ro_de: { cmsCode: 'ro', serviceTexts: 'services-ro' },
  ro_es: { cmsCode: 'ro', serviceTexts: 'services-ro' },
  fi: { cmsCode: 'fi-FL', serviceTexts: 'services-fi' },
  'hi-in': { cmsCode: 'en', serviceTexts: 'services-hi-in' },
  'ta-in': { cmsCode: 'en', serviceTexts: 'services-ta-in' },
}

/** American English comes with the application: it is the last fallback of every text. */
const tables: Record<string, StringTable | undefined> = { 'en-us': BASE_TABLE }

/** Loaded when the language is chosen. Each path is written out, so that the bundler finds it. */
const TABLE_FILES: Record<string, () => Promise<{ default: StringTable }>> = {
  'es-es': () => import('./tables/es-es.json'),
  'fr-ca': () => import('./tables/fr-ca.json'),
  ar: () => import('./tables/ar.json'),
  de: () => import('./tables/de.json'),
  pl: () => import('./tables/pl.json'),
  ru: () => import('./tables/ru.json'),
  ro: () => import('./tables/ro.json'),
  fi: () => import('./tables/fi.json'),
  'hi-in': () => import('./tables/hi-in.json'),
  'ta-in': () => import('./tables/ta-in.json'),

  // What a site words in its own way, over the table of the language.
  'en-ca': () => import('./tables/en-ca.json'),
  'en-de': () => import('./tables/en-de.json'),
  'en-es': () => import('./tables/en-es.json'),
  'en-fi': () => import('./tables/en-fi.json'),
  'en-in': () => import('./tables/en-in.json'),
  'en-mea': () => import('./tables/en-mea.json'),
  'en-uk': () => import('./tables/en-uk.json'),
  'en-vy': () => import('./tables/en-vy.json'),
  'sp-es-es': () => import('./tables/sp-es-es.json'),
  'de-es': () => import('./tables/de-es.json'),
  'es-vy': () => import('./tables/es-vy.json'),
  'de-de': () => import('./tables/de-de.json'),
  'de-pl': () => import('./tables/de-pl.json'),
  ru_de: () => import('./tables/ru_de.json'),
  ru_es: () => import('./tables/ru_es.json'),
  ro_de: () => import('./tables/ro_de.json'),
  ro_es: () => import('./tables/ro_es.json'),
  'ar.qxvlmea': () => import('./tables/ar.qxvlmea.json'),
  'de.qxvles': () => import('./tables/de.qxvles.json'),
  'fr-ca.qxvlca': () => import('./tables/fr-ca.qxvlca.json'),
  'pl.qxvles': () => import('./tables/pl.qxvles.json'),
  'pl.qxvluk': () => import('./tables/pl.qxvluk.json'),

  // Spanish is written for America; these sites say some things as Spain does.
  'sp-es-es.qxvles': () => import('./tables/es-eu.json'),
  'de-es.qxvlde': () => import('./tables/es-eu.json'),

  'services-es-es': () => import('./tables/services-es-es.json'),
  'services-fr-ca': () => import('./tables/services-fr-ca.json'),
  'services-ar': () => import('./tables/services-ar.json'),
  'services-de': () => import('./tables/services-de.json'),
  'services-pl': () => import('./tables/services-pl.json'),
  'services-ru': () => import('./tables/services-ru.json'),
  'services-ro': () => import('./tables/services-ro.json'),
  'services-fi': () => import('./tables/services-fi.json'),
  'services-hi-in': () => import('./tables/services-hi-in.json'),
  'services-ta-in': () => import('./tables/services-ta-in.json'),

  'countries-es': () => import('./countries/es.json'),
  'countries-fr': () => import('./countries/fr.json'),
  'countries-ar': () => import('./countries/ar.json'),
  'countries-de': () => import('./countries/de.json'),
  'countries-pl': () => import('./countries/pl.json'),
  'countries-ru': () => import('./countries/ru.json'),
  'countries-ro': () => import('./countries/ro.json'),
  'countries-fi': () => import('./countries/fi.json'),
  'countries-hi': () => import('./countries/hi.json'),
  'countries-ta': () => import('./countries/ta.json'),
}

/** A language without a row, such as Brazilian Portuguese, reads as English. */
const languageOf = (code: string | undefined): Language =>
  LANGUAGES[(code || 'en-us').toLowerCase()] ?? { cmsCode: 'en' }

/** The language itself, without the site that words it: "es" for each kind of Spanish. */
const getLanguage = (code: string) => LANGUAGES[code.toLowerCase()]?.serviceTexts?.split('-')[1] ?? 'en'

const countriesOf = (code: string) => `countries-${getLanguage(code)}`

export const languageRegistry = {
  /** The languages in which members may receive mail, each in its own name. */
  allanguages: {
    ar: 'العربية',
    en: 'English',
    es: 'Español',
    fr: 'Français',
    pl: 'Polski',
    ru: 'Русский',
    de: 'Deutsch',
    ro: 'Română',
    fi: 'Suomi',
  } as Readonly<Record<string, string>>,

  /** The table of a lower-case language code, once it is loaded. */
  getTable: (code: string) => tables[code],

  /** The table for the services' texts of a lower-case language code, once it is loaded. */
  getServiceTable: (code: string) => tables[LANGUAGES[code]?.serviceTexts ?? ''],

  /** Names of countries by the English ones, once they are loaded. Regions share some of them: "Georgia" is one. */
  getCountryNames: (code: string) => tables[countriesOf(code)],

  /** Loads the tables of a lower-case language code. Its texts stay English while a table cannot be had. */
  async load(code: string) {
    const names = [code, LANGUAGES[code]?.serviceTexts ?? '', countriesOf(code)].filter(name => !tables[name] && TABLE_FILES[name])
    await Promise.all(names.map(async name => {
      try {
        const { default: texts } = await TABLE_FILES[name]()
        tables[name] = Object.fromEntries(Object.entries(texts).map(([key, text]) => [key, holdTogether(text)]))
      } catch (error) {
        logFailure(`The texts of ${name} are missing`, error)
      }
    }))
  },

  getLanguage,

  getP6MemberLangCodeForOurLang: (code: string | undefined) => languageOf(code).cmsCode,

  getBuildSheetLangCode: (code: string | undefined) => languageOf(code).buildSheetCode ?? 'en',
}
