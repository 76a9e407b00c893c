import { createContext, useContext, useLayoutEffect, useState } from 'react'
import { appStateStore } from '../state/appStateStore'

/** Keeps the message about a missing connection away until the answer is called. The shell provides it. */
export const OfflineNews = createContext<() => () => void>(() => () => {})

/** For what says itself that there is no connection: nobody has to read it twice. */
export function useOwnOfflineNews(isOffline = true): void {
  const take = useContext(OfflineNews)
  useLayoutEffect(() => (isOffline ? take() : undefined), [take, isOffline])
}

/** For what stands in place of something that failed: whether there was no connection when it came into sight. */
export const useWasOffline = () => useState(() => appStateStore.getState().network.hasNetworkConnection === false)[0]
