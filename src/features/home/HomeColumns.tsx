import { lazy, Suspense, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Navigator } from '../../shell/Navigator'
import { isTablet } from '../../site/buildSettings'
import type { Member } from '../../state/appState'
import { useAppState } from '../../state/appStateStore'
import { BusyWheel } from '../../ui/BusyWheel'
import { theme } from '../../ui/theme'
import { Dashboard } from './Dashboard'
import { useIsWideHome } from './HomeGroups'
import { NoAuthDashboard } from './NoAuthDashboard'
import { Promotions } from './Promotions'
import { AuctionsForYou } from './recommended/AuctionsForYou'

const PopularLotsNearYou = lazy(async () => ({ default: (await import('./recommended/PopularLotsNearYou')).PopularLotsNearYou }))

interface HomeColumnsProps {
  member: Member | undefined
  navigator: Navigator
  /** The member looks at what is recommended, in place of the ways into the application. */
  showsRecommended: boolean
  lastSearchRow: ReactNode
  onRefresh: () => void
}

/** Everything below the banners. What changes from day to day has a column of its own on wide screens. */
export function HomeColumns({ member, navigator, showsRecommended, lastSearchRow, onRefresh }: HomeColumnsProps) {
  const site = useAppState(({ siteConfig }) => siteConfig)
  const isWide = useIsWideHome() && !!member
  // A phone has no room for sales in which its owner cannot bid.
  const hasSales = site.recommendedAuctions && site.auctionsForYou && !!member && (isTablet() || !member.isRoleGuest)
  const isSplit = isWide && (hasSales || showsRecommended)

  const news = (
    <>
      {hasSales && <AuctionsForYou navigator={navigator} />}
      <Promotions navigator={navigator} />
    </>
  )
  return (
    <>
      {!isWide && lastSearchRow}
      <View style={[styles.columns, isSplit && styles.split]}>
        <View style={[styles.column, isSplit && styles.main]}>
          {!member ? (
            <NoAuthDashboard navigator={navigator} />
          ) : showsRecommended ? (
            <Suspense fallback={<BusyWheel />}>
              <PopularLotsNearYou navigator={navigator} />
            </Suspense>
          ) : (
            <Dashboard member={member} navigator={navigator} onRefresh={onRefresh} aside={lastSearchRow} oneColumn={isSplit} />
          )}
          {!isSplit && news}
        </View>
        {isSplit && (
          <View style={[styles.column, styles.side, !!lastSearchRow && styles.underName]}>
            {lastSearchRow}
            {news}
          </View>
        )}
      </View>
    </>
  )
}

const { spacing } = theme

const styles = StyleSheet.create({
  columns: { flexGrow: 1 },
  split: { flexDirection: 'row', gap: spacing.lg },
  column: { flexGrow: 1, gap: spacing.md },
  main: { flexBasis: 0, flexGrow: 1.7 },
  side: { flexBasis: 0 },
  // Its first card begins where those of the other column do.
  underName: { paddingTop: 32 },
})
