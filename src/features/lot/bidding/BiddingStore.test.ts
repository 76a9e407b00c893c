/*
 * Runs the bidding store of a real lot page against replaced API calls and fake timers, and checks
 * what the member is told and what is sent or loaded. A test sets the answer to the request and
 * what the lot shows when it is read again, calls an action, then runs the timers, because most
 * messages wait half a second or two seconds. The callbacks given to the actions return nothing,
 * which the store takes as "not shown", so the result also reaches the snackbar, where the tests
 * read it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { apiHandler } from '../../../services/apiHandler'
import { memberApi } from '../../../services/memberApi'
import { analyticsUtils } from '../../../state/analytics/analyticsUtils'
import { trackingActions } from '../../../state/analytics/trackingActions'
import { ACTION_TYPES } from '../../../state/actionTypes'
import { appStateStore } from '../../../state/appStateStore'
import { forgetMember } from '../../../state/member/memberSession'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { createLotPage, type LotPage } from '../lotPage'

vi.mock('../../../services/apiHandler')

const loadLot = vi.mocked(apiHandler.post)
const { dispatch } = appStateStore
const setSite = (response: object) => dispatch({ type: ACTION_TYPES.SET_SITE_CONFIG, response })
/**
 * Sets what each later load of the lot answers, until the next call. It has to come before the
 * action, since the action itself reads the lot again. The given fields win over the defaults.
 */
const isNow = (fields: object) =>
  loadLot.mockResolvedValue({ status: 200, headers: {}, data: { lotDetails: { lotNumber: 7, buyTodayBid: 900, ...fields } } })

let page: LotPage

// Site and member have to be in the state and the answers in place before the page opens, because
// opening already loads the lot.
beforeEach(async () => {
  vi.useFakeTimers()
  setSite({ siteCode: 'QXVLUS', countryCode: 'US', enableCad: true })
  dispatch({ type: ACTION_TYPES.SET_USER_AUTH_INFO, response: { isAuthenticated: true, memberId: 42 } })
  vi.spyOn(memberApi, 'getBidEligibility').mockRejectedValue({})
  vi.spyOn(memberApi, 'getBidIncrementsFromApi').mockResolvedValue({ data: [] })
  isNow({})
  page = createLotPage(7)
  await page.store.open()
  // Forgets the load made by opening but keeps its answer, so the tests count only later loads.
  loadLot.mockClear()
})

// Messages still waiting come out while the timers are fake, and the snackbar is emptied last;
// otherwise one could turn up in the next test.
afterEach(() => {
  vi.runAllTimers()
  vi.restoreAllMocks()
  vi.useRealTimers()
  snackbarStore.hideSnackbar()
})

test('two presses buy once, on whatever page', async () => {
  const send = vi.spyOn(memberApi, 'submitBuyItNow').mockResolvedValue({ status: 200, data: {}, headers: {} })
  const onDone = vi.fn()
  const other = createLotPage(7)
  await other.store.open()
  loadLot.mockClear()
  // All three start before any is answered. The second comes from the same page and the third from
  // another page of the same lot, so a lock held by one store alone would let the third through.
  await Promise.all([page.bidding.confirmPurchase(onDone), page.bidding.confirmPurchase(onDone), other.bidding.confirmPurchase(onDone)])

  expect(send).toHaveBeenCalledTimes(1)
  expect(onDone.mock.calls).toEqual([[{ kind: 'done', text: 'Purchase Successful!', isBid: false, deservesRating: true }]])
  expect(loadLot).toHaveBeenCalledTimes(1)
  vi.runAllTimers()
  expect(snackbarStore.getToast()).toMatchObject({ kind: 'success', text: 'Purchase Successful!' })
})

test.each([
  ['a lost answer', () => Promise.reject({})],
  ['an answer that never comes', () => new Promise<never>(() => {})],
])('%s ends the wait, loads the lot again and says that nobody knows', async (_, answer) => {
  vi.spyOn(memberApi, 'submitBid').mockImplementation(answer)
  const onDone = vi.fn()
  const bid = page.bidding.submitBid(onDone)
  // The promise that never settles gives no end of its own: the request has to give up within this
  // minute.
  await vi.advanceTimersByTimeAsync(60_000)
  await bid

  expect([onDone.mock.calls.map(([{ kind }]) => kind), page.bidding.isBusy]).toEqual([['unknown'], false])
  expect(loadLot).toHaveBeenCalledTimes(1)
  vi.runAllTimers()
  expect(snackbarStore.getToast()?.text).toBe('We could not confirm your request. Check the lot before you try again.')
})

// The lot had no bid of the member before and shows 550 afterwards, exactly the maximum sent, so
// the refusal is overruled. The status OUTBID then chooses the text and the error colour.
test('a bid that stands, though somebody pays more, is told as such and not as refused', async () => {
  vi.spyOn(memberApi, 'submitBid').mockRejectedValue({ status: 400, data: { code: 5009 } })
  page.store.changeDraft({ amounts: { setMaxBid: 550 } })
  isNow({ displayBidAmount: 575, myBid: 550, bidStatus: 'OUTBID' })
  await page.bidding.submitBid(() => {})
  vi.runAllTimers()
  expect(snackbarStore.getToast()).toMatchObject({ kind: 'error', text: "Sorry, you've been outbid!" })
})

// Without a member id the store stops before it builds a request and tells so at once, which is
// why no timers are run here.
test('a bid that cannot be sent says so', async () => {
  const send = vi.spyOn(memberApi, 'submitBid')
  dispatch({ type: ACTION_TYPES.SET_USER_AUTH_INFO, response: { isAuthenticated: true } })
  await page.bidding.submitBid(() => {})
  expect(send).not.toHaveBeenCalled()
  expect(snackbarStore.getToast()?.text).toBe('Your bid could not be placed. Please try again.')
})

test('until the lot has loaded again nobody can bid by its old figures', async () => {
  const send = vi.spyOn(memberApi, 'submitBid').mockResolvedValue({ status: 200, data: {}, headers: {} })
  // The bid is answered at once, but the load after it takes 5000 ms. At 4000 ms the lot still
  // counts as busy and the second bid is dropped; 1000 ms later it is free.
  loadLot.mockReturnValueOnce(new Promise((resolve) => setTimeout(resolve, 5000, { data: {} })))
  const bid = page.bidding.submitBid(() => {})
  await vi.advanceTimersByTimeAsync(4000)
  await page.bidding.submitBid(() => {})
  expect(send).toHaveBeenCalledTimes(1)
  await vi.advanceTimersByTimeAsync(1000)
  await bid
  expect(page.bidding.isBusy).toBe(false)
})

// After the refusal the lot shows no bid of the member, so the draft keeps its 550. After the
// success 575 proves a new draft, as a kept one would still say 550.
test('what a refused bid asked for stays; an accepted one begins a new draft', async () => {
  const send = vi.spyOn(memberApi, 'submitBid').mockRejectedValueOnce({ status: 400, data: { code: 5008 } })
  page.store.changeDraft({ amounts: { setMaxBid: 550 } })
  await page.bidding.submitBid(() => {})
  expect(page.store.draft.amounts.setMaxBid).toBe(550)
  send.mockResolvedValueOnce({ status: 200, data: {}, headers: {} })
  isNow({ displayBidAmount: 500, myBid: 550, bidStatus: 'WINNING' })
  await page.bidding.submitBid(() => {})
  expect(page.store.draft.amounts.setMaxBid).toBe(575)
})

test('over another lot a message says which one it is about; over another member’s session there is none', async () => {
  vi.spyOn(memberApi, 'submitBid').mockResolvedValue({ status: 200, data: {}, headers: {} })
  await page.bidding.submitBid(() => {})
  // Whether the page is in sight is asked when the message appears, not when the bid is sent. This
  // lot has no description, so its number names it.
  page.store.setInSight(false)
  vi.runAllTimers()
  expect(snackbarStore.getToast()?.text).toBe('7: You have successfully placed your bid')

  snackbarStore.hideSnackbar()
  await page.bidding.submitBid(() => {})
  // The delayed message belongs to the session in which it was planned, and is dropped once that
  // has ended.
  dispatch(forgetMember())
  vi.runAllTimers()
  expect(snackbarStore.getToast()).toBeUndefined()
})

// Both refusals carry the same code; only the owner shown by the lot when read again tells them
// apart.
test.each([
  ['the member has bought: the request was sent twice', true, 'Purchase Successful!'],
  ['somebody else has bought', false, 'Lot is already sold'],
])('a refused purchase of a lot that %s', async (_, isLotOwner, message) => {
  vi.spyOn(memberApi, 'submitBuyItNow').mockRejectedValue({ status: 400, data: { code: 6007 } })
  isNow({ isLotOwner })
  await page.bidding.confirmPurchase(() => {})
  vi.runAllTimers()
  expect(snackbarStore.getToast()?.text).toBe(message)
})

// An offer is compared with the one loaded for the lot, a counter-bid with `myBid` on the lot
// itself. Both stand at 800, so a request for 800 was carried out and one for 750 was not.
test.each([
  ['submitOffer', 800, 'success'],
  ['submitOffer', 750, 'error'],
  ['submitCounterBid', 800, 'success'],
  ['submitCounterBid', 750, 'error'],
] as const)('a refused %s of %i when 800 stands is told as %s', async (action, amount, kind) => {
  const refusal = { status: 400, data: { code: 5037 } }
  vi.spyOn(memberApi, 'submitMakeAnOffer').mockRejectedValue(refusal)
  vi.spyOn(memberApi, 'submitCounterBid').mockRejectedValue(refusal)
  vi.spyOn(memberApi, 'getOfferForLot').mockResolvedValue({ status: 200, headers: {}, data: { offerAmount: 800 } })
  isNow({ myBid: 800 })
  page.store.changeDraft({ amounts: { makeAnOfferBid: amount, counterBid: amount } })
  await page.bidding[action](() => {})
  vi.runAllTimers()
  expect(snackbarStore.getToast()).toMatchObject({ kind })
})

// With the increment taken, a bid of 8000 may stand at 8000 or 8100, but not at 8500. A
// counter-bid equal to the old maximum leaves `myBid` at 8000, so the current bid rising from 7900
// to 8000 is what shows it arrived. A sale at 8300 is above the 8000 asked, so owning the lot
// proves nothing there.
test.each([
  ['a bid that ties and goes up by one more increment', 'submitBid', {}, { myBid: 8100 }, 'success'],
  ['a higher bid from another window', 'submitBid', {}, { myBid: 8500 }, 'error'],
  ['a counter-bid as high as the maximum at which the sale ended', 'submitCounterBid', { currentBid: 7900, myBid: 8000 }, { currentBid: 8000, myBid: 8000 }, 'success'],
  ['a counter-bid that never arrived', 'submitCounterBid', { currentBid: 7900, myBid: 8000 }, { currentBid: 7900, myBid: 8000 }, 'error'],
  ['a counter-bid after the seller’s higher price was accepted', 'submitCounterBid', { currentBid: 7900 }, { currentBid: 8300, isLotOwner: true }, 'error'],
] as const)('the refusal of a request that was sent twice: %s', async (_, action, before, now, kind) => {
  const refusal = { status: 400, data: { code: 5037 } }
  vi.spyOn(memberApi, 'submitBid').mockRejectedValue(refusal)
  vi.spyOn(memberApi, 'submitCounterBid').mockRejectedValue(refusal)
  isNow(before)
  // The page must know the earlier figures first, because the store compares them with those it
  // reads after the refusal.
  await page.store.readAgain()
  page.store.changeDraft({ takesIncrement: true, amounts: { setMaxBid: 8000, counterBid: 8000 } })
  isNow(now)
  await page.bidding[action](() => {})
  vi.runAllTimers()
  expect(snackbarStore.getToast()).toMatchObject({ kind })
})

test.each(['acceptSellerMinimum', 'keepCurrentBid', 'increaseBid'] as const)('an answer to a counter-offer names one choice: %s', async (choice) => {
  const send = vi.spyOn(memberApi, 'submitCounterBid').mockResolvedValue({ status: 200, data: {}, headers: {} })
  const choices = { acceptSellerMinimum: false, keepCurrentBid: false, increaseBid: false }
  page.store.changeDraft({ amounts: { counterBid: 800 }, counterBidChoice: choice })
  await page.bidding.submitCounterBid(() => {})
  // The chosen flag is the only true one, and the amount goes along whichever choice is made, even
  // when the current bid is kept.
  expect(send).toHaveBeenCalledWith({ lotNumber: 7, memberId: 42, bidAmount: 800, bidType: { ...choices, [choice]: true } })
})

// The bid event waits for status 200, so the refused bid leaves none. The checkbox is tracked just
// before each request goes out, so both attempts count.
test('analytics counts a bid that was answered, and each confirmation with the increment as it is set', async () => {
  const event = vi.spyOn(analyticsUtils, 'logEventToGoogleAnalytics')
  const track = vi.spyOn(trackingActions, 'trackBidIncrementCheckBox')
  const send = vi.spyOn(memberApi, 'submitBid').mockRejectedValueOnce({ status: 400, data: { code: 5008 } })
  page.store.changeDraft({ takesIncrement: true })
  await page.bidding.submitBid(() => {})
  expect(event).not.toHaveBeenCalled()
  send.mockResolvedValueOnce({ status: 200, data: {}, headers: {} })
  await page.bidding.submitBid(() => {})
  expect(event.mock.calls.map(([, { fromScreenForAnalytics } = {}]) => fromScreenForAnalytics)).toEqual(['prelimBidEvent'])
  expect(track.mock.calls).toEqual([[{ incremental_bid_confirm: true }], [{ incremental_bid_confirm: true }]])
})

test.each([
  ['opens the prompt on the page that asked', true],
  ['leaves the next page alone', false],
])('a missing licence %s', async (_, isInSight) => {
  vi.spyOn(memberApi, 'submitBid').mockRejectedValue({ status: 400, data: { code: 5004 } })
  const bid = page.bidding.submitBid(() => {})
  // Changed while the request is still out: the store asks whether the page is in sight only when
  // the answer is told. A licence refusal of this kind says nothing new about the lot, so it is
  // not loaded again.
  page.store.setInSight(isInSight)
  await bid
  vi.runAllTimers()
  expect(page.bidding.needsLicense).toBe(isInSight)
  expect(loadLot).not.toHaveBeenCalled()
})
