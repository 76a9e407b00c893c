import { useEffect, useRef, useState } from 'react'
import type { GestureResponderEvent } from 'react-native'
import { pressClock } from '../platform/pressClock'

const MILLISECONDS_TO_LOOK = 700

/**
 * Whether there was time to look at what is offered since it is there, or has become something else, and what a press on
 * it does. It may have come up under the finger: the second tap of a double tap must not buy a vehicle.
 */
export function useTimeToLook(offered: string | undefined, onPress?: () => void) {
  const [seen, setSeen] = useState<string>()
  const seenFrom = useRef<number>(undefined)
  useEffect(() => {
    if (offered === undefined) return
    seenFrom.current = pressClock && pressClock() + MILLISECONDS_TO_LOOK
    const timer = setTimeout(() => setSeen(offered), MILLISECONDS_TO_LOOK)
    return () => {
      clearTimeout(timer)
      seenFrom.current = undefined
      setSeen(undefined)
    }
  }, [offered])
  const isSeen = seen === offered

  function press({ timeStamp }: GestureResponderEvent) {
    const from = seenFrom.current
    // A busy browser hands on late what was pressed before anybody could look. A clock that was set back tells nothing.
    const isLate = pressClock && from !== undefined && timeStamp < from && from <= pressClock()
    if (!isLate) onPress?.()
  }

  return { isSeen, onPress: isSeen ? press : undefined }
}
