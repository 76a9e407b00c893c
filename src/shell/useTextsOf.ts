import { useEffect, useState } from 'react'
import { i18n } from '../i18n/i18n'
import type { TextKey } from '../i18n/textKey'
import type { LanguageOption } from '../site/siteDefinition'

/**
 * Translates for controls that speak a chosen language before it is applied: as soon as its texts are there. `text` takes
 * a key, `country` an English name.
 */
export function useTextsOf(language: LanguageOption) {
  const [spoken, setSpoken] = useState(language)
  useEffect(() => {
    let isWanted = true
    void i18n.loadLanguage(language.languageCode, language.parentLangCode).then(() => isWanted && setSpoken(language))
    return () => {
      isWanted = false
    }
  }, [language])
  const { languageCode, parentLangCode } = spoken
  const code = languageCode.toLowerCase()
  return {
    text: (key: TextKey) => i18n.translateForLangCode(key, code, undefined, parentLangCode?.toLowerCase()),
    country: (name = '') => i18n.trServiceDataForLangCode(name, code),
  }
}
