/*
 * Turns the yards that have a position into markers coloured by their standing in the auction
 * schedule, and lays a colour key and the card of the chosen yard over the map. A press on a
 * marker only reports the yard's number; the parent passes it back as the choice, and then the
 * card appears. A press on the card asks the parent to open that yard. Markers and card take their
 * look from one table, so they agree on colour and icon.
 */
import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { ordinaryLetters } from '../../i18n/ordinaryLetters'
import type { TextKey } from '../../i18n/textKey'
import type { YardSummary } from '../../services/locationsConverter'
import { isTablet } from '../../site/buildSettings'
import { mapStart } from '../../site/mapStart'
import { useAppState } from '../../state/appStateStore'
import { Icon } from '../../ui/Icon'
import type { IconName } from '../../ui/iconPaths'
import { sightOf } from '../../ui/map/mapSight'
import type { MapExtent } from '../../ui/map/mapZoom'
import { MapView, type MapMarker } from '../../ui/map/MapView'
import { Standing } from '../../ui/Standing'
import { Text } from '../../ui/Text'
import { theme, type Tone } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import { salesHeldText } from './salesHeldText'
import { yardStanding, type YardStanding } from './yardSales'

/**
 * The Record type demands an entry for each standing. 'none' has no icon or text, so its marker is
 * plain and its card carries no line about auctions.
 */
const LOOKS: Record<YardStanding, { tone: Tone; icon?: IconName; text?: TextKey }> = {
  live: { tone: 'success', icon: 'gavel', text: 'global.auctionInProgress' },
  later: { tone: 'info', icon: 'clock', text: 'auctions.futureAuctions' },
  none: { tone: 'neutral' },
}

/** The card of a yard, with what it keeps from the edge; the key above is lower. */
const COVERED = 108

interface YardMapProps {
  /**
   * Source of the markers; an entry without a position is left out of the map.
   */
  points: readonly YardSummary[]
  /** The yards as the list tells them. */
  yards: readonly YardSummary[]
  /**
   * A number that is not among the yards shows no card.
   */
  chosen?: number
  onChoose: (yardNumber: number) => void
  onOpen: (yardNumber: number) => void
}

/** The yards of the site, by whether they sell today. */
export function YardMap({ points, yards, chosen, onChoose, onOpen }: YardMapProps) {
  const site = useAppState(({ siteConfig }) => siteConfig)
  // Filled from the store, apart from the yards: when a new schedule arrives, the markers and the
  // card are coloured anew.
  const schedule = useAppState(({ auctions }) => auctions.data)
  // Remembered by points and schedule, so that choosing a yard does not build the markers again.
  const markers = useMemo(
    () =>
      points.flatMap(({ yard_number: number, yard_name: name, latlng: position }): MapMarker[] => {
        const { tone, icon } = LOOKS[yardStanding(number, schedule)]
        // Marker ids are strings: yard 12 becomes '12' here, the choice is turned into a string to
        // match it, and a press turns '12' back into 12.
        return position ? [{ id: String(number), label: ordinaryLetters.yard(name), position, tone, icon }] : []
      }),
    [points, schedule],
  )
  // The view is taken from the markers; where sightOf yields nothing for them, it falls back to
  // the start that mapStart gives for the site.
  const sight: ReturnType<typeof mapStart> & MapExtent = sightOf(markers.map(({ position }) => position)) ?? mapStart(site)
  // Looked up in the list's yards and not in the points, so the card tells the same facts as the
  // line in the list.
  const yard = yards.find(({ yard_number: number }) => number === chosen)
  return (
    <View style={styles.map}>
      <MapView
        label={i18n.translate('home.locations')}
        {...sight}
        covered={COVERED}
        markers={markers}
        chosen={String(chosen)}
        onMarkerPress={(id) => onChoose(Number(id))}
      />
      <View style={styles.key}>
        <KeyEntry tone="success" text={i18n.translate('auctions.liveAuctions')} />
        <KeyEntry tone="info" text={i18n.translate('auctions.futureAuctions')} />
      </View>
      {yard && <YardCard yard={yard} standing={yardStanding(yard.yard_number, schedule)} onPress={() => onOpen(yard.yard_number)} />}
    </View>
  )
}

/**
 * The key explains the two coloured standings; the neutral markers have no entry.
 */
const KeyEntry = ({ tone, text }: { tone: Tone; text: string }) => (
  <View style={styles.entry}>
    <View style={[styles.dot, { backgroundColor: theme.tones[tone].solid }]} />
    <Text variant="note" style={styles.entryText}>{text}</Text>
  </View>
)

function YardCard({ yard, standing, onPress }: { yard: YardSummary; standing: YardStanding; onPress: () => void }) {
  const { tone, icon, text } = LOOKS[standing]
  // Empty for a yard without a sale time, and then the line is left out and takes no gap.
  const sales = salesHeldText(yard)
  return (
    <Touchable onPress={onPress} style={({ pressed }) => [styles.card, isTablet() && styles.besideList, pressed && styles.pressed]} testID="yardCard">
      <View style={styles.facts}>
        <Text variant="subheading">{ordinaryLetters.yard(yard.yard_name)}</Text>
        {sales !== '' && <Text variant="note" color="textMuted">{sales}</Text>}
        {text && <Standing tone={tone} icon={icon} text={i18n.translate(text)} />}
      </View>
      <Icon name="chevron-right" color={colors.textDisabled} />
    </Touchable>
  )
}

const { colors, shadows, spacing } = theme

/**
 * The key lets touches through to the map beneath it. On a tablet besideList comes after card in
 * the style array, so its right edge and width win and the card no longer spans the map.
 */
const styles = StyleSheet.create({
  map: { flex: 1 },
  key: {
    position: 'absolute',
    top: spacing.ms,
    left: spacing.md,
    maxWidth: '90%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: spacing.md,
    rowGap: spacing.xs,
    paddingVertical: spacing.sm,
    paddingHorizontal: 14,
    borderRadius: 18,
    backgroundColor: colors.surface,
    pointerEvents: 'none',
    ...shadows.low,
  },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  entryText: { fontWeight: '500' },
  dot: { width: 10, height: 10, borderRadius: 5 },
  card: {
    position: 'absolute',
    left: spacing.md,
    right: spacing.md,
    bottom: spacing.md,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.ms,
    paddingVertical: 14,
    paddingLeft: spacing.md,
    paddingRight: 10,
    borderRadius: 16,
    backgroundColor: colors.surface,
    ...shadows.middle,
  },
  besideList: { right: 'auto', width: 360 },
  pressed: { backgroundColor: colors.sunken },
  facts: { flex: 1, gap: 2 },
})
