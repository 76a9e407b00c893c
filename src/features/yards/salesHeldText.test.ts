/*
 * Checks the sentence on a yard's regular sale, from the raw day and time to the words and clock
 * of a locale or language.
 */
import { afterEach, expect, test } from 'vitest'
import { dateTimeUtils } from '../../i18n/dateTimeUtils'
import { i18n } from '../../i18n/i18n'
import { siteRegistry } from '../../site/siteRegistry'
import { salesHeldText } from './salesHeldText'

// The locale is shared module state, so it is put back after each test.
afterEach(() => dateTimeUtils.setUserTimeZoneAndLocale(undefined, 'en'))

test.each([
  ['en', '09:00 CST', 'Sales Held Monday at 9:00\u00a0am CST'],
  ['en', '00:15 CST', 'Sales Held Monday at 12:15\u00a0am CST'],
  ['de', '14:30 CET', 'Sales Held Monday at 14:30 CET'],
  ['fi', '18:00 EET', 'Sales Held Monday at 18:00 EET'],
])('where the site writes dates as "%s", a sale at %s reads "%s"', (locale, saleTime, text) => {
  dateTimeUtils.setUserTimeZoneAndLocale(undefined, locale)
  expect(salesHeldText({ saleDay: 'EVERY Monday', saleTime })).toBe(text)
})

test.each([
  ['US', 'es-ES', 'Subastas: lunes, 2:30\u00a0p.\u00a0m. CST'],
  ['MEA', 'ar', 'المزادات: الاثنين، الساعة \u20682:30\u00a0م CST\u2069'],
  ['US', 'fr-CA', 'Encans\u00a0: lundi à 14:30 CST'],
] as const)('on %s in %s an afternoon stays one', async (name, language, text) => {
  i18n.init(siteRegistry.siteCodes[name])
  await i18n.loadLanguage(language)
  i18n.setLanguage(language)
  expect(salesHeldText({ saleDay: 'EVERY Monday', saleTime: '14:30 CST' })).toBe(text)
})
