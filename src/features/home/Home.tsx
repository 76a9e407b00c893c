/*
 * Assembles the home screen and decides where its search and the repeat of the last search stand.
 * Hooks first set up events, links and alerts, then layout effects fill the navigator's bar with
 * buttons, title and, on wide tablets, the search. Without a country nothing is drawn, and a
 * member who still owes documents gets the pending registration instead. Everybody else gets
 * `HomeContent`, to which tablets also hand the last search.
 */
import { useCallback, useEffect, useLayoutEffect, useMemo, useRef } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { laterPart } from '../../platform/laterPart'
import { BUTTONS } from '../../shell/routes'
import type { ScreenProps } from '../../shell/screenProperties'
import { TooltipOverlay } from '../../shell/tooltips/TooltipOverlay'
import { isTablet } from '../../site/buildSettings'
import { analyticsUtils } from '../../state/analytics/analyticsUtils'
import { useAppState } from '../../state/appStateStore'
import { theme } from '../../ui/theme'
import { openKeywordSearch } from '../search/keywordSearch'
import { lastSearchOffer } from '../search/lastSearchOffer'
import { useSearchEntry } from '../search/useSearchEntry'
import { awaitsDocuments } from './dueBanners'
import { HomeContent } from './HomeContent'
import { HomeSearchBar } from './HomeSearchBar'
import { describeLastSearch, repeatLastSearch } from './lastSearch'
import { LastSearchRow } from './LastSearchRow'
import { useHomeEvents } from './useHomeEvents'
import { useLastSearch } from './useLastSearch'
import { useLotLinks } from './useLotLinks'
import { useMemberPosition } from './useMemberPosition'
import { useUnfinishedRegistration } from './useUnfinishedRegistration'
import { useVersionAlert } from './useVersionAlert'

/**
 * Its module is imported separately, as only members who are held need it.
 */
const PendingRegistration = laterPart(async () => (await import('./PendingRegistration')).PendingRegistration)

/** From this width on the search has room beside the title. */
const SEARCH_IN_BAR = 700

/** Where everybody starts: search first, then what needs attention, then the ways into everything else. */
export function Home({ navigator }: ScreenProps<'HOME'>) {
  const member = useAppState(({ auth: { user } }) => (user?.isAuthenticated ? user : undefined))
  const isHeld = useAppState(awaitsDocuments)
  const lastSearch = useLastSearch()
  const lastSearchPlace = useRef<View>(null)

  useHomeEvents(navigator)
  useLotLinks(navigator)
  useVersionAlert()
  useMemberPosition()
  useEffect(() => analyticsUtils.logEventToGoogleAnalytics('HOME'), [])
  useUnfinishedRegistration(navigator)

  // What the bar holds has its width from the first frame.
  const isSignedIn = Boolean(member)
  // Depends on the boolean rather than on the member, so a change in the member's data does not
  // set the buttons again. A layout effect runs before the frame is painted.
  useLayoutEffect(() => {
    navigator.setButtons({ rightButtons: [isSignedIn ? BUTTONS.SIGN_OUT_BTN : BUTTONS.SIGN_IN_BTN] })
  }, [isSignedIn, navigator])

  const country = useAppState((state) => state.siteConfig.countryCode)
  useLayoutEffect(() => {
    if (country) navigator.setTitle({ title: i18n.translate('screen.title.home').replace('{0}', country) })
  }, [country, navigator])

  const { width } = useWindowDimensions()
  // A tablet 800 wide has the search in the bar, one 699 wide has it in the band below, and a
  // phone has it in the band at any width. While documents are awaited the bar stays without it.
  const searchesInBar = isTablet() && width >= SEARCH_IN_BAR && !isHeld
  const search = useCallback((text: string) => openKeywordSearch(text, navigator), [navigator])
  const { open, dialog } = useSearchEntry({ navigator, onSearch: search })
  // The element has to keep its identity between renders: the effect below depends on it and would
  // otherwise set the bar content after every render.
  const searchBar = useMemo(() => <HomeSearchBar navigator={navigator} onSearch={search} onOpen={open} />, [navigator, search, open])
  // Hands over `false` when the search belongs in the page, so the bar does not keep an earlier
  // one.
  useLayoutEffect(() => navigator.setBarContent(searchesInBar && searchBar), [searchesInBar, searchBar, navigator])

  // Built once and placed once: in the band on phones, or through `HomeContent` on tablets. The
  // ref on the wrapping view gives the tooltip its target.
  const lastSearchRow = lastSearch && (
    <View ref={lastSearchPlace}>
      <LastSearchRow
        inBand={!isTablet()}
        description={describeLastSearch(lastSearch.searchText)}
        onLastSearchPressed={() => repeatLastSearch(lastSearch, navigator)}
        onClose={() => lastSearchOffer.change(false)}
      />
    </View>
  )

  // Behind the choice of a country nothing is loaded: nobody knows yet from where.
  if (!country) return null
  // Every hook has to stay above these early returns, since React expects the same hooks in each
  // render.
  if (isHeld) return <PendingRegistration navigator={navigator} />
  // The member id as key mounts `HomeContent` anew when somebody signs in or out, so the chosen
  // tab and the placing of news start over.
  return (
    <View style={styles.screen}>
      {dialog}
      {!searchesInBar && (
        <View style={styles.band}>
          {searchBar}
          {!isTablet() && lastSearchRow}
        </View>
      )}
      <HomeContent key={member?.memberId} member={member} navigator={navigator} lastSearchRow={isTablet() && lastSearchRow} />
      <TooltipOverlay page="home" controls={{ 'tooltip.home.lastsearch': lastSearchPlace }} />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // Enlarged pages would show a seam between the bar and this.
  band: { marginTop: -1, paddingTop: 1, paddingHorizontal: theme.spacing.md, paddingBottom: theme.spacing.md, backgroundColor: theme.colors.brand },
})
