import { useEffect, useState } from 'react'
import { i18n } from '../i18n/i18n'
import type { LanguageOption } from '../site/siteDefinition'

/** Translates for buttons that speak a chosen language before it is applied: as soon as its texts are there. */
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
  return (key: string) => i18n.translateForLangCode(key, languageCode.toLowerCase(), undefined, parentLangCode?.toLowerCase())
}
