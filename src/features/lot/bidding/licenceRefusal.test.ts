/*
 * Checks the message parts for a bid refused for want of a licence, by error code, category, site
 * and language.
 */
import { expect, test } from 'vitest'
import { i18n } from '../../../i18n/i18n'
import { siteRegistry } from '../../../site/siteRegistry'
import { licenceRefusal } from './licenceRefusal'

const { IE, UK, US } = siteRegistry.siteCodes

// The last column lists the links in order; a missing category falls back to "Category B" and gets
// no links.
test.each([
  ['a vehicle for parts', UK, 'CAT B - BREAKER', /CAT B - BREAKER/, ['CategoryBBuyer', 'Partlane']],
  ['another category', IE, 'CAT N', /CAT N/, []],
  ['no category', UK, '', /Category B/, []],
])('%s', (_, site, category, words, pages) => {
  const parts = licenceRefusal('C218502', category, site)!
  expect(parts[0].text).toMatch(words)
  expect(parts.flatMap(({ link }) => link ?? [])).toEqual(pages)
})

test('sites without these categories have nothing to add, nor has any other refusal', () => {
  expect(licenceRefusal(5024, 'CAT B - BREAKER', UK)).toBeUndefined()
  expect(licenceRefusal('C218502', 'CAT B - BREAKER', US)).toBeUndefined()
})

test('the category is told in the language of the reader', async () => {
  i18n.init(UK)
  await i18n.loadLanguage('pl')
  // Nothing sets the language back, so the cases that expect English words come before this one.
  i18n.setLanguage('pl')
  expect(licenceRefusal('5004', 'CAT B - BREAKER', UK)![0].text).toContain('„Kat. B – na części”')
})
