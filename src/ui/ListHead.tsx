import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '../i18n/i18n'
import { IconButton } from './IconButton'
import { theme } from './theme'

interface ListHeadProps {
  /** Chips, in the order filter, range, order. */
  children?: ReactNode
  /** An icon at the right end, such as the one that saves a search. */
  end?: ReactNode
  /** Loads the list anew; there is a button for it, since a browser cannot pull. */
  onRefresh?: () => void
  refreshing?: boolean
}

const { colors, spacing } = theme

/** The one line between the bar and a list. It has its height from the first frame, so that no row moves. */
export const ListHead = ({ children, end, onRefresh, refreshing }: ListHeadProps) => (
  <View style={styles.head}>
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.fill} contentContainerStyle={styles.chips}>
      {children}
    </ScrollView>
    <View style={styles.end}>
      {end}
      {onRefresh && (
        <IconButton
          icon="refresh"
          color={colors.textMuted}
          label={i18n.translate('virtualQ.refresh')}
          disabled={refreshing}
          onPress={onRefresh}
          testId="refresh"
        />
      )}
    </View>
  </View>
)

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
  end: { flexDirection: 'row', paddingRight: 6 },
})
