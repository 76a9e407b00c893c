/*
 * Checks the row that `describeDocument` makes of a document, on American, British and German
 * sites. Each case lays its changes over one passport, then compares facts, status with tone, and
 * reason as one flat list, so their order counts as well.
 */
import { expect, test } from 'vitest'
import { dateTimeUtils } from '../../i18n/dateTimeUtils'
import type { MemberDocument } from '../../services/documentConverters'
import type { SiteDefinition } from '../../site/siteDefinition'
import { siteRegistry } from '../../site/siteRegistry'
import { describeDocument } from './describeDocument'

/**
 * The days, 30 and 24, cannot be months, so a mix-up of day and month would show in the expected
 * lines.
 */
const passport: MemberDocument = {
  documentName: 'Passport', documentNumber: 'P1234567', documentStatus: 'PENDING', country: 'USA', state: 'CA',
  uploadDate: '20261230', expiryDate: '20290124',
}
const american = siteRegistry.siteCodes.US
const british = siteRegistry.siteCodes.UK
const german = siteRegistry.siteCodes.GERMANY

// The refused case keeps its state and expiry date, yet expects neither: the global stack leaves
// out the state, and a refusal hides the date. Its empty number leaves `USA` without a dot.
test.each<[string, Partial<MemberDocument>, SiteDefinition, (string | undefined)[]]>([
  ['on its way', {}, american, ['CA, USA · •••• 4567', 'Uploaded 12/30/2026', 'Pending: info']],
  ['day first', {}, british, ['CA, USA · •••• 4567', 'Uploaded 30/12/2026', 'Pending: info']],
  ['on the global stack', { state: '' }, german, ['USA · P123 ••••', 'Exp. Date 24.01.2029', 'Pending: info']],
  ['a short number', { documentNumber: '1234' }, american, ['CA, USA · 1234', 'Uploaded 12/30/2026', 'Pending: info']],
  [
    'soon to expire', { documentStatus: 'EXPIRES_IN_30_DAYS' }, american,
    ['CA, USA · •••• 4567', 'Uploaded 12/30/2026', 'Exp. Date 01/24/2029', 'Expires <30 days: danger'],
  ],
  [
    'refused', { documentStatus: 'REJECT', documentReasons: { reasonCode: 'BLURRED' }, documentNumber: '' }, german,
    ['USA', 'Rejected: danger', 'BLURRED'],
  ],
])('a document %s', (_, document, site, lines) => {
  // Has to come before `describeDocument`, which formats its dates through the same
  // `dateTimeUtils`.
  dateTimeUtils.setUserTimeZoneAndLocale('UTC', site.writesDayFirst ? 'en-GB' : site.defaultLocale)
  const { title, facts, status, reason } = describeDocument({ ...passport, ...document }, site)
  expect(title).toBe('Passport')
  expect([...facts, `${status.text}: ${status.tone}`, reason].filter(Boolean)).toEqual(lines)
})
