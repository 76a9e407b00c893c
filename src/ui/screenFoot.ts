import { useContext, useEffect } from 'react'
import { ScreenInSight } from './screenInSight'

let heights: readonly { height: number }[] = []
const watchers = new Set<() => void>()

function replace(next: typeof heights) {
  heights = next
  for (const watcher of watchers) watcher()
}

/** How much of the screen in sight belongs to the buttons at its lower edge, which no message may cover. */
export const screenFoot = {
  read: () => Math.max(0, ...heights.map(({ height }) => height)),
  subscribe(watcher: () => void) {
    watchers.add(watcher)
    return () => void watchers.delete(watcher)
  },
}

/** Keeps messages off something at the lower edge, as long as its screen is in sight. */
export function useScreenFoot(height: number) {
  const isInSight = useContext(ScreenInSight)
  useEffect(() => {
    if (!isInSight || !height) return
    const entry = { height }
    replace([...heights, entry])
    return () => replace(heights.filter((other) => other !== entry))
  }, [isInSight, height])
}
