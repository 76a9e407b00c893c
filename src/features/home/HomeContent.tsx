/*
 * Holds the scrolling part of home with its tabs, its refresh and the decision which news stands
 * on top. Members get `HomeColumns` and everybody else `NoAuthDashboard`, both with the same split
 * of news. Nothing is drawn inside the scroll view until that split exists, which happens when the
 * news is complete or the wait runs out.
 */
import { useCallback, useContext, useEffect, useState, type ReactNode } from 'react'
import { StyleSheet, useWindowDimensions } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { i18n } from '../../i18n/i18n'
import { queryClient } from '../../services/queryClient'
import type { Navigator } from '../../shell/Navigator'
import { isTablet } from '../../site/buildSettings'
import type { Member } from '../../state/appState'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { counterActions, startAuctionCounter } from '../../state/lots/counterActions'
import { useBarRefresh } from '../../ui/barRefresh'
import { RefreshableScroll } from '../../ui/RefreshableScroll'
import { ScreenInSight } from '../../ui/screenInSight'
import { Tabs } from '../../ui/Tabs'
import { theme } from '../../ui/theme'
import { useHomeNews, type NewsInPlace, type NewsName } from './HomeBanners'
import { HomeColumns } from './HomeColumns'
import { HOME_WIDTH, homeGap } from './homeShape'
import { NoAuthDashboard } from './NoAuthDashboard'

interface HomeContentProps {
  member: Member | undefined
  navigator: Navigator
  /** Where it has no place over the tabs. */
  lastSearchRow: ReactNode
}

/** Members change between the ways into the application and what is recommended to them. */
export function HomeContent({ member, navigator, lastSearchRow }: HomeContentProps) {
  const { bottom } = useSafeAreaInsets()
  const { width } = useWindowDimensions()
  // Without tabs `showsRecommended` stays false, whatever `tab` holds.
  const hasTabs = useAppState(({ siteConfig }) => !!siteConfig.recommendedLots) && !!member
  const [tab, setTab] = useState(0)
  const { refreshing, refresh } = useRefresh()
  // Tablets also offer the refresh in the bar; phones pass undefined and keep only the pull
  // gesture.
  useBarRefresh(isTablet() ? refresh : undefined, refreshing)
  const news = useNewsInPlace()
  // On a window 200 wider than `HOME_WIDTH` the tabs are moved in by `spacing.lg` plus 100, which
  // lines them up with the centred column. Changing the tab changes the key, so the scroll view
  // and all it contains are mounted anew.
  return (
    <>
      {hasTabs && (
        <Tabs
          values={[i18n.translate('global.dashboard'), i18n.translate('global.recommended')]}
          selectedIndex={tab}
          onChange={setTab}
          edge={isTablet() ? theme.spacing.lg + Math.max(0, (width - HOME_WIDTH) / 2) : undefined}
        />
      )}
      <RefreshableScroll
        // Each tab begins at its top.
        key={tab}
        refreshing={refreshing}
        onRefresh={refresh}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, isTablet() && styles.wide, { gap: homeGap(isTablet()), paddingBottom: bottom + theme.spacing.lg }]}
        testID="homeContent"
      >
        {news &&
          (member ? (
            <HomeColumns member={member} navigator={navigator} news={news} showsRecommended={hasTabs && tab === 1} lastSearchRow={lastSearchRow} />
          ) : (
            <NoAuthDashboard navigator={navigator} news={news} lastSearchRow={lastSearchRow} />
          ))}
      </RefreshableScroll>
    </>
  )
}

/**
 * Milliseconds that home waits for pending news before it draws with what is known.
 */
const PATIENCE = 700

/**
 * News stand over everything else. What comes when home is drawn already would push it away under the reader's finger: it
 * waits at the end until home is looked at anew.
 */
function useNewsInPlace(): NewsInPlace | undefined {
  const { names, isPending } = useHomeNews()
  const [isOverdue, setIsOverdue] = useState(false)
  // Runs once per mount and is never reset, so a later return to home does not wait again.
  useEffect(() => {
    const timer = setTimeout(() => setIsOverdue(true), PATIENCE)
    return () => clearTimeout(timer)
  }, [])

  const isInSight = useContext(ScreenInSight)
  const [wasInSight, setWasInSight] = useState(isInSight)
  const [onTop, setOnTop] = useState<readonly NewsName[]>()
  const comesBack = isInSight && !wasInSight
  // State is set during rendering, so React renders again before anything is painted. The
  // condition is false in that next pass, which prevents a loop; `comesBack` is thus true for a
  // single pass.
  if (isInSight !== wasInSight) setWasInSight(isInSight)
  // Freezes the names on first completion or on return. If only `documents` is known after 700 ms,
  // it goes on top; `notices` arriving later is listed as late until the member leaves home and
  // returns.
  if ((!onTop || comesBack) && (!isPending || isOverdue)) setOnTop(names)
  return onTop && { onTop, late: names.filter((name) => !onTop.includes(name)) }
}

/**
 * The indicator runs for this fixed time and does not follow the requests, so a failed one cannot
 * keep it turning.
 */
const REFRESH_TIME = 3000

/** Reads and counts everything anew. The numbers change when they arrive; nobody is told of one that does not. */
function useRefresh() {
  const dispatch = useAppDispatch()
  const [refreshing, setRefreshing] = useState(false)
  useEffect(() => {
    if (!refreshing) return
    const timer = setTimeout(() => setRefreshing(false), REFRESH_TIME)
    return () => clearTimeout(timer)
  }, [refreshing])
  // Stays the same function between renders, which matters to those that receive it, such as the
  // bar.
  const refresh = useCallback(() => {
    setRefreshing(true)
    startAuctionCounter()
    dispatch(counterActions.getCounterOnSignIn())
    // A key of one name matches every query whose key begins with it, whatever follows.
    for (const name of ['recommendedAuctions', 'popularLots']) void queryClient.invalidateQueries({ queryKey: [name] })
  }, [dispatch])
  return { refreshing, refresh }
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, width: '100%', maxWidth: HOME_WIDTH, alignSelf: 'center', padding: theme.spacing.md },
  wide: { paddingTop: 20, paddingHorizontal: theme.spacing.lg },
})
