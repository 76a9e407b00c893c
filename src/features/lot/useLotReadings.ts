import { focusManager } from '@tanstack/react-query'
import { reaction } from 'mobx'
import { useContext, useEffect } from 'react'
import { useAppState } from '../../state/appStateStore'
import { isRequestOut } from '../../state/requests/subjectsOut'
import { ScreenInSight } from '../../ui/screenInSight'
import type { LotStore } from './LotStore'

/** "Winning" must not stand there for long after somebody else has bid more. */
const MILLISECONDS_BETWEEN_READINGS = 30_000

/** Opens the lot for whoever is signed in, and keeps its figures fresh while the page can be seen. */
export function useLotReadings(store: LotStore) {
  const memberId = useAppState(({ auth }) => (auth.user?.isAuthenticated ? auth.user.memberId : undefined))
  useEffect(() => void store.open(), [store, memberId])

  // What is asked for in the list beside the page, or on a screen over it, changes the lot too.
  useEffect(() => {
    let known: object | undefined
    return reaction(
      () => isRequestOut(store.subject),
      (isOut) => {
        if (isOut) known = store.facts?.answer
        else if (store.facts?.answer === known) void store.readQuietly()
      },
    )
  }, [store])

  const isInSight = useContext(ScreenInSight)
  useEffect(() => {
    if (!isInSight) return
    store.setInSight(true)
    const read = () => void (focusManager.isFocused() && store.readQuietly())
    // Much may have happened elsewhere: what was due may have been paid there, a missing document handed in.
    const comeBack = () => {
      read()
      if (focusManager.isFocused()) void store.checkEligibilityQuietly()
    }
    comeBack()
    const stopWatching = focusManager.subscribe(comeBack)
    const timer = setInterval(read, MILLISECONDS_BETWEEN_READINGS)
    return () => {
      store.setInSight(false)
      stopWatching()
      clearInterval(timer)
    }
  }, [store, isInSight])
}
