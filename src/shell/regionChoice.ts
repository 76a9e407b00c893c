import { BRAND_CONFIG } from '../site/buildSettings'
import type { SiteDefinition } from '../site/siteDefinition'
import { siteRegistry } from '../site/siteRegistry'
import type { UserDefaults } from './userDefaults'

/** The sites of this build's brand that a user may choose, in the chooser's order. */
export function sitesOnOffer(): SiteDefinition[] {
  const ofBrand = Object.values(siteRegistry.siteCodes).filter(
    (site) => site.parentAppSiteCode === BRAND_CONFIG.USER_DEFAULT_SITECODE,
  )
  if (BRAND_CONFIG.USER_DEFAULT_SITECODE !== 'QXVLUS') return ofBrand
  return siteRegistry.getMobileSitesList().flatMap(({ countryCode }) => ofBrand.find((site) => site.countryCode === countryCode) ?? [])
}

export type ChoiceEffect = 'close' | 'changeSite' | 'changeLanguage' | 'nothing'

/** What has to happen to make the application run in the chosen site and language. */
export function choiceEffect(chosen: UserDefaults, current: Partial<UserDefaults>, canCancel: boolean): ChoiceEffect {
  if (chosen.siteCode !== current.siteCode) return 'changeSite'
  if (chosen.languageCode !== current.languageCode) return 'changeLanguage'
  return canCancel ? 'close' : 'nothing'
}
