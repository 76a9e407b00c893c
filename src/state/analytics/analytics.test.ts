/*
 * Dispatches actions into the application's store and checks the events that come out, with
 * `sendEvent` mocked so that its calls land in the shared array `sent`. Before each test the state
 * is reset, analytics is switched on and a member signs in. That sign-in causes an event of its
 * own, so a test either reads the last entry or empties the array first.
 */
import { beforeEach, expect, test, vi } from 'vitest'

/**
 * `vi.mock` is lifted above the imports, so the array that its factory uses has to be hoisted too.
 */
const sent = vi.hoisted(() => [] as [string, string, Record<string, unknown>][])
vi.mock('./sendEvent', () => ({ sendEvent: (...event: (typeof sent)[number]) => void sent.push(event) }))

import { analyticsUtils } from './analyticsUtils'
import { appStateStore } from '../appStateStore'
import { trackingActions } from './trackingActions'

const { dispatch } = appStateStore
const enable = (on: boolean) => {
  const clientConfigs = { ENABLE_ADOBE_ANALYTICS: on, ENABLE_GOOGLE_ANALYTICS: on }
  dispatch({ type: 'SAVE_CLIENT_CONFIGS', response: clientConfigs })
}

beforeEach(() => {
  dispatch({ type: 'RESET_STATE', response: { siteCode: 'QXVLUS', countryCode: 'US', countryName: 'United States' } })
  // Must come before the sign-in: the middleware reads the switch from the state before the
  // action, and would send no login otherwise.
  enable(true)
  dispatch({ type: 'SET_USER_AUTH_INFO', response: { isAuthenticated: true, memberId: 123456 } })
})

test('a sign-in is reported with the new member', () => {
  expect(sent.at(-1)).toEqual(['state', 'login', expect.objectContaining({ '&&events': 'event33', member_num: '123456' })])
})

test.each<[string, { type: string }, [string, string, object][]]>([
  [
    'a preliminary bid carries its amount twice',
    { type: 'TRACK_PRELIM_BID_EVENT', response: { lotNumber: 11, maxBid: 500 } } as { type: string },
    [['state', 'prebid_sub', { '&&products': ';11;;', '&&events': 'event7,event9=500', prebid_amount: ';500;;', app_country: 'US' }]],
  ],
  [
    'an upgrade is two events',
    trackingActions.trackGuestToPremierUpgrade(),
    [['action', 'membership_upgrade_g2p', {}], ['action', 'membership_upgrade', {}]],
  ],
  ['an estimate without a lot is none', trackingActions.trackLocationDeliveryEstimates(), []],
  ['a payload that cannot be read is dropped', trackingActions.makeAnOfferClickForTracking(), []],
  ['other actions are nobody’s business', { type: 'toString' }, []],
])('%s', (_, action, expected) => {
  // Emptied in place, because the mock keeps pushing to this same array.
  sent.length = 0
  // The action must come back unchanged even where its payload made the reporting fail.
  expect(dispatch(action)).toBe(action)
  expect(sent).toMatchObject(expected)
  expect(sent).toHaveLength(expected.length)
})

test('a forgotten password tells nothing of the site', () => {
  dispatch(trackingActions.trackForgotPasswordClick())
  expect(sent.at(-1)).toEqual(['action', 'forgot_pw', { '&&events': 'event61', member_num: '' }])
})

test.each([
  ['a source without an entry falls back', 'FINDER', 'fromDashBoard', 'page_view_vehicle_finder'],
  ['a key without a default logs nothing', 'LOTDETAILS', undefined, undefined],
  ['an unknown key logs nothing', 'constructor', undefined, undefined],
])('named events: %s', (_, key, fromScreenForAnalytics, eventType) => {
  sent.length = 0
  analyticsUtils.logEventToGoogleAnalytics(key, { fromScreenForAnalytics }, { bno: 'typed' })
  // The account's number wins over the `bno` that the caller passed, so 'typed' never shows up
  // here.
  expect(sent.map(([, name, data]) => [name, data.bno, data.country_name])).toEqual(eventType ? [[eventType, '123456', 'United States']] : [])
})

test('nothing is sent while the site has it switched off', () => {
  enable(false)
  sent.length = 0
  dispatch(trackingActions.sortClickForTracking())
  analyticsUtils.logEventToGoogleAnalytics('HOME')
  expect(sent).toEqual([])
})
