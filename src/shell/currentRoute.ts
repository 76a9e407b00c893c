import { useEffect, useSyncExternalStore } from 'react'
import { navigation } from './navigation'
import type { Navigator } from './Navigator'
import { getRoutes, type RouteKey } from './routes'
import { appStateStore } from '../state/appStateStore'
import { clearAuctionCounterTimeOut, startAuctionCounter } from '../state/lots/counterActions'
import { routeActions } from '../state/routeActions'

export const useIsVisible = (navigator: Navigator) =>
  useSyncExternalStore(navigation.subscribe, () => navigation.isVisible(navigator.screenInstanceID))

/** Live auctions are counted for as long as the home screen is the current one. */
function recordRoute(screen: string) {
  if (appStateStore.getState().nativeRoutes.currentRoute === screen) return
  appStateStore.dispatch(routeActions.setCurrentRoute(screen))
  if (screen === getRoutes().HOME.screen) startAuctionCounter()
  else clearAuctionCounterTimeOut()
}

export interface PassedProps {
  /** The screen was opened as a modal. */
  isModal?: boolean
}

/** Records the screen's route whenever it is the one in sight; what covers a screen for a while does not count. */
export function useCurrentRoute(route: RouteKey | undefined, visible: boolean, { isModal }: PassedProps) {
  const screen = route && getRoutes()[route].screen
  useEffect(() => {
    if (screen && visible && !isModal) recordRoute(screen)
  }, [screen, visible, isModal])
}
