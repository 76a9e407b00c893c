/*
 * Runs `userDefaults` against a map that stands in for the device's storage, to see that a choice
 * is laid over the stored one and read back alike.
 */
import { beforeEach, expect, it, test, vi } from 'vitest'
import { userDefaults } from './userDefaults'

const stored = vi.hoisted(() => new Map<string, string>())
vi.mock('../platform/storage', () => ({
  storage: {
    getItem: async (key: string) => stored.get(key) ?? null,
    setItem: async (key: string, text: string) => void stored.set(key, text),
  },
}))

const KEY = 'QARVEL_MOBILE_USERDEFAULTS_Q_PROD2'
const choice = { siteCode: 'QXVLDE', languageCode: 'de-de' } as const

beforeEach(() => stored.clear())

// Unreadable text and the JSON string "text" give way to the choice alone, while a stored object
// keeps what the choice does not name, such as `further: 1`.
test.each([
  [undefined, choice],
  ['abc', choice],
  ['"text"', choice],
  ['{"siteCode":"QXVLUS","languageCode":"en-US","further":1}', { ...choice, further: 1 }],
])('a choice saved over %s', async (before, after) => {
  if (before) stored.set(KEY, before)
  await userDefaults.saveSettings(choice)
  expect(JSON.parse(stored.get(KEY)!)).toEqual(after)
  expect(await userDefaults.getUserDefaults()).toEqual(after)
})

it('tells that nothing has been chosen', async () => {
  expect(await userDefaults.getUserDefaults()).toBeUndefined()
})
