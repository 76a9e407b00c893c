/*
 * Checks that the word for the kind stands before the noun in English and after it in Spanish and
 * Polish, once the language is loaded.
 */
import { expect, test } from 'vitest'
import { i18n } from '../../i18n/i18n'
import { siteRegistry } from '../../site/siteRegistry'
import { membershipName } from './membershipName'

test.each([
  ['en-US', 'Premier Membership'],
  ['es-ES', 'Membresía Premier'],
  ['pl', 'Członkostwo Premier'],
])('%s has the name on its own side', async (language, name) => {
  i18n.init(siteRegistry.siteCodes.US)
  await i18n.loadLanguage(language)
  i18n.setLanguage(language)
  expect(membershipName('membership.premier')).toBe(name)
})
