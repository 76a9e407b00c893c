import { getRoutes, type RouteEntry, type RouteKey } from '../shell/routes'

/** A screen that the lot page opens, with its way back. */
export function routeFromLot(key: RouteKey, props?: Record<string, unknown>): RouteEntry {
  const routes = getRoutes()
  return { ...routes[key], passProps: { ...routes[key].passProps, backScreen: routes.LOTDETAILS, ...props } }
}
