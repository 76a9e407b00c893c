/*
 * Runs number parts through the formatter and compares the text. The site passed in decides
 * whether the ready-made `dataField1` is used; if not, the yard's own `siteCode` picks the British
 * or the Middle Eastern form.
 */
import { expect, it } from 'vitest'
import { siteRegistry } from '../site/siteRegistry'
import { formatYardPhone } from './formatYardPhone'
import type { PhoneParts } from './locationsConverter'

const { US, UK, MEA } = siteRegistry.siteCodes

/**
 * `dataField1` is always filled, so a row that should be put together from its parts fails if the
 * ready-made text slips through.
 */
const yard = (siteCode: string, areaCode: string, dataField: string, yardCountryCode?: string): PhoneParts =>
  ({ siteCode, areaCode, dataField, dataField1: `(${areaCode}) ${dataField}`, yardCountryCode })

// Oman's "0024" shrinks to "24" and "555010" splits into "55-5010"; joined without a space they
// give "2455-5010".
it.each([
  ['the full number as it comes on the site of the United States', US, yard('QXVLUS', '214', '5550112'), '(214) 5550112'],
  ['a British number with the zero that it lacked', UK, yard('QXVLUK', '1767', '5550101'), '01767 555 0101'],
  ['and not with two of them', UK, yard('QXVLUK', '01767', '5550101'), '01767 555 0101'],
  ['no British number that is cut off', UK, yard('QXVLUK', '01767', '555'), ''],
  ['six digits of Oman behind the code without its zeros', MEA, yard('QXVLMEA', '0024', '555010', 'OMN'), '2455-5010'],
  ['Bahrain alike', MEA, yard('QXVLMEA', '017', '555010', 'BHR'), '1755-5010'],
  ['seven digits of the Emirates with their zero', MEA, yard('QXVLMEA', '04', '5550101', 'ARE'), '04 555-0101'],
  ['nothing without an area code', MEA, yard('QXVLMEA', '', '5550101', 'ARE'), ''],
])('gives %s', (_, site, phone, text) => {
  expect(formatYardPhone(phone, site)).toBe(text)
})
