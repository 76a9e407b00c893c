import { memo } from 'react'
import { Platform, StyleSheet, Vibration, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { showAlert } from '../../platform/alert'
import type { LotListItem } from '../../services/lotListRecords'
import { explainSelect } from '../../shell/explainSelect'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { watchlistActions } from '../../state/lots/watchlistActions'
import { Badge } from '../../ui/Badge'
import { Icon } from '../../ui/Icon'
import { IconButton } from '../../ui/IconButton'
import type { IconName } from '../../ui/iconPaths'
import { LotThumbnail } from '../../ui/LotThumbnail'
import { RunLights } from '../../ui/RunLights'
import { SwipeRow } from '../../ui/SwipeRow'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import { getTestProperty } from '../../ui/uiUtils'
import { lotRowFacts } from './lotRowFacts'

interface LotListRowProps {
  lot: LotListItem
  handleRowClick: (lot: { id: number }) => void
  /** Shown in the pane beside the list. */
  isSelected?: boolean
}

/** One lot of a search, of the watch list or of a yard. */
export const LotListRow = memo(function LotListRow({ lot, handleRowClick, isSelected }: LotListRowProps) {
  const dispatch = useAppDispatch()
  const site = useAppState((state) => state.siteConfig)
  const isMember = useAppState((state) => !!state.auth.user?.isAuthenticated)
  const isWatched = useAppState((state) => isMember && !!state.watchlist.lotNumbers?.includes(lot.lotNumber))

  function toggleWatch() {
    const { addToWatchlist, removeFromWatchlist } = watchlistActions
    void dispatch((isWatched ? removeFromWatchlist : addToWatchlist)(lot.lotNumber, !isSelected))
  }
  const watchText = i18n
    .translate(isWatched ? 'actions.watchlist.remove' : 'actions.watchlist.add')
    .replace('{0}', () => lot.lotDescription ?? '')

  function offerWatching() {
    Vibration.vibrate(60)
    showAlert('', watchText, [
      { text: i18n.translate('global.cancel'), style: 'cancel' },
      { text: i18n.translate('global.ok'), onPress: toggleWatch },
    ])
  }

  const price = lotRowFacts.price(lot)
  const isAmount = !lot.isSealedBid && !lot.isLiveBid
  const timeLeft = lotRowFacts.timeLeft(lot, site)
  const offer = lotRowFacts.offer(lot, site)
  const position = isMember ? lotRowFacts.bidPosition(lot) : undefined
  const grade = lotRowFacts.conditionGrade(lot, site)

  return (
    <SwipeRow
      icon={isWatched ? 'star' : 'star-outline'}
      onAction={toggleWatch}
      disabled={!isMember}
    >
      <View style={[styles.row, isSelected && styles.selected]}>
        <Touchable
          onPress={() => handleRowClick({ id: lot.lotNumber })}
          onLongPress={isMember && Platform.OS === 'android' ? offerWatching : undefined}
          style={({ pressed, hovered }) => [styles.lot, hovered && styles.hovered, pressed && styles.pressed]}
          testID={`lot_${lot.lotNumber}`}
        >
          <LotThumbnail source={lot.lotImageSmall} width={120} />
          <View style={styles.facts}>
            <Text variant="bodyStrong" numberOfLines={2} style={isMember && styles.besideStar}>
              {lot.lotDescription}
            </Text>
            <Text variant="caption" color="textMuted" numberOfLines={1} {...getTestProperty(`lotItemNumber_${lot.lotNumber}`)}>
              {lotRowFacts.lotNumber(lot, site)}
            </Text>
            <Fact icon="map-marker" text={lot.yardName} />
            <Fact icon="speedometer" text={lotRowFacts.odometer(lot, site)} />
            <Fact icon="calendar" text={lotRowFacts.saleDate(lot)} />
            {grade && <Fact icon="clipboard" text={`${i18n.translate('lotdetails.conditionReporting')}: ${grade}`} />}
            <View style={styles.prices}>
              {price && (
                <Text variant={isAmount ? 'heading' : 'label'} tone={lot.isLiveBid && !lot.isSealedBid ? 'danger' : undefined}>
                  {price}
                </Text>
              )}
              {position === 'winning' && <Badge tone="success" style={styles.badge} text={i18n.translate('bidStatus.winning')} />}
              {position === 'outbid' && <Badge tone="danger" style={styles.badge} text={i18n.translate('bidStatus.outbid')} />}
              {timeLeft && (
                <View style={styles.timeLeft}>
                  <Icon name="clock" size={14} color={theme.tones.warning.text} />
                  <Text variant="captionStrong" tone="warning">
                    {timeLeft.trim()}
                  </Text>
                </View>
              )}
              {site.lotdetails?.staticLotTopview?.runLights && <RunLights data={lot} size="small" />}
              {offer && (
                <Text variant={lot.isBuyTodayLot ? 'label' : 'small'} tone={lot.isBuyTodayLot ? 'success' : 'neutral'}>
                  {offer}
                </Text>
              )}
            </View>
          </View>
        </Touchable>
        {isMember && (
          <IconButton
            icon={isWatched ? 'star' : 'star-outline'}
            color={isWatched ? theme.colors.chosen : theme.colors.textMuted}
            label={i18n.translate('global.watch')}
            chosen={isWatched}
            onPress={toggleWatch}
            style={styles.star}
            testId="addToWatchlist"
          />
        )}
        {lot.qarvelSelectCode === 'C' && (
          <Touchable onPress={explainSelect} hitSlop={10} style={styles.select}>
            <Badge tone="info" text={i18n.translate('lotdetails.select.title')} />
          </Touchable>
        )}
      </View>
    </SwipeRow>
  )
})

function Fact({ icon, text }: { icon: IconName; text?: string }) {
  if (!text) return null
  return (
    <View style={styles.fact}>
      <Icon name={icon} size={16} color={theme.colors.textMuted} />
      <Text variant="small" color="textMuted" numberOfLines={1} style={styles.factText}>
        {text}
      </Text>
    </View>
  )
}

const { colors, spacing } = theme

const styles = StyleSheet.create({
  row: { backgroundColor: colors.surface, borderBottomWidth: 1, borderBottomColor: colors.border },
  selected: { backgroundColor: colors.chosenSoft },
  lot: { flexDirection: 'row', gap: 12, paddingVertical: 12, paddingHorizontal: spacing.md },
  hovered: { backgroundColor: colors.surfaceHovered },
  pressed: { backgroundColor: colors.sunken },
  facts: { flex: 1, gap: 2 },
  besideStar: { paddingRight: 32 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  factText: { flex: 1 },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.sm, rowGap: 2, marginTop: 4 },
  badge: { alignSelf: 'center' },
  timeLeft: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  star: { position: 'absolute', top: 4, right: 4 },
  select: { position: 'absolute', top: 74, left: 20 },
})
