import { onlineManager } from '@tanstack/react-query'
import { watchReachability } from '../platform/reachability'
import { appStateStore } from '../state/appStateStore'
import { routeActions } from '../state/routeActions'

/** Tells the app state and the queries of every loss and return of the connection. */
export const followNetwork = () =>
  watchReachability((connected) => {
    appStateStore.dispatch(routeActions.setNetworkConnection(connected))
    onlineManager.setOnline(connected)
  })
