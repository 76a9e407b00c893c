import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { countText } from '../../i18n/countText'
import { dotted } from '../../i18n/dotted'
import { i18n } from '../../i18n/i18n'
import { ordinaryLetters } from '../../i18n/ordinaryLetters'
import type { TextKey } from '../../i18n/textKey'
import { RunLights } from '../../lots/RunLights'
import { SaleHighlightBadges } from '../../lots/SaleHighlightBadges'
import { liveLotRows } from '../../lots/facts/lotOnBlock'
import type { LiveLotRecord } from '../../services/liveLotConverter'
import { Icon } from '../../ui/Icon'
import { IconButton } from '../../ui/IconButton'
import { Picture } from '../../ui/Picture'
import { Text } from '../../ui/Text'
import { Touchable } from '../../ui/Touchable'
import { theme } from '../../ui/theme'
import { getTestProperty } from '../../ui/uiUtils'
import { PicturePager } from '../lot/pictures/PicturePager'
import { pictureName } from '../lot/pictures/pictureName'
import { useLotReader } from './facts/useLotReader'

const { colors, spacing, radii } = theme

interface LotPicturesProps {
  lot: LiveLotRecord
  width: number
  participants: number
  /** Tablets give the pictures more than half of the room. */
  isTall: boolean
  /** Opens the picture on the whole screen. */
  onPress: (position: number) => void
}

/** The pictures of the lot on the block. Small phones shorten them, never the dock. */
export function LotPictures({ lot, width, participants, isTall, onPress }: LotPicturesProps) {
  const { pictures, lotNumber } = lot
  const [position, setPosition] = useState(0)
  return (
    <View style={[styles.pictures, isTall && styles.tallPictures]}>
      {pictures.length ? (
        <PicturePager
          key={`${lotNumber} ${width}`}
          count={pictures.length}
          slideWidth={width}
          width={width}
          index={position}
          onIndexChange={setPosition}
          renderSlide={(index) => (
            <Touchable
              onPress={() => onPress(index)}
              aria-label={pictureName(index, pictures.length)}
              style={StyleSheet.absoluteFill}
              {...getTestProperty(`LiveAuctionGalleryimage_${index + 1}`)}
            >
              <Picture source={pictures[index].url} accessibilityLabel="" contentFit="cover" style={StyleSheet.absoluteFill} />
            </Touchable>
          )}
          style={StyleSheet.absoluteFill}
        />
      ) : (
        <View style={styles.noPicture} {...getTestProperty('LiveAuctionNoGalleryImage')}>
          <Icon name="car" size={64} color={colors.borderStrong} />
        </View>
      )}
      <View style={styles.onPicture}>
        {pictures.length > 0 && <Pill text={`${position + 1}/${pictures.length}`} />}
        <View style={styles.end}>
          <Pill icon text={countText('global.participants', participants)} testId="LiveAuction_participantCount" />
        </View>
      </View>
    </View>
  )
}

const Pill = ({ text, icon, testId }: { text: string; icon?: boolean; testId?: string }) => (
  <View style={styles.pill}>
    {icon && <Icon name="account-group" size={18} color={colors.inverse} />}
    <Text variant="noteStrong" color="inverse" {...(testId && getTestProperty(testId))}>
      {text}
    </Text>
  </View>
)

interface LotFactsProps {
  lot: LiveLotRecord
  /** Text of how it is sold. */
  saleType?: TextKey
  isWide: boolean
  isBelowTall: boolean
  onInfo: () => void
}

/** What the lot is: its name, and the facts that decide a bid. They alone scroll. */
export function LotFacts({ lot, saleType, isWide, isBelowTall, onInfo }: LotFactsProps) {
  const reader = useLotReader()
  const { site, saleHighLights } = reader
  const { lotNumber, itemNumber, description } = lot
  const showsLights = site.lotdetails?.staticLotTopview?.runLights
  return (
    <ScrollView style={[styles.facts, isBelowTall && styles.shortFacts]} contentContainerStyle={styles.factsContent}>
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

const styles = StyleSheet.create({
  pictures: { flexGrow: 0, flexShrink: 1, flexBasis: 224, minHeight: 72, overflow: 'hidden', backgroundColor: colors.sunken },
  tallPictures: { flexGrow: 3, flexBasis: 0 },
  noPicture: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  onPicture: { position: 'absolute', left: 12, right: 12, bottom: 12, flexDirection: 'row', alignItems: 'center', pointerEvents: 'none' },
  end: { marginLeft: 'auto' },
  pill: {
    flexDirection: 'row', alignItems: 'center', gap: 4, height: 32, paddingHorizontal: 12, borderRadius: radii.round, backgroundColor: 'rgba(15, 23, 32, 0.72)',
  },
  facts: { flexGrow: 1, flexShrink: 0, flexBasis: 84, minHeight: 0, backgroundColor: colors.surface },
  shortFacts: { flexGrow: 2, flexBasis: 0 },
  factsContent: { gap: 12, paddingHorizontal: spacing.md, paddingVertical: 14 },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 4 },
  grow: { flex: 1, gap: 2 },
  info: { margin: -10 },
  pairs: { flexDirection: 'row', flexWrap: 'wrap', gap: 14, columnGap: spacing.md },
  pair: { flexGrow: 1, flexBasis: '40%', minWidth: 0 },
  widePair: { flexBasis: '21%' },
  value: { fontSize: 15 },
})
