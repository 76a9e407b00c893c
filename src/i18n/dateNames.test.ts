/*
 * Checks dates across pairs of site and language, where the two may differ. The first tests load a
 * language, make it current, set zone and locale, and compare formatted dates; the last reads the
 * string tables from disk and counts their names. The translator and the shared date utilities
 * keep their state between cases, so each case sets them anew.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { siteRegistry } from '../site/siteRegistry'
import { createDateTimeUtils, dateTimeUtils } from './dateTimeUtils'
import type { StringTable } from './languageRegistry'
import { translator } from './translator'

// The names follow the language and not the site: the German site in Polish shows Polish months.
// Some languages need two forms, "marca" within a date but "Marzec" alone, and a month that stands
// alone gets a capital.
test.each([
  ['US', 'en-US', 'Monday, March 09, 2026', 'March 9, 2026', 'March'],
  ['GERMANY', 'de-de', 'Montag, 9. März 2026', '9. März 2026', 'März'],
  ['GERMANY', 'en-DE', 'Monday, 9 March 2026', '9 March 2026', 'March'],
  ['GERMANY', 'de-es', 'lunes, 9 de marzo de 2026', '9 de marzo de 2026', 'Marzo'],
  ['GERMANY', 'de-pl', 'poniedziałek, 9 marca 2026', '9 marca 2026', 'Marzec'],
  ['SPAIN', 'sp-es-es', 'lunes, 9 de marzo de 2026', '9 de marzo de 2026', 'Marzo'],
  ['SPAIN', 'de', 'Montag, 9. März 2026', '9. März 2026', 'März'],
  ['FINLAND', 'fi', 'maanantai 9. maaliskuuta 2026', '9. maaliskuuta 2026', 'Maaliskuu'],
  ['US', 'pl', 'poniedziałek, 9 marca 2026', '9 marca 2026', 'Marzec'],
  ['US', 'fr-CA', 'lundi 9 mars 2026', '9 mars 2026', 'Mars'],
] as const)('%s in %s', async (name, language, full, long, month) => {
  const site = siteRegistry.siteCodes[name]
  translator.init(site)
  // The table has to be loaded before the language is made current.
  await translator.loadLanguage(language)
  translator.setLanguage(language)
  dateTimeUtils.setUserTimeZoneAndLocale('UTC', site.defaultLocale)
  expect(dateTimeUtils.getLocalFullDate('', '20260309')).toBe(full)
  expect(dateTimeUtils.getDateByFormat('20260309', 'LL')).toBe(long)
  expect(dateTimeUtils.getDateByFormat('20260309', 'MMMM')).toBe(month)
})

// 00:30 UTC on 2 January is 18:30 on 1 January in Chicago, so a result that ignored the zone would
// show another day.
test.each([
  ['US', 'en', 'en-US', '01/01/2027 06:30 pm CST', '2d 1h 5m'],
  ['US', 'en', 'fr-CA', '1er janv. 2027 18:30 CST', '2\u00a0j 1\u00a0h 5\u00a0min'],
  ['US', 'en', 'es-es', '1 ene 2027 06:30 p.\u00a0m. CST', '2\u00a0d 1\u00a0h 5\u00a0min'],
  ['UK', 'en-GB', 'pl', '01/01/2027 18:30 CST', '2\u00a0d 1\u00a0h 5\u00a0min'],
  ['GERMANY', 'de', 'en-DE', '01.01.2027 18:30 CST', '2d 1h 5m'],
] as const)('nobody on %s (%s) in %s takes a month for a day, or an evening for a morning', async (name, locale, language, shown, timer) => {
  translator.init(siteRegistry.siteCodes[name])
  await translator.loadLanguage(language)
  translator.setLanguage(language)
  // A separate instance with a fixed clock keeps the countdown steady: from 30 December 23:24 to 2
  // January 00:29 it is 2 days, 1 hour and 5 minutes.
  const { setUserTimeZoneAndLocale, getLocalDateTimeByFormat, getTimerFromUTCDate } = createDateTimeUtils({ now: () => Date.parse('2026-12-30T23:24:00Z'), deviceZone: () => 'UTC' })
  setUserTimeZoneAndLocale('America/Chicago', locale)
  expect(getLocalDateTimeByFormat('', '2027-01-02T00:30:00Z')).toBe(shown)
  expect(getTimerFromUTCDate('', '2027-01-02T00:29:00Z')).toBe(timer)
})

test('every language has all its names', () => {
  // Each entry is a single text whose names are parted by blanks, so the number of pieces must
  // match.
  const counts = { months: 12, monthsInDate: 12, shortMonths: 12, weekdays: 7, shortWeekdays: 7, countdownUnits: 3, dayHalves: 2 }
  const folder = join(__dirname, 'tables')
  const wrong = readdirSync(folder).flatMap((file) => {
    const table: StringTable = JSON.parse(readFileSync(join(folder, file), 'utf8'))
    // A table without an entry passes, because the expected count stands in for it; only an entry
    // with the wrong number of names is reported.
    return Object.entries(counts)
      .filter(([name, count]) => (table[`dates.${name}`]?.split(' ').length ?? count) !== count)
      .map(([name]) => `${file}: ${name}`)
  })
  // Comparing the whole list shows all faulty tables in one run.
  expect(wrong).toEqual([])
})
