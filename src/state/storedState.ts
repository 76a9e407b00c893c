import type { AppState } from './appState'
import { initialstate } from './initialState'

/** Branches that each run loads anew. Some hold what must not lie on the device: payments. */
const NOT_STORED = new Set<keyof AppState>([
  'lotlist', 'watchlist', 'auctions', 'registration', 'nativeRoutes', 'network', 'snackBar',
])

/** Parts of the member's record that are documents or means of payment. */
const PRIVATE_DETAILS = ['defaultPaymentMethod', 'membershipAutoPaySubscription', 'taxIds', 'buyerVat']

/**
 * Found lots are loaded anew by each search. All pages of one may take megabytes, and Android reads no value above two
 * back: with them member and settings would be lost.
 */
const STORED_SEARCH = ['lastSearch', 'recentSearches'] as const

type StoredState = Partial<Record<keyof AppState, object>>

const storedBranches = (Object.keys(initialstate) as (keyof AppState)[]).filter((name) => !NOT_STORED.has(name))

const omit = (record: object, fields: readonly string[]) =>
  Object.fromEntries(Object.entries(record).filter(([field]) => !fields.includes(field)))

const pick = (record: object, fields: readonly string[]) =>
  Object.fromEntries(Object.entries(record).filter(([field]) => fields.includes(field)))

const omitDetails = (user: AppState['auth']['user'], fields: readonly string[]) =>
  user?.details ? { ...user, details: omit(user.details, fields) } : user

/** Whether both states would be stored alike, without writing either of them. */
export const isStoredAlike = (one: AppState, other: AppState): boolean =>
  storedBranches.every((name) => name === 'searchResults' || one[name] === other[name]) &&
  STORED_SEARCH.every((field) => one.searchResults[field] === other.searchResults[field])

export function toStoredState(state: AppState): StoredState {
  const stored = Object.fromEntries(storedBranches.map((name) => [name, state[name]])) as StoredState
  return { ...stored, searchResults: pick(state.searchResults, STORED_SEARCH), auth: { ...state.auth, user: omitDetails(state.auth.user, PRIVATE_DETAILS) } }
}

/** What was under way or had just failed when the last run ended: nobody would ever clear these flags. */
const UNFINISHED = [
  'isLoading', 'isBidLoading', 'isMakeAnOfferLoading', 'isBidderLoading',
  'hasError', 'isAccountLocked', 'isUpdatePassword', 'isTextConsentPutOff', 'isIdentitySettled', 'putOffPrompts',
]

/** Earlier releases kept the password here. */
const PASSWORDS = ['encryptedPassword', 'passwordForUpdate']

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** Lays what the last run stored over the state, field by field within each branch. */
export function mergeStoredState(state: AppState, stored: unknown): AppState {
  if (!isRecord(stored)) return state
  const merged: Record<string, unknown> = { ...state }
  for (const name of storedBranches) {
    const text = stored[name]
    // Earlier releases stored the found lots as well.
    const branch = name === 'searchResults' && isRecord(text) ? pick(text, STORED_SEARCH) : text
    if (isRecord(branch)) merged[name] = { ...state[name], ...omit(branch, [...UNFINISHED, ...PASSWORDS]) }
  }
  const restored = merged as unknown as AppState
  return { ...restored, auth: { ...restored.auth, user: omitDetails(restored.auth.user, UNFINISHED) ?? {} } }
}
