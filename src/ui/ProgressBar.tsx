/*
 * Draws a share as a filled track and tells it to screen readers in whole per cent.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { theme } from './theme'

interface ProgressBarProps {
  /** From 0 to 1. */
  share: number
  /** What is on its way, for a screen reader. */
  label: string
  style?: StyleProp<ViewStyle>
}

/**
 * A share of 0.256 is read out as 26 and drawn 25.6% wide. The drawn width stays between nothing
 * and the full track.
 */
export const ProgressBar = ({ share, label, style }: ProgressBarProps) => (
  <View
    role="progressbar"
    aria-label={label}
    aria-valuemin={0}
    aria-valuemax={100}
    aria-valuenow={Math.round(share * 100)}
    style={[styles.track, style]}
  >
    <View style={[styles.done, { width: `${Math.min(1, Math.max(0, share)) * 100}%` }]} />
  </View>
)

const styles = StyleSheet.create({
  track: { height: 6, overflow: 'hidden', borderRadius: 3, backgroundColor: theme.colors.sunken },
  done: { height: 6, borderRadius: 3, backgroundColor: theme.colors.chosen },
})
