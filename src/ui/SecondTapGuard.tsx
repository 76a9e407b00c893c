import { useLayoutEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

/** Few double taps are slower; whoever means the next control needs longer to get there. */
const SECOND_TAP_MS = 350

/**
 * Lies over what comes back into reach, for a moment: the second tap of the double tap that closed a dialog would press
 * what has come up below.
 */
export function SecondTapGuard({ inReach }: { inReach: boolean }) {
  const [isUnderFinger, setUnderFinger] = useState(false)
  // Before the next frame: on a busy device a tap that is waiting already would come first.
  useLayoutEffect(() => {
    if (!inReach) return () => setUnderFinger(true)
    const timer = setTimeout(() => setUnderFinger(false), SECOND_TAP_MS)
    return () => clearTimeout(timer)
  }, [inReach])
  return isUnderFinger && <View style={StyleSheet.absoluteFill} />
}
