/*
 * Runs `Navigator` against the real `navigation` store and reads the outcome back from its stacks,
 * so routes, debouncing and back handling are tested together. That store is shared by all tests,
 * which is why each begins by starting the app again with Home alone and taking a fresh `home`
 * navigator. Presses go through `home` or through a navigator built for whichever screen is on top
 * at that moment.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { layers } from '../ui/layers'
import { navigation } from './navigation'
import { Navigator } from './Navigator'
import { getRoutes } from './routes'

/**
 * One inner list per stack, bottom first, so an open modal shows up as a second list.
 */
const shown = () =>
  navigation.read().stacks.map(({ screens }) => screens.map((screen) => screen.route.screen.replace('member_mobile.', '')))

/** The navigator of the screen on top. */
function topNavigator() {
  const { id, screens } = navigation.read().stacks.at(-1)!
  const { key } = screens.at(-1)!
  // Every call builds a new object with its own debounce windows and handlers, even for the same
  // screen. A double press can therefore only be tried on one navigator that is kept.
  return new Navigator(id, key, key)
}

let home: Navigator

beforeEach(() => {
  navigation.startSingleScreenApp({ screen: getRoutes().HOME })
  home = topNavigator()
})

test('a double press opens one screen; back on its screen, the next press counts at once', () => {
  home.push('SAVEDSEARCHES')
  // Dropped: it falls within the window of the first press and `home` is covered by now.
  home.push('WATCHLIST')
  expect(shown()).toEqual([['Home', 'SavedSearches']])
  topNavigator().pop()
  home.push('WATCHLIST')
  expect(shown()).toEqual([['Home', 'WatchList']])
})

test('a screen learns from which one it was opened, unless that is always the same', () => {
  const wayBack = () => navigation.read().stacks.at(-1)!.screens.at(-1)!.route.passProps?.backScreen
  home.push('SEARCH')
  topNavigator().push('LOTDETAILS', { id: 1 })
  expect(wayBack()).toBe('SEARCH')
  // Opened from LotDetails, yet HOME is expected: `routeWith` spreads the route's own `passProps`
  // after `backScreen`, so a fixed value there wins.
  topNavigator().push('FINDER')
  expect(wayBack()).toBe('HOME')
})

test('who has been left closes nothing any more', () => {
  home.push('SAVEDSEARCHES')
  topNavigator().push('LOTDETAILS', { id: 1 }, { immediate: true })
  const lot = topNavigator()
  navigation.goBack()
  // `immediate` skips the debounce, so only the `isOpen` check keeps SavedSearches from being
  // closed.
  lot.pop(true)
  lot.popToRoot()
  expect(shown()).toEqual([['Home', 'SavedSearches']])
})

test('a double press closes one screen', () => {
  home.push('SAVEDSEARCHES')
  topNavigator().push('LOTDETAILS', { id: 1 })
  const lot = topNavigator()
  lot.pop()
  lot.pop()
  expect(shown()).toEqual([['Home', 'SavedSearches']])
})

test('a modal has a stack of its own; the back key empties it first', () => {
  home.push('LOTDETAILS', { id: 1 })
  // Push and modal have separate debounce windows, so this counts although `home` was covered a
  // moment ago.
  home.showModal('WEBVIEWMODAL')
  topNavigator().push('LICENSES')
  const steps = []
  while (navigation.canGoBack()) {
    steps.push(shown())
    navigation.goBack()
  }
  expect(steps).toEqual([
    [['Home', 'LotDetails'], ['WebViewModal', 'Licenses']],
    [['Home', 'LotDetails'], ['WebViewModal']],
    [['Home', 'LotDetails']],
  ])
  expect(shown()).toEqual([['Home']])
})

test('the back key goes to the dialog in front, then to a screen that decides itself', () => {
  home.push('FINDER')
  // The dialog removes itself when asked, so the second back press finds none and reaches the
  // screen.
  const [onBack, onEvent] = [vi.fn(() => layers.remove(1)), vi.fn()]
  topNavigator().setOnNavigatorEvent(onEvent)
  layers.put({ id: 1, kind: 'prompt', content: null, onBack })
  navigation.goBack()
  expect([onBack, onEvent].map((heard) => heard.mock.calls.length)).toEqual([1, 0])
  navigation.goBack()
  expect(onEvent).toHaveBeenCalledExactlyOnceWith({ type: 'NavBarButtonPress', id: 'backPress' })
  expect(shown()).toEqual([['Home', 'Finder']])
})

test('a deep link reaches every open screen that listens, with a payload only if it has one', () => {
  const [first, second, gone] = [vi.fn(), vi.fn(), vi.fn()]
  home.addOnNavigatorEvent(first)
  home.push('SAVEDSEARCHES')
  topNavigator().setOnNavigatorEvent(second)
  const closed = new Navigator('stack', 'closed', 'closed')
  closed.setOnNavigatorEvent(gone)
  closed.cleanup()
  home.handleDeepLink({ link: 'SEARCH' })
  home.handleDeepLink({})
  expect([first.mock.calls, second.mock.calls, gone.mock.calls]).toEqual([[[{ type: 'DeepLink', link: 'SEARCH' }]], [[{ type: 'DeepLink', link: 'SEARCH' }]], []])
})

test('a navigator has one handler or several, never both', () => {
  home.setOnNavigatorEvent(vi.fn())
  expect(() => home.addOnNavigatorEvent(vi.fn())).toThrow('addOnNavigatorEvent can not be used after setOnNavigatorEvent')
  // The ban holds per navigator, not per screen: this one has the same ids as `home` but no
  // handler yet.
  const other = topNavigator()
  const remove = other.addOnNavigatorEvent(vi.fn())
  expect(() => other.setOnNavigatorEvent(vi.fn())).toThrow('setOnNavigatorEvent can not be used after addOnNavigatorEvent')
  remove()
  expect(() => other.setOnNavigatorEvent(vi.fn())).not.toThrow()
})
