/*
 * Runs the saver against the real reducer on fake timers. The local `dispatch` reduces an action
 * into `state` and then calls `saveSoon`, and the write callback parses each text into `written`.
 * So the tests can count the writes and look into the last one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { AppState } from './appState'
import { rootReducer as reduce } from './rootReducer'
import { createStateSaver } from './stateSaver'

let state: AppState
let written: Pick<AppState, 'auth' | 'settings'>[]
let saver: ReturnType<typeof createStateSaver>

function dispatch(action: { type: string; response?: unknown }) {
  state = reduce(state, action)
  saver.saveSoon()
}
const setMiles = (miles: number) => dispatch({ type: 'SET_DEFAULT_MILES', response: miles })

beforeEach(() => {
  vi.useFakeTimers()
  state = reduce(undefined, { type: 'start' })
  written = []
  // Needs `state` set beforehand, because the saver reads the member's id as soon as it is
  // created.
  saver = createStateSaver(() => state, async (text) => void written.push(JSON.parse(text)))
})
afterEach(() => void vi.useRealTimers())

test('a burst of 100 actions ends in at most two writes, the last with the last state', () => {
  // Later actions do not restart the timer: the first starts it at 0 ms, the hundredth comes at
  // 495 ms, and the write at 500 ms holds 100.
  for (let miles = 1; miles <= 100; miles += 1) {
    setMiles(miles)
    vi.advanceTimersByTime(5)
  }
  vi.runAllTimers()
  expect(written.length).toBeLessThanOrEqual(2)
  expect(written.at(-1)?.settings.userDefaultMiles).toBe(100)
})

test('whoever leaves at once has everything stored, and nothing is written twice', () => {
  setMiles(7)
  saver.save()
  expect(written.at(-1)?.settings.userDefaultMiles).toBe(7)
  // `save` has cleared the timer that `setMiles` started, and the second `save` finds the stored
  // branches unchanged.
  vi.runAllTimers()
  saver.save()
  expect(written).toHaveLength(1)
})

test('who is signed in is stored at once, in the moment after the sign-in', async () => {
  setMiles(7)
  dispatch({ type: 'SET_USER_AUTH_INFO', response: { isAuthenticated: true, memberId: 5 } })
  expect(written).toHaveLength(0)
  // A changed member id queues `save` as a microtask instead of waiting out the delay, so one
  // awaited promise is enough and no timer has to advance.
  await Promise.resolve()
  expect(written).toMatchObject([{ auth: { user: { memberId: 5 } }, settings: { userDefaultMiles: 7 } }])
  dispatch({ type: 'DELETE_USER_AUTH_INFO' })
  await Promise.resolve()
  expect(written.at(-1)?.auth.user).toEqual({})
})

test('a further page of a search writes nothing', () => {
  saver.save()
  // Of the search branch only `lastSearch` and `recentSearches` are compared, so new lots leave
  // the state alike.
  dispatch({ type: 'UPDATE_SEARCHRESULTS_SUCCESS', response: { results: [{ lotNumber: 1 }], resultCount: 1 } })
  vi.runAllTimers()
  expect(state.searchResults.data).toHaveLength(1)
  expect(written).toHaveLength(1)
})

test('actions on what is not stored write nothing', () => {
  saver.save()
  dispatch({ type: 'SET_CURRENT_ROUTE', response: 'member_mobile.Home' })
  vi.runAllTimers()
  expect(written).toHaveLength(1)
})

test('a failed write is made up for', async () => {
  let isFull = true
  const texts: string[] = []
  saver = createStateSaver(() => state, async (text) => {
    if (isFull) throw new Error('full')
    texts.push(text)
  })
  saver.save()
  // The async variant also lets the rejection be handled, which empties `saved`. Otherwise the
  // next `save` would take the unchanged state for stored and skip it.
  await vi.runAllTimersAsync()
  isFull = false
  saver.save()
  expect(texts).toHaveLength(1)
})
