import { useEffect, type ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated'

const BEATS = 4
const HALF_BEAT = 500

interface PulseProps {
  /** Milliseconds to the first beat, and between two of them. */
  delay: number
  pause: number
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** Draws attention to what can be pressed, a few times; never for those who have asked their device for less motion. */
export function Pulse({ delay, pause, style, children }: PulseProps) {
  const scale = useSharedValue(1)
  useEffect(() => {
    const beat = withSequence(
      withTiming(1.04, { duration: HALF_BEAT }),
      withTiming(1, { duration: HALF_BEAT }),
      withTiming(1, { duration: pause }),
    )
    scale.value = withDelay(delay, withRepeat(beat, BEATS))
    return () => cancelAnimation(scale)
  }, [scale, delay, pause])
  const beating = useAnimatedStyle(() => ({ transform: [{ scale: scale.value }] }))
  return <Animated.View style={[style, beating]}>{children}</Animated.View>
}
