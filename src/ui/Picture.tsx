import { Image, type ImageProps } from 'expo-image'
import { useEffect, useState } from 'react'
import { watchReachability } from '../platform/reachability'

/** A picture from the network. One that failed loads again when the connection is back. */
export function Picture(props: ImageProps) {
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
  return <Image key={attempt} {...props} onError={() => setHasFailed(true)} />
}
