import { useCallback, useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { i18n } from '../../i18n/i18n'
import { BUTTONS } from '../../shell/routes'
import type { ScreenProps } from '../../shell/screenProperties'
import { TooltipOverlay } from '../../shell/tooltips/TooltipOverlay'
import { analyticsUtils } from '../../state/analytics/analyticsUtils'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { counterActions, startAuctionCounter } from '../../state/lots/counterActions'
import { RefreshableScroll } from '../../ui/RefreshableScroll'
import { theme } from '../../ui/theme'
import { Dashboard } from './Dashboard'
import { awaitsDocuments } from './homeBanners'
import { HomeBanners } from './HomeBanners'
import { useIsWideHome } from './HomeGroups'
import { HomeSearchBar } from './HomeSearchBar'
import { describeLastSearch, repeatLastSearch } from './lastSearch'
import { LastSearchRow } from './LastSearchRow'
import { NoAuthDashboard } from './NoAuthDashboard'
import { PendingRegistration } from './PendingRegistration'
import { useAuctionPosition } from './useAuctionPosition'
import { useHomeEvents } from './useHomeEvents'
import { useLastSearch } from './useLastSearch'
import { useLotLinks } from './useLotLinks'
import { useVersionAlert } from './useVersionAlert'

declare module '../../shell/screenProperties' {
  interface ScreenProperties {
    HOME: {}
  }
}

const REFRESH_TIME = 3000

/** Where everybody starts: search first, then what needs attention, then the ways into everything else. */
export function Home({ testID, navigator }: ScreenProps<'HOME'>) {
  const { bottom } = useSafeAreaInsets()
  const member = useAppState(({ auth: { user } }) => (user?.isAuthenticated ? user : undefined))
  const isHeld = useAppState(awaitsDocuments)
  const isCurrent = useAppState((state) => state.nativeRoutes.currentRoute === testID)
  const { lastSearch, close: closeLastSearch } = useLastSearch(isCurrent)
  const lastSearchPlace = useRef<View>(null)
  const { refreshing, refresh } = useRefresh()

  useHomeEvents(navigator)
  useLotLinks(navigator)
  useVersionAlert()
  useAuctionPosition()
  useEffect(() => analyticsUtils.logEventToGoogleAnalytics('HOME'), [])

  const isSignedIn = Boolean(member)
  useEffect(() => {
    navigator.setButtons({ rightButtons: [isSignedIn ? BUTTONS.SIGN_OUT_BTN : BUTTONS.SIGN_IN_BTN] })
  }, [isSignedIn, navigator])

  const country = useAppState((state) => state.siteConfig.countryCode)
  useEffect(() => {
    if (country) navigator.setTitle({ title: i18n.translate('screen.title.home').replace('{0}', country) })
  }, [country, navigator])

  const isWide = useIsWideHome() && !!member
  const lastSearchRow = lastSearch && (
    <View ref={lastSearchPlace}>
      <LastSearchRow
        description={describeLastSearch(lastSearch.searchText)}
        onLastSearchPressed={() => repeatLastSearch(lastSearch, navigator)}
        onClose={closeLastSearch}
      />
    </View>
  )

  if (isHeld) return <PendingRegistration navigator={navigator} />
  return (
    <View style={styles.screen}>
      <HomeSearchBar navigator={navigator} />
      <RefreshableScroll
        refreshing={refreshing}
        onRefresh={refresh}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom: bottom + theme.spacing.lg }]}
        testID="homeContent"
      >
        <HomeBanners navigator={navigator} />
        {!isWide && lastSearchRow}
        {member ? (
          <Dashboard member={member} navigator={navigator} onRefresh={refresh} aside={lastSearchRow} />
        ) : (
          <NoAuthDashboard navigator={navigator} />
        )}
      </RefreshableScroll>
      <TooltipOverlay page="home" controls={{ 'tooltip.home.lastsearch': lastSearchPlace }} />
    </View>
  )
}

/** Counts everything anew. The numbers change when they arrive; nobody is told of one that does not. */
function useRefresh() {
  const dispatch = useAppDispatch()
  const [refreshing, setRefreshing] = useState(false)
  useEffect(() => {
    if (!refreshing) return
    const timer = setTimeout(() => setRefreshing(false), REFRESH_TIME)
    return () => clearTimeout(timer)
  }, [refreshing])
  const refresh = useCallback(() => {
    setRefreshing(true)
    startAuctionCounter()
    dispatch(counterActions.getCounterOnSignIn())
  }, [dispatch])
  return { refreshing, refresh }
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1, width: '100%', maxWidth: 1040, alignSelf: 'center', gap: theme.spacing.md, padding: theme.spacing.md },
})
