import { useState, type ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useScreenFoot } from './screenFoot'
import { theme } from './theme'

interface FootProps {
  /** What the button over which it stands decides about: an amount with its parts. */
  sum?: ReactNode
  children: ReactNode
  /** As wide as the columns above it. */
  wide?: boolean
  /** Between what stands in it. */
  gap?: number
  style?: StyleProp<ViewStyle>
}

/** What decides, always in reach at the lower edge of a screen or a sheet. */
export function Foot({ sum, children, wide, gap = spacing.ms, style }: FootProps) {
  const { bottom } = useSafeAreaInsets()
  const [height, setHeight] = useState(0)
  useScreenFoot(height)
  return (
    <View
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={[styles.foot, { paddingBottom: Math.max(bottom, sum ? spacing.md : spacing.ms) }, style]}
    >
      <View style={[styles.content, { gap }, wide && styles.wide]}>
        {sum}
        {children}
      </View>
    </View>
  )
}

const { colors, spacing } = theme

const styles = StyleSheet.create({
  foot: {
    alignItems: 'center',
    paddingTop: spacing.ms,
    paddingHorizontal: spacing.md,
    backgroundColor: colors.surface,
    borderTopWidth: 1,
    borderTopColor: colors.border,
  },
  content: { width: '100%', maxWidth: theme.readableWidth },
  wide: { maxWidth: '100%' },
})
