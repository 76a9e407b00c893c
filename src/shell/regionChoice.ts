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

/** Countries that have no site of their own name. */
const SERVED_BY: Record<string, string> = { GB: 'UK', AE: 'MEA', BH: 'MEA', OM: 'MEA' }

/** What somebody is likely to choose whose device is set to "de-DE". */
export function proposeRegion(locale: string): { site: SiteDefinition; languageCode: string } {
  const [language, ...parts] = locale.split('-')
  const country = parts.find((part) => /^[A-Z]{2}$/.test(part)) ?? ''
  const sites = sitesOnOffer()
  const site = sites.find(({ countryCode }) => countryCode === (SERVED_BY[country] ?? country)) ?? sites[0]
  const spoken = site.availableLanguages?.find(({ languageCode }) => languageCode.toLowerCase().startsWith(`${language}-`))
  return { site, languageCode: spoken?.languageCode ?? spokenLanguage(site, undefined) }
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
