/*
 * Draws the drawer's content: a brand strip on top and below it either the menu or the region
 * picker, as `choosing` decides. A press on a menu row goes through openRow, which opens a web
 * page, the tyre shop or the registration, or asks the home screen by a deep link after closing
 * the drawer. useIsAway follows the drawer's state in the navigation store. Once the drawer has
 * been closed for a while, it resets `choosing`, and in a browser the content is then taken out
 * altogether.
 */
import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { i18n } from '../../../i18n/i18n'
import { device } from '../../../platform/device'
import { navigation } from '../../../shell/navigation'
import type { Navigator } from '../../../shell/Navigator'
import { openRegistration } from '../../../shell/openRegistration'
import { isTablet } from '../../../site/buildSettings'
import { analyticsUtils } from '../../../state/analytics/analyticsUtils'
import { appStateStore, useAppState } from '../../../state/appStateStore'
import { openWebLink } from '../../../state/site/openWebLink'
import { BrandLogo } from '../../../ui/BrandLogo'
import { Icon } from '../../../ui/Icon'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { Touchable } from '../../../ui/Touchable'
import { getTestProperty } from '../../../ui/uiUtils'
import { useNewest } from '../../../ui/useNewest'
import { openTireShop } from '../openTireShop'
import { prepareWays } from '../prepareWays'
import { useHomeCounts } from '../useHomeCounts'
import { countryLabel, RegionPicker, useCurrentRegion, type RegionList } from './RegionPicker'
import { getMenuData, type SidebarMenuItem, type SidebarSection } from './sidebarMenu'
import { SidebarRow } from './SidebarRow'

/**
 * Milliseconds to wait after closing, during which the content stays as it is while the drawer
 * slides out.
 */
const CLOSING_TIME = 400

/** Whether the drawer is closed, and has left the window. */
function useIsAway(onGone: () => void) {
  const isOpen = useSyncExternalStore(navigation.subscribe, () => navigation.read().drawerOpen)
  // Starts as away, so a browser renders nothing before the drawer is first opened.
  const [isAway, setIsAway] = useState(true)
  // The caller passes a new function on each render. As a dependency of the effect it would
  // restart the timer every time.
  const tellGone = useNewest(onGone)
  useEffect(() => {
    function settle() {
      setIsAway(!isOpen)
      if (!isOpen) tellGone()
    }
    // Each change of the drawer cancels the timer before it. Closed and opened again after 250 ms,
    // the drawer never reaches the 400, so a half-made choice of region is still there.
    const timer = setTimeout(settle, isOpen ? 0 : CLOSING_TIME)
    return () => clearTimeout(timer)
  }, [isOpen, tellGone])
  // On opening, the state is still true until the timer has run; the second condition brings the
  // content back in that very render.
  return isAway && !isOpen
}

/** The home screen stands under the drawer and opens what the drawer asks for. */
function askHome(navigator: Navigator, link: string) {
  navigator.toggleDrawer({ to: 'closed' })
  navigator.handleDeepLink({ link })
}

/**
 * The order of the cases matters: a web link wins over a navigationKey, and the tyre shop is no
 * route that the home screen could open. A row with neither does nothing.
 */
function openRow({ navigationKey, webLink, enableGA }: SidebarMenuItem, navigator: Navigator) {
  if (webLink) return openWebLink(webLink)
  if (navigationKey === 'TIRE_SEARCH') return void openTireShop()
  if (!navigationKey) return
  // Read at the moment of the press, as this is no component and can't use hooks.
  const { siteConfig, auth } = appStateStore.getState()
  const log = (key: string, fromScreenForAnalytics: string, variables?: object) =>
    analyticsUtils.logEventToGoogleAnalytics(key, { fromScreenForAnalytics }, { ...variables })

  // Returns in both branches, so the logging further down isn't reached and the press is logged
  // once. Only the new registration goes by way of the home screen.
  if (navigationKey === 'REGISTRATION') {
    log('REGISTRATION_NEW', 'fromDrawerSection')
    if (siteConfig.enableNewRegistration) return askHome(navigator, 'REGISTRATION_NEW')
    navigator.toggleDrawer({ to: 'closed' })
    return openRegistration(navigator)
  }
  // Doesn't return: the row still goes on to the home screen, and is logged a second time under
  // its own key if it has enableGA. Without a user or an id, comm_id is sent as an empty string.
  if (navigationKey === 'UPGRADE_MEMBERSHIP' || navigationKey === 'REGISTRATION_NEW') {
    log('HOME', 'fromDrawerUpgradeMembership', { comm_id: String(auth.user?.details?.phyAddrCommunicationId ?? '') })
  }
  if (enableGA) log(navigationKey, 'fromDrawerSection')
  askHome(navigator, navigationKey)
}

/** The main menu, and the choice of country and language. */
export function Sidebar({ navigator }: { navigator: Navigator }) {
  // All hooks stand above the early return for browsers, as React needs the same ones on each
  // render.
  const { top, bottom } = useSafeAreaInsets()
  const { site, language } = useCurrentRegion()
  const user = useAppState((state) => state.auth.user)
  const [choosing, setChoosing] = useState<RegionList>()
  // Whoever closed it over a list finds the menu again.
  const isAway = useIsAway(() => setChoosing(undefined))
  // A browser keeps what lies beside the window within reach of the keyboard.
  if (isAway && device.isWeb) return null
  return (
    <View style={styles.drawer}>
      <View style={[styles.brand, { paddingTop: top + theme.spacing.md }]}>
        <BrandLogo size={28} color={theme.colors.onBrand} />
        {!choosing && (
          <View style={styles.region}>
            <RegionButton text={countryLabel(site)} onPress={() => setChoosing('countries')} />
            <RegionButton text={language?.languageName} onPress={() => setChoosing('languages')} />
          </View>
        )}
      </View>
      {choosing ? (
        <RegionPicker firstList={choosing} onClose={() => setChoosing(undefined)} />
      ) : (
        <ScrollView role="navigation" contentContainerStyle={{ paddingBottom: bottom + theme.spacing.md }}>
          {getMenuData(site, user, isTablet()).map((section) => (
            <MenuSection key={section.title} section={section} navigator={navigator} />
          ))}
        </ScrollView>
      )}
    </View>
  )
}

/**
 * Both buttons carry the same test property, so a test that looks for it finds two.
 */
function RegionButton({ text, onPress }: { text?: string; onPress: () => void }) {
  return (
    <Touchable onPress={onPress} style={({ pressed }) => [styles.regionButton, pressed && styles.faded]} {...getTestProperty('countryANDlanguage')}>
      <Text variant="label" numberOfLines={1} style={styles.regionName}>
        {text}
      </Text>
      <Icon name="chevron-down" size={18} color={theme.colors.onBrand} />
    </Touchable>
  )
}

function MenuSection({ section: { title, rows }, navigator }: { section: SidebarSection; navigator: Navigator }) {
  const counts = useHomeCounts()
  // Runs when the section mounts, not when its rows change. A browser mounts the sections anew at
  // each opening after the drawer has gone; elsewhere they stay until the region picker takes
  // their place. Whatever prepareWays returns reaches React as the effect's cleanup, so it has to
  // be a function or nothing.
  const prepareRows = useEffectEvent(() => prepareWays(rows))
  useEffect(() => prepareRows(), [])
  return (
    <View>
      <View style={styles.head}>
        <Text variant="label" color="textMuted" heading={2} style={styles.title}>
          {i18n.translate(title)}
        </Text>
        {title === 'global.myAccount' && (
          <Touchable onPress={() => askHome(navigator, 'SIGNOUT')} style={styles.signOut} {...getTestProperty('sidebar.signOut')}>
            <Text variant="label" color="link">
              {i18n.translate('sidebar.signOut')}
            </Text>
          </Touchable>
        )}
      </View>
      {rows.map((row) => (
        <SidebarRow
          key={row.navigationKey ?? row.webLink}
          text={i18n.translate(row.value)}
          icon={row.icon}
          badge={row.badgeCountKey}
          count={row.badgeCountKey && counts[row.badgeCountKey]}
          onPress={() => openRow(row, navigator)}
          testId={row.value}
        />
      ))}
    </View>
  )
}

const { colors, spacing } = theme

/**
 * In signOut the negative margin cancels the padding on the right: the words end at the row's
 * edge, while the area to press reaches further by spacing.sm.
 */
const styles = StyleSheet.create({
  drawer: { flex: 1, backgroundColor: colors.surface },
  brand: { gap: spacing.md, padding: spacing.md, backgroundColor: colors.brand },
  // Names that are too long for one line take a line each.
  region: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  regionButton: {
    flexGrow: 1,
    flexShrink: 1,
    minHeight: theme.target,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingLeft: 12,
    paddingRight: spacing.sm,
    borderRadius: theme.radii.control,
    backgroundColor: 'rgba(0, 0, 0, 0.2)',
  },
  faded: { opacity: 0.7 },
  regionName: { flexGrow: 1, flexShrink: 1, color: colors.onBrand },
  head: {
    minHeight: theme.target,
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: spacing.sm,
    paddingHorizontal: spacing.md,
  },
  title: { flex: 1 },
  // Its words end where the badges do.
  signOut: { minHeight: theme.target, marginRight: -spacing.sm, justifyContent: 'center', paddingHorizontal: spacing.sm },
})
