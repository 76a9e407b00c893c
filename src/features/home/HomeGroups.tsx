import type { ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { Navigator } from '../../shell/Navigator'
import { isTablet } from '../../site/buildSettings'
import { Card } from '../../ui/Card'
import { LineItem } from '../../ui/LineItem'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { AuctionsTile } from './AuctionsTile'
import { COUNT_TONES, HOME_GROUPS, type DashboardTile, type HomeGroup } from './dashboardTiles'
import { HomeTile } from './HomeTile'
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
}

/** The ways into the application by what people come for: first the auctions, as tiles, then cards of lines. */
export function HomeGroups({ tiles, navigator, testPrefix, name = i18n.translate('home.group.auctions'), headEnd, aside }: HomeGroupsProps) {
  const counts = useHomeCounts()
  const isWide = useIsWideHome()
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
      <View key={group} style={[styles.group, isTablet() && !isWide && (group === 'more' ? styles.wholeLine : styles.half)]}>
        {group !== 'more' && <GroupName text={i18n.translate(`home.group.${group}`)} />}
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
                onPress={onPress}
                testId={testId}
              />
            )
          })}
        </Card>
      </View>
    )
  })
  return (
    <View style={[styles.groups, isWide && styles.row]}>
      <View style={[styles.group, isWide && styles.main]}>
        <View style={styles.head}>
          <View style={styles.name}>
            <GroupName text={name} />
          </View>
          {headEnd}
        </View>
        {auctions && <AuctionsTile {...propsOf(auctions)} tall={isTablet()} />}
        {others.length > 0 && (
          <View style={styles.tiles}>
            {others.map((tile) => (
              <HomeTile key={tile.title} {...propsOf(tile)} />
            ))}
          </View>
        )}
      </View>
      {isWide ? (
        <View style={styles.side}>
          {aside}
          {lines}
        </View>
      ) : (
        <View style={isTablet() ? styles.halves : styles.groups}>{lines}</View>
      )}
    </View>
  )
}

const GroupName = ({ text }: { text: string }) => (
  <Text variant="subheading" heading={2}>
    {text}
  </Text>
)

const { spacing } = theme

const styles = StyleSheet.create({
  groups: { gap: spacing.md },
  row: { flexGrow: 1, flexDirection: 'row', gap: spacing.lg },
  main: { flexGrow: 1.7, flexBasis: 0 },
  side: { flexGrow: 1, flexBasis: 0, gap: spacing.lg, paddingTop: 36 },
  wholeLine: { flexBasis: '100%' },
  halves: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.lg, rowGap: spacing.md },
  half: { flexGrow: 1, flexBasis: '40%' },
  group: { gap: spacing.sm },
  head: { minHeight: 28, flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  name: { flex: 1 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.ms },
})
