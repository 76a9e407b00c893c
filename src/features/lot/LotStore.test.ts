/*
 * Drives a real `LotStore` against the real app state, with only the services' answers made up.
 * Each test queues answers, calls the store as a page would, and compares `load`, `lot` or
 * `draft`. Several hold an answer back and release it late, to fix the order in which things
 * arrive.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { apiHandler } from '../../services/apiHandler'
import { memberApi } from '../../services/memberApi'
import { siteRegistry } from '../../site/siteRegistry'
import { ACTION_TYPES } from '../../state/actionTypes'
import { appStateStore } from '../../state/appStateStore'
import { forgetMember } from '../../state/member/memberSession'
import { safeRequest } from '../../state/requests/safeRequest'
import { LotStore } from './LotStore'

vi.mock('../../services/apiHandler')

const post = vi.mocked(apiHandler.post)
/**
 * A lot at 500 with steps of 25, unless `fields` says otherwise.
 */
const answer = (fields = {}) => ({ status: 200, headers: {}, data: { lotDetails: { lotNumber: 1, currentBid: 500, bidIncrement: 25, ...fields } } }) as any
/**
 * Changes the app state alone: a store learns of the new member at its next `open`.
 */
const signIn = (memberId: number) =>
  appStateStore.dispatch({ type: ACTION_TYPES.SET_USER_AUTH_INFO, response: { isAuthenticated: true, memberId } })

let store: LotStore

// `mockReset` also drops answers that a test has queued and not used, which the next test would
// otherwise get.
beforeEach(() => {
  post.mockReset().mockResolvedValue(answer())
  vi.spyOn(memberApi, 'getBidEligibility').mockResolvedValue({ status: 200, headers: {}, data: { eligibleToBid: true } })
  signIn(42)
  store = new LotStore(1)
})

test('a missing lot and a failed request are told apart, and the next load clears both', async () => {
  post.mockResolvedValueOnce({ status: 200, headers: {}, data: {} })
  await store.open()
  expect(store.load).toBe('notFound')

  post.mockRejectedValueOnce({})
  await store.open()
  expect(store.load).toBe('failed')

  // Not awaited: `open` sets 'loading' before its first pause, so it can be seen at once.
  const load = store.open()
  expect(store.load).toBe('loading')
  await load
  expect([store.load, store.lot?.lotNumber]).toEqual(['ready', 1])
})

test('a quiet reading brings the new figures and leaves alone what the member has typed', async () => {
  await store.open()
  store.changeDraft({ amounts: { setMaxBid: 550 }, takesIncrement: true })
  const { draft } = store
  post.mockResolvedValueOnce(answer({ currentBid: 600, bidStatus: 'OUTBID' }))
  const reading = store.readQuietly()
  expect(store.load).toBe('ready')
  await reading
  expect(store.lot).toMatchObject({ currentBid: 600, bidStatus: 'OUTBID', isMemberEligible: true })
  // The very same object, not merely an equal one: a quiet reading must not build the draft anew.
  expect(store.draft).toBe(draft)
})

test('one quiet reading may fail; after the second the figures count as old', async () => {
  await store.open()
  // Two failures are queued; the third reading falls back to the standard answer.
  post.mockRejectedValueOnce({}).mockRejectedValueOnce({})
  await store.readQuietly()
  expect(store.load).toBe('ready')
  await store.readQuietly()
  expect(store.load).toBe('failed')
  // 'failed' does not stop quiet readings, so one success is enough to recover.
  await store.readQuietly()
  expect([store.load, store.lot?.currentBid]).toEqual(['ready', 500])
})

test('quiet readings rest while a bid is out, and one that was on its way is too old by then', async () => {
  await store.open()
  let answerReading = (_answer: any) => {}
  // This reading sets out before the bid and is held until the bid is out.
  post.mockReturnValueOnce(new Promise((resolve) => (answerReading = resolve)))
  const reading = store.readQuietly()
  let answerBid = (_answer: any) => {}
  const bid = safeRequest({ kind: 'bid', subject: store.subject, isStillWanted: 'onlyOnce', send: () => new Promise<any>((resolve) => (answerBid = resolve)) })
  // Forgets the calls so far but keeps the answers, so the check below counts the second reading
  // alone.
  post.mockClear()
  await store.readQuietly()
  expect(post).not.toHaveBeenCalled()
  answerReading(answer({ currentBid: 525 }))
  await reading
  // The 525 is dropped, because the store asks again on arrival whether a request is out.
  expect(store.lot?.currentBid).toBe(500)
  // The bid has to end here: the other tests share its subject, and their quiet readings would
  // rest.
  answerBid({ status: 200 })
  await bid
})

test('nobody reads what the lot has told another member', async () => {
  post.mockResolvedValueOnce(answer({ myBid: 900 }))
  await store.open()
  expect(store.lot?.myBid).toBe(900)
  appStateStore.dispatch(forgetMember())
  const load = store.open()
  // Looked at before the answer comes: the old facts go as soon as `open` starts.
  expect(store.lot).toBeUndefined()
  await load
  expect(store.lot?.currentBid).toBe(500)
})

test('what a visitor has typed is there after he has signed in, but not for the next member', async () => {
  appStateStore.dispatch(forgetMember())
  const fresh = new LotStore(1)
  await fresh.open()
  fresh.changeDraft({ amounts: { setMaxBid: 900 } })
  post.mockResolvedValue(answer({ allowStartingBidAmount: true, displayBidAmount: 500 }))
  signIn(42)
  await fresh.open()
  // The typed 900 is laid over the fresh suggestions, while the starting bid keeps the suggested
  // 500 + 25 = 525.
  expect(fresh.draft.amounts).toMatchObject({ startingBid: 525, setMaxBid: 900 })
  signIn(43)
  await fresh.open()
  // From 42 to 43 one member follows another, so the draft is dropped and the suggestion is back.
  expect(fresh.draft.amounts.setMaxBid).toBe(525)
})

test('a known offer outlives an older answer and a failed one', async () => {
  appStateStore.dispatch({ type: ACTION_TYPES.RESET_STATE, response: siteRegistry.siteCodes.US })
  signIn(42)
  post.mockResolvedValue(answer({ kivoAppUser: true }))
  const offer = (offerAmount: number) => ({ status: 200, headers: {}, data: { offerAmount } })
  let answerFirst = (_answer: any) => {}
  // Four answers in the order of asking: one held back, 300, a failure, and 0.
  const ask = vi.spyOn(memberApi, 'getOfferForLot').mockReturnValueOnce(new Promise((resolve) => (answerFirst = resolve)))
    .mockResolvedValueOnce(offer(300)).mockRejectedValueOnce({}).mockResolvedValueOnce(offer(0))
  // The store does not wait for offers, so this waits for every request made so far; the held one
  // must be answered first.
  const told = async () => {
    await Promise.allSettled(ask.mock.results.map(({ value }) => value))
    return [store.lot?.isOfferPlaced, store.lot?.offerAmt]
  }
  await store.open()
  await store.readAgain()
  // The older answer arrives after a newer request was made, so its 0 does not count.
  answerFirst(offer(0))
  expect(await told()).toEqual([true, 300])
  await store.readQuietly()
  expect(await told()).toEqual([true, 300])
  // Unlike a failure, 0 is an answer, and it clears the known offer.
  await store.readQuietly()
  expect(await told()).toEqual([false, 0])
})
