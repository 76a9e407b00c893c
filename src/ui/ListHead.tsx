import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { theme } from './theme'

interface ListHeadProps {
  /** Chips, in the order filter, range, order. */
  children?: ReactNode
  /** An icon at the right end: refresh or save. */
  end?: ReactNode
}

/** The one line between the bar and a list. It has its height from the first frame, so that no row moves. */
export const ListHead = ({ children, end }: ListHeadProps) => (
  <View style={styles.head}>
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.fill} contentContainerStyle={styles.chips}>
      {children}
    </ScrollView>
    {end && <View style={styles.end}>{end}</View>}
  </View>
)

const { colors, spacing } = theme

const styles = StyleSheet.create({
  head: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: colors.surface,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  fill: { flex: 1, alignSelf: 'stretch' },
  chips: { minHeight: 55, alignItems: 'center', gap: spacing.sm, paddingHorizontal: spacing.md },
  end: { paddingRight: 6 },
})
