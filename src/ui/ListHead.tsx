import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '../i18n/i18n'
import { device } from '../platform/device'
import { IconButton } from './IconButton'
import { useJoinBar } from './joinBar'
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
const FADE = 24

/** The one line between the bar and a list. It has its height from the first frame, so that no row moves. */
export function ListHead({ children, end, onRefresh, refreshing }: ListHeadProps) {
  useJoinBar()
  return (
    <View style={styles.head}>
      <View style={styles.fill}>
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.chips}>
          {children}
        </ScrollView>
        <View style={styles.fade} pointerEvents="none" />
      </View>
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
}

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
  chips: { minHeight: 55, alignItems: 'center', gap: spacing.sm, paddingLeft: spacing.md, paddingRight: FADE },
  // Chips that are out of sight would end as if cut off.
  fade: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    width: FADE,
    [device.isWeb ? 'backgroundImage' : 'experimental_backgroundImage']: `linear-gradient(90deg, ${colors.surface}00, ${colors.surface})`,
  },
  end: { flexDirection: 'row', paddingRight: 6 },
})
