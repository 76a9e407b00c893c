import { useEffect, useState } from 'react'
import { watchReachability } from '../platform/reachability'

/** A picture that failed loads again when the connection is back: `attempt` is its key. */
export function useReloadedPicture() {
  const [attempt, setAttempt] = useState(0)
  const [hasFailed, setHasFailed] = useState(false)
  useEffect(() => {
    if (!hasFailed) return
    let wasAway = false
    return watchReachability((connected) => {
      if (connected && wasAway) {
        setHasFailed(false)
        setAttempt((last) => last + 1)
      }
      wasAway = !connected
    })
  }, [hasFailed])
  return { attempt, hasFailed, onError: () => setHasFailed(true) }
}
