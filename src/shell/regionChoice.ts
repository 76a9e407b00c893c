import { BRAND_CONFIG } from '../site/buildSettings'
import type { LanguageOption, SiteDefinition } from '../site/siteDefinition'
import { siteRegistry } from '../site/siteRegistry'

/** The sites of this build's brand that a user may choose, in the chooser's order. */
export function sitesOnOffer(): SiteDefinition[] {
  const ofBrand = Object.values(siteRegistry.siteCodes).filter(
    (site) => site.parentAppSiteCode === BRAND_CONFIG.USER_DEFAULT_SITECODE,
  )
  if (BRAND_CONFIG.USER_DEFAULT_SITECODE !== 'QXVLUS') return ofBrand
  return siteRegistry.getMobileSitesList().flatMap(({ countryCode }) => ofBrand.find((site) => site.countryCode === countryCode) ?? [])
}

/** The wanted language where the site speaks it, else the site's own. */
export function spokenLanguage({ availableLanguages = [], defaultlanguageCode }: SiteDefinition, wanted: string | undefined): string {
  const isOffered = availableLanguages.some(({ languageCode }) => languageCode === wanted)
  return (isOffered && wanted) || defaultlanguageCode || 'en-US'
}

/**
 * The entry of a site's languages that a code means. Some codes, a site's own default among them, name the language on
 * which one of the site's languages builds.
 */
export function languageOption({ availableLanguages = [], defaultlanguageCode }: SiteDefinition, code = defaultlanguageCode): LanguageOption {
  const named = availableLanguages.find(({ languageCode, parentLangCode }) => languageCode === code || parentLangCode === code)
  return named ?? availableLanguages[0]
}
