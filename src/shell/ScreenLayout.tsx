/*
 * Frames one screen, or whichever of a pair is chosen, and decides what lies over it. Being in
 * sight gates the recorded route, the orientation lock, the offline message and the overlays, so a
 * covered screen stays mounted but quiet. Title bar and back key events enter through
 * `ScreenOpening`, become a step in `chooseLayoutStep`, and then either swap the pair here or call
 * the navigator method of that name. The content gets callbacks for the refresh button, the join
 * bar and offline news, which report back to `navigation` or to local state.
 */
import { useCallback, useEffect, useMemo, useState, type ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../i18n/i18n'
import { lockOrientation } from '../platform/orientation'
import { isTablet } from '../site/buildSettings'
import { useAppDispatch, useAppState } from '../state/appStateStore'
import { snackbarActions } from '../state/messages/snackbarActions'
import { BarRefresh, type BarRefreshButton } from '../ui/barRefresh'
import { DialogHost } from '../ui/DialogHost'
import { JoinBar } from '../ui/joinBar'
import { Layer } from '../ui/Layer'
import { LoadingSpinner } from '../ui/LoadingSpinner'
import { OfflineNews } from '../ui/offlineNews'
import { theme } from '../ui/theme'
import { chooseLayoutStep } from './chooseLayoutStep'
import { useCurrentRoute, useIsVisible, type PassedProps } from './currentRoute'
import { MembersOnly } from './MembersOnly'
import { navigation, type NavigatorEvent } from './navigation'
import type { LayoutHandler, Navigator } from './Navigator'
import { RegionDialog } from './RegionDialog'
import { getRoutes, type RouteKey } from './routes'
import { ScreenContent } from './ScreenContent'
import type { ScreenRegistration } from './screenList'
import type { ScreenComponentProps } from './screenRegistry'

export interface PromptsProps {
  navigator: Navigator
  screen?: RouteKey
  isModal?: boolean
}

interface ScreenLayoutProps {
  main: ScreenRegistration
  /** Takes the main screen's place, and gives it back, by the first right button of the title bar. */
  pair?: ScreenRegistration
  /** Asks the member for what is pending. */
  Prompts: ComponentType<PromptsProps>
  screenProps: ScreenComponentProps & PassedProps
}

/** Draws a screen with everything that all screens have in common. */
export function ScreenLayout({ main, pair, Prompts, screenProps }: ScreenLayoutProps) {
  const { navigator, testID, isModal } = screenProps
  const isInSight = useIsVisible(navigator)
  const [isSwapped, setSwapped] = useState(false)
  const screen = isSwapped && pair ? pair : main
  const { route } = screen
  const isSigningIn = useAppState((state) => state.auth.isLoading)
  const hasSite = useAppState((state) => !!state.siteConfig.siteCode)
  // While this holds, the region dialog takes the place of `Prompts`, so the two do not stand over
  // the screen together.
  const asksForRegion = !hasSite && route !== undefined && route !== 'SPLASH_SCREEN'

  useCurrentRoute(route, isInSight, screenProps)
  useUprightPhone(isInSight && !screen.turns)
  const takeOfflineNews = useOfflineMessage(isInSight)

  // Memoised because `ScreenOpening` hands it to the navigator again whenever its identity
  // changes.
  const answer = useMemo(() => {
    // Looked up from the route now shown, so after a swap it is the pair's own first right button
    // that leads back.
    const swapButton = pair && route && getRoutes()[route].navigatorButtons?.rightButtons?.[0]?.id

    function swapScreens() {
      const next = isSwapped ? main : pair
      if (!next?.route) return
      const { title = '', navigatorButtons } = getRoutes()[next.route]
      navigator.setTitle({ title })
      // `navigation.setButtons` keeps the present buttons for undefined and clears them for null,
      // so null keeps the previous screen's buttons from staying behind.
      navigator.setButtons({
        leftButtons: navigatorButtons?.leftButtons ?? null,
        rightButtons: navigatorButtons?.rightButtons ?? null,
      })
      // The route is also the key of `ScreenContent`: a swap mounts the other component afresh,
      // and the state of the one before is lost.
      setSwapped(!isSwapped)
    }

    return ({ id }: NavigatorEvent) => {
      const step = chooseLayoutStep(id, testID, { isModal, swapButton, leadsHome: screen.leadsHome })
      if (step === 'nothing') return false
      if (step === 'swap') swapScreens()
      else navigator[step]()
      return true
    }
  }, [isModal, isSwapped, main, navigator, pair, route, screen, testID])

  const showRefresh = useCallback(
    (button: BarRefreshButton | undefined) => navigation.setRefresh(navigator.screenInstanceID, button),
    [navigator],
  )
  // Adds one to the screen's `heads` and gives back the function that takes it off. Two parts make
  // 2, and when one leaves 1 remains, so each caller must undo its own exactly once.
  const joinBar = useCallback(() => {
    navigation.changeHeads(navigator.screenInstanceID, 1)
    return () => navigation.changeHeads(navigator.screenInstanceID, -1)
  }, [navigator])

  // The route's own properties are defaults for the main screen; its pair is never opened by itself.
  const defaults = pair && route ? getRoutes()[route].passProps : undefined
  // The later spread wins. With a default of 1 and an opening value of 2, the main screen gets 2;
  // after a swap the pair gets its own default, since the opening values were meant for the main
  // screen.
  const passed = isSwapped ? { ...screenProps, ...defaults } : { ...defaults, ...screenProps }

  return (
    <View style={styles.screen}>
      <ScreenOpening navigator={navigator} onEvent={answer} keepsMessages={screen.keepsMessages} />
      <MembersOnly screen={screen} navigator={navigator}>
        <DialogHost inSight={isInSight}>
          <BarRefresh value={showRefresh}>
            <JoinBar value={joinBar}>
              <OfflineNews value={takeOfflineNews}>
                <ScreenContent key={route} screenId={screen.screenId} {...passed} testID={route ? getRoutes()[route].screen : testID} />
              </OfflineNews>
            </JoinBar>
          </BarRefresh>
        </DialogHost>
      </MembersOnly>
      {isInSight && asksForRegion && (
        <Layer kind="prompt">
          <RegionDialog isNeeded />
        </Layer>
      )}
      {isInSight && !asksForRegion && !screen.asksNothing && <Prompts navigator={navigator} screen={route} isModal={isModal} />}
      {isInSight && isSigningIn && <LoadingSpinner />}
    </View>
  )
}

function useUprightPhone(isUpright: boolean) {
  // There is no cleanup, so the lock outlasts the screen. Coming back into sight turns `isUpright`
  // true again and renews it.
  useEffect(() => {
    if (isUpright) void lockOrientation(isTablet() ? 'landscape' : 'portrait')
  }, [isUpright])
}

/** Says that there is no connection, unless a part of the screen has taken that upon itself by the function given back. */
function useOfflineMessage(isInSight: boolean) {
  const dispatch = useAppDispatch()
  // Compared with false, so that a state not yet known does not count as offline.
  const isOffline = useAppState((state) => state.network.hasNetworkConnection === false)
  // A count and not a flag: when one of two parts goes, the other still keeps the message away.
  const [tellers, setTellers] = useState(0)
  const isTold = isInSight && isOffline && !tellers
  useEffect(() => {
    if (!isTold) return
    dispatch(snackbarActions.showError(i18n.translate('global.noConnection')))
    return () => void dispatch(snackbarActions.closeSnackBar())
  }, [dispatch, isTold])
  // The updater form needs no current count, so the function stays the same for the life of the
  // layout.
  return useCallback(() => {
    setTellers((count) => count + 1)
    return () => setTellers((count) => count - 1)
  }, [])
}

interface ScreenOpeningProps {
  navigator: Navigator
  onEvent: LayoutHandler
  keepsMessages?: boolean
}

/** Stands before the screen, so that a message with which the screen opens comes after this and stays. */
function ScreenOpening({ navigator, onEvent, keepsMessages }: ScreenOpeningProps) {
  const dispatch = useAppDispatch()
  useEffect(() => navigator.setLayoutHandler(onEvent), [navigator, onEvent])
  // React runs a child's effects before its parent's, so on mount this clears first and the
  // message from `useOfflineMessage` in the layout survives. It runs again on unmount, but not
  // when the screen is merely covered.
  useEffect(() => {
    if (keepsMessages) return
    const clear = () => void dispatch(snackbarActions.closeSnackBar())
    clear()
    return clear
  }, [dispatch, keepsMessages])
  return null
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: theme.colors.background },
})
