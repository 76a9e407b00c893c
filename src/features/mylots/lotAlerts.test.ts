/*
 * Checks which dates and documents the message about a certificate of export contains for a
 * status, and how the address of a document is encoded.
 */
import { expect, test } from 'vitest'
import { dateTimeUtils } from '../../i18n/dateTimeUtils'
import { coeMessage, documentAddress } from './lotAlerts'

const details = {
  coeSentDateUTC: '2026-03-01T23:30:00Z', coeSentDocumentUrl: 'sent.pdf',
  coeReceivedDateUTC: '2026-03-09T10:00:00Z', coeReceivedDocumentUrl: 'received.pdf',
  coeReversedDateUTC: '2026-03-12T10:00:00Z',
}

// All three rows use the same details, so the status alone decides: REVERSED leaves out the
// received date and its document although both are there.
test.each([
  ['ACCEPTED', ['Delivered to Member Date: 03/02/2026', 'Accepted Date: 03/09/2026'], ['received.pdf', 'sent.pdf']],
  ['REVERSED', ['Delivered to Member Date: 03/02/2026', 'Reversed Date: 03/12/2026'], ['sent.pdf']],
  ['UNSENT', [], []],
])('a certificate of export that is %s', (status, dates, documents) => {
  // 23:30 UTC on 1 March is 00:30 on 2 March in Berlin, hence the expected 03/02/2026.
  dateTimeUtils.setUserTimeZoneAndLocale(undefined, undefined, 'Europe/Berlin')
  const message = coeMessage(status, details)
  expect(message.text.split('\n').filter((line) => line.includes(' Date: '))).toEqual(dates)
  expect(message.documents.map(({ location }) => location)).toEqual(documents)
})

test.each([
  ['MBRINV/41.pdf', 'MBRINV%2F41.pdf'],
  ['MBRINV%2F41.pdf', 'MBRINV%2F41.pdf'],
  ['coe/100%.pdf', 'coe%2F100%25.pdf'],
])('the place %s of a document is encoded once', (location, place) => {
  expect(documentAddress(location)).toMatch(`/gs/document?entityLocation=${place}`)
})
