import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { afterEach, expect, test, vi } from 'vitest'
import { siteRegistry } from '../site/siteRegistry'
import { dateTimeUtils } from './dateTimeUtils'
import { languageRegistry, type StringTable } from './languageRegistry'
import { translator } from './translator'

const { US, GERMANY, SPAIN, FINLAND } = siteRegistry.siteCodes

const SPANISH = {
  'dates.months': 'Enero Febrero Marzo', 'dates.monthsInDate': 'enero febrero marzo',
  'dates.weekdays': 'domingo lunes martes miércoles jueves viernes sábado', 'dates.dayMonthYear': '#{day} de #{month} de #{year}',
}
const POLISH = {
  'dates.months': 'Styczeń Luty Marzec', 'dates.monthsInDate': 'stycznia lutego marca',
  'dates.weekdays': 'niedziela poniedziałek wtorek środa czwartek piątek sobota', 'dates.dayMonthYear': '#{day} #{month} #{year}',
}
const FINNISH = {
  'dates.months': 'Tammikuu Helmikuu Maaliskuu', 'dates.monthsInDate': 'tammikuuta helmikuuta maaliskuuta',
  'dates.weekdays': 'sunnuntai maanantai tiistai keskiviikko torstai perjantai lauantai', 'dates.dayMonthYear': '#{day}. #{month} #{year}',
}
const TABLES: Record<string, StringTable> = { 'es-es': SPANISH, pl: POLISH, fi: FINNISH }

afterEach(() => vi.restoreAllMocks())

test.each([
  [US, 'en-US', 'Monday, March 09, 2026', 'March 9, 2026', 'March'],
  [GERMANY, 'de-de', 'Montag, 9. März 2026', '9. März 2026', 'März'],
  [GERMANY, 'en-DE', 'Monday, 9 March 2026', '9 March 2026', 'March'],
  [GERMANY, 'de-es', 'lunes, 9 de marzo de 2026', '9 de marzo de 2026', 'Marzo'],
  [GERMANY, 'de-pl', 'poniedziałek, 9 marca 2026', '9 marca 2026', 'Marzec'],
  [SPAIN, 'sp-es-es', 'lunes, 9 de marzo de 2026', '9 de marzo de 2026', 'Marzo'],
  [SPAIN, 'de', 'Montag, 9. März 2026', '9. März 2026', 'März'],
  [FINLAND, 'fi', 'maanantai 9. maaliskuuta 2026', '9. maaliskuuta 2026', 'Maaliskuu'],
  [US, 'pl', 'poniedziałek, marca 09, 2026', 'marca 9, 2026', 'Marzec'],
])('on $siteCode in %s', async (site, language, full, long, month) => {
  const loaded = languageRegistry.getTable
  vi.spyOn(languageRegistry, 'getTable').mockImplementation((code) => TABLES[code] ?? loaded(code))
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
