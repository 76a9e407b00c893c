import type { ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { FieldScroll } from '../../ui/FieldScroll'
import { PageAboveKeyboard } from '../../ui/PageAboveKeyboard'
import { RoomWidth, useRoomWidth } from '../../ui/roomWidth'
import { theme } from '../../ui/theme'

/** From this width on the bidding stands beside the lot, below it and on an upright screen at the foot. */
const COLUMN_FROM = 600
const COLUMN_WIDTH = 296

export function useRoomForColumn() {
  const room = useRoomWidth()
  const { width, height } = useWindowDimensions()
  return width > height && room >= COLUMN_FROM
}

interface LotFrameProps {
  /** Over the page, where the title bar is not its own. */
  head?: ReactNode
  /** The bidding of a tablet. */
  side?: ReactNode
  /** The side is a column, not the foot. */
  hasColumn: boolean
  /** The side is one sentence, which is read before the page. */
  isOverPage?: boolean
  /** The lot itself. */
  children: ReactNode
}

/** Where the parts of a lot's page stand. The keys reach the bidding before the lot. */
export function LotFrame({ head, side, hasColumn, isOverPage, children }: LotFrameProps) {
  const room = useRoomWidth()
  return (
    <>
      {head && <View style={styles.head}>{head}</View>}
      <PageAboveKeyboard style={[styles.page, styles.frame, hasColumn ? styles.beside : !isOverPage && styles.above]}>
        {/* The same element in both forms: a tablet may turn while a bid is out. */}
        {side && (
          <FieldScroll style={hasColumn ? styles.column : [styles.foot, !isOverPage && shadows.middle]}>
            {side}
          </FieldScroll>
        )}
        <View style={styles.page}>
          <RoomWidth value={hasColumn ? room - COLUMN_WIDTH : room}>{children}</RoomWidth>
        </View>
      </PageAboveKeyboard>
    </>
  )
}

const { colors, shadows, spacing } = theme

const styles = StyleSheet.create({
  page: { flex: 1 },
  // The shadow of the foot falls on nothing beside the page.
  frame: { overflow: 'hidden' },
  beside: { flexDirection: 'row-reverse' },
  above: { flexDirection: 'column-reverse' },
  foot: { zIndex: 1, flexGrow: 0, flexShrink: 0, maxHeight: '60%', backgroundColor: colors.surface },
  column: { zIndex: 1, flexGrow: 0, width: COLUMN_WIDTH, borderLeftWidth: 1, borderLeftColor: colors.border, backgroundColor: colors.surface },
  head: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: spacing.md,
    paddingRight: spacing.sm,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
    backgroundColor: colors.surface,
  },
})
