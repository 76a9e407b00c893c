/*
 * Runs the watch-list actions on the real `appStateStore` with the service calls replaced by
 * spies, and checks the state they leave and the requests they make. Several tests are about
 * timing: they keep the `resolve` of a promise in `finish`, let something else happen while that
 * answer is outstanding, and then release it to see which of the two counts. The helpers `answer`,
 * `rows` and `page` build the responses.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { memberApi } from '../../services/memberApi'
import { searchApi } from '../../services/searchApi'
import { sprocGateway } from '../../services/sprocGateway'
import { siteRegistry } from '../../site/siteRegistry'
import { ACTION_TYPES } from '../actionTypes'
import { appStateStore } from '../appStateStore'
import { errorActions } from '../messages/errorActions'
import { watchlistActions } from './watchlistActions'
import { getWatchedRows, watchlistStore } from './watchlistStore'

const { dispatch, getState } = appStateStore
const { US, MEA } = siteRegistry.siteCodes
const order = { sort: ['auction_date_utc asc'], sortReverse: '1' } as const

const answer = <Data>(data: Data) => Promise.resolve({ status: 200, headers: {}, data })
const done = () => answer({})
const rows = (...lotNumbers: number[]) => lotNumbers.map((lotNumber) => ({ lotNumber }))
const page = (lotIds: number[], resultCount: number) => answer({ results: rows(...lotIds), resultCount, searchContext: { lotIds } })

beforeEach(() => {
  // Goes first, as it would also undo the spy set on the next line.
  vi.restoreAllMocks()
  // A procedure call that a test does not replace itself fails at once instead of going out to a
  // service.
  vi.spyOn(sprocGateway, 'executeSproc').mockRejectedValue({ status: 500 })
  dispatch({ type: ACTION_TYPES.RESET_STATE, response: US })
  dispatch({ type: ACTION_TYPES.SET_USER_AUTH_INFO, response: { isAuthenticated: true } })
})

test('a lot taken off the list does not shift the pages behind it', async () => {
  // Lot 2 comes twice, yet the pages below are asked for with each number once.
  vi.spyOn(memberApi, 'getWatchlistLots').mockReturnValue(answer(rows(1, 2, 3, 4, 2)))
  vi.spyOn(memberApi, 'removeFromWatchlist').mockReturnValue(done())
  // The second page fails once and then arrives, which shows that a retry asks for the same page
  // again.
  const pages = vi.spyOn(searchApi, 'getSolrWatchlist').mockReturnValueOnce(page([1, 2], 4)).mockRejectedValueOnce({ status: 500 })
    .mockReturnValueOnce(page([3, 4], 4))
  await dispatch(watchlistActions.getWatchlist(order))
  await dispatch(watchlistActions.removeFromWatchlist(2, true))
  await dispatch(watchlistActions.loadNextWatchlistPage())
  expect(getState().watchlist).toMatchObject({ isLoading: false, failure: 'An error occurred while processing your request.' })
  await dispatch(watchlistActions.loadNextWatchlistPage())

  // The further pages are still asked for with the four numbers of the first read, although lot 2
  // has been taken off. With [1, 3, 4] and two lots to a page, page 2 would begin at lot 4, and
  // lot 3 would never be shown.
  expect(pages.mock.calls.map(([lotNumbers, { pageNumber }]: any) => [lotNumbers, pageNumber])).toEqual([
    [[1, 2, 3, 4], 1], [[1, 2, 3, 4], 2], [[1, 2, 3, 4], 2],
  ])
  expect(getWatchedRows(getState().watchlist).map(({ lotNumber }) => lotNumber)).toEqual([1, 3, 4])
  // The service still counts 4 lots; the state must count 3, without the removed one.
  expect(getState().watchlist).toMatchObject({ resultCount: 3, lotNumbers: [1, 3, 4], failure: undefined })
})

test('a lot starred while the list is read is on it', async () => {
  // A promise runs its executor at once, so `finish` holds the real `resolve` before the action is
  // dispatched.
  let finish: (read: unknown) => void = () => {}
  const reads = vi.spyOn(memberApi, 'getWatchlistLots').mockReturnValueOnce(new Promise((resolve) => (finish = resolve as typeof finish)))
    .mockReturnValueOnce(answer(rows(1, 5)))
  vi.spyOn(memberApi, 'addToWatchlist').mockReturnValue(done())
  const read = dispatch(watchlistActions.getWatchlist())
  await dispatch(watchlistActions.addToWatchlist(5, true))
  // This answer lacks lot 5, which was starred while it was outstanding. Taking it as final would
  // lose the star, so a second read is expected.
  finish({ data: rows(1) })
  await read
  expect(reads).toHaveBeenCalledTimes(2)
  expect(watchlistStore.getWatchlistLots()).toEqual([1, 5])
})

test('an order chosen while the lots are read is the one in which they come', async () => {
  let finish: (read: unknown) => void = () => {}
  vi.spyOn(memberApi, 'getWatchlistLots').mockReturnValueOnce(new Promise((resolve) => (finish = resolve as typeof finish)))
  const pages = vi.spyOn(searchApi, 'getSolrWatchlist').mockReturnValue(page([1, 2], 2))
  dispatch({ type: ACTION_TYPES.LOAD_WATCHLIST_LOTS, response: [1] })
  const read = dispatch(watchlistActions.getWatchlist(order))
  const byPrice = { sort: ['current_bid asc'], sortReverse: '0' } as const
  await dispatch(watchlistActions.getWatchlistSolrDetails(byPrice))
  finish({ data: rows(1, 2) })
  await read
  // The read began with `order`, but its pages must come in the order chosen meanwhile, with the
  // lot numbers the read has brought.
  expect(pages).toHaveBeenLastCalledWith([1, 2], { pageNumber: 1, ...byPrice })
})

test('who reads on while the list is read anew keeps the further page', async () => {
  let finish: (read: unknown) => void = () => {}
  vi.spyOn(memberApi, 'getWatchlistLots').mockReturnValueOnce(answer(rows(1, 2, 3))).mockReturnValueOnce(new Promise((resolve) => (finish = resolve as typeof finish)))
  // From the third call on the first page comes again, for the list that is read anew.
  vi.spyOn(searchApi, 'getSolrWatchlist').mockReturnValueOnce(page([1, 2], 3)).mockReturnValueOnce(page([3], 3)).mockReturnValue(page([1, 2], 3))
  await dispatch(watchlistActions.getWatchlist(order))
  // Both are dispatched before either is awaited: the new read is held open while the page with
  // lot 3 is asked for.
  const readings = [dispatch(watchlistActions.getWatchlist(order, true)), dispatch(watchlistActions.loadNextWatchlistPage())]
  finish({ data: rows(1, 2, 3) })
  await Promise.all(readings)
  // The renewed first page alone would leave lots 1 and 2.
  expect(getWatchedRows(getState().watchlist).map(({ lotNumber }) => lotNumber)).toEqual([1, 2, 3])
})

test('a star follows the outcome', async () => {
  const add = vi.spyOn(memberApi, 'addToWatchlist').mockReturnValue(done())
  const remove = vi.spyOn(memberApi, 'removeFromWatchlist').mockRejectedValue({ status: 500 })
  expect(await dispatch(watchlistActions.addToWatchlist(7))).toBe(true)
  const removal = dispatch(watchlistActions.removeFromWatchlist(7))
  // The removal is not awaited yet: the star goes out before the outcome is known, and comes back
  // below once the request has failed.
  expect(getState().watchlist.lotNumbers).toEqual([])
  expect(await removal).toBe(false)
  expect(getState().watchlist.lotNumbers).toEqual([7])

  add.mockRejectedValue({ status: 500 })
  await dispatch(watchlistActions.addToWatchlist(8, true))
  // A failed request must end the loading too.
  expect(watchlistStore.getIsLoading()).toBe(false)
  expect(remove).toHaveBeenCalledOnce()
})

test('of a star that is pressed on and off at once, the last press counts', async () => {
  let finish = () => {}
  const add = vi.spyOn(memberApi, 'addToWatchlist').mockReturnValue(new Promise((resolve) => (finish = () => resolve(done()))))
  const remove = vi.spyOn(memberApi, 'removeFromWatchlist').mockReturnValue(done())
  // The second press comes while the first is still unanswered.
  const presses = [dispatch(watchlistActions.addToWatchlist(7, true)), dispatch(watchlistActions.removeFromWatchlist(7, true))]
  await vi.waitFor(() => expect(add).toHaveBeenCalled())
  // The removal waits for the answer to the add; sent side by side, the two could take effect in
  // either order.
  expect(remove).not.toHaveBeenCalled()
  finish()
  await presses[0]
  // The add has succeeded by now, but must not light the star again, since the later press has put
  // it out.
  expect(getState().watchlist.lotNumbers).toEqual([])
  expect(await presses[1]).toBe(true)
  expect(getState().watchlist.lotNumbers).toEqual([])
})

test('a session that has ended leaves no lot behind', async () => {
  vi.spyOn(memberApi, 'removeFromWatchlist').mockImplementation(async () => {
    // Ends the session while the removal is still under way, and only then lets the request fail.
    dispatch(errorActions.handle401Error())
    throw { status: 401 }
  })
  dispatch({ type: ACTION_TYPES.LOAD_WATCHLIST_LOTS, response: [7] })
  expect(await dispatch(watchlistActions.removeFromWatchlist(7))).toBe(false)
  // A failed removal otherwise puts its lot back, as lot 7 shows two tests earlier. Here that
  // would write a lot of the former member into the emptied state.
  expect(getState().watchlist).toEqual({})
})

test('a lot on which the member bids highest is refused', async () => {
  dispatch({ type: ACTION_TYPES.SET_SITE_CONFIG, response: MEA })
  // The request itself succeeds and the refusal stands in its data, so the action has to read the
  // answer and not just wait for an error.
  vi.spyOn(memberApi, 'addToWatchlist').mockReturnValue(answer({ hasHighBid: true }))
  expect(await dispatch(watchlistActions.addToWatchlist(7))).toBe(false)
  expect(getState().snackBar.message?.displayText).toBe('Unable to add to watchlist. Lot Number high bid has been set.')
  expect(getState().watchlist.lotNumbers).toEqual([])
})
