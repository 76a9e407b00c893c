import { useEffect, useState, useSyncExternalStore, type ReactNode } from 'react'
import { watchedValue } from '../platform/watchedValue'
import { layers } from './layers'

/** One at a time: the first keeps its turn until it is gone. */
const waiting = watchedValue<readonly object[]>([])

/**
 * For a dialog that can wait, because nobody asked for it: shows its content as soon as no other dialog or panel is open and
 * nobody types.
 */
export function WhenFree({ children }: { children: ReactNode }) {
  const [ticket] = useState(() => ({}))
  const [hasTurn, setHasTurn] = useState(false)
  const isNext = useSyncExternalStore(waiting.subscribe, () => waiting.read()[0] === ticket)
  const isFree = useSyncExternalStore(layers.subscribe, layers.isFree)

  useEffect(() => {
    waiting.replace([...waiting.read(), ticket])
    return () => waiting.replace(waiting.read().filter((other) => other !== ticket))
  }, [ticket])
  if (isNext && isFree && !hasTurn) setHasTurn(true)

  return hasTurn && children
}
