/*
 * Lays tiles out in a grid of equal columns and opens the feature behind the one that is pressed.
 * A tile may name a badge key, under which its number is looked up in the counts shared by the
 * whole grid; the number appears in the badge and in the spoken label. Pressing hands the tile to
 * `openTile`, which picks between a web link, the tire shop and a screen of the navigator. Locked
 * tiles stay visible but cannot be pressed.
 */
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { Navigator } from '../../shell/Navigator'
import { isTablet } from '../../site/buildSettings'
import { analyticsUtils } from '../../state/analytics/analyticsUtils'
import { openWebLink } from '../../state/site/openWebLink'
import { Icon } from '../../ui/Icon'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import { getTestProperty } from '../../ui/uiUtils'
import { CountBadge } from './CountBadge'
import type { DashboardTile } from './dashboardTiles'
import { openTireShop } from './openTireShop'
import { useHomeCounts } from './useHomeCounts'

/**
 * The order of the checks is the rule: a web link wins over a navigation key, and the tire search
 * has its own way in instead of a screen to push. A tile with neither link nor key does nothing.
 */
function openTile({ navigationKey, webLink, passProps, enableGA }: DashboardTile, navigator: Navigator) {
  if (webLink) return openWebLink(webLink)
  if (navigationKey === 'TIRE_SEARCH') return void openTireShop()
  if (!navigationKey) return
  // Reached only by tiles that push a screen; web links and the tire search have returned by now,
  // so `enableGA` has no effect on them here.
  if (enableGA) analyticsUtils.logEventToGoogleAnalytics(navigationKey, { fromScreenForAnalytics: 'fromDashBoard' })
  navigator.push(navigationKey, passProps)
}

interface TileGridProps {
  /**
   * `locked` is decided by the caller. It disables the press and greys the icon, its disc and the
   * label.
   */
  tiles: readonly (DashboardTile & { locked?: boolean })[]
  navigator: Navigator
  /**
   * Becomes the width of each cell in percent: 4 gives 25%, 3 gives 33.33…%.
   */
  columns: 2 | 3 | 4
  /** Begins the names by which tests find the tiles. */
  testPrefix: string
}

/** The ways into the application's features, each with the number that it keeps. */
export function TileGrid({ tiles, navigator, columns, testPrefix }: TileGridProps) {
  // Read once for the grid rather than by each tile.
  const counts = useHomeCounts()
  const isBig = isTablet()
  return (
    <View style={styles.grid}>
      {tiles.map((tile) => {
        // A tile without a badge key counts as 0, which also keeps the number out of its spoken
        // label.
        const count = tile.badgeCountKey ? counts[tile.badgeCountKey] : 0
        // With a count of 3 the tile is announced as the label followed by ", 3"; at 0 it is the
        // label alone.
        const label = i18n.translate(tile.titleKey)
        return (
          <View key={tile.title} style={[styles.cell, { width: `${100 / columns}%` }]}>
            <Touchable
              onPress={() => openTile(tile, navigator)}
              disabled={tile.locked}
              aria-label={count > 0 ? `${label}, ${count}` : label}
              style={({ pressed, hovered }) => [styles.tile, isBig && styles.bigTile, hovered && styles.hovered, pressed && styles.pressed]}
              {...getTestProperty(`${testPrefix}_${tile.title}`)}
            >
              <View style={styles.head}>
                <View style={[styles.disc, isBig && styles.bigDisc, tile.locked && styles.lockedDisc]}>
                  <Icon name={tile.icon} size={isBig ? 28 : 24} color={tile.locked ? theme.colors.textDisabled : theme.colors.chosen} />
                </View>
                <CountBadge kind={tile.badgeCountKey} count={count} />
              </View>
              <Text variant={isBig ? 'bodyStrong' : 'label'} numberOfLines={2} color={tile.locked ? 'textDisabled' : 'text'}>
                {label}
              </Text>
            </Touchable>
          </View>
        )
      })}
    </View>
  )
}

const { colors, radii, spacing } = theme

/**
 * The margin of -6 cancels the padding of 6 around the outer cells, so the tiles line up with the
 * edges of what surrounds the grid while neighbours stand 12 apart. Change both numbers together.
 * The gap is padding inside the cells because their widths in percent already fill the row.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -6 },
  cell: { padding: 6 },
  tile: {
    flexGrow: 1,
    minHeight: 96,
    justifyContent: 'space-between',
    gap: spacing.sm,
    padding: 12,
    borderRadius: radii.card,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
    ...theme.shadows.low,
  },
  bigTile: { minHeight: 136, padding: spacing.md },
  hovered: { borderColor: colors.borderStrong, ...theme.shadows.middle },
  pressed: { backgroundColor: colors.sunken },
  head: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between' },
  disc: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.control,
    backgroundColor: colors.chosenSoft,
  },
  bigDisc: { width: 48, height: 48 },
  lockedDisc: { backgroundColor: colors.sunken },
})
