/*
 * Takes i18n through several sites and languages and checks where each lookup ends: in the site's
 * own wording, the language, a fallback or English. The language is state at module level that
 * outlasts a test, so US English is set again before each one. Two tests take `init`,
 * `loadLanguage` and `setLanguage` apart to see what holds between the steps, and the last group
 * asks languageRegistry directly.
 */
import { beforeEach, expect, test } from 'vitest'
import { siteRegistry } from '../site/siteRegistry'
import { i18n } from './i18n'
import { languageRegistry } from './languageRegistry'

const { GERMANY, UK, US, SPAIN, BRAZIL } = siteRegistry.siteCodes

/**
 * The order counts: which tables are loaded depends on the site, and `setLanguage` picks tables
 * but loads none.
 */
async function speak(site: Parameters<typeof i18n.init>[0], code: string) {
  i18n.init(site)
  await i18n.loadLanguage(code)
  i18n.setLanguage(code)
}

beforeEach(() => speak(US, 'en-US'))

test('a site words its language in its own way, over the language it varies', async () => {
  await speak(GERMANY, 'de-de')
  expect(i18n.translate('accountInfo.zip1')).toBe('PLZ')
  expect(i18n.translate('global.backButton')).toBe('Zurück')
  expect(i18n.getBuildSheetLangCode()).toBe('de')

  await speak(SPAIN, 'de')
  // The space after the time is a non-breaking one, written as an escape because an ordinary space
  // would look the same and not match.
  expect(i18n.translate('saleStatus.minimumBid')).toContain('17:00\u00a0Uhr CST')
  expect(i18n.translate('global.backButton')).toBe('Zurück')

  await speak(UK, 'en-UK')
  expect(i18n.translate('subscriptions.headerTitle')).toBe('Set Your Account Preferences')
  expect(i18n.translate('global.cancel')).toBe('Cancel')
})

test.each([
  ['America', US, 'es-ES', 'Odómetro', 'Más de 50,000'],
  ['Spain', SPAIN, 'sp-es-es', 'Kilometraje', 'Más de 50.000'],
  ['Germany', GERMANY, 'de-es', 'Kilometraje', 'Más de 50.000'],
])('Spanish is spoken in %s as it is there, also where a service has the word', async (_, site, code, odometer, range) => {
  // "de-es" is Spanish on the German site, not German.
  await speak(site, code)
  expect(i18n.translate('sortOptions.Odometer')).toBe(odometer)
  // The site's own table is asked before the shared service tables, so the thousands separator can
  // differ by site.
  expect(i18n.trServiceData('Greater than 50,000')).toBe(range)
})

test('a text comes from the current language, else the fallback, else English', async () => {
  // Neither US English nor the base table has this key, which gives an empty text and not the key
  // itself.
  expect(i18n.translate('subscriptions.headerTitle')).toBe('')
  expect(i18n.translate('subscriptions.headerTitle', 'Preferences')).toBe('Preferences')
  // Plain objects inherit `constructor` as a function; only strings count as texts.
  expect(i18n.translateIfKnown('constructor')).toBe('')

  await speak(BRAZIL, 'pt-BR')
  expect(i18n.translate('global.signIn')).toBe('Sign In')
  // A fallback goes before the English text, which the line above gets without one.
  expect(i18n.translate('global.signIn', 'Entrar')).toBe('Entrar')
  expect(i18n.currentLanguage()).toBe('pt-br')
})

test('what has no translation reads in the English of its site', async () => {
  i18n.init(UK)
  await i18n.loadLanguage('en-UK')
  // Polish has not been loaded here, so the lookup runs on to the English of the UK site.
  i18n.setLanguage('pl')
  expect(i18n.translate('subscriptions.headerTitle')).toBe('Set Your Account Preferences')

  await speak(BRAZIL, 'pt-BR')
  expect(i18n.translate('global.signIn')).toBe('Sign In')
  expect(i18n.trServiceData('BLACK')).toBe('BLACK')
})

test('a change of site applies the same language anew', async () => {
  await speak(SPAIN, 'en-ES')
  expect(i18n.translate('lotdetails.lotInfo.color')).toBe('Colour')
  // Codes are compared in lower case, so this is the current language and the call returns early.
  i18n.setLanguage('EN-es')
  expect(i18n.translate('lotdetails.lotInfo.color')).toBe('Colour')

  // A new site code clears the current language, which then reads as "en-us" by default; the
  // tables change only with the next `setLanguage`.
  i18n.init(US)
  expect(i18n.currentLanguage()).toBe('en-us')
  i18n.setLanguage('en-US')
  expect(i18n.translate('lotdetails.lotInfo.color')).toBe('Color')
})

test('a control speaks the language that is being chosen', async () => {
  expect(i18n.translateForLangCode('global.cancel', 'de-de')).toBe('Abbrechen')
  // Only the table of the given code is read, not that of its parent, so the parent comes as a
  // second code.
  expect(i18n.translateForLangCode('global.backButton', 'de-de', undefined, 'de')).toBe('Zurück')
  expect(i18n.translateForLangCode('global.backButton', 'pt-br')).toBe('Back')
  expect(i18n.currentLanguage()).toBe('en-us')
})

test('English shows the texts of the services as they come', () => {
  expect(i18n.trServiceData('BURG')).toBe('BURG')
  expect(i18n.trServiceData(undefined)).toBeUndefined()
  // Even in English this one looks the code up, under "burg" in the base table; an unknown word
  // such as "Lime" comes back as it was.
  expect(i18n.trServiceDataEN('BURG')).toBe('BURGUNDY')
  expect(i18n.trServiceDataEN('Lime')).toBe('Lime')
  expect(i18n.trServiceDataEN(undefined)).toBe('')
})

test('German translates the texts of the services, whatever their case', async () => {
  await speak(GERMANY, 'de-de')
  expect(i18n.trServiceData('BLACK')).toBe('Schwarz')
  expect(i18n.trServiceDataEN('SILVR')).toBe('Silber')
  expect(i18n.trServiceData('Focus')).toBe('Focus')
  expect(i18n.trServiceData(undefined)).toBe('')
  expect(i18n.trServiceData(4)).toBe(4)
  // The parts are trimmed and joined anew, so the missing space after the first comma appears;
  // parts without a translation stay.
  expect(i18n.trServiceList('Cruise control,Air conditioning (automatic), Hail')).toBe('Cruise control, Air conditioning (automatic), Hagel')
})

test('countries bear the names of the language, regions only where they have one', async () => {
  await speak(US, 'pl')
  expect(i18n.trServiceData('Georgia')).toBe('Gruzja')
  expect(i18n.trServiceData('CTE D"IVOIRE')).toBe('Wybrzeże Kości Słoniowej')
  // Region names skip the table of countries, or the American state would become "Gruzja" too.
  expect(i18n.regionName('Georgia')).toBe('Georgia')
  // A region without a translation gets capitals at its start and after each space or hyphen.
  expect(i18n.regionName('kujawsko-pomorskie')).toBe('Kujawsko-Pomorskie')

  await speak(GERMANY, 'de-de')
  expect(i18n.regionName('Bavaria')).toBe('Bayern')
  await speak(GERMANY, 'en-DE')
  expect(i18n.regionName('bavaria')).toBe('bavaria')
})

test.each([
  ['sp-es-es', 'es-ES', 'en'],
  ['FR-CA', 'fr-CA', 'en'],
  ['fi', 'fi-FL', 'en'],
  ['de-de', 'de', 'de'],
  ['pt-BR', 'en', 'en'],
  ['', 'en', 'en'],
])('web pages and build sheets of "%s" are in %s and %s', (code, webPages, buildSheets) => {
  // Upper and lower case make no difference, and "pt-BR" and an empty code get English for both.
  expect(languageRegistry.getP6MemberLangCodeForOurLang(code)).toBe(webPages)
  expect(languageRegistry.getBuildSheetLangCode(code)).toBe(buildSheets)
})
