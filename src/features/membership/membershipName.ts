import { i18n } from '../../i18n/i18n'
import { languageRegistry } from '../../i18n/languageRegistry'
import type { TextKey } from '../../i18n/textKey'

/** "Premier Membership" in English, "Membresía Premier" in Spanish. */
const NAME_COMES_LAST = ['ar', 'es', 'fr', 'pl', 'ro', 'ru']

/** What a kind of membership is called, or somebody who has it. */
export function membershipName(nameKey: TextKey, nounKey: 'membership.Membership' | 'global.member' = 'membership.Membership'): string {
  const words = [i18n.translate(nameKey), i18n.translate(nounKey)]
  return (NAME_COMES_LAST.includes(languageRegistry.getLanguage(i18n.currentLanguage())) ? words.reverse() : words).join(' ')
}
