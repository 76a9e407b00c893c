/*
 * Checks both directions of storing: what `toStoredState` lets out of the app state, and how
 * `mergeStoredState` lays a stored value over the initial state. The cases cover private data,
 * search results, flags left over from an interrupted run, and stored values that are not a state
 * at all.
 */
import { expect, test } from 'vitest'
import type { AppState } from './appState'
import { initialstate } from './initialState'
import { mergeStoredState, toStoredState } from './storedState'

const member = { isAuthenticated: true, memberId: 123456, details: { firstName: 'Anna' } }

test('nothing secret reaches the stored text', () => {
  const state: AppState = {
    ...initialstate,
    auth: { user: { ...member, details: { ...member.details, defaultPaymentMethod: { last4: 'SECRET' }, buyerVat: 'SECRET' } } },
    lotlist: { ...initialstate.lotlist, paymenthistory: { results: [{ lotNumber: 1, invoiceNumber: 'SECRET' }] } },
    registration: { response: { card: 'SECRET' } },
  }
  // The secrets sit at two depths: `lotlist` and `registration` are left out as whole branches,
  // while the payment method and `buyerVat` are taken out of the member's details.
  const text = JSON.stringify(toStoredState(state))
  expect(text).not.toContain('SECRET')
  // The rest of the member's record must survive the omission.
  expect(text).toContain('Anna')
  // Storing builds new objects, so the running state keeps what the text leaves out.
  expect(state.registration.response).toEqual({ card: 'SECRET' })
})

test('of a search its words are stored, not what it found', () => {
  const searches = { lastSearch: { searchText: 'ford focus' }, recentSearches: ['ford focus', 'bmw'] }
  const found = { data: [{ lotNumber: 41200035 }], resultCount: 1, pageNumber: 4, request: { q: 'ford focus' } }
  // Goes through JSON and back, as a stored state does between two runs.
  const stored = JSON.parse(JSON.stringify(toStoredState({ ...initialstate, searchResults: { ...initialstate.searchResults, ...found, ...searches } })))
  expect(stored.searchResults).toEqual(searches)
  // Page 4 and the found lot are gone; those fields come from the initial state again.
  expect(mergeStoredState(initialstate, stored).searchResults).toEqual({ ...initialstate.searchResults, ...searches })
})

// Flags are dropped from the branch itself and once more from the member's details, which the
// merge would otherwise take over whole. A stored `user` of null becomes an empty record.
test.each<[string, object, object]>([
  ['an interrupted sign-in', { user: null, isLoading: true, hasError: true }, { user: {} }],
  ['a member', { user: member }, { user: member }],
  ['an answer that never came', { user: { ...member, details: { firstName: 'Anna', isLoading: true } } }, { user: member }],
])('restores %s', (_, auth, expected) => {
  expect(mergeStoredState(initialstate, { auth }).auth).toEqual(expected)
})

test('stored fields win, missing ones keep their values, and old secrets are dropped', () => {
  // The merge walks the branches of the initial state, not the stored keys, so names unknown to
  // it, such as `forgotten`, never get in.
  const merged = mergeStoredState(initialstate, {
    settings: { userLanguageCode: 'de', passwordForUpdate: 'x', encryptedPassword: 'y' },
    liveAuction: { auctionToken: 'x' },
    searchResults: { data: [{ lotNumber: 1 }], pageNumber: 3, recentSearches: ['ford'] },
    forgotten: { field: 1 },
  })
  expect(merged.settings).toEqual({ ...initialstate.settings, userLanguageCode: 'de' })
  expect(merged).not.toHaveProperty('liveAuction')
  expect(merged.searchResults).toEqual({ ...initialstate.searchResults, recentSearches: ['ford'] })
  expect(merged).not.toHaveProperty('forgotten')
})

test.each([null, 'text', [], 5])('a stored %j is no state', (stored) => {
  // `toBe` asks for the very same object: without a usable record nothing is copied.
  expect(mergeStoredState(initialstate, stored)).toBe(initialstate)
})
