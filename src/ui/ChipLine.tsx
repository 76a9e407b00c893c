import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { device } from '../platform/device'
import { theme } from './theme'

const { colors, spacing } = theme
const FADE = 24

/** Chips in one line, which scrolls. Those out of sight fade: they would end as if cut off. */
export const ChipLine = ({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) => (
  <View style={style}>
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.chips}>
      {children}
    </ScrollView>
    <View style={styles.fade} pointerEvents="none" />
  </View>
)

const styles = StyleSheet.create({
  chips: { flexGrow: 1, alignItems: 'center', gap: spacing.sm, paddingLeft: spacing.md, paddingRight: FADE },
  fade: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    width: FADE,
    [device.isWeb ? 'backgroundImage' : 'experimental_backgroundImage']: `linear-gradient(90deg, ${colors.surface}00, ${colors.surface})`,
  },
})
