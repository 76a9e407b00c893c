/*
 * Shows a site's web page full screen and takes over when it navigates elsewhere. `webSiteStep`
 * sorts each address: the page keeps its own, some go out through `openLink`, and the rest name a
 * site and language, for which state and saved settings are changed before the application
 * restarts. `hasLedAway` lets one such departure through at a time, until the application becomes
 * active again.
 */
import { useEffect, useRef } from 'react'
import { AppState, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { device } from '../platform/device'
import { openLink } from '../platform/openLink'
import type { WebViewHandle } from '../platform/webViewTypes'
import { WebViewWrapper } from '../platform/WebViewWrapper'
import { siteRegistry } from '../site/siteRegistry'
import { useAppDispatch, useAppState } from '../state/appStateStore'
import { settingsActions } from '../state/site/settingsActions'
import { siteConfigActions } from '../state/site/siteConfigActions'
import { brandName } from '../ui/brandName'
import { theme } from '../ui/theme'
import { restartApplication } from './applicationStart'
import type { Navigator } from './Navigator'
import { spokenLanguage } from './regionChoice'
import { userDefaults } from './userDefaults'
import { webSiteStep } from './webSiteStep'

/** The whole application of a site that is served as a web page; links to other sites lead back into their own. */
export function WebViewSite({ navigator }: { navigator: Navigator }) {
  const site = useAppState((state) => state.siteConfig)
  const userLanguageCode = useAppState((state) => state.settings.userLanguageCode)
  const dispatch = useAppDispatch()
  const insets = useSafeAreaInsets()
  const page = useRef<WebViewHandle>(null)
  // A page goes on moving after it has led away; it may lead away again once the user has come back.
  const hasLedAway = useRef(false)

  useEffect(() => {
    const subscription = AppState.addEventListener('change', (activity) => {
      if (activity === 'active') hasLedAway.current = false
    })
    return () => subscription.remove()
  }, [])
  // Offers the back key to the page's own history first; other events give false, and so count as
  // unanswered here.
  useEffect(() => navigator.setOnNavigatorEvent(({ id }) => id === 'backPress' && page.current?.goBack()), [navigator])

  const follow = async (address: string) => {
    const step = webSiteStep(address)
    if (step.to === 'page' || hasLedAway.current) return
    // Set before the first await, so that a second navigation reported meanwhile finds it and is
    // dropped.
    hasLedAway.current = true
    if (step.to === 'browser') {
      page.current?.stopLoading()
      // There the stopped page stands in the history already.
      if (device.platformName === 'android') page.current?.goBack()
      await openLink(step.address)
      return
    }
    const { siteCode, languageCode } = step
    // The order matters: the state moves to the new site, then its language is set, then both are
    // saved, and the restart comes last because it replaces the open screens, this one included.
    await dispatch(siteConfigActions.resetStateWithSiteConfig({ siteCode, languageCode }))
    dispatch(settingsActions.setUserLanguageCode(languageCode))
    await userDefaults.saveSettings({ siteCode, languageCode })
    await restartApplication({ siteCode, languageCode })
  }

  // The address follows the stored site, and the language goes through `spokenLanguage`, which is
  // given both the site and the user's choice.
  const ownSite = siteRegistry.getSiteBySiteCode(site.siteCode)
  return (
    <View style={[styles.fill, { paddingTop: insets.top }]}>
      <WebViewWrapper
        ref={page}
        url={`${ownSite.defaultMobileBaseURL}?languageCode=${encodeURIComponent(spokenLanguage(ownSite, userLanguageCode))}`}
        title={brandName()}
        startInLoadingState
        keepsData
        onNavigate={follow}
      />
    </View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1, backgroundColor: theme.colors.brand } })
