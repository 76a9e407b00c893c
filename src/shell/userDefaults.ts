import { commonUtils } from '../i18n/commonUtils'
import { logFailure } from '../platform/logFailure'
import { storage } from '../platform/storage'
import { ENDPOINT_CONFIG } from '../site/buildSettings'
import type { SiteCode } from '../site/siteDefinition'

/** The site and the language that the user chose. */
export interface UserDefaults {
  siteCode: SiteCode
  languageCode: string
}

export const userDefaults = {
  /** Nothing while no site has been chosen. Rejects when the device's storage cannot be read. */
  async getUserDefaults(): Promise<UserDefaults | undefined> {
    const text = await storage.getItem(ENDPOINT_CONFIG.USER_DEFAULTS_STORAGE_KEY)
    return (commonUtils.tryParseJson(text) || undefined) as UserDefaults | undefined
  },

  /** Lays the choice over what is stored. A choice that cannot be stored still holds for this run. */
  async saveSettings(choice: Partial<UserDefaults>): Promise<void> {
    try {
      const stored = await userDefaults.getUserDefaults()
      await storage.setItem(ENDPOINT_CONFIG.USER_DEFAULTS_STORAGE_KEY, JSON.stringify({ ...stored, ...choice }))
    } catch (error) {
      logFailure('The choice of region was not stored', error)
    }
  },
}
