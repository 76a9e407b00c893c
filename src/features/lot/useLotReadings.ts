import { focusManager } from '@tanstack/react-query'
import { useContext, useEffect } from 'react'
import { useAppState } from '../../state/appStateStore'
import { ScreenInSight } from '../../ui/screenInSight'
import type { LotStore } from './LotStore'

/** "Winning" must not stand there for long after somebody else has bid more. */
const MILLISECONDS_BETWEEN_READINGS = 30_000

/** Opens the lot for whoever is signed in, and keeps its figures fresh while the page can be seen. */
export function useLotReadings(store: LotStore) {
  const memberId = useAppState(({ auth }) => (auth.user?.isAuthenticated ? auth.user.memberId : undefined))
  useEffect(() => void store.open(), [store, memberId])

  const isInSight = useContext(ScreenInSight)
  useEffect(() => {
    if (!isInSight) return
    store.setInSight(true)
    const read = () => void (focusManager.isFocused() && store.readQuietly())
    // Much may have happened while another screen lay over the page: what was due may have been paid there.
    read()
    const stopWatching = focusManager.subscribe(read)
    const timer = setInterval(read, MILLISECONDS_BETWEEN_READINGS)
    return () => {
      store.setInSight(false)
      stopWatching()
      clearInterval(timer)
    }
  }, [store, isInSight])
}
