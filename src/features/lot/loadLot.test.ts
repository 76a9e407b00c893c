import { expect, test, vi } from 'vitest'
import { memberApi } from '../../services/memberApi'
import { searchApi } from '../../services/searchApi'
import { ACTION_TYPES } from '../../state/actionTypes'
import { appStateStore } from '../../state/appStateStore'
import { loadLot } from './loadLot'

vi.mock('../../site/buildSettings', async (original) => ({ ...(await original<object>()), isTablet: () => true }))

const answered = (data: object) => ({ status: 200, headers: {}, data }) as any

test('a new reading on a tablet asks for the figures alone, and keeps none that the service leaves out', async () => {
  appStateStore.dispatch({ type: ACTION_TYPES.SET_USER_AUTH_INFO, response: { isAuthenticated: true, memberId: 42 } })
  const describe = vi.spyOn(searchApi, 'getSolrLotDetails').mockResolvedValue(answered({ lotNumber: 7, color: 'RED', isBuyTodayLot: true, buyTodayBid: 900 }))
  vi.spyOn(searchApi, 'getLotImages').mockResolvedValue(answered({ lotImages: [{ url: 'a' }] }))
  vi.spyOn(memberApi, 'getBidIncrementsFromApi').mockResolvedValue(answered([]))
  vi.spyOn(memberApi, 'getDynamicLotDetails')
    .mockResolvedValueOnce(answered({ currentBid: 500, isBuyerHighBiddder: true, isBuyTodayLot: true, buyTodayBid: 900, isLotPendingPayment: true, currentAmountDue: 640 }))
    .mockResolvedValueOnce(answered({ currentBid: 600 }))
  const known = await loadLot(7)
  expect(known?.lot).toMatchObject({ currentBid: 500, isBuyerHighBiddder: true, buyTodayBid: 900, currentAmountDue: 640 })
  const now = await loadLot(7, { known })
  expect(now?.pictures).toEqual(known?.pictures)
  expect(now?.lot).toMatchObject({ color: 'RED', currentBid: 600 })
  for (const name of ['isBuyerHighBiddder', 'isBuyTodayLot', 'buyTodayBid', 'isLotPendingPayment', 'currentAmountDue'] as const) expect(now?.lot[name], name).toBeUndefined()
  expect(describe).toHaveBeenCalledOnce()
})
