import { useEffect, useRef, useState } from 'react'
import { device } from '../../platform/device'
import { storage } from '../../platform/storage'
import { openHome } from '../../shell/openHome'
import { RegionDialog } from '../../shell/RegionDialog'
import { ScreenLoading } from '../../shell/ScreenLoading'
import { ENDPOINT_CONFIG } from '../../site/buildSettings'
import { appStateStore, useAppState } from '../../state/appStateStore'
import { settingsActions } from '../../state/site/settingsActions'
import { useDialog } from '../../ui/useDialog'
import { IntroSlider } from './IntroSlider'
import { introMarker, introSlides, showsIntro } from './introSlides'

const markerKey = () => `${ENDPOINT_CONFIG.USER_DEFAULTS_STORAGE_KEY}_QARVEL_SPLASH_SCREEN`

async function finish() {
  const { siteConfig } = appStateStore.getState()
  openHome()
  await storage.setItem(markerKey(), introMarker(siteConfig.appVersion)).catch(() => {})
  // Without a country nobody knows yet whom to ask.
  if (siteConfig.siteCode) await appStateStore.dispatch(settingsActions.getAppVersionsToUpdate(device.platformName))
}

/** Opens every run of the main brand: the introduction once a version, otherwise straight to the home screen. */
export function SplashScreen() {
  const openDialog = useDialog()
  const site = useAppState((state) => state.siteConfig)
  const [isIntroducing, setIsIntroducing] = useState(false)
  const hasLeft = useRef(false)

  useEffect(() => {
    const { appVersion } = appStateStore.getState().siteConfig
    const decide = (stored: string | null) => (showsIntro(stored, appVersion) ? setIsIntroducing(true) : void finish())
    storage.getItem(markerKey()).then(decide, () => decide(null))
  }, [])

  /** The other button can be pressed while one still waits for the phone's question about notifications. */
  function leave() {
    if (!hasLeft.current) void finish()
    hasLeft.current = true
  }

  if (!isIntroducing) return <ScreenLoading />
  return (
    <IntroSlider
      slides={introSlides(site.isGlobalStack)}
      firstIndex={site.siteCode ? 1 : 0}
      onChooseRegion={() => openDialog(<RegionDialog />)}
      onDone={leave}
    />
  )
}
