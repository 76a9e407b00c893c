import { logFailure } from '../platform/logFailure'
import enCa from './tables/en-ca.json'
import enDe from './tables/en-de.json'
import enEs from './tables/en-es.json'
import enFi from './tables/en-fi.json'
import enIn from './tables/en-in.json'
import enMea from './tables/en-mea.json'
import enUk from './tables/en-uk.json'
import enUs from './tables/en-us.json'
import enVy from './tables/en-vy.json'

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
  'es-vy': { cmsCode: 'en' },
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

/** English comes with the application: the base table is the last fallback of every text. */
const tables: Record<string, StringTable | undefined> = {
  'en-us': BASE_TABLE,
  'en-uk': enUk,
  'en-mea': enMea,
  'en-ca': enCa,
  'en-in': enIn,
  'en-de': enDe,
  'en-es': enEs,
  'en-vy': enVy,
  'en-fi': enFi,
}

/** Loaded when the language is chosen. Each path is written out, so that the bundler finds it. */
const TABLE_FILES: Record<string, () => Promise<{ default: StringTable }>> = {
  de: () => import('./tables/de.json'),
  'de-de': () => import('./tables/de-de.json'),
  'services-de': () => import('./tables/services-de.json'),
}

/** A language without a row, such as Brazilian Portuguese, reads as English. */
const languageOf = (code: string | undefined): Language =>
  LANGUAGES[(code || 'en-us').toLowerCase()] ?? { cmsCode: 'en' }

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

  /** Loads the tables of a lower-case language code. Its texts stay English while a table cannot be had. */
  async load(code: string) {
    const names = [code, LANGUAGES[code]?.serviceTexts ?? ''].filter(name => !tables[name] && TABLE_FILES[name])
    await Promise.all(names.map(async name => {
      try {
        tables[name] = (await TABLE_FILES[name]()).default
      } catch (error) {
        logFailure(`The texts of ${name} are missing`, error)
      }
    }))
  },

  getP6MemberLangCodeForOurLang: (code: string | undefined) => languageOf(code).cmsCode,

  getBuildSheetLangCode: (code: string | undefined) => languageOf(code).buildSheetCode ?? 'en',
}
