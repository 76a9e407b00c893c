import { createContext, useContext, useLayoutEffect } from 'react'

/** Keeps the message about a missing connection away until the answer is called. The shell provides it. */
export const OfflineNews = createContext<() => () => void>(() => () => {})

/** For what says itself that there is no connection: nobody has to read it twice. */
export function useOwnOfflineNews(isOffline = true): void {
  const take = useContext(OfflineNews)
  useLayoutEffect(() => (isOffline ? take() : undefined), [take, isOffline])
}
