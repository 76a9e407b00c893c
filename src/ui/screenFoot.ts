import { useContext, useEffect } from 'react'
import { watchedValue } from '../platform/watchedValue'
import { ScreenInSight } from './screenInSight'

const feet = watchedValue<readonly { height: number }[]>([])

/** How much of the screen in sight belongs to the buttons at its lower edge, which no message may cover. */
export const screenFoot = {
  read: () => Math.max(0, ...feet.read().map(({ height }) => height)),
  subscribe: feet.subscribe,
}

/** Keeps messages off something at the lower edge, as long as its screen is in sight. */
export function useScreenFoot(height: number) {
  const isInSight = useContext(ScreenInSight)
  useEffect(() => {
    if (!isInSight || !height) return
    const entry = { height }
    feet.replace([...feet.read(), entry])
    return () => feet.replace(feet.read().filter((other) => other !== entry))
  }, [isInSight, height])
}
