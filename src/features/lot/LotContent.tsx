/*
 * Arranges the pictures, facts, reports and terms of a lot in one of two layouts, chosen by
 * useLotShape. The pieces are made once as elements and then placed, either with the facts beside
 * the pictures or in a single column. The groups of rows come from useLotFacts, along with the one
 * handler that rows, reports and terms share. Where the bidding has a column of its own, sale and
 * delivery are left out here, because that column shows them.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { LotFactLines, LotFactPairs } from '../../lots/facts/LotFacts'
import type { LotRecord } from '../../lots/lotRecord'
import type { LotListItem } from '../../services/lotListRecords'
import type { Navigator } from '../../shell/Navigator'
import { isTablet } from '../../site/buildSettings'
import { FieldScroll } from '../../ui/FieldScroll'
import { Icon } from '../../ui/Icon'
import { RoomWidth } from '../../ui/roomWidth'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { getTestProperty } from '../../ui/uiUtils'
import { LotTerms } from './facts/LotTerms'
import { SaleDay } from './facts/SaleDay'
import { splitFacts } from './facts/splitFacts'
import { useLotFacts } from './facts/useLotFacts'
import { LotIcons, LotQuestions, useOffered } from './LotActionButtons'
import type { LotAction } from './lotActions'
import { LotBriefDetails } from './LotBriefDetails'
import { LotChips } from './LotChips'
import { useLotPage } from './lotPage'
import type { PagingStep } from './lotPaging'
import { LotSwipeArea } from './LotSwipeArea'
import { LotImageCarousel } from './pictures/LotImageCarousel'
import { useLotShape } from './useLotShape'

interface LotContentProps {
  lot: LotRecord
  /** What the list knows of the lot. */
  row?: LotListItem
  navigator: Navigator
  /**
   * Reaches only the swipe areas of the single column; the layout with facts beside the pictures
   * does not use it.
   */
  onTurn?: (step: PagingStep) => void
  /** The bidding stands in a column beside this, with the sale and the delivery. */
  hasColumn: boolean
  /** Stands behind the facts where there is no such column. */
  delivery: (place: 'facts' | 'page') => ReactNode
}

/** Pictures, facts, papers and terms of a lot: everything but its bidding. */
export const LotContent = observer(function LotContent({ lot, row, navigator, onTurn, hasColumn, delivery }: LotContentProps) {
  const { hinted } = useLotPage()
  const { isBeside, hasAllFactsBeside, isLow, picture } = useLotShape()
  const facts = useLotFacts(lot, navigator)
  const { deciding, others, missing, reports, notices, follow } = facts
  // Emptied once here, so that both layouts can spread the sale's rows without asking again about
  // the column.
  const sale = hasColumn ? [] : facts.sale

  // The list's small image serves as preview, and is undefined when the lot was not opened with a
  // row. Watch and share lie over the pictures on a phone only.
  const pictures = (
    <View ref={hinted['tooltip.lotdetails.image']}>
      <LotImageCarousel lot={lot} preview={row?.lotImageSmall} size={picture} isBeside={isBeside} navigator={navigator} />
      {!isTablet() && <LotIcons place="picture" actions={['watch', 'share']} lot={lot} navigator={navigator} />}
    </View>
  )
  const name = <LotBriefDetails lot={lot} navigator={navigator} />
  // A tablet with a column asks just for the calculator, one without it for eligibility and
  // calculator, and a phone for all four. This only selects: LotQuestions draws them in an order
  // of its own.
  const questions: LotAction[] = isTablet() ? [...(hasColumn ? [] : ['eligibility' as const]), 'calculator'] : ['eligibility', 'delivery', 'calendar', 'calculator']
  const { isOffered } = useOffered(lot)
  // LotQuestions may turn out empty, which cannot be seen from its element, so the same test is
  // made here beforehand. Without reports or offered questions this is false, and no empty strip
  // is drawn; the single column also reads it to set its spacing.
  const chips = (reports.length > 0 || questions.some(isOffered)) && (
    <LotChips reports={reports} follow={follow} wraps={isBeside}>
      <LotQuestions lot={lot} navigator={navigator} actions={questions} />
    </LotChips>
  )
  // Boolean matters here: an amount of 0 would otherwise be the value of the whole expression, and
  // React Native does not accept a bare number outside a Text.
  const charges = Boolean(lot.currentAmountDue) && (
    <View style={styles.hint}>
      <Icon name="info" size={16} color={theme.colors.textMuted} />
      <Text variant="note" color="textMuted" style={styles.grows}>
        {i18n.translate('lotswon.otherCharges')}
      </Text>
    </View>
  )
  const terms = notices.length > 0 && <LotTerms notices={notices} follow={follow} />

  if (isBeside) {
    // The rows go in by weight, with the deciding ones first and the missing ones apart. What
    // comes back as lines stands in groups beside the pictures, and the rest goes below them, in a
    // part exactly as wide as the picture.
    const { lines, rest } = splitFacts([...deciding, ...sale, ...others], missing, hasAllFactsBeside)
    return (
      <FieldScroll contentContainerStyle={styles.beside} {...getTestProperty('lotDetailsAuctionView')}>
        <View style={{ width: picture.width }}>
          <RoomWidth value={picture.width}>
            {pictures}
            <View style={styles.below}>
              {chips}
              {rest.length > 0 && <LotFactPairs rows={rest} onPress={follow} />}
              {terms}
            </View>
          </RoomWidth>
        </View>
        <View style={[styles.know, hasAllFactsBeside && styles.roomy]} {...getTestProperty('lotInformation')}>
          {name}
          {lines.map((group, position) => (
            <View key={position} style={position > 0 && styles.nextGroup}>
              <LotFactLines rows={group} onPress={follow} isClose={hasAllFactsBeside} />
            </View>
          ))}
          {charges}
          {!hasColumn && delivery('facts')}
        </View>
      </FieldScroll>
    )
  }
  // Chips and delivery stand between the two swipe areas and not inside them, so a sideways
  // movement there does not turn to another lot. A phone shows the sale apart in SaleDay, while a
  // tablet joins its rows to the deciding facts. Rows with missing values come last.
  return (
    <FieldScroll contentContainerStyle={styles.column} {...getTestProperty('lotDetailsAuctionView')}>
      {pictures}
      <LotSwipeArea onTurn={onTurn}>
        <View style={[styles.facts, isTablet() && styles.belowPictures, isLow && styles.close]} {...getTestProperty('lotInformation')}>
          {name}
          <LotFactPairs rows={isTablet() ? [...deciding, ...sale] : deciding} onPress={follow} isClose={!isTablet()} />
          {!isTablet() && <SaleDay rows={sale} follow={follow} />}
          {charges}
        </View>
      </LotSwipeArea>
      {chips}
      {!hasColumn && delivery('page')}
      <LotSwipeArea onTurn={onTurn}>
        <View style={[styles.facts, !chips && (hasColumn || !isTablet()) && styles.further]}>
          <LotFactPairs rows={[...others, ...missing]} onPress={follow} isClose={!isTablet()} />
          {terms}
        </View>
      </LotSwipeArea>
    </FieldScroll>
  )
})

const { spacing } = theme

/**
 * Each block of facts has 14 above and below, so two that meet would stand 28 apart; further takes
 * away the upper 14 of the second. It applies when there are no chips and, on a tablet, no
 * delivery in between either. On a low screen close reduces the gap and the top to 10 but leaves
 * the bottom at 14.
 */
const styles = StyleSheet.create({
  column: { flexGrow: 1, paddingBottom: spacing.md, backgroundColor: theme.colors.surface },
  facts: { gap: 14, paddingHorizontal: spacing.md, paddingVertical: 14 },
  belowPictures: { paddingTop: spacing.ms },
  close: { gap: 10, paddingTop: 10 },
  // Nothing stands between these facts and those above.
  further: { paddingTop: 0 },
  beside: { flexGrow: 1, flexDirection: 'row', alignItems: 'flex-start', paddingBottom: spacing.lg, backgroundColor: theme.colors.surface },
  below: { gap: 20, paddingTop: spacing.md, paddingLeft: spacing.md },
  know: { flex: 1, minWidth: 0, gap: 12, paddingHorizontal: spacing.md, paddingTop: spacing.md },
  roomy: { paddingHorizontal: spacing.lg },
  nextGroup: { marginTop: spacing.ms },
  hint: { flexDirection: 'row', gap: 6 },
  grows: { flex: 1 },
})
