/*
 * Lays out one row of left buttons, brand title, the screen's own content and right buttons, all
 * in the colour for a brand background. The buttons get the screen's key, so that their presses
 * reach that screen.
 */
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { theme } from '../ui/theme'
import { BrandTitle } from './BrandTitle'
import { HeaderButtons } from './HeaderButtons'
import type { OpenScreen } from './screenStacks'

/** The bar of a screen that has more to show in it than a title: the phone's own bar gives that no width. */
export function BrandBar({ screen: { key, route, leftButtons, rightButtons, barContent, refresh } }: { screen: OpenScreen }) {
  // The bar itself must keep clear of the status bar and of cutouts at the sides.
  const { top, left, right } = useSafeAreaInsets()
  const color = theme.colors.onBrand
  return (
    <View style={[styles.bar, { paddingTop: top, paddingLeft: left + EDGE, paddingRight: right + EDGE }]}>
      <HeaderButtons screenKey={key} buttons={leftButtons} color={color} />
      <BrandTitle title={route.title ?? ''} color={color} logoSize={24} />
      <View style={styles.content}>{barContent}</View>
      <HeaderButtons screenKey={key} buttons={rightButtons} color={color} refresh={refresh} gap={spacing.sm} />
    </View>
  )
}

const { spacing } = theme
const EDGE = spacing.ms

/**
 * `content` takes the width that is left, and its minimum height holds the bar open while it is
 * empty.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: spacing.ms, backgroundColor: theme.colors.brand },
  content: { flex: 1, minHeight: 80, paddingVertical: 14, paddingLeft: spacing.md, marginRight: -spacing.xs },
})
