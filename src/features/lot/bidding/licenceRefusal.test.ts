import { expect, test } from 'vitest'
import { i18n } from '../../../i18n/i18n'
import { siteRegistry } from '../../../site/siteRegistry'
import { licenceRefusal } from './licenceRefusal'

test.each([
  ['a vehicle for parts', 'QXVLUK', 'CAT B - BREAKER', /CAT B - BREAKER/, ['CategoryBBuyer', 'Partlane']],
  ['another category', 'QXVLIE', 'CAT N', /CAT N/, []],
  ['no category', 'QXVLUK', '', /Category B/, []],
])('%s', (_, siteCode, category, words, pages) => {
  const parts = licenceRefusal(category, siteCode)!
  expect(parts[0].text).toMatch(words)
  expect(parts.flatMap(({ link }) => link ?? [])).toEqual(pages)
})

test('sites without these categories have nothing to add', () => {
  expect(licenceRefusal('CAT B - BREAKER', 'QXVLUS')).toBeUndefined()
})

test('the category is told in the language of the reader', async () => {
  i18n.init(siteRegistry.siteCodes.UK)
  await i18n.loadLanguage('pl')
  i18n.setLanguage('pl')
  expect(licenceRefusal('CAT B - BREAKER', 'QXVLUK')![0].text).toContain('„Kat. B – na części”')
})
