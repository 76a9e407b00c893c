/*
 * Runs the root reducer as a plain function, without a store: the actions are folded in order over
 * the state that an undefined tree gives, and the tests look at the result. The order matters,
 * since a later answer is joined to what an earlier one left, and a sign-out has to remove what
 * came before.
 */
import { expect, test } from 'vitest'
import { ACTION_TYPES as T } from './actionTypes'
import type { AppState, AppStateAction } from './appState'
import { rootReducer as reduce } from './rootReducer'

const after = (...actions: AppStateAction[]) =>
  actions.reduce<AppState>((state, action) => reduce(state, action), reduce(undefined, { type: 'start' }))

const rows = (...lotNumbers: number[]) => lotNumbers.map((lotNumber) => ({ lotNumber }))
const member = (memberId: number, details = {}) => ({
  type: T.SET_USER_AUTH_INFO,
  response: { isAuthenticated: true, memberId, details },
})

test('an unknown action leaves every branch the same', () => {
  const state = after(member(1))
  // Plain objects inherit a property called toString, so a lookup of handlers by action type must
  // not find it. The very same object is expected: no branch may copy its state needlessly.
  expect(reduce(state, { type: 'toString' })).toBe(state)
})

test('a search: pages follow each other, and fresh bids find their rows', () => {
  const { searchResults } = after(
    { type: T.SOLR_CALL_START },
    { type: T.SOLR_CALL_SUCCESS, response: { results: rows(1, 2), resultCount: 3 } },
    { type: T.SEARCH_PAGE_INCREMENT },
    { type: T.UPDATE_SEARCH_START },
    { type: T.UPDATE_SEARCHRESULTS_SUCCESS, response: { results: rows(3), resultCount: 3 } },
    { type: T.UPDATE_BID_INFO, response: { lotNumbers: [2, 3], updatedBids: [{ lotNumber: 2, userMaxBid: 500 }] } },
  )
  // Bids were asked for lots 2 and 3 but came for 2 alone, so row 3 stays as it was. The second
  // page is put behind the first rather than in its place.
  expect(searchResults).toMatchObject({ pageNumber: 2, isLoading: false, isBidInfoUpdated: true })
  expect(searchResults.data).toEqual([{ lotNumber: 1 }, { lotNumber: 2, userMaxBid: 500 }, { lotNumber: 3 }])
})

test('recent searches: newest first, each once, seven at most', () => {
  const search = (data: string) => ({ type: T.SAVE_RECENTSEARCHES, data })
  // Eight searches push out a; the second c moves to the front instead of being added, which
  // leaves c, h, g, f, e, d, b.
  expect(after(...[...'abcdefgh', 'c'].map(search)).searchResults.recentSearches).toEqual([...'chgfedb'])
})

test('the watch list keeps each lot once, and its numbers in step', () => {
  const { watchlist } = after(
    { type: T.LOAD_WATCHLIST_LOTS, response: [1, 2] },
    { type: T.INITIALIZE_WATCH_LIST },
    { type: T.LOAD_WATCHLIST, response: { results: rows(1, 2), resultCount: 3 } },
    { type: T.LOAD_WATCHLIST, response: { results: rows(2, 3), resultCount: 3 } },
    { type: T.DECREMENT_WATCHLIST_COUNT, response: 2 },
    { type: T.INCREMENT_WATCHLIST_COUNT, response: 4 },
  )
  // Lot 2 came on both pages but is kept once. Taking off 2 and adding 4 changes the numbers and
  // the count, from 3 to 2 to 3, while the rows loaded so far stay.
  expect(watchlist).toMatchObject({ data: rows(1, 2, 3), lotNumbers: [1, 4], resultCount: 3 })
})

test('a sign-out leaves no place where the member was', () => {
  const dallas = { latitude: 32.78, longitude: -96.8 }
  const state = after(
    member(1),
    { type: T.SET_USER_LOCATION, response: dallas },
    { type: T.SET_USER_CURRENT_LOCATION, response: dallas },
    { type: T.SOLR_CALL_START, response: { q: '*:*', latlng: '32.78,-96.8' } },
    { type: T.SOLR_CALL_SUCCESS, response: { results: rows(1), resultCount: 1 } },
    { type: T.DELETE_USER_AUTH_INFO },
  )
  // The text of the whole tree is searched, so a copy in any branch counts, whether as the number
  // -96.8 or inside latlng.
  expect(JSON.stringify(state)).not.toContain('96.8')
  expect(state.searchResults.data).toEqual([])
})

test('the payment history learns from the lots won what is to be delivered', () => {
  const { lotlist } = after(
    { type: T.LOAD_LOTSWON, response: { results: [{ lotNumber: 1, deliveryOrdered: true }, { lotNumber: 2 }] } },
    { type: T.LOAD_PAYMENTHISTORY, response: { results: rows(1, 2), resultCount: -1, currency: 'USD' } },
  )
  // The delivery flag is carried over from the lots won to lot 1, and a count of -1 becomes 0.
  expect(lotlist.paymenthistory).toMatchObject({
    results: [{ lotNumber: 1, deliveryOrdered: true }, { lotNumber: 2 }],
    resultCount: 0,
    currency: 'USD',
  })
})

test('buyer details are merged at every depth, but a withdrawn privilege is gone', () => {
  const { user } = after(
    member(1, { termsAccepted: true, privileges: ['PAYMENTS', 'BIDS'], accountAlert: { ePay: { enableEpaySetup: true } } }),
    { type: T.LOAD_BUYER_DETAILS, response: { termsAccepted: undefined, privileges: ['BIDS'], accountAlert: { ePayTnc: {} } } },
  ).auth
  // An undefined value does not overwrite, and ePay stays beside the new ePayTnc; an array is
  // replaced whole, or PAYMENTS would survive.
  expect(user?.details).toEqual({
    termsAccepted: true,
    privileges: ['BIDS'],
    accountAlert: { ePay: { enableEpaySetup: true }, ePayTnc: {} },
  })
})

test.each<[string, object, object]>([
  ['of a guest', { isRoleGuest: true }, { isRoleGuest: false, details: { roles: ['ROLE_BASIC'], privileges: [] } }],
  ['of a member of the application store', { isRoleDigital: true, isRoleGuest: false }, { isRoleGuest: false, details: { roles: ['ROLE_DIGITAL'] } }],
])('fresh roles %s reach the fields that are read', (_, flags, expected) => {
  // The refresh contradicts the sign-in in both rows: it says "no guest" of the guest, who takes
  // it over, and "guest" of the digital member, whose flag and roles stay.
  const refresh = {
    type: T.UPDATE_USER_AUTH_INFO,
    response: { isRoleGuest: 'isRoleDigital' in flags, details: { roles: ['ROLE_BASIC'], privileges: [] } },
  }
  const signedIn = { type: T.SET_USER_AUTH_INFO, response: { isAuthenticated: true, ...flags, details: { roles: ['ROLE_DIGITAL'] } } }
  expect(after(signedIn, refresh).auth.user).toMatchObject(expected)
  // A refresh without a signed-in member must not create one.
  expect(after(refresh).auth.user).toBeUndefined()
})

test('a refused acceptance of terms lets the prompt come back', () => {
  const wait = { type: T.ACCEPT_TERMS_USER_LOADING }
  expect(after(member(1), wait).auth.user?.details?.isLoading).toBe(true)
  expect(after(member(1), wait, { ...wait, response: false }).auth.user?.details?.isLoading).toBe(false)
})

test('saved transporters outlive a sign-out; every member finds their own', () => {
  const add = (response: string) => ({ type: T.ADD_NEW_TRANSPORTER, response })
  const signOut = { type: T.DELETE_USER_AUTH_INFO }
  // Eleven names and a repeated k leave the newest ten, b to k.
  const first = [member(1), ...[...'abcdefghijk', 'k'].map(add), signOut]
  expect(after(...first, member(1)).buyerpickup.savedTransporters).toEqual([...'bcdefghijk'])
  const second = [member(2), add('z'), signOut]
  expect(after(...first, ...second).buyerpickup.savedTransporters).toEqual(['z'])
  expect(after(...first, ...second, member(1)).buyerpickup.savedTransporters).toEqual([...'bcdefghijk'])
})
