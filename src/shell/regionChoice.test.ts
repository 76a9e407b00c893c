import { expect, test } from 'vitest'
import { siteRegistry } from '../site/siteRegistry'
import { languageOption, proposeRegion, spokenLanguage } from './regionChoice'

const { GERMANY, SPAIN, FINLAND } = siteRegistry.siteCodes

test.each([
  ['a language of the site', FINLAND, 'en-fi', 'en-fi', 'English'],
  ['the one on which a language of the site builds', SPAIN, 'es-ES', 'es-ES', 'Español'],
  ['one of another site', GERMANY, 'en-CA', 'de-de', 'Deutsch'],
  ['none', GERMANY, undefined, 'de-de', 'Deutsch'],
])('wanted: %s', (_, site, wanted, code, name) => {
  expect(spokenLanguage(site, wanted)).toBe(code)
  expect(languageOption(site, wanted).languageName).toBe(name)
})

test.each([
  ['de-DE', 'QXVLDE', 'de'],
  ['en-GB', 'QXVLUK', 'en'],
  ['es-MX', 'QXVLUS', 'es'],
  ['de-Latn-DE', 'QXVLDE', 'de'],
  ['ja-JP', 'QXVLUS', 'en'],
])('a device set to %s is offered %s', (locale, siteCode, language) => {
  const { site, languageCode } = proposeRegion(locale)
  expect([site.siteCode, languageCode.slice(0, 2).toLowerCase()]).toEqual([siteCode, language])
})
