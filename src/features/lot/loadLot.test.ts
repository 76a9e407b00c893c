/*
 * Follows loadLot through repeated readings on a tablet, each result handed back as known for the
 * next. The services are replaced by spies, while the merging of their answers is the real code.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { memberApi } from '../../services/memberApi'
import { searchApi } from '../../services/searchApi'
import { ACTION_TYPES } from '../../state/actionTypes'
import { appStateStore } from '../../state/appStateStore'
import { loadLot, type LotFacts } from './loadLot'

// Only isTablet is replaced; with true, loadLot puts the lot together from separate services
// instead of asking the lots service.
vi.mock('../../site/buildSettings', async (original) => ({ ...(await original<object>()), isTablet: () => true }))

const answered = (data: object) => ({ status: 200, headers: {}, data }) as any

beforeEach(() => {
  // Without a signed-in user loadLadder returns before it asks for increments.
  appStateStore.dispatch({ type: ACTION_TYPES.SET_USER_AUTH_INFO, response: { isAuthenticated: true, memberId: 42 } })
  vi.spyOn(searchApi, 'getLotImages').mockResolvedValue(answered({ lotImages: [{ url: 'a' }] }))
  vi.spyOn(memberApi, 'getBidIncrementsFromApi').mockResolvedValue(answered([]))
})

const described = () =>
  vi.spyOn(searchApi, 'getSolrLotDetails').mockResolvedValue(answered({ lotNumber: 7, color: 'RED', isBuyTodayLot: true, buyTodayBid: 900 }))

test('a new reading on a tablet asks for the figures alone, and keeps none that the service leaves out', async () => {
  const describe = described()
  // An earlier test may have used the same spy, and its calls would spoil the count at the end.
  describe.mockClear()
  vi.spyOn(memberApi, 'getDynamicLotDetails')
    .mockResolvedValueOnce(answered({ currentBid: 500, isBuyerHighBiddder: true, isBuyTodayLot: true, buyTodayBid: 900, isLotPendingPayment: true, currentAmountDue: 640 }))
    .mockResolvedValueOnce(answered({ currentBid: 600 }))
  const known = await loadLot(7)
  expect(known?.lot).toMatchObject({ currentBid: 500, isBuyerHighBiddder: true, buyTodayBid: 900, currentAmountDue: 640 })
  const now = await loadLot(7, { known })
  expect(now?.pictures).toEqual(known?.pictures)
  expect(now?.lot).toMatchObject({ color: 'RED', currentBid: 600 })
  // The first answer named the price, so the index's 900 was dropped from the kept details and
  // cannot come back when the second answer is silent.
  for (const name of ['isBuyerHighBiddder', 'isBuyTodayLot', 'buyTodayBid', 'isLotPendingPayment', 'currentAmountDue'] as const) expect(now?.lot[name], name).toBeUndefined()
  expect(describe).toHaveBeenCalledOnce()
})

test('the price to buy at once is the search index’s until the bidding service has named it', async () => {
  described()
  const bids = vi.spyOn(memberApi, 'getDynamicLotDetails')
  const prices = []
  let known: LotFacts | undefined
  // An empty answer leaves the index's 900; 950 replaces the bid but not the flag; null counts as
  // named and removes the index's flag; after that neither is left to fall back on.
  for (const answer of [{}, { buyTodayBid: 950 }, { isBuyTodayLot: null }, {}]) {
    bids.mockResolvedValueOnce(answered(answer))
    known = await loadLot(7, { known })
    prices.push([known?.lot.isBuyTodayLot, known?.lot.buyTodayBid])
  }
  expect(prices).toEqual([[true, 900], [true, 950], [null, undefined], [undefined, undefined]])
})
