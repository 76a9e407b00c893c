import { useEffect, useState } from 'react'
import { Animated, Easing } from 'react-native'
import { device } from '../platform/device'

/** Goes from one value to the other while something comes into sight: its place, or how dark the ground behind it is. */
export function useArrival(from: number, to: number) {
  const [way] = useState(() => new Animated.Value(0))
  useEffect(() => {
    Animated.timing(way, { toValue: 1, duration: 260, easing: Easing.out(Easing.cubic), useNativeDriver: !device.isWeb }).start()
  }, [way])
  return way.interpolate({ inputRange: [0, 1], outputRange: [from, to] })
}
