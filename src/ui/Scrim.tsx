import { Animated, Pressable, StyleSheet } from 'react-native'
import { theme } from './theme'
import { useArrival } from './useArrival'
import { useTimeToLook } from './useTimeToLook'

interface ScrimProps {
  onClose?: () => void
  /** What lies below stays as light as it is. */
  clear?: boolean
  /** What stands over it now: another step may be smaller, and leave it under the finger. */
  step?: string
}

/** Everything beside what has just opened: a press there closes it, but not the second tap of the press that opened it. */
export function Scrim({ onClose, clear, step = 'open' }: ScrimProps) {
  const { onPress } = useTimeToLook(step, onClose)
  const opacity = useArrival(0, 1)
  return (
    <Animated.View style={[styles.whole, { opacity }]}>
      <Pressable style={[styles.whole, !clear && styles.dimmed]} tabIndex={-1} aria-hidden onPress={onPress} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  whole: StyleSheet.absoluteFill,
  dimmed: { backgroundColor: theme.colors.scrim },
})
