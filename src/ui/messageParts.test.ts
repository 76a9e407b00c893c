/*
 * Checks when messageParts replaces a message by the explanation of a refusal, and which links
 * come with it.
 */
import { expect, test } from 'vitest'
import { i18n } from '../i18n/i18n'
import { messageParts } from './messageParts'

/**
 * Translated here as messageParts does it, since a refusal without a known code is recognised by
 * exactly this text.
 */
const refusal = i18n.translate('biddingResponse.C218502_CStack')
const links = ['CategoryBBuyer', 'Partlane']

// Columns: title, site, message, words of the first part, and links in their order.
test.each([
  ['another message', 'QXVLUK', { text: 'Saved' }, /^Saved$/, []],
  ['a refusal by its code', 'QXVLIE', { text: '', responseCode: 5004, category: 'CAT B - BREAKER' }, /CAT B - BREAKER/, links],
  ['a refusal by its text', 'QXVLUK', { text: refusal, category: 'CAT B - BREAKER' }, /CAT B - BREAKER/, links],
  ['another category', 'QXVLUK', { text: '', responseCode: 'C218502', category: 'CAT N' }, /CAT N/, []],
  ['no category', 'QXVLUK', { text: refusal, category: '' }, /Category B/, []],
  ['another site', 'QXVLUS', { text: refusal, responseCode: 5004 }, /license/, []],
])('%s', (_, siteCode, message, words, pages) => {
  const parts = messageParts(message, siteCode)
  expect(parts[0].text).toMatch(words)
  // Parts without a link drop out here.
  expect(parts.flatMap(({ link }) => link ?? [])).toEqual(pages)
})
