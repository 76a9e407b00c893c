import { languageRegistry } from '../i18n/languageRegistry'
import { BRAND_CONFIG } from '../site/buildSettings'
import type { LanguageOption, SiteDefinition } from '../site/siteDefinition'
import { siteRegistry } from '../site/siteRegistry'

/** The sites of this build's brand that a user may choose, in the chooser's order. */
export const sitesOnOffer = (): SiteDefinition[] =>
  BRAND_CONFIG.hasCountries
    ? siteRegistry.getMobileSitesList()
    : Object.values(siteRegistry.siteCodes).filter((site) => site.parentAppSiteCode === BRAND_CONFIG.USER_DEFAULT_SITECODE)

/** Countries that have no site of their own name. */
const SERVED_BY: Record<string, string> = { GB: 'UK', AE: 'MEA', BH: 'MEA', OM: 'MEA' }

/** What somebody is likely to choose whose device is set to "de-DE". */
export function proposeRegion(locale: string): { site: SiteDefinition; languageCode: string } {
  const [language, ...parts] = locale.split('-')
  const country = parts.find((part) => /^[A-Z]{2}$/.test(part)) ?? ''
  const sites = sitesOnOffer()
  // Brazilian Portuguese reads in English, so that a site's English is the last that does.
  const findSpoken = ({ availableLanguages }: SiteDefinition) =>
    availableLanguages?.findLast(({ languageCode }) => languageRegistry.getLanguage(languageCode) === language)?.languageCode
  const site = sites.find(({ countryCode }) => countryCode === (SERVED_BY[country] ?? country)) ?? sites.find(findSpoken) ?? sites[0]
  return { site, languageCode: spokenLanguage(site, findSpoken(site)) }
}

/** The wanted language where the site speaks it, else the site's own, whose code may differ from that of its first entry. */
export function spokenLanguage({ availableLanguages = [], defaultlanguageCode }: SiteDefinition, wanted: string | undefined): string {
  const isOffered = availableLanguages.slice(1).some(({ languageCode }) => languageCode === wanted)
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
