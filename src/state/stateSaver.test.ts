import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { AppState } from './appState'
import { rootReducer as reduce } from './rootReducer'
import { createStateSaver } from './stateSaver'

let state: AppState
let written: { settings: AppState['settings'] }[]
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
  saver = createStateSaver(() => state, async (text) => void written.push(JSON.parse(text)))
})
afterEach(() => void vi.useRealTimers())

test('a burst of 100 actions ends in at most two writes, the last with the last state', () => {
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
  vi.runAllTimers()
  saver.save()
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
  await vi.runAllTimersAsync()
  isFull = false
  saver.save()
  expect(texts).toHaveLength(1)
})
