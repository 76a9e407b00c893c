import { useEffect, useState } from 'react'
import { Animated, Easing } from 'react-native'
import { device } from '../platform/device'

/** How something comes up from `distance` below its place, and how the ground behind it turns dark meanwhile. */
export function useRise(distance: number) {
  const [way] = useState(() => new Animated.Value(1))
  useEffect(() => {
    Animated.timing(way, { toValue: 0, duration: 260, easing: Easing.out(Easing.cubic), useNativeDriver: !device.isWeb }).start()
  }, [way])
  return {
    rising: { transform: [{ translateY: way.interpolate({ inputRange: [0, 1], outputRange: [0, distance] }) }] },
    darkening: { opacity: way.interpolate({ inputRange: [0, 1], outputRange: [1, 0] }) },
  }
}
