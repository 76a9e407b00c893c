import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { memberApi } from '../../services/memberApi'
import { siteRegistry } from '../../site/siteRegistry'
import { ACTION_TYPES } from '../../state/actionTypes'
import { appStateStore } from '../../state/appStateStore'
import { forgetMember } from '../../state/member/memberSession'
import { masterListActions } from './masterListActions'
import { WON_LOST_FILTER_OPTIONS } from './wonLostFilterOptions'

vi.mock('../../services/memberApi', async (original) => {
  const { memberApi: real } = await original<typeof import('../../services/memberApi')>()
  const names = ['getLotsWon', 'getMyBids', 'getPaymentsHistory', 'getGSPaymentsDue']
  const replaced = Object.fromEntries(names.map((name) => [name, vi.fn()]))
  return { memberApi: { ...real, ...replaced } }
})
const getLotsWon = vi.mocked(memberApi.getLotsWon)
const getMyBids = vi.mocked(memberApi.getMyBids)
const getPaymentsHistory = vi.mocked(memberApi.getPaymentsHistory as () => Promise<any>)
const getGSPaymentsDue = vi.mocked(memberApi.getGSPaymentsDue as () => Promise<any>)

const { dispatch, getState } = appStateStore
const { US, GERMANY } = siteRegistry.siteCodes
const [month, , , older] = WON_LOST_FILTER_OPTIONS

const lots = (...lotNumbers: number[]) => lotNumbers.map((lotNumber) => ({ lotNumber }))
const page = (lotNumbers: number[], resultCount = lotNumbers.length) => ({ data: { results: lots(...lotNumbers), resultCount } })
const shown = () => getState().lotlist.lotswon?.results?.map(({ lotNumber }) => lotNumber)

function openSite(site: typeof US) {
  dispatch({ type: ACTION_TYPES.RESET_STATE, response: site })
  dispatch({ type: ACTION_TYPES.SET_USER_AUTH_INFO, response: { isAuthenticated: true, memberId: 5 } })
}

beforeEach(() => {
  vi.resetAllMocks()
  openSite(GERMANY)
})
afterEach(() => void vi.useRealTimers())

test('pages are appended, a failed one keeps the rows and can be asked for again', async () => {
  getLotsWon.mockResolvedValueOnce(page([1, 2], 4)).mockRejectedValueOnce({ status: 500 }).mockResolvedValueOnce(page([2, 3, 4], 4))
  await dispatch(masterListActions.getLotsWon())
  await dispatch(masterListActions.nextPage('lotswon'))
  expect(getState().lotlist.lotswon).toMatchObject({ results: lots(1, 2), loading: false, failure: expect.any(String) })
  await dispatch(masterListActions.nextPage('lotswon'))

  expect(getLotsWon.mock.calls.map(([{ pageNumber }]) => pageNumber)).toEqual([0, 1, 1])
  expect(shown()).toEqual([1, 2, 3, 4])
  expect(getState().lotlist.lotswon).toMatchObject({ failure: undefined, pageNumber: 1 })
})

test('a failed first load is no empty list; a failed refresh keeps rows and range', async () => {
  getLotsWon.mockRejectedValueOnce({ status: 500 }).mockResolvedValueOnce(page([1])).mockRejectedValueOnce({})
  await dispatch(masterListActions.getLotsWon({ filterParams: month.value, sortBy: 'lot' }))
  expect(getState().lotlist.lotswon).toMatchObject({ loading: false, failure: expect.any(String) })
  expect(shown()).toBeUndefined()
  await dispatch(masterListActions.getLotsWon())
  await dispatch(masterListActions.getLotsWon({ filterParams: older.value }))
  expect(shown()).toEqual([1])
  expect(getState().lotlist.lotswon).toMatchObject({ loading: false, failure: undefined, listState: { filterParams: month.value, sortBy: 'lot' } })
  expect(getState().snackBar.message?.type).toBe('error')
})

test('of two ranges chosen quickly the last one shows; only the usual one sets the badge', async () => {
  let answerLate: (answer: object) => void = () => {}
  getLotsWon.mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve))).mockResolvedValueOnce(page([7, 8]))
  const superseded = dispatch(masterListActions.getLotsWon({ filterParams: month.value }))
  await dispatch(masterListActions.getLotsWon({ filterParams: older.value }))
  answerLate(page([1]))
  await superseded
  expect(shown()).toEqual([7, 8])
  expect(getState().lotlist.lotswon?.badgeCount).toBeUndefined()
})

test('a count for the badge leaves the rows on the screen alone', async () => {
  getGSPaymentsDue.mockResolvedValueOnce(page([3, 2, 1])).mockResolvedValueOnce(page([9]))
  await dispatch(masterListActions.getGSPaymentsDue({ sortBy: 'lot', sortReverse: '1' }))
  await dispatch(masterListActions.getGSPaymentsDue(undefined, { countOnly: true }))
  expect(getState().lotlist.paymentsdue).toMatchObject({ results: lots(1, 2, 3), resultCount: 3, badgeCount: 1 })
})

test('dates are those of the day of the request', async () => {
  vi.useFakeTimers({ now: new Date('2026-03-31T18:00:00Z') })
  getLotsWon.mockResolvedValue(page([]))
  await dispatch(masterListActions.getLotsWon({ filterParams: older.value }))
  vi.setSystemTime(new Date('2026-04-01T18:00:00Z'))
  await dispatch(masterListActions.getLotsWon({ filterParams: month.value }))
  expect(getLotsWon.mock.calls.map(([{ filter }]) => [filter?.from, filter?.to])).toEqual([
    ['20251002', '20251231'],
    ['20260302', '20260401'],
  ])
})

test.each([
  ['ends in the past', older, [3, 4]],
  // An invoice of the service's own day, and one without a date.
  ['reaches today', month, [1, 2, 3, 4, 5]],
])('the classic payment history is cut where its range %s', async (_, { value }, expected) => {
  openSite(US)
  vi.useFakeTimers({ now: new Date('2026-03-31T18:00:00Z') })
  const results = [20260401, 20260330, 20251231, 20251101, Number.NaN].map((invoiceDay, index) => ({ lotNumber: index + 1, invoiceDay }))
  getPaymentsHistory.mockResolvedValueOnce({ data: { results, resultCount: 5 } })
  await dispatch(masterListActions.getPaymentHistory({ filterParams: value, sortBy: 'lot', sortReverse: '1' }))
  expect(getState().lotlist.paymenthistory).toMatchObject({ resultCount: expected.length, results: lots(...expected) })
})

test('bids of which a part is missing are shown, and the member is told', async () => {
  openSite(US)
  getMyBids.mockResolvedValueOnce({ data: { results: lots(2, 1), isIncomplete: true } })
  await dispatch(masterListActions.getMyBids({ sortBy: 'lot', sortReverse: '1' }))
  expect(getState().lotlist.mybids?.results).toMatchObject(lots(1, 2))
  expect(getState().snackBar.message?.type).toBe('warning')
})

test('bids are sorted by how they stand', async () => {
  openSite(US)
  const results = [{ lotNumber: 1, isBuyerHighBiddder: true }, { lotNumber: 2, bidStatus: { sellerCountered: true } }, { lotNumber: 3, isUserOutBid: true }]
  getMyBids.mockResolvedValueOnce({ data: { results, resultCount: 3 } })
  await dispatch(masterListActions.getMyBids({ sortBy: 'bs', sortReverse: '1' }))
  expect(getState().lotlist.mybids?.results).toMatchObject(lots(3, 2, 1))
})

test('an order chosen while the list is read again holds for what comes', async () => {
  openSite(US)
  let answerLate: (answer: object) => void = () => {}
  getMyBids.mockResolvedValueOnce(page([2, 1])).mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)))
  await dispatch(masterListActions.getMyBids({ sortBy: 'lot', sortReverse: '1' }))
  const underWay = dispatch(masterListActions.getMyBids())
  await dispatch(masterListActions.sortMyBids({ sortBy: 'lot', sortReverse: '0' }))
  answerLate(page([3, 1, 2]))
  await underWay
  expect(getState().lotlist.mybids).toMatchObject({ results: lots(3, 2, 1), listState: { sortBy: 'lot', sortReverse: '0' }, loading: false })
})

test('a range and an order chosen one right after the other both count', async () => {
  getLotsWon.mockResolvedValueOnce(page([1])).mockReturnValueOnce(new Promise(() => {})).mockResolvedValueOnce(page([2]))
  await dispatch(masterListActions.getLotsWon({ filterParams: month.value }))
  void dispatch(masterListActions.getLotsWon({ filterParams: older.value }))
  await dispatch(masterListActions.sortLotsWon({ sortBy: 'lot', sortReverse: '0' }))
  expect(getState().lotlist.lotswon).toMatchObject({ results: lots(2), listState: { filterParams: older.value, sortBy: 'lot', sortReverse: '0' } })
})

test('whoever signs in next sees nothing of the last member, not even an answer under way', async () => {
  let answerLate: (answer: object) => void = () => {}
  getGSPaymentsDue.mockResolvedValueOnce(page([1])).mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)))
  await dispatch(masterListActions.getGSPaymentsDue())
  const underWay = dispatch(masterListActions.getGSPaymentsDue())
  dispatch(forgetMember())
  answerLate(page([1, 2]))
  await underWay
  expect(getState().lotlist).toEqual({ paymentsdue: { totalBalanceDue: 0 }, myOffers: {} })
})
