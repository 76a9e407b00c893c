import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../i18n/i18n'
import { ChipLine } from './ChipLine'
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

const { colors } = theme

/** The one line between the bar and a list. It has its height from the first frame, so that no row moves. */
export function ListHead({ children, end, onRefresh, refreshing }: ListHeadProps) {
  useJoinBar()
  return (
    <View style={styles.head}>
      <ChipLine style={styles.chips}>{children}</ChipLine>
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
  chips: { flex: 1, alignSelf: 'stretch' },
  end: { flexDirection: 'row', paddingRight: 6 },
})
