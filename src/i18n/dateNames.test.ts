import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { siteRegistry } from '../site/siteRegistry'
import { dateTimeUtils } from './dateTimeUtils'
import type { StringTable } from './languageRegistry'
import { translator } from './translator'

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
  await translator.loadLanguage(language)
  translator.setLanguage(language)
  dateTimeUtils.setUserTimeZoneAndLocale('UTC', site.defaultLocale)
  expect(dateTimeUtils.getLocalFullDate('', '20260309')).toBe(full)
  expect(dateTimeUtils.getDateByFormat('20260309', 'LL')).toBe(long)
  expect(dateTimeUtils.getDateByFormat('20260309', 'MMMM')).toBe(month)
})

test('every language has all its names', () => {
  const counts = { months: 12, monthsInDate: 12, weekdays: 7, shortWeekdays: 7, countdownUnits: 3 }
  const folder = join(__dirname, 'tables')
  const wrong = readdirSync(folder).flatMap((file) => {
    const table: StringTable = JSON.parse(readFileSync(join(folder, file), 'utf8'))
    return Object.entries(counts)
      .filter(([name, count]) => (table[`dates.${name}`]?.split(' ').length ?? count) !== count)
      .map(([name]) => `${file}: ${name}`)
  })
  expect(wrong).toEqual([])
})
