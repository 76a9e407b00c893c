import { Animated, Pressable, StyleSheet, type ViewProps } from 'react-native'
import { theme } from './theme'
import { useTimeToLook } from './useTimeToLook'

interface ScrimProps {
  onClose?: () => void
  /** What lies below stays as light as it is. */
  clear?: boolean
  /** What stands over it now: another step may be smaller, and leave it under the finger. */
  step?: string
  style?: Animated.WithAnimatedValue<ViewProps['style']>
}

/** Everything beside what has just opened: a press there closes it, but not the second tap of the press that opened it. */
export function Scrim({ onClose, clear, step = 'open', style }: ScrimProps) {
  const { onPress } = useTimeToLook(step, onClose)
  return (
    <Animated.View style={[styles.whole, style]}>
      <Pressable style={[styles.whole, !clear && styles.dimmed]} tabIndex={-1} aria-hidden onPress={onPress} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  whole: StyleSheet.absoluteFill,
  dimmed: { backgroundColor: theme.colors.scrim },
})
