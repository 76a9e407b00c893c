import { useLayoutEffect, useRef, useState } from 'react'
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
  const isTooEarly = useRef(false)
  useLayoutEffect(() => {
    if (offered === undefined) return
    seenFrom.current = pressClock && pressClock() + MILLISECONDS_TO_LOOK
    isTooEarly.current = true
    const timer = setTimeout(() => {
      isTooEarly.current = false
      setSeen(offered)
    }, MILLISECONDS_TO_LOOK)
    return () => {
      clearTimeout(timer)
      seenFrom.current = undefined
      isTooEarly.current = false
      setSeen(undefined)
    }
  }, [offered])

  /**
   * Decides when it is pressed: a control learns of another handler a moment after it looks ready, and would swallow a press
   * in between.
   */
  function press({ timeStamp }: GestureResponderEvent) {
    const from = seenFrom.current
    // A busy browser hands on late what was pressed before anybody could look. A clock that was set back tells nothing.
    const isLate = pressClock && from !== undefined && timeStamp < from && from <= pressClock()
    if (!isTooEarly.current && !isLate) onPress?.()
  }

  return { isSeen: seen === offered, onPress: press }
}
