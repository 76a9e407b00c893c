/*
 * Draws the head of the lot and its facts in a scroll view, as wrapping cells with a label above
 * one or more values. liveLotRows makes the cells from the lot and the reader, and a press on a
 * value goes to followFact, which acts on it without the view waiting for the outcome.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { LotFactValue } from '../../../lots/facts/LotFactValue'
import { liveLotRows } from '../../../lots/facts/lotOnBlock'
import type { LiveLotRecord } from '../../../services/liveLotConverter'
import type { Navigator } from '../../../shell/Navigator'
import { IconButton } from '../../../ui/IconButton'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import type { SaleType } from '../sale/saleState'
import { followFact } from './followFact'
import { LotHead } from './LotHead'
import { useLotReader } from './useLotReader'

interface LotFactsProps {
  lot: LiveLotRecord
  saleType?: SaleType
  /** Three facts stand side by side. */
  isWide: boolean
  /**
   * followFact needs it to ask for a sign-in before a grade report.
   */
  navigator: Navigator
  onInfo: () => void
}

/** What the lot is, between its picture and the dock: what decides a bid comes first. It alone scrolls. */
export function LotFacts({ lot, saleType, isWide, navigator, onInfo }: LotFactsProps) {
  const reader = useLotReader()
  // Values are keyed by their text, so two values of one fact need different texts.
  return (
    <ScrollView style={styles.facts} contentContainerStyle={styles.content}>
      <LotHead lot={lot} saleType={saleType} variant="heading">
        <IconButton icon="info" label={i18n.translate('global.lotDetails')} color={theme.colors.textMuted} onPress={onInfo} style={styles.info} testId="LiveAuction_lotInfoIcon" />
      </LotHead>
      <View style={styles.pairs}>
        {liveLotRows(lot, reader).map(({ id, label, values }) => (
          <View key={id + label} style={[styles.pair, isWide && styles.widePair]}>
            <Text variant="note" color="textMuted">{label}</Text>
            {values.map((value) => (
              <LotFactValue key={value.text} value={value} label={label} onPress={(action, text) => void followFact(action, text, lot, navigator)} />
            ))}
          </View>
        ))}
      </View>
    </ScrollView>
  )
}

const { colors, spacing } = theme

/**
 * The basis decides how many facts fit in a row: at 40% a third would make 120%, so two stand
 * together, and at 28% three take 84% and a fourth would make 112%. flexGrow shares out what is
 * left, so a lone last fact fills its row.
 */
const styles = StyleSheet.create({
  facts: { flex: 1, minHeight: 0, backgroundColor: colors.surface },
  content: { gap: spacing.ms, paddingHorizontal: spacing.md, paddingVertical: 14 },
  info: { margin: -10 },
  pairs: { flexDirection: 'row', flexWrap: 'wrap', gap: 14, columnGap: spacing.md },
  pair: { flexGrow: 1, flexBasis: '40%', minWidth: 0 },
  widePair: { flexBasis: '28%' },
})
