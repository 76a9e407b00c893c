import { getRoutes, type RouteKey } from '../../shell/routes'
import { prepareScreen } from '../../shell/screenRegistry'

/** Loads the code of the screens to which tiles or rows of a menu lead, before one of them is pressed. */
export function prepareWays(ways: readonly { navigationKey?: RouteKey | 'TIRE_SEARCH' }[]): void {
  for (const { navigationKey } of ways) {
    if (navigationKey && navigationKey !== 'TIRE_SEARCH') prepareScreen(getRoutes()[navigationKey].screen)
  }
}
