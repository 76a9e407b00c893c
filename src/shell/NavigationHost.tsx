import { CommonActions, createNavigationContainerRef, NavigationContainer, type NavigationState } from '@react-navigation/native'
import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { createContext, useContext, useEffect, useMemo, useRef, useState, useSyncExternalStore } from 'react'
import { StatusBar, StyleSheet, useWindowDimensions, View, type TextStyle } from 'react-native'
import { Drawer } from 'react-native-drawer-layout'
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context'
import { i18n } from '../i18n/i18n'
import { catchBackKey, catchEscapeKey, setCanGoBack } from '../platform/backKey'
import { device } from '../platform/device'
import { isTablet } from '../site/buildSettings'
import { brandName } from '../ui/brandName'
import { layers } from '../ui/layers'
import { Plane } from '../ui/Plane'
import { SecondTapGuard } from '../ui/SecondTapGuard'
import { Text } from '../ui/Text'
import { theme } from '../ui/theme'
import { BackButton } from './BackButton'
import { BrandBar } from './BrandBar'
import { BrandTitle } from './BrandTitle'
import { HeaderButtons } from './HeaderButtons'
import { DRAWER, navigation } from './navigation'
import { navigationTheme } from './navigationTheme'
import { RegisteredScreen } from './RegisteredScreen'
import { screenRows } from './routes'
import type { OpenScreen, ScreenStacks } from './screenStacks'
import { Tabs } from '../ui/Tabs'
import { BAR_HEIGHT, TAB_TITLE, TitleTabs } from './TitleTabs'

const DRAWER_WIDTH = 320
/** So much of the screen stays free for the finger that closes the drawer. */
const NEVER_COVERED = 44
/** Nobody opens the drawer in the first moment: its code comes behind that of the first screen. */
const DRAWER_DELAY = 1000

const Stacks = createNativeStackNavigator()
const Screens = createNativeStackNavigator()
const container = createNavigationContainerRef()
/** Drawn again with every change of what is open. */
const OpenStacks = createContext<ScreenStacks>([])
const StackId = createContext('')

const navigationState = (stacks: ScreenStacks) => ({
  index: stacks.length - 1,
  routes: stacks.map(({ id, screens }) => ({
    key: id,
    name: 'stack',
    state: { index: screens.length - 1, routes: screens.map(({ key }) => ({ key, name: 'screen' })) },
  })),
})

const screenKeys = (stacks: ScreenStacks) => stacks.flatMap(({ screens }) => screens.map(({ key }) => key))

/** Null while a stack that has just opened is not known to the library yet. */
function libraryKeys(state: NavigationState | undefined): string[] | null {
  const keys = (state?.routes ?? []).map((route) => route.state?.routes.map(({ key }) => key ?? ''))
  return keys.some((ofStack) => !ofStack) ? null : keys.flatMap((ofStack) => ofStack ?? [])
}

/**
 * Draws what `navigation` says is open. Headers, transitions and gestures are the library's;
 * what a person closes with them is told back.
 */
export function NavigationHost() {
  const { stacks, drawer, drawerOpen } = useSyncExternalStore(navigation.subscribe, navigation.read)
  const { width } = useWindowDimensions()
  const [initialState] = useState(() => navigationState(stacks))
  const drawnKeys = useRef(screenKeys(stacks))
  const [isDrawerDue, setDrawerDue] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setDrawerDue(true), DRAWER_DELAY)
    return () => clearTimeout(timer)
  }, [])

  // The library listens as well, from when its container opens, and the last to listen is asked first.
  const hasDrawer = drawer !== null
  useEffect(() => catchBackKey(navigation.goBack), [hasDrawer])
  useEffect(() => {
    const tell = () => setCanGoBack(navigation.canGoBack())
    tell()
    const stopFollowing = [navigation.subscribe(tell), layers.subscribe(tell)]
    return () => stopFollowing.forEach((stop) => stop())
  }, [])

  const onTop = stacks.at(-1)?.screens.at(-1)?.route
  // What turns with a phone has the whole screen for itself.
  const coversPage = !!onTop?.key && !!screenRows[onTop.key].layout?.turns
  const liesOverScreens = drawerOpen || stacks.length > 1 || coversPage
  useEffect(() => {
    if (!liesOverScreens) return
    return catchEscapeKey(() => {
      navigation.goBack()
      return true
    })
  }, [liesOverScreens])

  useEffect(() => {
    const keys = screenKeys(stacks)
    if (keys.join() === drawnKeys.current.join() || !container.isReady()) return
    drawnKeys.current = keys
    container.dispatch(CommonActions.reset(navigationState(stacks)))
  }, [stacks])

  const tellClosedScreens = (state: NavigationState | undefined) => {
    const left = libraryKeys(state)
    const closed = left ? drawnKeys.current.filter((key) => !left.includes(key)) : []
    if (closed.length === 0) return
    drawnKeys.current = drawnKeys.current.filter((key) => !closed.includes(key))
    navigation.screensClosed(closed)
  }

  const inBrandColor = onTop?.navigatorStyle?.inBrandColor
  const screens = (
    <OpenStacks value={stacks}>
      {inBrandColor && <StatusBar barStyle="light-content" />}
      <NavigationContainer
        ref={container}
        theme={navigationTheme}
        initialState={initialState}
        onStateChange={tellClosedScreens}
        documentTitle={{ formatter: (screen) => [screen?.title, brandName()].filter(Boolean).join(' – ') }}
      >
        <Stacks.Navigator>
          <Stacks.Screen name="stack" component={StackScreens} options={({ route }) => stackOptions(stacks, route.key)} />
        </Stacks.Navigator>
      </NavigationContainer>
    </OpenStacks>
  )
  if (!drawer) return screens
  return (
    <Drawer
      open={drawerOpen}
      onOpen={() => navigation.setDrawerOpen(true)}
      onClose={() => navigation.setDrawerOpen(false)}
      swipeEnabled={screenKeys(stacks).length === 1}
      drawerStyle={{ width: Math.min(DRAWER_WIDTH, width - NEVER_COVERED) }}
      overlayAccessibilityLabel={i18n.translate('global.close')}
      renderDrawerContent={() => (
        <Plane inReach={drawerOpen} takesFocus={drawerOpen} style={styles.fill}>
          {(isDrawerDue || drawerOpen) && (
            <RegisteredScreen
              screenId={drawer}
              navigatorID={stacks[0].id}
              navigatorEventID={DRAWER}
              screenInstanceID={DRAWER}
              inSight={drawerOpen}
            />
          )}
        </Plane>
      )}
    >
      <Plane inReach={!drawerOpen} style={styles.fill}>
        {screens}
      </Plane>
    </Drawer>
  )
}

const isModal = (stacks: ScreenStacks, id: string) => stacks.findIndex((stack) => stack.id === id) > 0

function stackOptions(stacks: ScreenStacks, id: string): NativeStackNavigationOptions {
  if (!isModal(stacks, id)) return { headerShown: false }
  if (isTablet()) return { headerShown: false, presentation: 'transparentModal', animation: 'fade' }
  // A finger pulls a whole modal down, with the screen on top that may decide itself what "back" means.
  const onTop = stacks.find((stack) => stack.id === id)?.screens.at(-1)
  if (onTop?.route.animationType === 'none') return { headerShown: false, presentation: 'fullScreenModal', animation: 'none' }
  return { headerShown: false, presentation: 'modal', gestureEnabled: !onTop?.route.overrideBackPress }
}

function StackScreens({ route }: { route: { key: string } }) {
  const stacks = useContext(OpenStacks)
  // A tablet shows a modal as a sheet over the screen from which it was opened.
  const asSheet = isTablet() && isModal(stacks, route.key)
  const isOnTop = stacks.at(-1)?.id === route.key
  const first = stacks.find(({ id }) => id === route.key)?.screens[0]
  const isShort = first?.route.navigatorStyle?.isShort
  const insets = useSafeAreaInsets()
  const isCard = device.platformName === 'ios' && stackOptions(stacks, route.key).presentation === 'modal'
  const hasClock = !asSheet && !isCard
  const ownInsets = useMemo(() => (hasClock ? insets : { ...insets, top: 0 }), [hasClock, insets])
  return (
    <StackId value={route.key}>
      <Plane inReach={isOnTop} takesFocus={isOnTop && stacks.length > 1} style={asSheet ? styles.scrim : styles.fill}>
        <View role="main" style={asSheet ? [styles.sheet, isShort && styles.short, !!first?.height && { maxHeight: first.height + BAR_HEIGHT }] : styles.fill}>
          <SafeAreaInsetsContext value={ownInsets}>
            <Screens.Navigator>
              <Screens.Screen
                name="screen"
                component={OpenedScreen}
                options={({ route: { key } }) => screenOptions(navigation.getScreen(key), isModal(stacks, route.key) && key === first?.key)}
              />
            </Screens.Navigator>
          </SafeAreaInsetsContext>
          <SecondTapGuard isFirst={route.key === stacks[0].id} inReach={isOnTop} />
        </View>
      </Plane>
    </StackId>
  )
}

function OpenedScreen({ route: { key } }: { route: { key: string } }) {
  const stacks = useContext(OpenStacks)
  const stackId = useContext(StackId)
  useEffect(() => () => navigation.releaseScreen(key), [key])
  const screen = navigation.getScreen(key)
  if (!screen) return null
  const isUncovered = stacks.some(({ screens }) => screens.at(-1)?.key === key)
  return (
    <Plane inReach={isUncovered} style={styles.fill}>
      <RegisteredScreen
        screenId={screen.route.screen}
        passProps={screen.route.passProps}
        navigatorID={stackId}
        navigatorEventID={key}
        screenInstanceID={key}
        inSight={isTablet() ? isUncovered : navigation.isVisible(key)}
      />
      <SecondTapGuard isFirst={stacks[0].screens[0].key === key} inReach={isUncovered} />
    </Plane>
  )
}

/** A browser's title would read on under the buttons at its right. Arrow and buttons stand in line with the page below. */
const browserBar = {
  headerLeftContainerStyle: { paddingStart: 4 },
  headerTitleContainerStyle: { flexShrink: 1 },
  headerRightContainerStyle: { flexBasis: 'auto', paddingEnd: 4 },
} as const

function screenOptions(screen: OpenScreen | undefined, beginsSheet: boolean): NativeStackNavigationOptions {
  if (!screen) return {}
  const { route, rightButtons, barContent, tabs, heads, refresh, key } = screen
  const color = route.navigatorStyle?.inBrandColor ? theme.colors.onBrand : undefined
  const tab = rightButtons.find((button) => button.tab)
  // The line of its tabs ends on that of the bar.
  const hasLine = !route.navigatorStyle?.hasNoLine && (!heads || Boolean(tab || tabs))
  return {
    headerStyle: { ...(color && { backgroundColor: theme.colors.brand }), ...(device.isWeb && { height: BAR_HEIGHT }) },
    ...(color && { headerTintColor: color }),
    headerShadowVisible: !color && hasLine,
    ...(device.isWeb && browserBar),
    title: route.title ?? '',
    headerShown: !route.navigatorStyle?.navBarHidden,
    animation: route.animationType === 'none' ? 'none' : 'default',
    gestureEnabled: !route.overrideBackPress,
    // Newer iPhones would leave the screen by any swipe to the right: over pictures, rows and maps, too. Its edge still does.
    fullScreenGestureEnabled: false,
    headerBackButtonDisplayMode: 'minimal',
    headerTitleStyle: theme.type.subheading,
    // A browser would cut what a phone makes smaller.
    ...((route.count || device.isWeb) && { headerTitle: ({ children }) => <CountedTitle title={children} count={route.count} /> }),
    ...(tab && {
      headerTitle: ({ children }) => (
        <TitleTabs other={tab} onOther={() => navigation.sendEvent(key, { type: 'NavBarButtonPress', id: tab.id })}>
          <CountedTitle title={children} count={route.count} style={TAB_TITLE} />
        </TitleTabs>
      ),
    }),
    ...(tabs && {
      headerTitle: ({ children }) => (
        <View style={styles.titleAndTabs}>
          <CountedTitle title={children} />
          <Tabs {...tabs} inBar />
        </View>
      ),
    }),
    ...(color && { headerTitle: ({ children }) => <BrandTitle title={children} color={color} /> }),
    // As high as it will be also while its screen is on the way.
    ...((barContent || (color && isTablet() && barContent === undefined)) && { header: () => <BrandBar screen={screen} /> }),
    headerTitleAlign: 'left',
    ...leftSide(screen, beginsSheet, color),
    ...((rightButtons.length > 0 || refresh) && !tab && {
      headerRight: () => <HeaderButtons screenKey={key} buttons={rightButtons} color={color} refresh={refresh} />,
    }),
  }
}

const WIDE_BLANK = '\u2002'

/** Of a window: below that long words would break beside the buttons. */
const NARROW = 300

function CountedTitle({ title, count, style }: { title: string; count?: string; style?: TextStyle }) {
  const isNarrow = useWindowDimensions().width < NARROW
  return (
    <Text variant="subheading" heading={1} numberOfLines={2} style={[isNarrow && styles.small, style]}>
      {/* Farther from the title than its words from each other, but for tabs, which are many words already. */}
      {count ? `${title}${style ? ' ' : WIDE_BLANK}` : title}
      {count && (
        <Text variant="subheading" color="textMuted" style={[isNarrow && styles.small, style, styles.count]}>
          {count}
        </Text>
      )}
    </Text>
  )
}

/**
 * The library's own back button knows nothing of a screen that decides itself what "back" means, and in a browser it is
 * too small for a finger.
 */
function leftSide({ key, leftButtons, route }: OpenScreen, beginsSheet: boolean, color?: string): NativeStackNavigationOptions {
  if (leftButtons.length > 0) return { headerLeft: () => <HeaderButtons screenKey={key} buttons={leftButtons} color={color} /> }
  if (!route.overrideBackPress && !device.isWeb) return {}
  return { headerLeft: ({ canGoBack }) => canGoBack && <BackButton leavesSheet={beginsSheet} /> }
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  titleAndTabs: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing.md },
  small: { fontSize: 16 },
  count: { fontWeight: '400' },
  scrim: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: theme.colors.scrim },
  sheet: { width: '90%', maxWidth: 680, height: '92%', overflow: 'hidden', borderRadius: theme.radii.card, ...theme.shadows.high },
  short: { maxHeight: 600 },
})
