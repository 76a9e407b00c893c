import { Suspense, type ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import type { Navigator } from '../../shell/Navigator'
import { isTablet } from '../../site/buildSettings'
import type { Member } from '../../state/appState'
import { useAppState } from '../../state/appStateStore'
import { theme } from '../../ui/theme'
import { memberTiles } from './dashboardTiles'
import { HomeBanners, type NewsInPlace } from './HomeBanners'
import { HomeCards } from './HomeCards'
import { homeGap, homeShape, SIDE_WIDTH } from './homeShape'
import { HomeTiles } from './HomeTiles'
import { HomeEnd } from './HomeEnd'
import { AuctionsForYou } from './recommended/AuctionsForYou'
import { PopularLots } from './recommended/PopularLots'
import { PopularLotsGroup } from './recommended/PopularLotsGroup'
import { useHomeWays } from './useHomeWays'

interface HomeColumnsProps {
  member: Member
  navigator: Navigator
  news: NewsInPlace
  /** The member looks at what is recommended, in place of the ways into the application. */
  showsRecommended: boolean
  /** Where it has no place over the tabs. */
  lastSearchRow: ReactNode
}

/** A member's home below the tabs: what must be settled, what is for sale, the member's own, the other ways; what advertises comes last. */
export function HomeColumns({ member, navigator, news, showsRecommended, lastSearchRow }: HomeColumnsProps) {
  const site = useAppState(({ siteConfig }) => siteConfig)
  const { hasSide, hasWaysBelow, collage, lotsInLine } = homeShape(useWindowDimensions().width, { isTablet: isTablet(), isMember: true, news: news.onTop.length })
  const gap = homeGap(isTablet())
  const ways = useHomeWays(memberTiles(site, member, isTablet()), navigator, 'Dashboard')
  // A phone has no room for sales in which its owner cannot bid.
  const hasSales = site.recommendedAuctions && site.auctionsForYou && (isTablet() || !member.isRoleGuest)

  const others = showsRecommended ? [] : ways.filter(({ tile }) => tile.group !== 'auctions')
  const changing = (
    <>
      {lastSearchRow}
      {hasSales && <AuctionsForYou navigator={navigator} />}
    </>
  )
  const promotions = <HomeEnd navigator={navigator} lateNews={news.late} />

  // A side column without sales would stand empty.
  const areBelow = hasSide && hasWaysBelow && hasSales
  const hasHalves = isTablet() && others.length > 0 && (hasSales || !!lastSearchRow)
  return (
    <View style={hasSide ? styles.columns : { gap }}>
      {/* In the same place of both arrangements: a tablet may turn while somebody names another town. */}
      <View style={[{ gap }, hasSide && styles.main]}>
        <HomeBanners navigator={navigator} names={news.onTop} />
        {showsRecommended ? (
          <Suspense fallback={<PopularLotsGroup inLine={lotsInLine} />}>
            <PopularLots navigator={navigator} inLine={lotsInLine} />
          </Suspense>
        ) : (
          <HomeTiles ways={ways.filter(({ tile }) => tile.group === 'auctions')} collage={collage} />
        )}
        {areBelow && <HomeCards inLine ways={others} />}
      </View>
      {hasSide ? (
        <View style={styles.side}>
          {changing}
          {!areBelow && <HomeCards ways={others} />}
          {promotions}
        </View>
      ) : hasHalves ? (
        <View style={styles.columns}>
          <View style={styles.half}>
            <HomeCards ways={others} />
          </View>
          <View style={styles.half}>
            {changing}
            {promotions}
          </View>
        </View>
      ) : (
        <>
          <HomeCards ways={others} inLine={isTablet()} />
          {changing}
          <HomeEnd navigator={navigator} lateNews={news.late} isWide={isTablet()} />
        </>
      )}
    </View>
  )
}

const { spacing } = theme

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.md },
  main: { flex: 1 },
  side: { width: SIDE_WIDTH, marginLeft: spacing.sm, gap: spacing.md },
  half: { flex: 1, gap: spacing.md },
})
