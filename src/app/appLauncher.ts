import { lastSearchOffer } from '../features/search/lastSearchOffer'
import { i18n } from '../i18n/i18n'
import { languageRegistry } from '../i18n/languageRegistry'
import { deviceLocale } from '../platform/deviceLocale'
import { logFailure } from '../platform/logFailure'
import { setPageLanguage } from '../platform/pageLanguage'
import { emptyPictureCache } from '../platform/pictureCache'
import { finishPushRemoval } from '../platform/pushService'
import { queryClient } from '../services/queryClient'
import { nameDevice } from '../services/serviceSite'
import { setApplicationStart } from '../shell/applicationStart'
import { navigation } from '../shell/navigation'
import { openHome } from '../shell/openHome'
import { proposeRegion, spokenLanguage } from '../shell/regionChoice'
import { updateRoutes } from '../shell/routes'
import { userDefaults, type UserDefaults } from '../shell/userDefaults'
import { BRAND_CONFIG } from '../site/buildSettings'
import type { SiteDefinition } from '../site/siteDefinition'
import { siteRegistry } from '../site/siteRegistry'
import { appStateStore, restoreAppState } from '../state/appStateStore'
import { readLastKnown } from '../state/lastKnown'
import { createRequestTickets } from '../state/requestTickets'
import { countryStore } from '../state/site/countryStore'
import { onMaintenance, settingsActions } from '../state/site/settingsActions'
import { bootstrapApp } from './appBootstrap'
import { followDisplaySettings } from './followDisplaySettings'
import { followMember } from './followMember'
import { followNetwork } from './followNetwork'
import { followPurchases } from './followPurchases'
import { registerScreens } from './registerScreens'

const starts = createRequestTickets()

/** The language of the page's texts: English where others could not be had. */
function textLanguage(code: string): string {
  return languageRegistry.getTable(code.toLowerCase()) ? languageRegistry.getLanguage(code) : 'en'
}

function openFirstScreen(site: SiteDefinition) {
  const { WEBVIEW, SPLASH_SCREEN, DRAWER } = updateRoutes()
  if (site.isWebViewSite) navigation.startSingleScreenApp({ screen: WEBVIEW })
  else if (BRAND_CONFIG.hasCountries) navigation.startSingleScreenApp({ screen: SPLASH_SCREEN, drawer: DRAWER })
  else openHome()
}

async function readSettings(): Promise<UserDefaults | undefined> {
  try {
    return await userDefaults.getUserDefaults()
  } catch (error) {
    logFailure('The settings could not be read', error)
    return undefined
  }
}

/** The device may lose the choice of region and keep the state of the last run; the two have to go together. */
function settingsOfLastRun(): UserDefaults | undefined {
  const { siteConfig, settings } = appStateStore.getState()
  return siteConfig.siteCode ? { siteCode: siteConfig.siteCode, languageCode: settings.userLanguageCode ?? '' } : undefined
}

export const appLauncher = {
  /** Runs once, when the application opens. */
  async launch(): Promise<void> {
    emptyPictureCache()
    setApplicationStart(appLauncher.startApp)
    onMaintenance(() => navigation.startSingleScreenApp({ screen: updateRoutes().MAINTENANCE_PAGE }))
    await nameDevice()
    const [settings] = await Promise.all([readSettings(), restoreAppState(), lastSearchOffer.read(), readLastKnown()])
    followDisplaySettings()
    followNetwork()
    await appLauncher.startApp(settings?.siteCode ? settings : settingsOfLastRun())
    followMember()
    followPurchases()
    // Not every site asks for a token, which would remove the last member's first.
    finishPushRemoval().catch((error) => logFailure('The device still gets the notifications of who has signed out', error))
  },

  /** Opens the application on a site and in a language; again whenever one of them changes. */
  async startApp(settings: UserDefaults | undefined): Promise<void> {
    const brand = BRAND_CONFIG.USER_DEFAULT_SITECODE
    const served = BRAND_CONFIG.hasCountries ? settings?.siteCode : brand
    const site = siteRegistry.getSiteBySiteCode(served ?? brand)
    // Who has not chosen yet is greeted in the language of the device.
    const spoken = settings ? { site, languageCode: spokenLanguage(site, settings.languageCode) } : proposeRegion(deviceLocale())
    const language = spoken.languageCode
    const isLastChoice = starts.take()
    i18n.init(spoken.site)
    await i18n.loadLanguage(language)
    if (!isLastChoice()) return
    i18n.setLanguage(language)
    setPageLanguage(textLanguage(language))

    // Open screens may have asked for the new site or language already: of the former site, in the former language.
    queryClient.clear()
    countryStore.clear()

    // Without a pause from here on: the first answers may call for the maintenance screen in place of the first one.
    registerScreens()
    bootstrapApp(served)
    if (served) appStateStore.dispatch(settingsActions.setUserLanguageCode(language))
    openFirstScreen(site)
  },
}
