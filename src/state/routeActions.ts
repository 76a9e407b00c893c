/*
 * Builds plain actions that carry the current screen or the connection as their response.
 */
import { ACTION_TYPES } from './actionTypes'

export const routeActions = {
  setCurrentRoute: (screen: string) => ({ type: ACTION_TYPES.SET_CURRENT_ROUTE, response: screen }),
  setNetworkConnection: (connected: boolean) => ({ type: ACTION_TYPES.SET_NETWORK_CONNECTION, response: connected }),
}
