/*
 * Runs the region and language choices against the real site registry, so a change to a site's
 * languages or to the order of sites can alter the expected values.
 */
import { expect, test } from 'vitest'
import { siteRegistry } from '../site/siteRegistry'
import { languageOption, proposeRegion, spokenLanguage } from './regionChoice'

const { GERMANY, SPAIN, FINLAND } = siteRegistry.siteCodes

test.each([
  ['a language of the site', FINLAND, 'en-fi', 'en-fi', 'English'],
  ['the one on which a language of the site builds', SPAIN, 'es-ES', 'es-ES', 'Español'],
  ['the first of the site, which its default stands for', SPAIN, 'sp-es-es', 'es-ES', 'Español'],
  ['one of another site', GERMANY, 'en-CA', 'de-de', 'Deutsch'],
  ['none', GERMANY, undefined, 'de-de', 'Deutsch'],
])('wanted: %s', (_, site, wanted, code, name) => {
  expect(spokenLanguage(site, wanted)).toBe(code)
  expect(languageOption(site, wanted).languageName).toBe(name)
})

// The country decides before the language: "pl-DE" stays with the German site, in Polish. "pl-PL"
// matches no country on offer and goes to the first site that speaks Polish. "ja-JP" matches
// neither and gets the first site in its default language.
test.each([
  ['de-DE', 'QXVLDE', 'de-de'],
  ['de-AT', 'QXVLDE', 'de-de'],
  ['pl-DE', 'QXVLDE', 'de-pl'],
  ['en-GB', 'QXVLUK', 'en-UK'],
  ['es-MX', 'QXVLUS', 'es-ES'],
  ['es-ES', 'QXVLES', 'es-ES'],
  ['pl-PL', 'QXVLUS', 'pl'],
  ['ro-RO', 'QXVLDE', 'ro_de'],
  ['ar-AE', 'QXVLMEA', 'ar'],
  ['en-BR', 'QXVLBR', 'en-US'],
  ['de-Latn-DE', 'QXVLDE', 'de-de'],
  ['ja-JP', 'QXVLUS', 'en-US'],
])('a device set to %s is offered %s in %s', (locale, siteCode, language) => {
  const { site, languageCode } = proposeRegion(locale)
  expect([site.siteCode, languageCode]).toEqual([siteCode, language])
})
