import { useLayoutEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

/** As slow as the second tap of a double tap can be. */
export const SECOND_TAP_MS = 500
/** Few are slower than this: whoever goes on with what he knows already need not wait longer. */
const KNOWN_MS = 350

interface SecondTapGuardProps {
  /** Nothing else lies over it. */
  inReach?: boolean
  /** Was there before anybody could have tapped. */
  isFirst?: boolean
}

/**
 * Lies for a moment over what has come into reach: the second tap of a double tap would press it unseen. What takes the
 * place of something else, as a step of a sheet does, gives it a key of its own.
 */
export function SecondTapGuard({ inReach = true, isFirst = false }: SecondTapGuardProps) {
  const [pause, setPause] = useState(isFirst ? 0 : SECOND_TAP_MS)
  // Before the next frame: on a busy device a tap that is waiting already would come first.
  useLayoutEffect(() => {
    if (!inReach) return () => setPause(KNOWN_MS)
    if (!pause) return
    const timer = setTimeout(() => setPause(0), pause)
    return () => clearTimeout(timer)
  }, [inReach, pause])
  return pause > 0 && <View aria-hidden style={StyleSheet.absoluteFill} onStartShouldSetResponder={() => true} />
}
