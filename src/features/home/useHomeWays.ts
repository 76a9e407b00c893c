import { useEffect } from 'react'
import { i18n } from '../../i18n/i18n'
import type { Navigator } from '../../shell/Navigator'
import { getRoutes } from '../../shell/routes'
import { prepareScreen } from '../../shell/screenRegistry'
import { analyticsUtils } from '../../state/analytics/analyticsUtils'
import { appStateStore } from '../../state/appStateStore'
import { authStore } from '../../state/member/authStore'
import { openWebLink } from '../../state/site/openWebLink'
import { prepareFailedPage } from '../../ui/ScenePage'
import { useNewest } from '../../ui/useNewest'
import type { DashboardTile } from './dashboardTiles'
import { openTireShop } from './openTireShop'
import { prepareWays } from './prepareWays'
import { PopularLots } from './recommended/PopularLots'
import { useHomeCounts } from './useHomeCounts'

/** A way from the home screen into the application, however it is drawn. */
export interface HomeWay {
  tile: DashboardTile & { locked?: boolean }
  /** 0 where nothing is counted. */
  count: number
  onPress: () => void
  testId: string
}

export function tileName({ titleKey }: DashboardTile, count: number) {
  const name = i18n.translate(titleKey)
  return count > 0 ? `${name}, ${count}` : name
}

function follow({ navigationKey, webLink, passProps, enableGA }: DashboardTile, navigator: Navigator) {
  if (webLink) return openWebLink(webLink)
  if (navigationKey === 'TIRE_SEARCH') return void openTireShop()
  if (!navigationKey) return
  if (enableGA) analyticsUtils.logEventToGoogleAnalytics(navigationKey, { fromScreenForAnalytics: 'fromDashBoard' })
  navigator.push(navigationKey, passProps)
}

/** By then home has its pictures and numbers, and stands still. */
const UNTIL_STILL = 1500

/** What a press on home will most likely need next is loaded before it, and so is what tells of a lost connection. */
function useLookAhead(tiles: readonly DashboardTile[], hasLiveSales: boolean) {
  const lookAhead = useNewest(() => {
    prepareFailedPage()
    if (authStore.getIsAuthenticated()) {
      if (hasLiveSales) prepareScreen(getRoutes().LIVEAUCTIONS.screen)
      if (appStateStore.getState().siteConfig.recommendedLots) PopularLots.prepare()
    } else for (const route of ['SIGN_IN', 'REGISTRATION_NEW'] as const) prepareScreen(getRoutes()[route].screen)
    prepareWays(tiles)
  })
  useEffect(() => {
    const timer = setTimeout(lookAhead, UNTIL_STILL)
    return () => clearTimeout(timer)
  }, [lookAhead])
}

/** `testPrefix` begins the names by which tests find the ways. */
export function useHomeWays(tiles: readonly HomeWay['tile'][], navigator: Navigator, testPrefix: string): HomeWay[] {
  const counts = useHomeCounts()
  useLookAhead(tiles, counts.auctionCount > 0)
  return tiles.map((tile) => ({
    tile,
    count: tile.badgeCountKey ? counts[tile.badgeCountKey] : 0,
    onPress: () => follow(tile, navigator),
    testId: `${testPrefix}_${tile.title}`,
  }))
}
