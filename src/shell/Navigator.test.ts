import { beforeEach, expect, test, vi } from 'vitest'
import { layers } from '../ui/layers'
import { navigation } from './navigation'
import { Navigator } from './Navigator'

const route = (name: string, overrideBackPress = false) => ({ screen: `member_mobile.${name}`, overrideBackPress })
const shown = () =>
  navigation.read().stacks.map(({ screens }) => screens.map((screen) => screen.route.screen.replace('member_mobile.', '')))

/** The navigator of the screen on top. */
function topNavigator() {
  const { id, screens } = navigation.read().stacks.at(-1)!
  const { key } = screens.at(-1)!
  return new Navigator(id, key, key)
}

let home: Navigator

beforeEach(() => {
  navigation.startSingleScreenApp({ screen: route('Home') })
  home = topNavigator()
})

test('a double press opens one screen; back on its screen, the next press counts at once', () => {
  home.push(route('Search'))
  home.push(route('WatchList'))
  expect(shown()).toEqual([['Home', 'Search']])
  topNavigator().pop()
  home.push(route('WatchList'))
  expect(shown()).toEqual([['Home', 'WatchList']])
})

test('a double press closes one screen', () => {
  home.push(route('Search'))
  topNavigator().push(route('LotDetails'))
  const lot = topNavigator()
  lot.pop()
  lot.pop()
  expect(shown()).toEqual([['Home', 'Search']])
})

test('a modal has a stack of its own; the back key empties it first', () => {
  home.push(route('LotDetails'))
  home.showModal(route('SignIn'))
  topNavigator().push(route('Registration'))
  const steps = []
  while (navigation.canGoBack()) {
    steps.push(shown())
    navigation.goBack()
  }
  expect(steps).toEqual([
    [['Home', 'LotDetails'], ['SignIn', 'Registration']],
    [['Home', 'LotDetails'], ['SignIn']],
    [['Home', 'LotDetails']],
  ])
  expect(shown()).toEqual([['Home']])
})

test('the back key goes to the dialog in front, then to a screen that decides itself', () => {
  home.push(route('Search', true))
  const [onBack, onEvent] = [vi.fn(() => layers.remove(1)), vi.fn()]
  topNavigator().setOnNavigatorEvent(onEvent)
  layers.put({ id: 1, kind: 'prompt', content: null, onBack })
  navigation.goBack()
  expect([onBack, onEvent].map((heard) => heard.mock.calls.length)).toEqual([1, 0])
  navigation.goBack()
  expect(onEvent).toHaveBeenCalledExactlyOnceWith({ type: 'NavBarButtonPress', id: 'backPress' })
  expect(shown()).toEqual([['Home', 'Search']])
})

test('a deep link reaches every open screen that listens, with a payload only if it has one', () => {
  const [first, second, gone] = [vi.fn(), vi.fn(), vi.fn()]
  home.addOnNavigatorEvent(first)
  home.push(route('Search'))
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
  const other = topNavigator()
  const remove = other.addOnNavigatorEvent(vi.fn())
  expect(() => other.setOnNavigatorEvent(vi.fn())).toThrow('setOnNavigatorEvent can not be used after addOnNavigatorEvent')
  remove()
  expect(() => other.setOnNavigatorEvent(vi.fn())).not.toThrow()
})
