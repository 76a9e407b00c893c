/*
 * Lays its children in a horizontal scroller, with a fade over the right edge.
 */
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { EdgeFade } from './EdgeFade'
import { theme } from './theme'

/** Chips in one line, which scrolls. */
export const ChipLine = ({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) => (
  <View style={style}>
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.chips}>
      {children}
    </ScrollView>
    <EdgeFade edge="right" />
  </View>
)

const { spacing } = theme

/**
 * The right padding is as wide as the fade, so that the last chip can be scrolled clear of it.
 */
const styles = StyleSheet.create({
  chips: { flexGrow: 1, alignItems: 'center', gap: spacing.sm, paddingLeft: spacing.md, paddingRight: spacing.lg },
})
