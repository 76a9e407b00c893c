import { StyleSheet, View } from 'react-native'
import { device } from '../platform/device'
import { theme } from './theme'

/** As much room is kept free behind what scrolls, so that its end can leave the fade. */
const SIZE = theme.spacing.lg

/** Lies over the edge at which something scrolls out of sight: without it that would end as if cut off. */
export const EdgeFade = ({ edge }: { edge: 'right' | 'bottom' }) => <View style={[styles.fade, styles[edge]]} />

const { colors } = theme
const towards = (angle: number) => ({
  [device.isWeb ? 'backgroundImage' : 'experimental_backgroundImage']: `linear-gradient(${angle}deg, ${colors.surface}00, ${colors.surface})`,
})

const styles = StyleSheet.create({
  fade: { position: 'absolute', right: 0, bottom: 0, pointerEvents: 'none' },
  right: { top: 0, width: SIZE, ...towards(90) },
  bottom: { left: 0, height: SIZE, ...towards(180) },
})
