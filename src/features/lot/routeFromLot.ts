import { getRoutes, routeWith, type RouteEntry, type RouteKey } from '../../shell/routes'

/** A screen that the lot page opens, with its way back. */
export const routeFromLot = (key: RouteKey, props?: Record<string, unknown>): RouteEntry =>
  routeWith(key, { backScreen: getRoutes().LOTDETAILS, ...props })
