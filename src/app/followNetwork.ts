import { onlineManager } from '@tanstack/react-query'
import { watchReachability } from '../platform/reachability'
import { ACTION_TYPES } from '../state/actionTypes'
import { appStateStore } from '../state/appStateStore'

/** Tells the app state and the queries of every loss and return of the connection. */
export const followNetwork = () =>
  watchReachability((connected) => {
    appStateStore.dispatch({ type: ACTION_TYPES.SET_NETWORK_CONNECTION, response: connected })
    onlineManager.setOnline(connected)
  })
