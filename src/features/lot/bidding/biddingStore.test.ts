/*
 * Drives the bidding store through whole requests, with the real stores for lot, settings, app
 * state and messages around it and the service calls replaced. A test sends something, lets the
 * lot load again where that is due, runs the timers and reads the toast. The stores are shared by
 * all tests, so the set-up and the clean-up around each one matter.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { apiHandler } from '../../../services/apiHandler'
import { memberApi } from '../../../services/memberApi'
import { ACTION_TYPES } from '../../../state/actionTypes'
import { appStateStore } from '../../../state/appStateStore'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { appSettingsStore } from '../../../state/site/appSettingsStore'
import { lotDetailsStore } from '../lotDetailsStore'
import { biddingStore as store } from './biddingStore'

// Vitest hoists this call above the imports, so the stores already get the mocked handler when
// they load.
vi.mock('../../../services/apiHandler')

/**
 * The lot is loaded through post, so the calls counted here are loads of the lot.
 */
const loadLot = vi.mocked(apiHandler.post)

beforeEach(async () => {
  // Fake timers come first, so that whatever the set-up schedules is under the control of the test
  // too.
  vi.useFakeTimers()
  appSettingsStore.setSiteConfig({ siteCode: 'QXVLUS', countryCode: 'US' })
  appStateStore.dispatch({ type: ACTION_TYPES.SET_USER_AUTH_INFO, response: { isAuthenticated: true, memberId: 42 } })
  lotDetailsStore.setCurrentLotNumber(7)
  vi.spyOn(memberApi, 'getBidEligibility').mockRejectedValue({})
  loadLot.mockResolvedValue({ status: 200, headers: {}, data: { lotDetails: { lotNumber: 7, buyTodayBid: 900 } } })
  await lotDetailsStore.getLotDetailsFromApi()
  // Forgets the load of the set-up but keeps its answer: a later count of 1 means one reload after
  // the request.
  loadLot.mockClear()
})

afterEach(() => {
  vi.restoreAllMocks()
  vi.useRealTimers()
  snackbarStore.hideSnackbar()
  // Ends what a test left behind, such as an open licence prompt, before the next one starts.
  store.resetBiddingStore()
})

test('two presses buy once', async () => {
  const send = vi.spyOn(memberApi, 'submitBuyItNow').mockResolvedValue({ status: 200, data: {}, headers: {} })
  const onDone = vi.fn()
  // Both calls start before an answer is in. The second must neither send nor call onDone, hence
  // the single [true] below.
  await Promise.all([store.confirmPurchase(onDone), store.confirmPurchase(onDone)])

  expect(send).toHaveBeenCalledTimes(1)
  expect(onDone.mock.calls).toEqual([[true]])
  expect(loadLot).toHaveBeenCalledTimes(1)
  // Lets a message that waits for a timer appear before the toast is read.
  vi.runAllTimers()
  expect(snackbarStore.getToast()).toMatchObject({ kind: 'success', text: 'Purchase Successful!' })
})

test.each([
  ['a lost answer', () => Promise.reject({})],
  ['an answer that never comes', () => new Promise<never>(() => {})],
])('%s ends the wait, loads the lot again and says that nobody knows', async (_, answer) => {
  // The second answer never settles, so the store has to stop waiting by itself within the 60
  // seconds, or the await below would hang.
  vi.spyOn(memberApi, 'submitBid').mockImplementation(answer)
  const onDone = vi.fn()
  const bid = store.submitBid(onDone)
  await vi.advanceTimersByTimeAsync(60_000)
  await bid

  expect([onDone.mock.calls, store.getBidActionInProgress()]).toEqual([[[false]], false])
  expect(loadLot).toHaveBeenCalledTimes(1)
  vi.runAllTimers()
  expect(snackbarStore.getToast()?.text).toBe('We could not confirm your request. Check the lot before you try again.')
})

test('until the lot has loaded again nobody can bid by its old figures', async () => {
  const send = vi.spyOn(memberApi, 'submitBid').mockResolvedValue({ status: 200, data: {}, headers: {} })
  // Holds back the next load for 5 seconds of fake time, while the bid itself is answered at once.
  loadLot.mockReturnValueOnce(new Promise((resolve) => setTimeout(resolve, 5000, { data: {} })))
  const bid = store.submitBid(() => {})
  await vi.advanceTimersByTimeAsync(4000)
  // At 4 seconds the bid is placed but the lot is still loading, so this second bid must not be
  // sent.
  await store.submitBid(() => {})
  expect(send).toHaveBeenCalledTimes(1)
  await vi.advanceTimersByTimeAsync(1000)
  await bid
  expect(store.getBidActionInProgress()).toBe(false)
})

test('over another lot a message says which one it is about', async () => {
  vi.spyOn(memberApi, 'submitBid').mockResolvedValue({ status: 200, data: {}, headers: {} })
  await store.submitBid(() => {})
  // The lot changes after the bid is done but before its message is shown, so the text has to
  // begin with the number 7.
  lotDetailsStore.setCurrentLotNumber(8)
  vi.runAllTimers()
  expect(snackbarStore.getToast()?.text).toBe('7: You have successfully placed your bid')
})

test.each([
  ['the member has bought: the request was sent twice', true, 'Purchase Successful!'],
  ['somebody else has bought', false, 'Lot is already sold'],
])('a refused purchase of a lot that %s', async (_, isLotOwner, message) => {
  vi.spyOn(memberApi, 'submitBuyItNow').mockRejectedValue({ status: 400, data: { code: 6007 } })
  // The refusal is the same in both rows. What decides the message is isLotOwner in the lot that
  // is loaded again.
  loadLot.mockResolvedValue({ status: 200, headers: {}, data: { lotDetails: { lotNumber: 7, isLotOwner } } })
  await store.confirmPurchase(() => {})
  vi.runAllTimers()
  expect(snackbarStore.getToast()?.text).toBe(message)
})

// A refusal can hide a request that did arrive. If the amount sent equals the 800 that stands, the
// member is told of success; 750 differs, so the refusal holds.
test.each([
  ['submitOffer', 800, 'success'],
  ['submitOffer', 750, 'error'],
  ['submitCounterBid', 800, 'success'],
  ['submitCounterBid', 750, 'error'],
] as const)('a refused %s of %i when 800 stands is told as %s', async (action, amount, kind) => {
  const refusal = { status: 400, data: { code: 5037 } }
  vi.spyOn(memberApi, 'submitMakeAnOffer').mockRejectedValue(refusal)
  vi.spyOn(memberApi, 'submitCounterBid').mockRejectedValue(refusal)
  // The standing amount is supplied in both places, as the offer for the lot and as myBid, so that
  // one set-up serves offers and counter-bids.
  vi.spyOn(memberApi, 'getOfferForLot').mockResolvedValue({ status: 200, headers: {}, data: { offerAmount: 800 } })
  loadLot.mockResolvedValue({ status: 200, headers: {}, data: { lotDetails: { lotNumber: 7, myBid: 800 } } })
  lotDetailsStore.setBidValue('makeAnOfferBid', amount)
  lotDetailsStore.setBidValue('counterBid', amount)
  await store[action](() => {})
  vi.runAllTimers()
  expect(snackbarStore.getToast()).toMatchObject({ kind })
})

test('the global stack is not asked for offers: the service that knows them would end the session', async () => {
  appSettingsStore.setSiteConfig({ siteCode: 'QXVLDE', countryCode: 'DE', isGlobalStack: true })
  vi.spyOn(memberApi, 'submitMakeAnOffer').mockRejectedValue({ status: 500, data: { errorId: 'LX1' } })
  const getOffer = vi.spyOn(memberApi, 'getOfferForLot').mockRejectedValue({ status: 401 })
  await store.submitOffer(() => {})
  // The lookup would answer 401 here, so even after a failed offer it must not be made.
  expect(getOffer).not.toHaveBeenCalled()
})

test.each([
  ['opens the prompt on the page that asked', () => {}, true],
  ['leaves the next page alone', () => store.resetBiddingStore(), false],
  ['leaves the next lot of the page alone', () => lotDetailsStore.setCurrentLotNumber(8), false],
])('a missing licence %s', async (_, leave, isPrompted) => {
  vi.spyOn(memberApi, 'submitBid').mockRejectedValue({ status: 400, data: { code: 5004 } })
  const bid = store.submitBid(() => {})
  // Runs while the bid is still under way, so the refusal arrives after the member has moved on.
  leave()
  await bid
  vi.runAllTimers()
  expect(store.getLicenseOrBrokerRequired()).toBe(isPrompted)
  // A missing licence does not make the lot outdated, so nothing is loaded again in any of the
  // three cases.
  expect(loadLot).not.toHaveBeenCalled()
})
