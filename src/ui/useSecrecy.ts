import { useContext, useEffect } from 'react'
import { hideScreen, type Secrecy } from '../platform/screenSecrecy'
import { watchedValue } from '../platform/watchedValue'
import { ScreenInSight } from './screenInSight'

/** How many parts of what can be seen are secret. */
export const secretsInSight = watchedValue(0)

/** As long as the component can be seen, the phone keeps no picture of its screen; left out where nothing on it is secret yet. */
export function useSecrecy(secrecy: Secrecy | undefined): void {
  const isInSight = useContext(ScreenInSight)
  useEffect(() => {
    if (!isInSight || !secrecy) return
    const showAgain = hideScreen(secrecy)
    secretsInSight.replace(secretsInSight.read() + 1)
    return () => {
      secretsInSight.replace(secretsInSight.read() - 1)
      showAgain()
    }
  }, [isInSight, secrecy])
}
