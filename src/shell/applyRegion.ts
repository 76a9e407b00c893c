import { logFailure } from '../platform/logFailure'
import { memberApi } from '../services/memberApi'
import { siteRegistry } from '../site/siteRegistry'
import { appStateStore } from '../state/appStateStore'
import { earlierSignIn } from '../state/member/earlierSignIn'
import { settingsActions } from '../state/site/settingsActions'
import { siteConfigActions } from '../state/site/siteConfigActions'
import { restartApplication } from './applicationStart'
import { spokenLanguage } from './regionChoice'
import { userDefaults, type UserDefaults } from './userDefaults'

interface ApplyOptions {
  /** Closes the chooser, where the application runs on behind it. */
  close?: () => void
  /** The maintenance screen is left by starting again, also in the same region. */
  restartsAlways?: boolean
}

/** Makes the application run in the chosen site and language. */
export async function applyRegion(chosen: UserDefaults, { close, restartsAlways }: ApplyOptions = {}): Promise<void> {
  // A site's own language has one code, whichever entry of a list stands for it: the sale looks for its sounds under that one.
  const choice = { ...chosen, languageCode: spokenLanguage(siteRegistry.getSiteBySiteCode(chosen.siteCode), chosen.languageCode) }
  const { dispatch, getState } = appStateStore
  const { siteConfig, settings } = getState()
  const isNewSite = choice.siteCode !== siteConfig.siteCode
  const isNewLanguage = choice.languageCode !== (settings.userLanguageCode || siteConfig.defaultlanguageCode)

  memberApi.downloadSounds(choice.languageCode.toLowerCase()).catch((error) => logFailure('Auction sounds were not loaded', error))
  await userDefaults.saveSettings(choice)

  if (isNewSite) {
    await earlierSignIn.forget()
    await dispatch(siteConfigActions.resetStateWithSiteConfig(choice))
  }
  dispatch(settingsActions.setUserLanguageCode(choice.languageCode))

  if (isNewSite || isNewLanguage || restartsAlways) await restartApplication(choice)
  else close?.()
}
