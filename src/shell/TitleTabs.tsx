import type { ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { device } from '../platform/device'
import { Text } from '../ui/Text'
import { theme } from '../ui/theme'
import type { NavButton } from './routes'

/** Of the title bar in a browser. */
export const BAR_HEIGHT = 56

/** Two long names have room beside each other on a small phone, if need be in two lines each. */
export const TAB_TITLE = { fontSize: 15, lineHeight: 20, letterSpacing: 0 } as const

interface TitleTabsProps {
  /** The title of the list that is open. */
  children: ReactNode
  /** The way to the other one. */
  other: NavButton
  onOther: () => void
}

/** Two lists that belong together, as tabs in the title bar. */
export function TitleTabs({ children, other: { id, title, tab }, onOther }: TitleTabsProps) {
  const way = (
    <Pressable testID={id} accessibilityRole="button" accessibilityLabel={title} onPress={onOther} style={({ pressed }) => [styles.tab, pressed && styles.pressed]}>
      <Text variant="subheading" color="textMuted" numberOfLines={2} style={TAB_TITLE}>
        {title}
      </Text>
    </Pressable>
  )
  return (
    <View style={styles.tabs}>
      {tab === 'before' && way}
      <View style={[styles.tab, styles.open]}>{children}</View>
      {tab === 'after' && way}
    </View>
  )
}

/** The line under the open list lies on the edge of the bar, which phones draw themselves. */
const HEIGHT = device.isWeb ? BAR_HEIGHT - 1 : theme.target

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', gap: theme.spacing.lg, marginBottom: device.isWeb ? 1 : 0 },
  tab: { flexShrink: 1, height: HEIGHT, justifyContent: 'center', borderBottomWidth: 2, borderBottomColor: 'transparent' },
  open: { borderBottomColor: theme.colors.chosen },
  pressed: { opacity: 0.6 },
})
