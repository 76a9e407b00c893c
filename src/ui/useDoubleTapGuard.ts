import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'

const MILLISECONDS_TO_LOOK = 600

/**
 * For the buttons of what has just come up. They may stand where the one was that led there: the second tap of a double
 * tap must not buy a vehicle. The style keeps fingers off until there was time to look.
 */
export function useDoubleTapGuard() {
  const [isSeen, setSeen] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setSeen(true), MILLISECONDS_TO_LOOK)
    return () => clearTimeout(timer)
  }, [])
  return isSeen ? undefined : styles.untouchable
}

const styles = StyleSheet.create({
  untouchable: { pointerEvents: 'none' },
})
