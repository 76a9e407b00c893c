/*
 * Opens a dashboard tile by the first way that applies: its web link, the tyre shop, or a screen
 * of the app.
 */
import type { Navigator } from '../../shell/Navigator'
import { analyticsUtils } from '../../state/analytics/analyticsUtils'
import { openWebLink } from '../../state/site/openWebLink'
import type { DashboardTile } from './dashboardTiles'
import { openTireShop } from './openTireShop'

/** Follows one of the ways that the home screen offers. */
export function openTile({ navigationKey, webLink, passProps, enableGA }: DashboardTile, navigator: Navigator) {
  if (webLink) return openWebLink(webLink)
  // Caught before the push because this key stands for no screen; void means that nobody waits for
  // the shop.
  if (navigationKey === 'TIRE_SEARCH') return void openTireShop()
  if (!navigationKey) return
  if (enableGA) analyticsUtils.logEventToGoogleAnalytics(navigationKey, { fromScreenForAnalytics: 'fromDashBoard' })
  navigator.push(navigationKey, passProps)
}
