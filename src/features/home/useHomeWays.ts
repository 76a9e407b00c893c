import { i18n } from '../../i18n/i18n'
import type { Navigator } from '../../shell/Navigator'
import { analyticsUtils } from '../../state/analytics/analyticsUtils'
import { openWebLink } from '../../state/site/openWebLink'
import type { DashboardTile } from './dashboardTiles'
import { openTireShop } from './openTireShop'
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

/** `testPrefix` begins the names by which tests find the ways. */
export function useHomeWays(tiles: readonly HomeWay['tile'][], navigator: Navigator, testPrefix: string): HomeWay[] {
  const counts = useHomeCounts()
  return tiles.map((tile) => ({
    tile,
    count: tile.badgeCountKey ? counts[tile.badgeCountKey] : 0,
    onPress: () => follow(tile, navigator),
    testId: `${testPrefix}_${tile.title}`,
  }))
}
