/*
 * Compares the running build with the limits in the settings as soon as these are there, and shows
 * either an offer that can be cancelled or an alert that returns after each press. The offer
 * stores the time at which it was shown, and the next check measures from that. Both lead to the
 * store page for the platform.
 */
import { useEffect } from 'react'
import { i18n } from '../../i18n/i18n'
import { showAlert } from '../../platform/alert'
import { device } from '../../platform/device'
import { openLink } from '../../platform/openLink'
import { appInfo, BRAND_CONFIG } from '../../site/buildSettings'
import { appStateStore, useAppState } from '../../state/appStateStore'
import { settingsActions } from '../../state/site/settingsActions'
import { versionNotice } from './versionNotice'

function openStorePage() {
  const pages = device.platformName === 'ios' ? appInfo.iOSAppURLMap : appInfo.andrAppURLMap
  void openLink(pages[BRAND_CONFIG.USER_DEFAULT_SITECODE])
}

/** There is no way past it: it comes back as soon as it has been answered. */
function insistOnUpdate() {
  const update = () => {
    openStorePage()
    insistOnUpdate()
  }
  showAlert(i18n.translate('home.outdated'), i18n.translate('home.outdated.update'), [{ text: i18n.translate('global.ok'), onPress: update }], { isForAll: true })
}

function offerUpdate() {
  // Stored before any answer, so a cancelled offer counts as shown too.
  appStateStore.dispatch(settingsActions.storeAlertShownTime(Date.now()))
  showAlert(i18n.translate('global.warning'), i18n.translate('home.outdated'), [
    { text: i18n.translate('global.cancel'), style: 'cancel' },
    { text: i18n.translate('global.ok'), onPress: openStorePage },
  ], { isForAll: true })
}

/**
 * Kept outside the hook: a home screen that mounts anew must not start a second chain of alerts.
 */
let isInsisting = false

export function useVersionAlert() {
  const versions = useAppState((state) => state.settings.versions)
  useEffect(() => {
    if (!versions || isInsisting) return
    // Read without subscribing, so storing a new time does not run the effect again.
    const { lastAlertShownTime = 0 } = appStateStore.getState().settings
    const notice = versionNotice(appInfo.clientVersion, versions, lastAlertShownTime, Date.now())
    if (notice === 'offered') offerUpdate()
    if (notice !== 'forced') return
    isInsisting = true
    insistOnUpdate()
  }, [versions])
}
