/*
 * Shows the name, numbers and deciding facts of one lot in a part that scrolls by itself. The
 * reader from useLotReader supplies the site's settings and the highlights, and turns the lot into
 * labelled rows through liveLotRows. The component keeps no state: the button for more details
 * only calls onInfo, and the parent decides what opens.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { dotted } from '../../i18n/dotted'
import { i18n } from '../../i18n/i18n'
import { ordinaryLetters } from '../../i18n/ordinaryLetters'
import type { TextKey } from '../../i18n/textKey'
import { RunLights } from '../../lots/RunLights'
import { SaleHighlightBadges } from '../../lots/SaleHighlightBadges'
import { liveLotRows } from '../../lots/facts/lotOnBlock'
import type { LiveLotRecord } from '../../services/liveLotConverter'
import { IconButton } from '../../ui/IconButton'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { getTestProperty } from '../../ui/uiUtils'
import { useLotReader } from './facts/useLotReader'

const { colors, spacing } = theme

interface LotFactsProps {
  lot: LiveLotRecord
  /** Text of how it is sold. */
  saleType?: TextKey
  /**
   * Puts three facts in a row instead of two.
   */
  isWide: boolean
  onInfo: () => void
}

/** What the lot is: its name, and the facts that decide a bid. They alone scroll. */
export function LotFacts({ lot, saleType, isWide, onInfo }: LotFactsProps) {
  const reader = useLotReader()
  const { site, saleHighLights } = reader
  const { lotNumber, itemNumber, description } = lot
  // The site decides between lights and badges, not the lot: a lot without lights on such a site
  // still gets RunLights, with an empty list. If any part of the setting is missing, the badges
  // are shown.
  const showsLights = site.lotdetails?.staticLotTopview?.runLights
  // Empty places among the lights are filtered out before drawing. A fact with several values is
  // joined into one text, such as "A, B", and its first value alone decides whether the whole text
  // has the warning tone.
  return (
    <ScrollView style={styles.facts} contentContainerStyle={styles.factsContent}>
      <View style={styles.head}>
        <View style={styles.grow}>
          <Text variant="heading" heading={2} numberOfLines={2} {...getTestProperty('LiveAuction_lotDescription')}>
            {ordinaryLetters.vehicle(description)}
          </Text>
          <Text variant="small" color="textMuted" {...getTestProperty('LiveAuction_lotNumber')}>
            {dotted([
              `${i18n.translate('global.lot')} ${lotNumber}`,
              itemNumber && `${i18n.translate('global.item')} ${itemNumber}`,
              saleType && i18n.translate(saleType),
            ])}
          </Text>
        </View>
        {showsLights ? (
          <RunLights explains data={{ runLights: lot.runLights.filter(Boolean) }} />
        ) : (
          <SaleHighlightBadges saleIcons={lot.highlights} saleHighLights={saleHighLights} siteConfig={site} />
        )}
        <IconButton icon="info" label={i18n.translate('global.lotDetails')} color={colors.link} onPress={onInfo} style={styles.info} testId="LiveAuction_lotInfoIcon" />
      </View>
      <View style={styles.pairs}>
        {liveLotRows(lot, reader).map(({ id, label, values }) => (
          <View key={id} style={[styles.pair, isWide && styles.widePair]}>
            <Text variant="note" color="textMuted">{label}</Text>
            <Text variant="label" tone={values[0].isWarning ? 'danger' : undefined} style={styles.value}>
              {values.map(({ text }) => text).join(', ')}
            </Text>
          </View>
        ))}
      </View>
    </ScrollView>
  )
}

/**
 * The bases set the number of facts in a row: two of 40% fit and a third would exceed the width,
 * while of 28% three fit (84%, the rest is for the gaps) and a fourth does not. Growing then fills
 * the row. The negative margin of the info button lets its touch area reach into the space around
 * it without making the head higher.
 */
const styles = StyleSheet.create({
  facts: { flex: 1, minHeight: 0, backgroundColor: colors.surface },
  factsContent: { gap: 12, paddingHorizontal: spacing.md, paddingVertical: 14 },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 4 },
  grow: { flex: 1, gap: 2 },
  info: { margin: -10 },
  pairs: { flexDirection: 'row', flexWrap: 'wrap', gap: 14, columnGap: spacing.md },
  pair: { flexGrow: 1, flexBasis: '40%', minWidth: 0 },
  widePair: { flexBasis: '28%' },
  value: { fontSize: 15 },
})
