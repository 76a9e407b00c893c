import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { WheelProps } from './Wheel'

/** Turns while something is on its way: a ring with a gap. */
export const Wheel = ({ size = 'small', color, style, ...spoken }: WheelProps) => (
  <View role="progressbar" style={[styles.place, style]} {...spoken}>
    <View style={[styles.ring, size === 'large' && styles.large, { borderColor: color, borderRightColor: 'transparent' }]} />
  </View>
)

/** A browser goes on with it while it is at work itself. */
const turning = {
  animationKeyframes: { '0%': { transform: 'rotate(0deg)' }, '100%': { transform: 'rotate(360deg)' } },
  animationDuration: '0.75s',
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
} as ViewStyle

const styles = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center' },
  ring: { width: 20, height: 20, borderRadius: 10, borderWidth: 2.5, ...turning },
  large: { width: 32, height: 32, borderRadius: 16, borderWidth: 3 },
})
