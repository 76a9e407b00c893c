import type { BrandCode } from '../../src/site/buildSettings'

/** A screen and who looks at it. */
export interface Profile {
  width: number
  height: number
  site: string
  language: string
  /** Another build of the application, with the one site that it has. */
  brand?: BrandCode
  /** A window on a desk. */
  hasMouse?: boolean
  /** In a language that no site offers yet. */
  isOnTrial?: boolean
}

const PHONE = { width: 390, height: 844 }
const SMALL = { width: 360, height: 640 }
const NARROW = { width: 360, height: 800 }
const TABLET = { width: 1024, height: 768 }
const UPRIGHT = { width: 768, height: 1024 }
const WIDE = { width: 1440, height: 900, hasMouse: true }
const US = { site: 'QXVLUS', language: 'en-US' }
const DE = { site: 'QXVLDE', language: 'de-de' }

/** Where each language is looked at. */
const LANGUAGES = {
  german: { site: 'QXVLES', language: 'de' },
  spanish: { site: 'QXVLES', language: 'sp-es-es' },
  'american-spanish': { site: 'QXVLUS', language: 'es-ES' },
  french: { site: 'QXVLUS', language: 'fr-CA' },
  arabic: { site: 'QXVLMEA', language: 'ar' },
  polish: { site: 'QXVLUK', language: 'pl' },
  russian: { site: 'QXVLUS', language: 'ru' },
  romanian: { site: 'QXVLDE', language: 'ro_de' },
  finnish: { site: 'QXVLFI', language: 'fi' },
  hindi: { site: 'QXVLUS', language: 'hi-IN', isOnTrial: true },
  tamil: { site: 'QXVLUS', language: 'ta-IN', isOnTrial: true },
}

/** Taken when they are asked for by name: phone-spanish, narrow-spanish, tablet-spanish and so on. */
export const LANGUAGE_PROFILES: Record<string, Profile> = Object.fromEntries(
  Object.entries(LANGUAGES).flatMap(([name, spoken]) => [
    [`phone-${name}`, { ...PHONE, ...spoken }],
    [`narrow-${name}`, { ...NARROW, ...spoken }],
    [`tablet-${name}`, { ...TABLET, ...spoken }],
  ]),
)

export const PROFILES: Record<string, Profile> = {
  'phone-us': { ...PHONE, ...US },
  'phone-de': { ...PHONE, ...DE },
  'small-us': { ...SMALL, ...US },
  'small-de': { ...SMALL, ...DE },
  'tablet-us': { ...TABLET, ...US },
  'tablet-de': { ...TABLET, ...DE },
  'upright-us': { ...UPRIGHT, ...US },
  'wide-us': { ...WIDE, ...US },
  'phone-fi': { ...PHONE, site: 'QXVLFI', language: 'en-fi' },
  'phone-wreckhaven': { ...PHONE, ...US, site: 'WRKHUS', brand: 'WRKHUS' },
  'phone-vyrda': { ...PHONE, ...US, site: 'DEZUVI', brand: 'DEZUVI' },
}
