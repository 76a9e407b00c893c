/*
 * Wraps a screen of the app state in what such screens share: title, orientation, the question for
 * a region, modals, account prompts and the message. Navigator events enter through
 * `ScreenOpening` and reach `parentNavigatorEvent`, which swaps the two screens, calls the
 * navigator or does nothing. In the other direction the screen gets the layout functions as
 * properties and uses them to change its title, buttons, message and modal. What lies over the
 * screen shows only while the screen is visible.
 */
import { useEffect, useMemo, useState, type ComponentType, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { AccountPrompts } from '../features/account/AccountPrompts'
import { i18n } from '../i18n/i18n'
import { lockOrientation } from '../platform/orientation'
import type { LayoutFunctions } from '../shell/layoutFunctions'
import type { NavigatorEvent } from '../shell/navigation'
import type { Navigator } from '../shell/Navigator'
import { RegionSettings } from '../shell/RegionSettings'
import { getRoutes, type RouteKey } from '../shell/routes'
import type { ScreenComponentProps } from '../shell/screenRegistry'
import { isTablet } from '../site/buildSettings'
import type { AppState } from '../state/appState'
import { useAppDispatch, useAppState } from '../state/appStateStore'
import { snackbarActions } from '../state/messages/snackbarActions'
import { LoadingSpinner } from '../ui/LoadingSpinner'
import { ModalOverlay } from '../ui/ModalOverlay'
import { SwipeToClose } from '../ui/SwipeToClose'
import { theme } from '../ui/theme'
import { chooseLayoutStep } from './chooseLayoutStep'
import { useCurrentRoute, useIsVisible, type PassedProps } from './currentRoute'
import { StateMessage } from './StateMessage'

interface ScreenOfLayout {
  Screen: ComponentType<any>
  route?: RouteKey
}

interface AppStateScreenLayoutProps {
  main: ScreenOfLayout
  /** Takes the main screen's place, and gives it back, by the first right button of the title bar. */
  pair?: ScreenOfLayout
  screenProps: ScreenComponentProps & PassedProps
}

/**
 * `view` is a function and not a finished element, so `ModalContent` calls it anew whenever it is
 * drawn. The kind `confirmBid` switches off closing by a swipe, and `lockBack` is handed on as
 * `disableAndroidBack`.
 */
interface LayoutModal {
  view: () => ReactNode
  kind?: 'confirmBid'
  lockBack?: boolean
}

/** Routes on which a message outlives the opening and the closing of the screen. */
const KEEPS_MESSAGES: (RouteKey | undefined)[] = ['HOME', 'SPLASH_SCREEN', undefined]

/** Routes on which a swipe does not close a modal. */
const HOLDS_MODALS: (RouteKey | undefined)[] = ['HOME', 'LOTSWON', undefined]

/** Routes whose screens turn with the phone, by `useOrientation`. */
const TURNS: (RouteKey | undefined)[] = ['IMAGEGALLERY', 'PANORAMIC_IMAGE']

/** Titles that say more than the route's name. */
function titleOf(route: RouteKey | undefined, { siteConfig, savedSearches }: AppState): string | undefined {
  if (route === 'HOME' && siteConfig.countryCode) {
    return i18n.translate('screen.title.home').replace('{0}', siteConfig.countryCode)
  }
  // A count of 3 gives a title ending in "(3)". A count of 0 or none gives `undefined`, and the
  // title effect then leaves the bar alone.
  if (route === 'SAVEDSEARCHES' && savedSearches.resultCount) {
    return `${i18n.translate('savedsearches.title')} (${savedSearches.resultCount})`
  }
  return undefined
}

/** Draws a screen with everything that screens of the app state have in common. */
export function AppStateScreenLayout({ main, pair, screenProps }: AppStateScreenLayoutProps) {
  const { navigator, testID, isModal } = screenProps
  const dispatch = useAppDispatch()
  const visible = useIsVisible(navigator)
  const [swapped, setSwapped] = useState(false)
  const [modal, setModal] = useState<LayoutModal>()
  const { Screen, route } = swapped && pair ? pair : main
  // The name by which the screen has to call itself in `changeScreenTitle` and
  // `setScreenRightButtons`; calls that name another screen are ignored. It changes with a swap.
  const ownScreen = route ? getRoutes()[route].screen : testID

  const isSigningIn = useAppState((state) => state.auth.isLoading)
  // Compared with `false` on purpose: while the state of the network is not known, nobody is told
  // that the connection is gone.
  const isOffline = useAppState((state) => state.network.hasNetworkConnection === false)
  const hasSite = useAppState((state) => !!state.siteConfig.siteCode)
  const title = useAppState((state) => titleOf(route, state))
  // A screen without a route, and the splash screen, are left in peace even when no site is set.
  const asksForRegion = !hasSite && route !== undefined && route !== 'SPLASH_SCREEN'

  useCurrentRoute(route, visible, screenProps)

  useEffect(() => {
    if (title) navigator.setTitle({ title })
  }, [navigator, title])

  useEffect(() => {
    // Depends on `visible`, so coming back from a gallery that turns with the phone locks the
    // orientation again.
    if (visible && !TURNS.includes(route)) void lockOrientation(isTablet() ? 'landscape' : 'portrait')
  }, [visible, route])

  useEffect(() => {
    if (!visible || !isOffline) return
    dispatch(snackbarActions.showError(i18n.translate('global.noConnection')))
    // Runs when the connection returns and also when the screen goes out of sight, so the message
    // does not stay behind on the next screen.
    return () => void dispatch(snackbarActions.closeSnackBar())
  }, [dispatch, visible, isOffline])

  // Kept stable between draws because `ScreenOpening` registers its listener again whenever
  // `parentNavigatorEvent` is a new function. A swap changes `route` and so makes new functions,
  // which know the new screen and its button.
  const functions = useMemo((): LayoutFunctions => {
    const swapButton = pair && route && getRoutes()[route].navigatorButtons?.rightButtons?.[0]?.id

    function swapScreens() {
      // Goes both ways: from the main route to the pair's, from the pair's back to the main one.
      // Without a pair there is no next route and nothing happens.
      const next = route === main.route ? pair?.route : main.route
      if (!next) return
      const { title: nextTitle = '', navigatorButtons } = getRoutes()[next]
      navigator.setTitle({ title: nextTitle })
      // Names both sides, with `null` for a side that has no buttons, since the bar still carries
      // those of the screen that leaves.
      navigator.setButtons({
        leftButtons: navigatorButtons?.leftButtons ?? null,
        rightButtons: navigatorButtons?.rightButtons ?? null,
      })
      setSwapped(next !== main.route)
    }

    return {
      changeScreenTitle({ screen, title: newTitle }) {
        if (screen === ownScreen) navigator.setTitle({ title: newTitle })
      },
      setScreenRightButtons({ screen, rightButtons }) {
        if (screen === ownScreen) navigator.setButtons({ rightButtons })
      },
      showErrorMessage: (text) => void dispatch(snackbarActions.showError(text)),
      closeSnackBar: () => void dispatch(snackbarActions.closeSnackBar()),
      showModal: (view, kind, lockBack) => setModal({ view, kind, lockBack }),
      closeModal: () => setModal(undefined),
      parentNavigatorEvent({ id }) {
        const step = chooseLayoutStep(id, testID, { isModal, swapButton })
        // Any other step is itself the name of a navigator method, so a new step needs a method of
        // that name.
        if (step === 'swap') swapScreens()
        else if (step !== 'nothing') navigator[step]()
      },
    }
  }, [dispatch, isModal, main, navigator, ownScreen, pair, route, testID])

  // The route's own properties are defaults for the main screen; its pair is never opened by itself.
  const defaults = pair && route ? getRoutes()[route].passProps : undefined
  // The later spread wins. A property that the opener sets to 1 and the route to 2 arrives as 1 at
  // the main screen, but as 2 at the pair, because the opener's values were meant for the main
  // screen.
  const passed = swapped ? { ...screenProps, ...defaults } : { ...defaults, ...screenProps }

  // The key makes a swap mount the screen afresh, so its own state is lost while the layout's
  // `modal` stays. Only one thing asks for attention at a time: the region comes before a modal,
  // and a modal before the account prompts.
  return (
    <View style={styles.screen}>
      <ScreenOpening navigator={navigator} onEvent={functions.parentNavigatorEvent} keepsMessage={KEEPS_MESSAGES.includes(route)} />
      <Screen key={route} {...passed} {...functions} testID={ownScreen} />
      {visible && <StateMessage />}
      <ModalOverlay showModal={visible && asksForRegion} disableAndroidBack InnerView={RegionSettings} isModal />
      <ModalOverlay
        showModal={visible && !asksForRegion && !!modal}
        closeModal={functions.closeModal}
        disableAndroidBack={modal?.lockBack}
        InnerView={ModalContent}
        modal={modal}
        onSwipe={HOLDS_MODALS.includes(route) || modal?.kind === 'confirmBid' ? undefined : functions.closeModal}
      />
      {visible && !asksForRegion && !modal && <AccountPrompts navigator={navigator} screen={route} isModal={isModal} />}
      {visible && isSigningIn && <LoadingSpinner />}
    </View>
  )
}

function ModalContent({ modal, onSwipe }: { modal?: LayoutModal; onSwipe?: () => void }) {
  return <SwipeToClose onSwipe={onSwipe}>{modal?.view()}</SwipeToClose>
}

interface ScreenOpeningProps {
  navigator: Navigator
  onEvent: (event: NavigatorEvent) => void
  keepsMessage: boolean
}

/** Stands before the screen, so that what the screen does when it opens comes after this and holds. */
function ScreenOpening({ navigator, onEvent, keepsMessage }: ScreenOpeningProps) {
  const dispatch = useAppDispatch()
  useEffect(() => navigator.setOnNavigatorEvent(onEvent), [navigator, onEvent])
  useEffect(() => {
    if (keepsMessage) return
    // Used twice: at the opening it removes what the former screen left, and as the cleanup it
    // removes this screen's own message.
    const clear = () => void dispatch(snackbarActions.closeSnackBar())
    clear()
    return clear
  }, [dispatch, keepsMessage])
  return null
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: theme.colors.background },
})
