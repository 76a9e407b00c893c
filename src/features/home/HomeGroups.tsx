import type { ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { Navigator } from '../../shell/Navigator'
import { isTablet } from '../../site/buildSettings'
import { Card } from '../../ui/Card'
import { LineItem } from '../../ui/LineItem'
import { theme } from '../../ui/theme'
import { AuctionsTile } from './AuctionsTile'
import { COUNT_TONES, HOME_GROUPS, type DashboardTile, type HomeGroup } from './dashboardTiles'
import { HomeTile } from './HomeTile'
import { NamedGroup } from './NamedGroup'
import { openTile } from './openTile'
import { useHomeCounts } from './useHomeCounts'

/** From this width on the groups stand beside the auctions. */
const SIDE_BY_SIDE = 900

export function useIsWideHome(): boolean {
  const { width } = useWindowDimensions()
  return isTablet() && width >= SIDE_BY_SIDE
}

interface HomeGroupsProps {
  tiles: readonly (DashboardTile & { locked?: boolean })[]
  navigator: Navigator
  /** Begins the names by which tests find the ways. */
  testPrefix: string
  /** Of the first group, where the member's own would be wrong. */
  name?: string
  /** Beside the name of the first group. */
  headEnd?: ReactNode
  /** Above the other groups on a wide screen. */
  aside?: ReactNode
  /** Something else has the second column of a wide screen. */
  oneColumn?: boolean
}

/** The ways into the application by what people come for: first the auctions, as tiles, then cards of lines. */
export function HomeGroups({ tiles, navigator, testPrefix, name = i18n.translate('home.group.auctions'), headEnd, aside, oneColumn }: HomeGroupsProps) {
  const counts = useHomeCounts()
  const isWide = useIsWideHome() && !oneColumn
  const propsOf = (tile: DashboardTile) => ({
    tile,
    count: tile.badgeCountKey ? counts[tile.badgeCountKey] : 0,
    onPress: () => openTile(tile, navigator),
    testId: `${testPrefix}_${tile.title}`,
  })
  const inGroup = (group: HomeGroup) => tiles.filter((tile) => tile.group === group)
  const [auctions, ...others] = inGroup('auctions')

  const lines = HOME_GROUPS.slice(1).map((group) => {
    const ways = inGroup(group)
    if (!ways.length) return null
    return (
      <NamedGroup
        key={group}
        name={group === 'more' ? undefined : i18n.translate(`home.group.${group}`)}
        style={isTablet() && !isWide && (group === 'more' ? styles.wholeLine : styles.half)}
      >
        <Card lines>
          {ways.map((tile) => {
            const { count, onPress, testId } = propsOf(tile)
            return (
              <LineItem
                key={tile.title}
                icon={tile.icon}
                text={i18n.translate(tile.titleKey)}
                count={tile.badgeCountKey && { value: count, tone: COUNT_TONES[tile.badgeCountKey] }}
                disabled={tile.locked}
                tall={isWide}
                onPress={onPress}
                testId={testId}
              />
            )
          })}
        </Card>
      </NamedGroup>
    )
  })
  return (
    <View style={[styles.groups, isTablet() && styles.filled, isWide && styles.row]}>
      <NamedGroup name={name} headEnd={headEnd} style={isWide ? styles.main : isTablet() && styles.filled}>
        {auctions && <AuctionsTile {...propsOf(auctions)} tall={isTablet()} />}
        {others.length > 0 && (
          <View style={styles.tiles}>
            {others.map((tile) => (
              <HomeTile key={tile.title} {...propsOf(tile)} />
            ))}
          </View>
        )}
      </NamedGroup>
      {isWide ? (
        <View style={[styles.side, !!aside && styles.underName]}>
          {aside}
          {lines}
        </View>
      ) : (
        <View style={isTablet() ? styles.halves : styles.groups}>{lines}</View>
      )}
    </View>
  )
}

const { spacing } = theme

const styles = StyleSheet.create({
  groups: { gap: spacing.md },
  // The pictures take the height that nothing else needs.
  filled: { flexGrow: 1 },
  row: { flexDirection: 'row', gap: spacing.lg },
  main: { flexGrow: 1.7, flexBasis: 0 },
  side: { flexGrow: 1, flexBasis: 0, gap: spacing.lg },
  // Its first card begins where the pictures do.
  underName: { paddingTop: 32 },
  wholeLine: { flexBasis: '100%' },
  halves: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.lg, rowGap: spacing.md },
  half: { flexGrow: 1, flexBasis: '40%' },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.ms },
})
