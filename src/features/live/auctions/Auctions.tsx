/*
 * Loads the schedule of sales into the store when the page opens and shows either today's sales or
 * those to come. Two tabs switch between them, placed in the bar if it has room and otherwise on
 * the page. The choice of what to draw rests on the count for the open tab, on whether a schedule
 * is there and on whether one is loading. The list's refresh and the retry of the failure page
 * call the same load.
 */
import { useCallback, useEffect, useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { ScreenComponentProps } from '../../../shell/screenRegistry'
import { TooltipOverlay } from '../../../shell/tooltips/TooltipOverlay'
import { useBarTabs } from '../../../shell/useBarTabs'
import { analyticsUtils } from '../../../state/analytics/analyticsUtils'
import { appStateStore, useAppDispatch, useAppState } from '../../../state/appStateStore'
import { auctionActions } from '../../../state/lots/auctionActions'
import { FailedPage, ScenePage } from '../../../ui/ScenePage'
import { SkeletonLines } from '../../../ui/Skeleton'
import { Tabs } from '../../../ui/Tabs'
import { theme } from '../../../ui/theme'
import { AuctionView } from './AuctionView'

const { translate } = i18n

/** From this room on the tabs stand behind the title. */
const WIDE_BAR = 700

/** The sales of the site: those of today, and those to come. */
export function Auctions({ navigator }: ScreenComponentProps) {
  const dispatch = useAppDispatch()
  const [showsUpcoming, setShowsUpcoming] = useState(false)
  const schedule = useAppState(({ auctions }) => auctions.data)
  const isLoading = useAppState(({ auctions }) => Boolean(auctions.isLoading))
  const [failure, setFailure] = useState<string>()
  // Reads the store at the moment of the call instead of using the schedule of the last render. If
  // the schedule were a dependency, each load would make a new function, and the effect below
  // would load again without end.
  const load = useCallback(() => {
    // Without any sales the page itself says what went wrong.
    const hasSales = Boolean(appStateStore.getState().auctions.data)
    // Whatever the action resolves to is kept as the failure text, so a later load replaces the
    // text of an earlier one.
    void dispatch(auctionActions.getAuctions(hasSales)).then(setFailure)
  }, [dispatch])
  useEffect(() => {
    load()
    analyticsUtils.logEventToGoogleAnalytics('AUCTIONS')
  }, [load])

  const { salesLive = [], salesLaterToday = [], upcoming = [] } = schedule ?? {}
  const today = salesLive.length + salesLaterToday.length
  const count = showsUpcoming ? upcoming.length : today
  // Memoised because the object is also handed to the bar, which thus gets a new one only when
  // something in it changes. The counts are left out until there is a schedule, so no zeros show
  // while loading.
  const tabs = useMemo(() => ({
    values: [translate('auctions.toggle.today'), translate('auctions.toggle.future')],
    counts: schedule && [today, upcoming.length],
    selectedIndex: Number(showsUpcoming),
    onChange: (index: number) => setShowsUpcoming(index === 1),
  }), [schedule, today, upcoming.length, showsUpcoming])
  const areInBar = useBarTabs(navigator, tabs, WIDE_BAR)
  // The order of the cases matters. Sales that are there stay visible during a refresh, because
  // the count is asked first. Without a schedule, the page shows the failure if nothing is loading
  // and grey lines if something is. Only a schedule with nothing for the open tab reaches the two
  // empty pages.
  return (
    <View style={styles.screen}>
      {!areInBar && <Tabs {...tabs} />}
      {count > 0 ? (
        <>
          <AuctionView
            type={showsUpcoming ? 'upcomingAuctions' : 'todaysAuctions'}
            data={schedule!}
            navigator={navigator}
            onRefresh={load}
            isRefreshing={isLoading}
          />
          <TooltipOverlay page="auction" />
        </>
      ) : !schedule && !isLoading ? (
        <FailedPage text={failure} onRetry={load} />
      ) : isLoading || !schedule ? (
        <SkeletonLines hasNote />
      ) : showsUpcoming ? (
        <ScenePage scene="empty" title={translate('upcoming.noAuctions')} />
      ) : (
        <ScenePage
          scene="empty"
          title={translate('auctions.noResultsTodays')}
          actionText={translate('global.upcomingAuctions')}
          onAction={() => setShowsUpcoming(true)}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: theme.colors.background } })
