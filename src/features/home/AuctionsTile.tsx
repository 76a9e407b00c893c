/*
 * Draws the entry to the auctions as one pressable tile, with a collage over a line of icon, name
 * and count. The pictures come from a query, while the number of places, their height and their
 * arrangement come from `collage`. Places are reserved while the query is pending, so the line
 * below does not jump when the pictures arrive.
 */
import { useQuery } from '@tanstack/react-query'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { useQueryScope } from '../../shell/useQueryScope'
import { isTablet } from '../../site/buildSettings'
import { Icon } from '../../ui/Icon'
import { Picture } from '../../ui/Picture'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import { getTestProperty } from '../../ui/uiUtils'
import { picturesOfNextSales } from '../search/picturesOfNextSales'
import { CountBadge } from './CountBadge'
import type { Collage } from './homeShape'
import { tileName, type HomeWay } from './useHomeWays'

/**
 * In milliseconds; within this time a new mount reuses the cached pictures instead of asking
 * again.
 */
const HOUR = 3_600_000

/** The way to the auctions, under pictures of what is for sale. They have their room before they arrive; without any it is a line. */
export function AuctionsTile({ tile, count, onPress, testId, collage }: HomeWay & { collage: Collage }) {
  const { data: pictures, isPending } = useQuery({
    ...useQueryScope('auctionPictures'),
    queryFn: picturesOfNextSales,
    staleTime: HOUR,
  })
  // With a `collage.count` of 4 there are 4 places while pending, 3 if three pictures arrived, and
  // 0 after a failure, which leaves only the line.
  const places = Array.from({ length: Math.min(collage.count, isPending ? collage.count : (pictures?.length ?? 0)) }, (_, place) => place)
  // On one line, 4 places start at 20% each and grow to fill the row; the 20% left over makes room
  // for the gaps. Otherwise 40% lets two stand side by side, as a third would need 120%.
  return (
    <Touchable
      onPress={onPress}
      aria-label={tileName(tile, count)}
      style={({ pressed, hovered }) => [styles.tile, hovered && styles.hovered, pressed && styles.pressed]}
      {...getTestProperty(testId)}
    >
      {places.length > 0 && (
        <View style={styles.collage} testID="auctionPictures">
          {places.map((place) => (
            <View key={place} style={[styles.place, { flexBasis: collage.isOneLine ? `${Math.floor(80 / collage.count)}%` : '40%', height: collage.height }]}>
              {pictures && <Picture source={pictures[place]} accessibilityLabel="" contentFit="cover" transition={200} style={StyleSheet.absoluteFill} />}
            </View>
          ))}
        </View>
      )}
      <View style={[styles.line, isTablet() && styles.tall]}>
        <Icon name={tile.icon} color={colors.chosen} />
        <Text style={styles.name}>{i18n.translate(tile.titleKey)}</Text>
        <CountBadge kind={tile.badgeCountKey} count={count} />
        <Icon name="chevron-right" color={colors.textDisabled} />
      </View>
    </Touchable>
  )
}

/**
 * The component reads these only when it renders, after the whole module has run, so they may be
 * declared below it.
 */
const { colors, radii } = theme

const styles = StyleSheet.create({
  tile: { overflow: 'hidden', borderRadius: radii.card, backgroundColor: colors.surface, ...theme.shadows.low },
  hovered: { ...theme.shadows.middle },
  pressed: { opacity: 0.8 },
  collage: { flexDirection: 'row', flexWrap: 'wrap', gap: 2 },
  place: { flexGrow: 1, backgroundColor: colors.sunken },
  line: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: 16, paddingRight: 8 },
  tall: { minHeight: 60 },
  name: { flex: 1, fontWeight: '500' },
})
