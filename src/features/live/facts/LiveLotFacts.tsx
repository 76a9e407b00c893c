/*
 * Draws the scrolling facts of the live sale: the head of the lot with its info button, whatever
 * the caller passes as children, then the facts in pairs. The lot and the reader from useLotReader
 * go through liveLotRows to become rows, and a press on a value goes on to followFact with the lot
 * and the navigator.
 */
import { memo, type ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { LotFactPairs } from '../../../lots/facts/LotFacts'
import { liveLotRows } from '../../../lots/facts/lotOnBlock'
import type { LiveLotRecord } from '../../../services/liveLotConverter'
import type { Navigator } from '../../../shell/Navigator'
import { EdgeFade } from '../../../ui/EdgeFade'
import { IconButton } from '../../../ui/IconButton'
import { theme } from '../../../ui/theme'
import type { SaleType } from '../sale/saleState'
import { followFact } from './followFact'
import { LotHead } from './LotHead'
import { useLotReader } from './useLotReader'

interface LiveLotFactsProps {
  lot: LiveLotRecord
  /**
   * Without it LotHead names no terms of sale.
   */
  saleType?: SaleType
  /** Three facts stand side by side. */
  isWide: boolean
  navigator: Navigator
  /**
   * Should keep its identity between renders: memo compares props shallowly, so a new function
   * each time would draw all the facts anew.
   */
  onInfo: () => void
  /** Scrolls with the facts, from edge to edge. */
  children?: ReactNode
}

/** What the lot is, between its picture and the dock: what decides a bid comes first. It alone scrolls. */
export const LiveLotFacts = memo(function LiveLotFacts({ lot, saleType, isWide, navigator, onInfo, children }: LiveLotFactsProps) {
  const reader = useLotReader()
  return (
    <View style={styles.facts}>
      <ScrollView contentContainerStyle={styles.content}>
        <LotHead lot={lot} saleType={saleType} variant="heading">
          <IconButton icon="info" label={i18n.translate('global.lotDetails')} color={theme.colors.textMuted} onPress={onInfo} style={styles.info} testId="LiveAuction_lotInfoIcon" />
        </LotHead>
        {children && <View style={styles.toEdges}>{children}</View>}
        <LotFactPairs rows={liveLotRows(lot, reader)} isWide={isWide} onPress={(action, text) => void followFact(action, text, lot, navigator)} />
      </ScrollView>
      <EdgeFade edge="bottom" />
    </View>
  )
})

const { colors, spacing } = theme

/**
 * The negative margin of toEdges undoes the side padding of content, so both have to use the same
 * spacing for the children to reach the edges.
 */
const styles = StyleSheet.create({
  facts: { flex: 1, minHeight: 0, backgroundColor: colors.surface },
  content: { gap: spacing.ms, paddingHorizontal: spacing.md, paddingTop: 14, paddingBottom: spacing.lg },
  toEdges: { marginHorizontal: -spacing.md },
  info: { margin: -10 },
})
